/*
 * Starts passes and introduces them to the player. A change of the completed levels flags every
 * pass for a try, and BattlePassTryStartSystem answers the flag: it checks settings, level and
 * season, sets the dates and lets BattlePassCountdownSystem make the pass active.
 * BattlePassSetIsActiveSystem derives the same active flag from three conditions. While an active
 * pass remains unseen, the last system queues its intro popup.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass.Views;
using Dravik.Services.Analytics;
using Dravik.Ui.Popups;
using Dravik.Util.Conditions;

namespace Dravik.Meta.BattlePass.Lifecycle;

/// <summary>Passes start with the game or with a new level, never in the middle of one.</summary>
public sealed class TryStartBattlePassOnCompletedLevelsSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CompletedLevels);

    /// <summary>
    /// The change only serves as a signal, so the entities that caused it aren't read.
    /// </summary>
    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var pass in contexts.battlePass.GetAllBattlePasses()) pass.isTryStartBattlePass = true;
    }
}

public sealed class CanStartBattlePassOnCurrentCondition : ICondition<BattlePassEntity>
{
    /// <summary>
    /// Reaching the start level is enough: with a start level of 20, a furthest level of 20 meets
    /// it.
    /// </summary>
    public bool IsMet(BattlePassEntity arg) => LevelService.FurthestLevel >= arg.Config.BattlePassStartLevel;
}

public sealed class BattlePassTryStartSystem(Contexts contexts, ICondition<BattlePassEntity> canStart)
    : ForEachReactiveSystem<BattlePassEntity>(contexts.battlePass)
{
    protected override Collector<BattlePassEntity> GetTrigger(Context<BattlePassEntity> context) =>
        context.CreateCollector(BattlePassMatcher.TryStartBattlePass);

    protected override bool Filter(BattlePassEntity entity) => entity.isBattlePass;

    protected override void ExecuteForEach(BattlePassEntity pass)
    {
        var (config, now) = (pass.Config, TimeService.Instance.UtcNow);
        // An end date means that the pass has started before, whether it still runs or is over.
        // The date is stored, so one id doesn't start twice, even across sessions.
        if (!config.BattlePassEnabled || pass.hasBattlePassPlayerEndDate || !canStart.IsMet(pass)) return;
        // The season limits only the start. A pass that begins on its last day still gets its full
        // duration.
        if (config.HasLimitedDateRange && !IsInWindow(config, now)) return;

        var start = (long)now.DateTimeToUnixTimeStamp();
        // Both dates have to be set before TryRun, which works out the length and the end of the
        // pass from them.
        pass.ReplaceBattlePassPlayerStartDate(start);
        pass.ReplaceBattlePassPlayerEndDate(start + config.DurationSeconds);
        BattlePassCountdownSystem.TryRun(pass);
        // This comes after the pass is active, but in time for the notifications, whose reactive
        // system runs later. The flag isn't stored, so it marks only the session in which the pass
        // started.
        pass.isBattlePassFirstActivation = true;
        // The -1 stands for an end that hasn't come yet. A duration of 259,200 seconds is reported
        // as 72 hours.
        Tracking.Instance.TrackBattlePassMain(
            config.TrackingId, start, config.DurationSeconds / 3600, -1, config.Levels.Length, "start", pass.isBattlePassGetAllRewardsIapPurchased);
        // No level-up leads to the first level, so its rewards are announced here.
        Tracking.Instance.TrackRewardStageOnNewLevelUnlock(config, 0, isClaimedAll: false);
    }

    /// <summary>
    /// A date that can't be read counts as outside the season. The end is the midnight that begins
    /// its day, so a season ending on January 2 closes as that day begins.
    /// </summary>
    static bool IsInWindow(BattlePassConfig config, DateTime now) =>
        Parse(config.StartDate, "start") is { } first && Parse(config.EndDate, "End") is { } last && now.IsBetween(first, last);

    static DateTime? Parse(string text, string which)
    {
        var date = SeasonWindow.Parse(text);
        if (date == null) Log.Warn($"Unable to parse BattlePass {which} date{text}");
        return date;
    }
}

public sealed class BattlePassSetIsActiveSystem(Contexts contexts) : ForEachReactiveSystem<BattlePassEntity>(contexts.battlePass)
{
    protected override Collector<BattlePassEntity> GetTrigger(Context<BattlePassEntity> context) => context.CreateCollector(
        BattlePassMatcher.BattlePassMinLevelCompleted, BattlePassMatcher.BattlePassPlayerHasTimeRemaining, BattlePassMatcher.BattlePassPlayerRcEnabled);

    /// <summary>
    /// Worked out anew from all three, so one that is missing also switches an active pass off.
    /// </summary>
    protected override void ExecuteForEach(BattlePassEntity pass) =>
        pass.isBattlePassActive = pass is { isBattlePassMinLevelCompleted: true, isBattlePassPlayerHasTimeRemaining: true, isBattlePassPlayerRcEnabled: true };
}

/// <summary>On the main track a pass introduces itself, again and again, until the player has seen its track.</summary>
public sealed class BattlePassIntroPopupShowOnMainScreenSystem(Contexts contexts) : IExecuteSystem
{
    /// <summary>
    /// The place in the queue that was asked for last. As long as it is enabled, no second one is
    /// added.
    /// </summary>
    GameEntity? turn;

    public void Execute()
    {
        // The pass is looked up again when the turn comes, because by then the player may have
        // seen it or left the main track. If so, no popup is created.
        if (turn is not { isEnabled: true } && FindUnseen() != null)
            turn = PopupQueue.Add(nameof(BattlePassIntroPopup), () => FindUnseen() is { } pass ? BattlePassService.ShowIntroPopup(pass) : null);
    }

    BattlePassEntity? FindUnseen()
    {
        if (!LevelService.IsOnMainTrack) return null;
        foreach (var pass in contexts.battlePass.GetAllBattlePasses())
            if (pass is { isBattlePassActive: true, isBattlePassScreenSeen: false }) return pass;
        return null;
    }
}
