namespace Dravik.Puzzle.Blocks;

public static partial class BlockService
{
    /// <summary>
    /// Sends a block off along a world direction: out of the shape (only then the answer is true), up to the next
    /// block, or nowhere. A block that is boxed in across the direction stays as it is.
    /// </summary>
    /// <param name="bumpOnFail">A block that can't leave its place knocks against the one ahead.</param>
    public static bool TryMove(Contexts contexts, GameEntity block, Vector3Int direction, bool bumpOnFail)
    {
        var occupied = GetOccupied(contexts);
        var cells = block.GetWorldVolume().ToHashSet();
        if (!contexts.config.dravik.DisableBlockSurroundedCheck && CheckIfSurrounded(cells, direction, occupied))
            return false;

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
}
