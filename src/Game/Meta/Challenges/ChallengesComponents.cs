using Dravik.Meta.Rewards;

namespace Dravik.Meta.Challenges;

/// <summary>The moves left in the running level, where they are counted.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class ChallengeRemainingMovesComponent : IComponent { public int Value; }

/// <summary>The challenge opens to whoever has completed one level less.</summary>
[Game]
public sealed class ChallengeUnlockLevelComponent : IComponent { public int Value; }

/// <summary>The tab that the player looks at. What is being played is <see cref="ChallengeKind.Running"/>.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class CurrentChallengeDifficultyComponent : IComponent { public ChallengeDifficulty Value; }

/// <summary>A challenge. No two have the same level and difficulty.</summary>
[Game]
public sealed class ChallengeLevelComponent : IComponent
{
    [Indexed] public int Value;
    public ChallengeDifficulty Difficulty;
}

/// <summary>One of <see cref="ChallengeType"/>.</summary>
[Game]
public sealed class ChallengeTypeComponent : IComponent { public string Value; }

[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class ChallengeStateComponent : IComponent { public ChallengeState Value; }

[Game]
public sealed class ChallengeCostsComponent : IComponent { public int Value; }

/// <summary>The coins for the first win; later ones pay half.</summary>
[Game]
public sealed class ChallengeRewardComponent : IComponent { public int Value; }

[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class ChallengeRewardClaimedComponent : IComponent;

/// <summary>The most moves or seconds that were left at a win.</summary>
[Game, SelfEvent]
public sealed class ChallengeScoreComponent : IComponent { public int Value; }

[Game, SelfEvent]
public sealed class HardChallengeScoreComponent : IComponent
{
    public int Moves;
    public int Time;
}

/// <summary>Asks to buy the challenge.</summary>
[Game, RemoveAfterFrame]
public sealed class ChallengeUnlockComponent : IComponent;

/// <summary>How many level numbers the lists have.</summary>
[Game, SingleInstance]
public sealed class ChallengeCountComponent : IComponent { public int Value; }

/// <summary>The challenge level that was built in this frame. To start one, enter its <see cref="ChallengeKind"/>.</summary>
[Game, DestroyAfterFrame]
public sealed class StartChallengeComponent : IComponent { public int Value; }

/// <summary>The block's number in the sequence to remember, from 1; -1 for one that takes no part.</summary>
[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class MemoryStepComponent : IComponent { public int Value; }

[Config, SingleInstance]
public sealed class ChallengeConfigComponent : IComponent { public AssetChallengeConfig value; }

/// <summary>From where the challenge was bought, if not from its list.</summary>
[Game]
public sealed class ChallengeUnlockLocationComponent : IComponent { public string Value; }

/// <summary>The button of the next challenge was pressed since the list was built.</summary>
[Game, SingleInstance, FlagPrefix("has")]
public sealed class ChallengeGroupUsedButtonComponent : IComponent;

/// <summary>No rule reads it.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class HardChallengeAvailableComponent : IComponent;

/// <summary>No rule reads it.</summary>
[Game, SingleInstance]
public sealed class HardChallengeRemindedComponent : IComponent;

/// <summary>The coins that the running challenge has earned. They are paid when its level goes, if not before.</summary>
[Game, SingleInstance]
public sealed class ChallengeWinComponent : IComponent { public OwedReward Value; }

/// <summary>The videos that have prolonged the running level.</summary>
[Game, SingleInstance]
public sealed class BonusUsedCountComponent : IComponent { public int Value; }
