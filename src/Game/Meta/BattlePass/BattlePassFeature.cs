/*
 * Puts together the systems that run the passes, in an order that matters. DravikBattlePassFeature
 * is the outer layer: it adds the seasons first, then the sources of tokens, and then
 * BattlePassFeature, which holds the steps shared by the passes. Requests from the sources thus
 * come before the steps that boost and count them. The two halves meet only through entities and
 * components in the contexts they share.
 */
using Dravik.Meta.BattlePass.Lifecycle;
using Dravik.Meta.BattlePass.Seasons;
using Dravik.Meta.BattlePass.Sources;
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Meta.BattlePass.Track;
using Dravik.Meta.Rank;
using Dravik.Util.Conditions;

namespace Dravik.Meta.BattlePass;

/// <summary>Runs all passes that exist when it starts. Within one frame tokens are boosted, summed, counted and reported.</summary>
public sealed class BattlePassFeature : Feature
{
    /// <param name="startConditions">A pass starts only when it meets them all.</param>
    public BattlePassFeature(Contexts contexts, params ICondition<BattlePassEntity>[] startConditions)
    {
        Add(new TryStartBattlePassOnCompletedLevelsSystem(contexts));
        Add(new BattlePassInitializeSystem(contexts));
        Add(new BattlePassUserDataSystem(contexts));
        // Has to stay ahead of UpdateTokensAmountSystem: a grant is no longer raised by a booster,
        // so the factor must be in the amount before the tokens are summed.
        Add(new BattlePassApplyBoosterToTokensReceivedSystem(contexts));
        Add(new UpdateTokensAmountSystem(contexts));
        Add(new BattlePassAllRewardsClaimedSystem(contexts));
        Add(new BattlePassTokensBoosterSystem(contexts));
        Add(new BattlePassLevelUpSystem(contexts));
        Add(new BattlePassCountdownSystem(contexts));
        // The conditions are joined into one that holds only if each of them does. A caller that
        // passes none hands over an empty array, not null.
        Add(new BattlePassTryStartSystem(contexts, new AndCondition<BattlePassEntity>(startConditions)));
        Add(new BattlePassRewardAvailableSystem(contexts));
        Add(new BattlePassSetIsActiveSystem(contexts));
        Add(new BattlePassRewardTutorialSystem(contexts));
        Add(new BattlePassNotificationsSystem(contexts));
        Add(new BattlePassNotificationsCancelOnIAPBuySystem(contexts));
        Add(new BattlePassIntroPopupShowOnMainScreenSystem(contexts));
        Add(new BattlePassCurrencyReceivedSystem(contexts));
    }
}

/// <summary>The four seasons, and what in the puzzle pays their tokens.</summary>
public sealed class DravikBattlePassFeature : Feature
{
    public DravikBattlePassFeature(Contexts contexts)
    {
        var config = contexts.config;
        Add(new Stored<int>(BattlePassService.LastRankMultiplierShownKey, 0, NormalLevelUpBarService.HasReached)
            .In<LastRankWhereTokenMultiplierWasShownComponent>(contexts));
        // The seasons have to come before BattlePassFeature, which runs only the passes that exist
        // when it starts. Each callback puts the season's config into the config context, so a
        // further season needs a config type, a component for it and a line here.
        Add(new SeasonInitializeSystem<VadBattlePassConfig>(contexts, "Vad Battle Pass Config", season => config.ReplaceVadBattlePassConfig(season)));
        Add(new SeasonInitializeSystem<EasterBattlePassConfig>(contexts, "Easter Battle Pass Config", season => config.ReplaceEasterBattlePassConfig(season)));
        Add(new SeasonInitializeSystem<ValentineBattlePassConfig>(
            contexts, "Valentine Battle Pass Config", season => config.ReplaceValentineBattlePassConfig(season)));
        Add(new SeasonInitializeSystem<XmasBattlePassConfig>(contexts, "Xmas Battle Pass Config", season => config.ReplaceXmasBattlePassConfig(season)));
        Add(new AwardTokensOnDailyChallengeCompleteSystem(contexts));
        Add(new AwardTokenOnDailyGoalsCompleteSystem(contexts));
        Add(new OweLevelEndTokensSystem(contexts));
        Add(new CollectTokenBlockSystem(contexts));
        Add(new PrepareTokensForTokenBlockPressedSystem(contexts));
        Add(new ReplaceGoldenBlockWithTokenBlockSystem(contexts));
        // The condition passed here is the only one that this game adds for the start of a pass.
        // Further ones can follow it as more arguments.
        Add(new BattlePassFeature(contexts, new CanStartBattlePassOnCurrentCondition()));
        Add(new TokenBlockModelSystem(contexts));
    }
}
