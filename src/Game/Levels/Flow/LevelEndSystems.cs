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
        var result = data.Skipped ? "skip" : "complete";
        game.ReplaceLevelEndResult(result);
        if (LevelService.IsOnMainTrack)
        {
            Tracking.Instance.TrackLevelEnd(contexts, data, data.Retries > 0 ? "retry" : result);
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
        if (LevelService.IsOnMainTrack) Tracking.Instance.TrackLevelEnd(contexts, game.currentLevelMetaData.Data, "fail");
        game.levelProvider.Value.OnLevelFailed();
    }
}
