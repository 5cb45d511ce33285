using Dravik.Levels.Flow;

namespace Dravik.Levels.Saves;

public sealed class LoadLevelStateSaveFeature : Feature
{
    public LoadLevelStateSaveFeature(Contexts contexts) => Add(new LoadLevelStateSystem(contexts));
}

/// <summary>A resumed level goes on with the moves that were left, in place of the full number.</summary>
public sealed class LoadLevelStateSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game is { hasLevelStateSave: true, levelStateSave.Value.MovesRemaining: >= 0 and var moves }
            && LevelService.IsOnMainTrack && contexts.config.dravik.MainMovesEnabled && LevelStateSaveService.LevelSaveStateEnabled(contexts))
            contexts.game.ReplaceChallengeRemainingMoves(moves);
    }
}
