namespace Dravik.Meta.Challenges;

/// <summary>The moves left in the running level, where they are counted.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class ChallengeRemainingMovesComponent : IComponent { public int Value; }

/// <summary>The challenge opens to whoever has completed one level less.</summary>
[Game]
public sealed class ChallengeUnlockLevelComponent : IComponent { public int Value; }

[Game, SingleInstance]
public sealed class CurrentChallengeDifficultyComponent : IComponent { public ChallengeDifficulty Value; }
