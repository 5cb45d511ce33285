namespace Dravik.Levels.Flow;

/// <summary>Asks for this level to start. Of several requests in a frame the last one counts.</summary>
[Game, AnyEvent]
public sealed class StartLevelComponent : IComponent { public int Value; }

/// <summary>Where the start was asked for, as reports name it.</summary>
[Game]
public sealed class StartLevelLocationComponent : IComponent { public string Value; }

/// <summary>The place in the level set of the level being played.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class CurrentLevelComponent : IComponent { public int Value; }

/// <summary>"Normal", "Challenge", "Match" or "Mode".</summary>
[Game, SingleInstance, AnyEvent]
public sealed class LevelTypeComponent : IComponent { public string Value; }

/// <summary>The player has been through the level set and plays this level again.</summary>
[Game, SingleInstance]
public sealed class LevelReusedComponent : IComponent;

/// <summary>The puzzle is solved; the level completes as soon as no blocker is left.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class LevelCompleteRequestedComponent : IComponent;

/// <summary>The player has won: what that earns is owed from here on, for the completion may wait for popups and games.</summary>
[Game, SingleInstance]
public sealed class LevelWonComponent : IComponent;

/// <summary>The level can't complete before this entity is done.</summary>
[Game]
public sealed class LevelCompleteBlockerComponent : IComponent;

/// <summary>The blocker whose turn it is.</summary>
[Game, SingleInstance, SelfEvent]
public sealed class BlockingLevelCompleteComponent : IComponent;

[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class LevelCompleteComponent : IComponent;

[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class LevelFailedComponent : IComponent;

/// <summary>"complete", "skip", "fail", "retry" or "hint".</summary>
[Game, SingleInstance]
public sealed class LevelEndResultComponent : IComponent { public string Value; }
