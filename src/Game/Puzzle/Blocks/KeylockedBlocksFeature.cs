/*
 * Keeps the count of keys that the player holds in a level. One system adds the key blocks that
 * have just moved out, the other sets the count anew when the current level is set. Both write the
 * same single BlockKeyCount component.
 */
namespace Dravik.Puzzle.Blocks;

public sealed class KeylockedBlocksFeature : Feature
{
    public KeylockedBlocksFeature(Contexts contexts)
    {
        Add(new CountKeysSystem(contexts));
        Add(new ResetBlockKeyCountOnLevelChange(contexts));
    }
}

/// <summary>A key that leaves the shape is the player's, whatever took it out.</summary>
public sealed class CountKeysSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut);

    protected override bool Filter(GameEntity entity) => entity.isMovedOut && entity.IsKeyBlock();

    /// <summary>
    /// The filter lets only key blocks through, so the batch size is the number of keys: with 2
    /// held, 3 leaving together make 5.
    /// </summary>
    protected override void Execute(List<GameEntity> entities) =>
        contexts.game.ReplaceBlockKeyCount(BlockService.GetKeyCount(contexts) + entities.Count);
}

/// <summary>No key is carried into another level.</summary>
public sealed class ResetBlockKeyCountOnLevelChange(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevel);

    protected override bool Filter(GameEntity entity) => entity.hasCurrentLevel;

    /// <summary>
    /// ResumedKeys lasts for one frame, so it counts only if the level is set in that frame;
    /// otherwise the count starts at 0.
    /// </summary>
    protected override void Execute(List<GameEntity> entities) =>
        contexts.game.ReplaceBlockKeyCount(contexts.game.hasResumedKeys ? contexts.game.resumedKeys.Value : 0);
}
