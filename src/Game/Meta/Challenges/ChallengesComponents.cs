namespace Dravik.Meta.Challenges;

/// <summary>The moves left in the running level, where they are counted.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class ChallengeRemainingMovesComponent : IComponent { public int Value; }
