namespace Dravik.Levels.Flow;

/// <summary>Lets everything that has to end first have its turn before the level completes.</summary>
public sealed class LevelCompleteBlockerFeature : Feature
{
    public LevelCompleteBlockerFeature(Contexts contexts) => Add(new LevelCompleteRequestSystem(contexts));
}

/// <summary>Gives the turn to one blocker after the other. With none left, a level that wasn't lost is complete.</summary>
public sealed class LevelCompleteRequestSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    readonly Group<GameEntity> blockers = contexts.game.GetGroup(GameMatcher.LevelCompleteBlocker.NoneOf(GameMatcher.Destroyed));

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.LevelCompleteRequested.AddedOrRemoved(), GameMatcher.LevelCompleteBlocker.AddedOrRemoved());

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (game.blockingLevelCompleteEntity is { } last) last.isBlockingLevelComplete = false;
        if (LevelService.IsOver) game.isLevelCompleteRequested = false;
        if (!game.isLevelCompleteRequested) return;
        if (blockers.Count == 0) game.isLevelComplete = true;
        else blockers.First().isBlockingLevelComplete = true;
    }
}
