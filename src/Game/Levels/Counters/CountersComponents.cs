namespace Dravik.Levels.Counters;

/// <summary>The player's level, from 0: it goes on counting past the end of the level set.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class CompletedLevelsComponent : IComponent { public int Value; }

/// <summary>The place in the level set that the player has reached.</summary>
[Game, SingleInstance]
public sealed class HighestLevelComponent : IComponent { public int Value; }

/// <summary>How many main-track levels have ever been started.</summary>
[Game, SingleInstance]
public sealed class TotalLevelsComponent : IComponent { public int Value; }

[GameState, SingleInstance]
public sealed class TotalLevelStartsComponent : IComponent { public int Value; }

[GameState, SingleInstance]
public sealed class TotalLevelStartsFirstSessionComponent : IComponent { public int Value; }

[GameState, SingleInstance]
public sealed class TotalLevelCompletesComponent : IComponent { public int Value; }

[GameState, SingleInstance]
public sealed class TotalLevelCompletesFirstSessionComponent : IComponent { public int Value; }

/// <summary>Starts of a level that had been failed or retried before.</summary>
[GameState, SingleInstance]
public sealed class TotalLevelRetriesComponent : IComponent { public int Value; }
