namespace Dravik.Puzzle.Blocks;

/// <summary>
/// The level is solved when no block is left, whatever its kind. A failed level that is given back to the player may
/// have lost its last block in the meantime.
/// </summary>
public sealed class BlockCompletionSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    readonly Group<GameEntity> unfinished = contexts.game.GetGroup(GameMatcher.BlockType.NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed));
    readonly Group<GameEntity> finished = contexts.game.GetGroup(GameMatcher.BlockType.AllOf(GameMatcher.MovedOut).NoneOf(GameMatcher.Destroyed));

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.MovedOut, GameMatcher.LevelFailed.Removed());

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (game.isChallengeEndless || game.isColorModeActive || game.isLevelComplete || game.isLevelFailed) return;
        // An opened keyhole is destroyed as it leaves.
        var hasAnyLeft = finished.Count > 0 || entities.Exists(entity => entity.isMovedOut && entity.IsKeyholeBlock());
        if (unfinished.Count == 0 && hasAnyLeft) game.isLevelWon = game.isLevelCompleteRequested = true;
    }
}
