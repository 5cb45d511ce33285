namespace Dravik.Levels.Kinds;

/// <summary>What is being played. It is replaced at the start of every level.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class LevelKindComponent : IComponent { public LevelKind Value; }

/// <summary>Asks for the loaded level of this kind to start.</summary>
[Game]
public sealed class StartLevelKindComponent : IComponent { public LevelKind Value; }

/// <summary>The request waits for the screen to be dark: until this unscaled time.</summary>
[Game]
public sealed class StartAfterFadeComponent : IComponent { public double Time; }
