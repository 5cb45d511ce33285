using Dravik.Levels.Reports;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Flow;

public sealed class LevelCompleteSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (!game.isLevelComplete) return;
        var data = game.currentLevelMetaData.Data;
        game.ReplaceLevelEndResult(data.Skipped ? "skip" : "complete");
        if (LevelService.IsOnMainTrack)
        {
            Tracking.Instance.TrackLevelComplete(contexts, data);
            if (LevelService.IsAtLevelCap && !LevelService.IsLevelComplete(LevelService.CurrentLevel)) Tracking.Instance.TrackAllLevelsCompleted();
        }
        game.levelProvider.Value.OnLevelComplete();
    }
}

public sealed class LevelFailedSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelFailed);

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (!game.isLevelFailed) return;
        LevelService.ChangeMetaData(data => data.Fails++);
        game.ReplaceLevelEndResult("fail");
        if (LevelService.IsOnMainTrack) Tracking.Instance.TrackLevelFail(contexts, game.currentLevelMetaData.Data);
        game.levelProvider.Value.OnLevelFailed();
    }
}
