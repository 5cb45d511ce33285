using Dravik.Engine.Storage;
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
        Add(new SaveLevelStateSystem(contexts));
        Add(new AwaitLevelRecordSystem(contexts));
    }
}

public sealed class RemoveLevelSaveOnLevelCompletedSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), ITearDownSystem
{
    public void TearDown()
    {
        // The counters may already stand on the next level, which has a save of its own.
        if (!LevelService.IsMainLevelRequested) Execute();
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.LevelComplete, GameMatcher.LevelFailed, GameMatcher.LevelEndResult);

    protected override void Execute(List<GameEntity> entities)
    {
        if (!LevelService.IsOver && !entities.Exists(entity => entity is { hasLevelEndResult: true, levelEndResult.Value: "retry" })) return;
        LevelStateSaveService.Reset(LevelService.CompletedLevels);
        if (contexts.game.isLevelComplete && LevelService.IsOnMainTrack) LevelPrize.ForgetAll(LevelService.CompletedLevels);
        contexts.game.levelStateSaveEntity?.Destroy();
    }
}

/// <summary>
/// Records the blocks that are left each time that one has left, was unlocked or turned, and after a shuffle. Once none is, the
/// level's end may still be some popups away: whoever leaves before it finds a last plain block.
/// </summary>
public sealed class UpdateLevelStateSaveSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), ITearDownSystem
{
    readonly Group<GameEntity> powerUps = contexts.game.GetGroup(GameMatcher.ActivePowerUp);

    public void TearDown() => Execute();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(
            GameMatcher.MovedOut, GameMatcher.InTunnel, GameMatcher.LockedBlockUnlock, GameMatcher.RotateBlockTriggered.Removed(), GameMatcher.BlocksShuffled);

    /// <summary>A level that is resumed shuffled hasn't changed.</summary>
    protected override bool Filter(GameEntity entity) =>
        !entity.isBlocksShuffled || contexts.game is not { hasLevelStateSave: true, levelStateSave.Value.IsShuffled: true };

    protected override void Execute(List<GameEntity> changed)
    {
        if (!LevelStateSaveService.CanSave || contexts.game.isShufflingBlocks) return;
        var remaining = LevelStateSaveService.GetRemainingBlocks(contexts);
        var isSolved = remaining.Length == 0;
        if (isSolved) remaining = [new() { BlockType = BlockType.Fwd1X1 }];
        contexts.game.ReplaceLevelStateSave(LevelStateSaveService.Record(contexts, remaining, CountMovesLeft(changed, least: isSolved ? 1 : 0)));
    }

    /// <summary>The moves of this frame are taken off later in the frame.</summary>
    int CountMovesLeft(List<GameEntity> changed, int least)
    {
        if (!contexts.config.dravik.MainMovesEnabled || !contexts.game.hasChallengeRemainingMoves) return -1;
        var spent = powerUps.Count > 0 ? 0 : changed.Count(block => block is { isMovedOut: true, hasMove: true, isDrilled: false });
        return Math.Max(least, contexts.game.challengeRemainingMoves.Value - spent);
    }
}

/// <summary>Hands a waiting record to the store, which writes at most once a second.</summary>
public sealed class SaveLevelStateSystem(Contexts contexts) : IExecuteSystem, ITearDownSystem
{
    public void Execute()
    {
        if (contexts.game.levelStateSaveEntity is not { } waiting) return;
        if (LevelStateSaveService.CanSave) LevelStateSaveService.SaveLevelState(LevelService.CompletedLevels, waiting.levelStateSave.Value);
        waiting.Destroy();
    }

    public void TearDown() => Execute();
}

/// <summary>What a block pays may be owed in the frame in which it leaves; the level is recorded in the next. The file gets both together.</summary>
public sealed class AwaitLevelRecordSystem(Contexts contexts) : ICleanupSystem
{
    readonly Collector<GameEntity> leaving = contexts.game.CreateCollector(GameMatcher.MovedOut);

    public void Cleanup()
    {
        if (leaving.Count == 0) return;
        leaving.Clear();
        PreferenceStore.Current.HoldForNextFrame();
    }
}
