namespace Dravik.Levels.Moves;

/// <summary>The moves that the running level of the main track was given for its blocks.</summary>
[Game, SingleInstance]
public sealed class MovesOnMainTrackInitialMovesComponent : IComponent { public int Value; }
