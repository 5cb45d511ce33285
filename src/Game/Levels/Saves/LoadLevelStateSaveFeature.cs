using Dravik.Levels.Flow;
using Dravik.Levels.Providers;

namespace Dravik.Levels.Saves;

public sealed class LoadLevelStateSaveFeature : Feature
{
    public LoadLevelStateSaveFeature(Contexts contexts) => Add(new LoadLevelStateSystem(contexts));
}

/// <summary>A resumed level goes on with the moves that were left, in place of the full number, and has no second shuffle.</summary>
public sealed class LoadLevelStateSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities)
    {
        if (!LevelService.IsOnMainTrack || !contexts.game.hasLevelStateSave) return;
        var save = contexts.game.levelStateSave.Value;
        if (save.IsShuffled) CustomLevelProvider.CreateGameEntity().isBlocksShuffled = true;
        if (save.MovesRemaining >= 0 && contexts.config.dravik.MainMovesEnabled && LevelStateSaveService.LevelSaveStateEnabled(contexts))
            contexts.game.ReplaceChallengeRemainingMoves(save.MovesRemaining);
    }
}
