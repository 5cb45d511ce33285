namespace Dravik.Meta.Challenges.Rules;

/// <summary>The moves that a challenge allows.</summary>
[Game]
public sealed class ChallengeMovesComponent : IComponent { public int Value; }

/// <summary>The seconds that a challenge allows.</summary>
[Game]
public sealed class ChallengeTimeComponent : IComponent { public float Value; }

/// <summary>No rule reads it.</summary>
[Game]
public sealed class ChallengeMovesAndTimeComponent : IComponent
{
    public int Moves;
    public float Time;
}

/// <summary>Seconds. It never reaches 0: the level is lost instead.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class ChallengeRemainingTimeComponent : IComponent { public float Value; }

[Game, SingleInstance, AnyEvent]
public sealed class ChallengeRemainingMovesAndTimeComponent : IComponent
{
    public int Moves;
    public float Time;
}

/// <summary>The clock runs: from a tap on a block until the game is paused or covered.</summary>
[Game, SingleInstance]
public sealed class ChallengeTimerStartedComponent : IComponent;

/// <summary>While it is set, no level is lost for lack of moves.</summary>
[Game, SingleInstance]
public sealed class ChallengeMoveInProgressComponent : IComponent;

[Game, SingleInstance]
public sealed class ChallengeFirstMoveComponent : IComponent;

/// <summary>These three mark the counter of the running level.</summary>
[Game, SingleInstance]
public sealed class ChallengeMovesViewComponent : IComponent;

[Game, SingleInstance]
public sealed class ChallengeTimerViewComponent : IComponent;

[Game, SingleInstance]
public sealed class ChallengeMovesAndTimeViewComponent : IComponent;
