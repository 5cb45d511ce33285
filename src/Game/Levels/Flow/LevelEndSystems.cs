/*
 * Turns the end of a level into its consequences. One system reacts to the complete flag, the
 * other to the failed one; both test the flag again, write the end result and only then tell the
 * level provider.
 */
namespace Dravik.Levels.Flow;

public sealed class LevelCompleteSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize() => contexts.game.ReplaceLevelCompletePopupDelay(contexts.config.level.WinAnimationDuration);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        // The flag may have been lowered since the trigger, as CleanUp does before another level
        // starts.
        if (!game.isLevelComplete) return;
        game.isLevelWon = true;
        game.ReplaceLevelEndResult(game.currentLevelMetaData.Data.Skipped ? "skip" : "complete");
        game.levelProvider.Value.OnLevelComplete();
    }
}

public sealed class LevelFailedSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelFailed);

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        // A solved level can't be lost: the flag is taken back, so no fail is counted.
        if (LevelService.IsSolved) game.isLevelFailed = false;
        if (!game.isLevelFailed) return;
        LevelService.ChangeMetaData(data => data.Fails++);
        game.ReplaceLevelEndResult("fail");
        game.levelProvider.Value.OnLevelFailed();
    }
}
