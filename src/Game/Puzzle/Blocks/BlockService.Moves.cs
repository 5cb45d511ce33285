using Dravik.Engine.Tweening;

namespace Dravik.Puzzle.Blocks;

public static partial class BlockService
{
    /// <summary>
    /// Sends a block off along a world direction: out of the shape (only then the answer is true), up to the next
    /// block, or nowhere. Where the configuration says so, a block that is boxed in across the direction stays as it is.
    /// </summary>
    /// <param name="bumpOnFail">A block that can't leave its place knocks against the one ahead.</param>
    public static bool TryMove(Contexts contexts, GameEntity block, Vector3Int direction, bool bumpOnFail)
    {
        var occupied = block.hasEndlessLayer ? GetOccupied(contexts, block.endlessLayer.Value) : GetOccupied(contexts);
        var cells = block.GetWorldVolume().ToHashSet();
        if (!contexts.config.dravik.DisableBlockSurroundedCheck && CheckIfSurrounded(cells, direction, occupied))
            return false;

        if (block is { hasEndlessLayer: true, endlessLayer.Value: > 0 and var layer }) occupied = GetLayeredOccupied(contexts, layer);
        var distance = GetMaximumMoveDistance(cells, direction, MoveOutThreshold, occupied);
        if (distance == 0)
        {
            if (bumpOnFail) block.ReplaceBump(direction);
            return false;
        }
        block.isMovedOut = distance == MoveOutThreshold;
        var (position, rotation) = (block.orientation.Position, block.orientation.Rotation);
        var target = position + direction * distance;
        if (!block.isReturningToOrigin) block.ReplaceOrientation(target, rotation);
        block.ReplaceMove(target);
        return block.isMovedOut;
    }

    /// <summary>Puts a block somewhere else, or turns it. That is no move: nothing counts it, sounds or is knocked.</summary>
    public static void GlideTo(this GameEntity block, Vector3Int cell, Quaternion rotation, float duration, Ease ease = Ease.InOutCubic)
    {
        if (!block.isEnabled || !BlockMatcher.Matches(block)) return;
        block.ReplaceOrientation(cell, rotation);
        if (block.hasView) block.ReplaceGlide(duration, ease);
    }
}
