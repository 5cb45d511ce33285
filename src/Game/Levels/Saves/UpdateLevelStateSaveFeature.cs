using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;

namespace Dravik.Levels.Saves;

/// <summary>A level of the main track that is left half played is there again, until it is over or begun anew.</summary>
public sealed class UpdateLevelStateSaveFeature : Feature
{
    public UpdateLevelStateSaveFeature(Contexts contexts)
    {
        Add(new RemoveLevelSaveOnLevelCompletedSystem(contexts));
        Add(new UpdateLevelStateSaveSystem(contexts));
    }
}

public sealed class RemoveLevelSaveOnLevelCompletedSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.LevelComplete, GameMatcher.LevelFailed, GameMatcher.LevelEndResult);

    protected override void Execute(List<GameEntity> entities)
    {
        if (LevelService.IsOver || entities.Exists(entity => entity is { hasLevelEndResult: true, levelEndResult.Value: "retry" }))
            LevelStateSaveService.Reset(LevelService.CompletedLevels);
    }
}

/// <summary>Records the blocks that are left each time that one has left or was turned.</summary>
public sealed class UpdateLevelStateSaveSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    readonly Group<GameEntity> blocks = contexts.game.GetGroup(GameMatcher.BlockType.AllOf(GameMatcher.Orientation).NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed));
    readonly Group<GameEntity> powerUps = contexts.game.GetGroup(GameMatcher.ActivePowerUp);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.MovedOut, GameMatcher.RotateBlockTriggered.Removed());

    protected override void Execute(List<GameEntity> changed)
    {
        // The counters may already stand on the next level.
        if (LevelService.IsOver || LevelService.IsMainLevelRequested || !LevelService.IsOnMainTrack) return;
        if (blocks.Count < 2) return;
        var remaining = new BlockData[blocks.Count];
        var place = 0;
        foreach (var block in blocks) remaining[place++] = ToData(block);
        LevelStateSaveService.SaveLevelState(LevelService.CompletedLevels, new()
        {
            RemainingBlocks = remaining,
            MovesRemaining = CountMovesLeft(changed),
        });
    }

    static BlockData ToData(GameEntity block) => new()
    {
        Position = block.orientation.Position,
        Rotation = block.orientation.Rotation,
        BlockType = block.blockType.Value,
    };

    /// <summary>The moves of this frame are taken off later in the frame.</summary>
    int CountMovesLeft(List<GameEntity> changed)
    {
        if (!contexts.config.dravik.MainMovesEnabled || !contexts.game.hasChallengeRemainingMoves) return -1;
        var spent = powerUps.Count > 0 ? 0 : changed.Count(block => block is { isMovedOut: true, hasMove: true });
        return Math.Max(0, contexts.game.challengeRemainingMoves.Value - spent);
    }
}
