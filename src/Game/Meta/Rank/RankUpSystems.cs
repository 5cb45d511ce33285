/*
 * Turns departing blocks into progress and a full bar into a rank. Both systems react to the same
 * trigger, and the one that adds progress has to run first, so that the other sees a bar filled in
 * the same frame. The reward of a rank then goes into a queued popup or straight to the player,
 * and the moves for the next rank are settled last.
 */
using Dravik.Engine.Scene;
using Dravik.Meta.Rank.Moves;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Vip;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Meta.Rank;

/// <summary>A frame in which blocks leave is one step, however many they are.</summary>
public sealed class UpdateCurrentUserLevelBarProgressSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut);

    protected override bool Filter(GameEntity entity) => NormalLevelUpBarService.IsActive;

    /// <summary>
    /// With 20 steps to a rank this adds 0.05. The number of steps must not be 0, as it is the
    /// divisor.
    /// </summary>
    protected override void Execute(List<GameEntity> blocks) => contexts.game.ReplaceCurrentUserLevelBarProgress(
        contexts.game.currentUserLevelBarProgress.Value + 1f / contexts.game.normalLevelNumberOfBlocksNeededToLevelUp.Value);
}

/// <summary>A full bar is a new rank. The level doesn't end before its popup was seen.</summary>
public sealed class UpdateCurrentUserLevelBarSystem(Contexts contexts, Func<string> choosePopup, Func<OwedReward?> oweExtra)
    : ReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>
    /// The point from which quietly paid prizes fly: on a screen of 1000 by 2000 it is (500, 1840).
    /// </summary>
    static Vector2 Title => Screen.Size * new Vector2(0.5f, 0.92f);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut);

    protected override bool Filter(GameEntity entity) => NormalLevelUpBarService.IsActive;

    protected override void Execute(List<GameEntity> blocks)
    {
        var game = contexts.game;
        if (game.currentUserLevelBarProgress.Value < 1) return;
        // Sets the bar to 0, so a surplus over 1 isn't carried on, and raises the rank that is
        // read below. It also reports the moves used, and so must come before new ones are added.
        var prize = NormalLevelUpBarService.RaiseRank();
        // Without rank popups only coins are paid quietly; a skin or a piece still gets its popup.
        var isUnwanted = prize == LevelUpRewardType.Coin && VIPService.IsRemoved(VIPService.PopupType.RankUp);
        if (!isUnwanted) Celebrate(choosePopup(), game.userLevelBar.Value, MysteryBoxService.Instance.Owe(prize, LevelUpTrackingEvents.NormalLevelUp));
        else PayQuietly(prize);
        MovesOnRankUpService.AddExtraMovesOnRankUp();
        // After the award, so that the new rank's start count includes it: 4 left and 10 awarded
        // are stored as 14.
        NormalLevelUpBarService.SaveStartMovesOnRankUp();
        NormalLevelUpBarService.UpdateCountOfRankUpsForLevel(game.currentLevelMetaData.Level);
    }

    void PayQuietly(LevelUpRewardType prize)
    {
        MysteryBoxService.Instance.OpenMysteryBox(prize, LevelUpTrackingEvents.NormalLevelUp, Title, openMysteryBoxPopup: false);
        oweExtra()?.Pay();
    }

    /// <summary>Where the popup waits for the last block, the menu shows it, too: from there the player may go to another kind of level.</summary>
    void Celebrate(string name, int rank, OwedReward? owed)
    {
        // Owed now rather than when the popup opens, so the debt exists while the popup waits in
        // the queue.
        var extra = oweExtra();
        var turn = PopupQueue.Add($"{name} {rank}", () =>
        {
            var popup = contexts.game.CreateGamePopup(name);
            popup.AddReachedRank(rank);
            if (extra != null) popup.AddExtraReward(extra.DueWith(popup));
            return owed == null ? popup : popup.Paying(owed);
        }, overScreens: VIPService.IsRemoved(VIPService.PopupType.RankUp));
        turn.isLevelCompleteBlocker = true;
        owed?.DueWith(turn);
        extra?.DueWith(turn);
    }
}
