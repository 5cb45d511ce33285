/*
 * Drives the race from what happens in play. Finished levels and new ranks move it on through
 * DailyRaceService.Advance, while level starts, new ranks and status changes ask for its popups.
 * The systems hold no race state of their own; they share it through DailyRaceService, which
 * checks the status again before a queued popup opens.
 */
using Dravik.Engine.Tweening;

namespace Dravik.Meta.Events.Race;

public sealed class DailyRaceLevelEndSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override bool Filter(GameEntity entity) => entity.isLevelComplete;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.config.dailyRace.UseLevelsAsMilestone) DailyRaceService.Advance(1);
        // Runs even if levels don't count, since time may have run out or a new day may let the
        // next race be offered.
        DailyRaceService.UpdateDailyRaceStatus();
    }
}

/// <summary>A level of the main track is an occasion for an offer, and for a result that is still due.</summary>
public sealed class DailyRaceLevelStartSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), ITearDownSystem
{
    const float ResultDelay = 1;

    /// <summary>
    /// At most one delayed result is pending: a new level start replaces it, and TearDown kills it
    /// so that it can't fire afterwards.
    /// </summary>
    Tween? result;

    public void TearDown() => result?.Kill();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.StartLevel);

    protected override bool Filter(GameEntity entity) => entity.hasStartLevel;

    protected override void Execute(List<GameEntity> starts)
    {
        // Comes first because the two steps below read the status, which this may turn to None or
        // RewardReady.
        DailyRaceService.UpdateDailyRaceStatus();
        DailyRaceService.ShowStartPopup();
        result?.Kill();
        if (!contexts.gameState.isPause && DailyRaceService.Status == DailyRaceStatus.RewardReady)
            result = Tweens.After(ResultDelay, DailyRaceService.ShowEndPopup).Unscaled();
    }
}

/// <summary>A new rank is a milestone, and an occasion as a level's start is. The rank with which the game starts is none.</summary>
public sealed class DailyRaceRankUpSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    bool isStart = true;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.UserLevelBar);

    protected override void Execute(List<GameEntity> entities)
    {
        // Goes before the pause check, so a rank gained during a pause still counts; only the
        // popups are left out.
        if (!isStart) DailyRaceService.Advance(1);
        isStart = false;
        if (contexts.gameState.isPause) return;
        DailyRaceService.ShowEndPopup();
        DailyRaceService.ShowStartPopup();
    }
}

public sealed class ShowDailyRaceEndScreenSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.DailyRaceStatus);

    protected override void Execute(List<GameEntity> entities)
    {
        // Other statuses pass without effect, as ShowEndPopup acts on RewardReady alone. If
        // several systems queue the same result, the first to open sets RewardCollected, and the
        // later ones then yield no popup.
        if (!contexts.gameState.isPause) DailyRaceService.ShowEndPopup();
    }
}
