/*
 * Numbers the blocks of a memory sequence whenever NextMemoryStep drops below 1. Candidates lists
 * the blocks in a repeatable order, then Execute plays the clearing through in thought: Choose
 * picks a block that could leave, the block gets its step and drops out of the list, and the next
 * choice sees only what remains. CanMoveOut judges against that shrinking list, not against the
 * real level. Blocks beyond the sequence length get MemoryService.None, and the counter then goes
 * back to 1.
 */
using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.Challenges.Memory;

/// <summary>Numbers the next sequence: each of its blocks can leave once those before it have. Every try gets the same one.</summary>
public sealed class SetMemoryPositionsSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>
    /// WithoutModel sorts blocks that have no model index behind those with a smaller one.
    /// </summary>
    const int Seed = 1, WithoutModel = 10_000;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.NextMemoryStep);

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        // The reset to 1 at the end triggers this system again, and this test stops that second
        // run.
        if (game is not { hasNextMemoryStep: true, nextMemoryStep.Value: < 1 }) return;
        if (LevelService.IsOver || LevelService.IsSolved || MemoryService.IsSequenceOpen) return;

        var (left, length) = (Candidates(), SequenceLength());
        // With a length of 5 and 8 blocks, steps 1 to 5 are given and 3 blocks are left over.
        for (var step = 1; left.Count > 0 && (length < 1 || step <= length); step++)
        {
            // Without a first block every tap would be wrong.
            if ((Choose(left) ?? (step == 1 ? left[0] : null)) is not { } block) break;
            block.ReplaceMemoryStep(step);
            // From here on the block no longer stands in the way of those chosen later.
            left.Remove(block);
        }
        foreach (var block in left) block.ReplaceMemoryStep(MemoryService.None);
        game.ReplaceNextMemoryStep(1);
        game.isMemoryOrderHidden = false;
    }

    /// <summary>Below 1 for all blocks.</summary>
    int SequenceLength()
    {
        var (lengths, level) = (contexts.config.dravik.MemoryLevelBlockCounts, LevelService.CurrentLevel);
        var length = lengths.GetAtIndexWrapped(level);
        if (level < 0 || level >= lengths.Length)
            Log.Warn($"No block Count assigned for current memory Level [{level}], using wrapped value [{length}] as fallback");
        return length;
    }

    List<GameEntity> Candidates()
    {
        // A new generator with the same seed on each call yields the same numbers. They are drawn
        // in creation order, so that sort must come first.
        var random = new RandomService(Seed);
        return
        [
            .. contexts.game.GetGroup(BlockService.BlockMatcher).OrderBy(block => block.creationIndex).ToArray()
                .OrderBy(block => (block.hasModelIndex ? block.modelIndex.Value : WithoutModel) + random.Float()),
        ];
    }

    /// <summary>Where all are locked in, one is turned: no arrow shows that it was.</summary>
    static GameEntity? Choose(List<GameEntity> left)
    {
        if (left.Find(block => CanMoveOut(block, left)) is { } free) return free;
        foreach (var block in left)
            foreach (var direction in BlockService.Directions)
            {
                // The turn is written to the entity before the test, because CanMoveOut reads the
                // direction from there.
                block.ReplaceOrientation(block.orientation.Position, Rotations.Look(direction));
                if (!CanMoveOut(block, left)) continue;
                Log.Info("no next memory-block available in level --> block rotated");
                return block;
            }
        Log.Error($"Current level [{LevelService.CurrentLevel}] is not suited for memory, please consider adjusting it");
        return null;
    }

    static bool CanMoveOut(GameEntity block, List<GameEntity> left)
    {
        // A block with no direction, or with more than one, does not count as free.
        if (block.GetWorldMoveDirections().ToArray() is not [var way]) return false;
        var cells = block.GetWorldVolume().ToHashSet();
        // The block's own cells are left out, or it would block itself.
        var occupied = left.Where(other => other != block).SelectMany(other => other.GetWorldVolume()).ToHashSet();
        return !BlockService.CheckIfSurrounded(cells, way, occupied)
            && BlockService.GetMaximumMoveDistance(cells, way, BlockService.MoveOutThreshold, occupied) == BlockService.MoveOutThreshold;
    }
}
