namespace Dravik.Levels.Providers;

[Game, SingleInstance]
public sealed class LevelProviderComponent : IComponent { public CustomLevelProvider Value; }

/// <summary>Asks the provider to look at the level set again.</summary>
[Input, DestroyAfterFrame]
public sealed class InitializeLevelProviderComponent : IComponent;

/// <summary>How many levels the active level set has.</summary>
[Game, SingleInstance]
public sealed class LevelCountComponent : IComponent { public int Value; }

/// <summary>When the running level started, in UTC.</summary>
[Game, SingleInstance]
public sealed class LevelStartTimestampComponent : IComponent { public DateTime Value; }

/// <summary>The smallest and the largest cell of the running level.</summary>
[Game, SingleInstance]
public sealed class LevelDimensionsComponent : IComponent
{
    public Vector3Int Min;
    public Vector3Int Max;
}

/// <summary>The box around the running level's blocks in the world.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class LevelBoundsComponent : IComponent { public Bounds Value; }

/// <summary>How many blocks the running level has when it is untouched.</summary>
[Game, SingleInstance]
public sealed class CurrentLevelMaximumNumberOfBlocksComponent : IComponent { public int Value; }

/// <summary>So many blocks were gone when the running level was resumed.</summary>
[Game, SingleInstance]
public sealed class BlocksGoneBeforeComponent : IComponent { public int Value; }

/// <summary>The entity goes when the running level goes.</summary>
[Game]
public sealed class CleanUpWithLevelComponent : IComponent;
