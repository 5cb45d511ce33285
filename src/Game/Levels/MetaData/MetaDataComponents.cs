namespace Dravik.Levels.MetaData;

/// <summary>How the player fares on the level being played. A restart keeps it.</summary>
[Game, SingleInstance]
public sealed class CurrentLevelMetaDataComponent : IComponent
{
    public int Level;
    public string Type;
    public LevelMetaData Data;
}

/// <summary>The record of one place in the level set.</summary>
[GameState]
public sealed class LevelMetadataComponent : IComponent { [Indexed(Unique = true)] public int Index; }

/// <summary>The level of this record has been completed.</summary>
[GameState]
public sealed class CompletedComponent : IComponent;

[GameState, SingleInstance]
public sealed class HighestCompletedLevelComponent : IComponent { public int Value; }
