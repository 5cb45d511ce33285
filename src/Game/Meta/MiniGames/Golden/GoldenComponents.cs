namespace Dravik.Meta.MiniGames.Golden;

/// <summary>In how many frames blocks have left since the last golden one.</summary>
[Game, SingleInstance]
public sealed class InteractiveCoinMultiplierRemovedBlocksCounterComponent : IComponent { public int Value; }

/// <summary>At this count a block turns golden.</summary>
[Game, SingleInstance]
public sealed class GoldenBlockCurrentFrequencyComponent : IComponent { public int Frequency; }

/// <summary>This block has turned golden in this frame. A later system may still give it another kind.</summary>
[Game, DestroyAfterFrame]
public sealed class GoldenBlockSpawnedComponent : IComponent { public GameEntity Value; }
