namespace Dravik.Levels.Hints;

/// <summary>The level for which the player was given a hint.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class LevelHintComponent : IComponent { public int Value; }
