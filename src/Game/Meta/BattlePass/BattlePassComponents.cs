using Dravik.Meta.BattlePass.Seasons;
using Dravik.Meta.BattlePass.Track;
using Dravik.Meta.Currency;

namespace Dravik.Meta.BattlePass;

// A pass is one entity, and so is each of its rewards. Whatever belongs to a pass names it by its id.

[BattlePass]
public sealed class BattlePassComponent : IComponent;

[BattlePass]
public sealed class BattlePassIdComponent : IComponent { public string Value; }

[BattlePass]
public sealed class BattlePassConfigComponent : IComponent { public BattlePassConfig Value; }

[BattlePass, SelfEvent(priority: 999), DestroyAfterFrame]
public sealed class BattlePassDestroyedComponent : IComponent;

[BattlePass]
public sealed class BattlePassFlyingParticleTypeComponent : IComponent { public FlyingParticleType Value; }

// The life of a pass.

[BattlePass, AnyEvent, RemoveAfterFrame]
public sealed class TryStartBattlePassComponent : IComponent;

/// <summary>It runs, or is in its last chance.</summary>
[BattlePass, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassActiveComponent : IComponent;

[BattlePass, RemoveAfterFrame]
public sealed class BattlePassFirstActivationComponent : IComponent;

[BattlePass, FlagPrefix("was")]
public sealed class BattlePassActiveLastSessionComponent : IComponent;

/// <summary>In seconds since 1970.</summary>
[BattlePass]
public sealed class BattlePassPlayerStartDateComponent : IComponent { public long Value; }

/// <summary>In seconds since 1970. A pass that has one never starts again.</summary>
[BattlePass]
public sealed class BattlePassPlayerEndDateComponent : IComponent { public long Value; }

/// <summary>By them the pass and its booster run.</summary>
[BattlePass]
public sealed class BattlePassClocksComponent : IComponent { public SteadyClock Pass, Booster; }

/// <summary>The whole seconds that are left of the pass or of its last chance. Whoever writes fewer ends that period early.</summary>
[BattlePass, AnyEvent]
public sealed class BattlePassCountdownComponent : IComponent { public double Value; }

/// <summary>What the countdown runs down to.</summary>
[BattlePass]
public sealed class BattlePassPeriodComponent : IComponent
{
    public DateTime End;
    public double Length;

    /// <summary>What the clock last made of the countdown.</summary>
    public double Told;
}

[BattlePass, AnyEvent]
public sealed class BattlePassLastChanceComponent : IComponent;

[BattlePass, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassLastChanceSeenComponent : IComponent;

[BattlePass, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassScreenSeenComponent : IComponent;

// A pass that is given one of the next three is active exactly if it has them all.

[BattlePass, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassMinLevelCompletedComponent : IComponent;

[BattlePass, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassPlayerHasTimeRemainingComponent : IComponent;

[BattlePass, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassPlayerRcEnabledComponent : IComponent;

/// <summary>No rule reads it.</summary>
[BattlePass, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassTimePeriodAvailableComponent : IComponent;

// Tokens and levels.

/// <summary>How many of its levels are unlocked.</summary>
[BattlePass, AnyEvent]
public sealed class BattlePassLevelComponent : IComponent { public int Value; }

/// <summary>The way to the next level.</summary>
[BattlePass, AnyEvent]
public sealed class BattlePassTokenAmountComponent : IComponent { public int Value; }

/// <summary>Where the counter stood after the last award.</summary>
[BattlePass, AnyEvent]
public sealed class BattlePassPreviousTokenAmountComponent : IComponent { public int Value; }

/// <summary>Tokens from one source. The entity lives until they are counted and reported.</summary>
[BattlePass, AnyEvent]
public sealed class TokensReceivedComponent : IComponent
{
    public int ReceivedTokens;
    public string Source;

    /// <summary>What the giver has multiplied them by already.</summary>
    public int Multiplier;
}

/// <summary>Tokens that no booster raises any more. The entity lives until they are counted.</summary>
[BattlePass, AnyEvent]
public sealed class BattlePassGrantTokensComponent : IComponent { public int Value; }

[BattlePass, AnyEvent, DestroyAfterFrame]
public sealed class BattlePassTokensAwardedComponent : IComponent
{
    public List<BattlePassTokenAwardLevelStep> AwardLevelSteps;
    public int TotalTokenCount;
}

/// <summary>The factor on all tokens, while a booster runs.</summary>
[BattlePass, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassTokensBoosterComponent : IComponent { public int Value; }

[BattlePass, AnyEvent]
public sealed class BattlePassTokensBoosterCountdownComponent : IComponent { public double Value; }

/// <summary>In UTC.</summary>
[BattlePass, AnyEvent]
public sealed class BattlePassTokensBoosterPurchaseDateComponent : IComponent { public DateTime Value; }

[BattlePass, SingleInstance]
public sealed class LastRankWhereTokenMultiplierWasShownComponent : IComponent { public int Value; }

// Rewards.

[BattlePass]
public sealed class BattlePassRewardDataComponent : IComponent { public BattlePassRewardConfiguration Value; }

/// <summary>From 0. The reward opens when the pass has left this level behind.</summary>
[BattlePass]
public sealed class BattlePassRewardLevelComponent : IComponent { public int Value; }

[BattlePass]
public sealed class BattlePassTypeComponent : IComponent { public BattlePassTrackType Value; }

/// <summary>An empty reward has none.</summary>
[BattlePass, SelfEvent, SelfEvent(Change.Removed)]
public sealed class BattlePassRewardStateComponent : IComponent { public RewardState Value; }

[BattlePass, SelfEvent, SelfEvent(Change.Removed), AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassRewardAvailableComponent : IComponent;

/// <summary>A finger points at this reward.</summary>
[BattlePass, SelfEvent, SelfEvent(Change.Removed), AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassTutorialTargetComponent : IComponent;

[BattlePass]
public sealed class BattlePassTutorialTargetDelayComponent : IComponent { public float Value; }

[BattlePass, AnyEvent, FlagPrefix("are")]
public sealed class BattlePassAllRewardsClaimedComponent : IComponent;

[BattlePass, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BattlePassGetAllRewardsIapPurchasedComponent : IComponent;

/// <summary>The purchase that runs was begun in the pass's own offer.</summary>
[BattlePass]
public sealed class DisplayBattlePassIapPopupComponent : IComponent;

// In the game.

/// <summary>The pass that this view or block belongs to.</summary>
[Game]
public sealed class BattlePassBridgeComponent : IComponent { public BattlePassEntity Value; }

[Game, RemoveAfterFrame]
public sealed class TokenBlockCollectedComponent : IComponent;

/// <summary>The tokens of the blocks whose popup is open.</summary>
[Game, SingleInstance]
public sealed class TokensForSpecialBlockComponent : IComponent { public int Value; }

[Config, SingleInstance]
public sealed class VadBattlePassConfigComponent : IComponent { public VadBattlePassConfig value; }

[Config, SingleInstance]
public sealed class EasterBattlePassConfigComponent : IComponent { public EasterBattlePassConfig value; }

[Config, SingleInstance]
public sealed class ValentineBattlePassConfigComponent : IComponent { public ValentineBattlePassConfig value; }

[Config, SingleInstance]
public sealed class XmasBattlePassConfigComponent : IComponent { public XmasBattlePassConfig value; }
