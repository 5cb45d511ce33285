/*
 * Carries the progress of a pass over to its rewards, and the rewards' states back to the pass. A
 * change of level makes the rewards below it claimable; each claim then leads to a check whether
 * the whole pass is done, which sets a flag on the pass. A third system marks the first level's
 * rewards as the tutorial's target while they are available. The systems don't call each other:
 * they react to components on the entities of one shared context.
 */
namespace Dravik.Meta.BattlePass.Track;

/// <summary>Opens the rewards of all levels that a pass has left behind.</summary>
public sealed class BattlePassRewardAvailableSystem(Contexts contexts) : ForEachReactiveSystem<BattlePassEntity>(contexts.battlePass)
{
    protected override Collector<BattlePassEntity> GetTrigger(Context<BattlePassEntity> context) => context.CreateCollector(BattlePassMatcher.BattlePassLevel);

    protected override void ExecuteForEach(BattlePassEntity pass)
    {
        // Reward levels count from 0, so a pass at level 3 opens the rewards with values 0, 1 and
        // 2. The test for Locked keeps rewards that are already claimed from being opened again.
        foreach (var reward in contexts.battlePass.GetBattlePassNonEmptyRewards(pass.Config.Id))
            if (reward.battlePassRewardLevel.Value < pass.battlePassLevel.Value && reward.battlePassRewardState.Value == RewardState.Locked)
                BattlePassService.SetState(reward, RewardState.Claimable);
    }
}

public sealed class BattlePassAllRewardsClaimedSystem(Contexts contexts) : ReactiveSystem<BattlePassEntity>(contexts.battlePass)
{
    protected override Collector<BattlePassEntity> GetTrigger(Context<BattlePassEntity> context) =>
        context.CreateCollector(BattlePassMatcher.BattlePassRewardState);

    /// <summary>
    /// Serves twice: it picks the changed rewards that were claimed, and Execute applies it to all
    /// rewards of the pass.
    /// </summary>
    protected override bool Filter(BattlePassEntity entity) => entity is { hasBattlePassRewardState: true, battlePassRewardState.Value: RewardState.Claimed };

    protected override void Execute(List<BattlePassEntity> claimed)
    {
        // Several rewards of one pass can be claimed in the same run; Distinct makes that one
        // check per pass, and OfType drops rewards without a pass.
        foreach (var pass in claimed.Select(reward => reward.Pass).OfType<BattlePassEntity>().Distinct())
            if (contexts.battlePass.GetBattlePassNonEmptyRewards(pass.Config.Id).All(Filter)) pass.areBattlePassAllRewardsClaimed = true;
    }
}

/// <summary>A finger points at the rewards of the first level while they wait.</summary>
public sealed class BattlePassRewardTutorialSystem(Contexts contexts) : ForEachReactiveSystem<BattlePassEntity>(contexts.battlePass)
{
    /// <summary>Seconds for which the track glides when it is first seen.</summary>
    const float FirstSightDelay = 1.6f;

    /// <summary>
    /// Removal has to trigger too, or the target flag would stay on after the reward is no longer
    /// available.
    /// </summary>
    protected override Collector<BattlePassEntity> GetTrigger(Context<BattlePassEntity> context) =>
        context.CreateCollector(BattlePassMatcher.BattlePassRewardAvailable.AddedOrRemoved());

    protected override bool Filter(BattlePassEntity entity) => entity is { hasBattlePassRewardLevel: true, battlePassRewardLevel.Value: 0 };

    protected override void ExecuteForEach(BattlePassEntity reward)
    {
        // Copies availability in both directions. The delay is added only if the pass's screen has
        // not been seen; the reward's button takes it over and counts it down.
        reward.isBattlePassTutorialTarget = reward.isBattlePassRewardAvailable;
        if (reward is { isBattlePassTutorialTarget: true, Pass.isBattlePassScreenSeen: false }) reward.ReplaceBattlePassTutorialTargetDelay(FirstSightDelay);
    }
}
