/*
 * Moves the player up the ranks of the endless mode. Cleared blocks add to the progress, a
 * progress of 1 or more starts a short wait, and after it the rank rises, the progress returns to
 * 0 and a popup is queued. A third system keeps the sum of rank and progress for those who need a
 * single number. They work together only through components, so a change made by a cheat takes the
 * same path.
 */
using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Tweening;
using Dravik.Levels.Flow;
using Dravik.Services.Analytics;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Meta.Modes.Endless;

/// <summary>Each cleared block earns the time that it took, within bounds: steady play fills a rank in the configured time.</summary>
public sealed class EndlessLevelProgressSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.EndlessClearedBlocks);

    protected override bool Filter(GameEntity entity) => EndlessService.IsPlayed && !LevelService.IsOver;

    protected override void Execute(List<GameEntity> entities)
    {
        var (game, config, now) = (contexts.game, contexts.config.dravikEndless, TimeService.Instance.UtcNow);
        // EndlessKind.Build sets this time anew, so the time between two visits earns nothing.
        var seconds = (float)(now - game.endlessLastLevelProgressGain.Value).TotalSeconds;
        // Rank 0 gives index -1, which wraps to the last entry; with four entries, ranks 1 and 5
        // both use the first.
        var budget = config.TimePerLevel.GetAtIndexWrapped(game.endlessLevel.Value - 1);
        // With a budget of 120 seconds and bounds of 0.02 and 0.1, a block after 6 seconds earns
        // 0.05 and one after 60 seconds 0.1 instead of 0.5. A budget of 0 can't be divided by, so
        // it earns the maximum.
        var gain = budget > 0 ? Math.Clamp(seconds / budget, config.MinExperienceGain, config.MaxExperienceGain) : config.MaxExperienceGain;
        game.ReplaceEndlessLevelProgress(game.endlessLevelProgress.Value + gain);
        game.ReplaceEndlessLastLevelProgressGain(now);
        // Execute runs once for a batch of changes, so blocks cleared together count as one step
        // and share one gain.
        EndlessLevelTrackingExtension.RankMoves.Value++;
    }
}

/// <summary>A full bar is a new rank, once the player has paused for a moment and whatever holds the level has had its turn.</summary>
public sealed class EndlessLevelSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    const float Pause = 0.5f, Volume = 0.3f;

    readonly Group<GameEntity> blockers = contexts.game.GetGroup(GameMatcher.LevelCompleteBlocker.NoneOf(GameMatcher.Destroyed));
    Tween? pending;

    GameContext Game => contexts.game;

    // A rank that was due when the player left comes with the next visit.
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.EndlessLevelProgress.Added(), GameMatcher.LevelKind.Added(), GameMatcher.LevelCompleteBlocker.Removed());

    protected override void Execute(List<GameEntity> entities)
    {
        // Each further gain starts the wait again, so the rank comes only after half a second
        // without one.
        pending?.Kill();
        if (EndlessService.IsPlayed && Game.endlessLevelProgress.Value >= 1) pending = Tweens.After(Pause, LevelService.ForThisStart(LevelUp));
    }

    void LevelUp()
    {
        if (blockers.Count > 0)
        {
            // The flag belongs to one entity at a time, so it is set only while nobody has it.
            // When a blocker goes, the collector fires and the wait begins anew.
            if (!Game.isBlockingLevelComplete) blockers.First().isBlockingLevelComplete = true;
            return;
        }
        contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
        contexts.audio.CreateGameAudio(contexts.config.level.LevelCompleteSfx).ReplaceVolume(Volume);
        // Has to come before the progress is cleared. Progress 1.05 adds one rank and 2.3 adds
        // two; the fraction is dropped by the next line.
        Game.ReplaceEndlessLevel(Game.endlessLevel.Value + (int)Game.endlessLevelProgress.Value);
        Game.ReplaceEndlessLevelProgress(0);
        var popup = EndlessLevelUpPopupView.GetAsset(contexts.config.dravik);
        PopupQueue.Add(popup, () => Game.CreateGamePopup(popup)).isCleanUpWithLevel = true;
        Tracking.Instance.TrackEndlessLevelComplete(Game.endlessLevel.Value);
        // Cleared only after the report above, which sends the steps of the rank just finished.
        EndlessLevelTrackingExtension.RankMoves.Value = 0;
    }
}

public sealed class EndlessLevelWithProgressSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.EndlessLevel, GameMatcher.EndlessLevelProgress);

    /// <summary>
    /// Rank 3 with progress 0.4 gives 3.4.
    /// </summary>
    protected override void Execute(List<GameEntity> entities) =>
        contexts.game.ReplaceEndlessLevelWithProgress(contexts.game.endlessLevel.Value + contexts.game.endlessLevelProgress.Value);
}
