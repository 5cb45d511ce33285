namespace Dravik.Puzzle.Blocks;

/// <summary>Where blocks stand, where they point and what stops them: the rules of the grid, for play, tools and tests alike.</summary>
public static partial class BlockService
{
    /// <summary>The distance at which a block has left the shape.</summary>
    public const int MoveOutThreshold = 30;

    public static readonly IReadOnlyList<Vector3Int> Directions =
        [Vector3Int.Right, Vector3Int.Left, Vector3Int.Up, Vector3Int.Down, Vector3Int.Forward, Vector3Int.Back];

    public static IEnumerable<Vector3Int> GetPerpendicularAxes(Vector3Int vector) =>
        Directions.Where(axis => axis.X * vector.X + axis.Y * vector.Y + axis.Z * vector.Z == 0);

    public static Vector3Int[] GetLocalVolume(BlockData block) => block.BlockType.GetLocalVolume();

    public static Vector3Int[] GetLocalMoveDirections(BlockData block) => block.BlockType.GetLocalMoveDirections();

    public static IEnumerable<Vector3Int> GetWorldVolume(BlockData block) =>
        GetWorldVolume(GetLocalVolume(block), block.Position, block.Rotation);

    public static IEnumerable<Vector3Int> GetWorldVolume(IEnumerable<Vector3Int> cells, Vector3Int position, Quaternion rotation) =>
        cells.Select(cell => Vector3Int.Round(rotation.Rotate(cell) + position));

    public static IEnumerable<Vector3> GetWorldVolume(IEnumerable<Vector3Int> cells, Vector3 position, Quaternion rotation) =>
        cells.Select(cell => rotation.Rotate(cell) + position);

    public static IEnumerable<Vector3Int> GetWorldMoveDirections(BlockData block) => GetLocalMoveDirections(block).Rotate(block.Rotation);

    public static Vector3Int GetForward(BlockData block) =>
        Vector3Int.Round(block.Rotation.Rotate(BlockTypeExtensions.V3Forward));

    /// <summary>
    /// Whether a block is boxed in across a direction. A cell that two of its own cells neighbour can't be taken
    /// twice, so such a block (a short linked one) is never surrounded.
    /// </summary>
    public static bool CheckIfSurrounded(
        IReadOnlyCollection<Vector3Int> cells, Vector3Int direction, IReadOnlySet<Vector3Int> occupied)
    {
        var sides = new HashSet<Vector3Int>();
        foreach (var cell in cells)
            foreach (var axis in GetPerpendicularAxes(direction))
            {
                var side = cell + axis;
                if (!cells.Contains(side) && (!occupied.Contains(side) || !sides.Add(side))) return false;
            }
        return true;
    }

    /// <summary>Nothing stands in the block's way, and it isn't boxed in.</summary>
    public static bool CanMoveOut(IReadOnlyCollection<Vector3Int> cells, Vector3Int direction, IReadOnlySet<Vector3Int> occupied) =>
        GetMaximumMoveDistance(cells, direction, MoveOutThreshold, occupied) == MoveOutThreshold && !CheckIfSurrounded(cells, direction, occupied);

    /// <summary>How many of the steps ahead are free. The block's own cells don't stop it.</summary>
    public static int GetMaximumMoveDistance(
        IReadOnlyCollection<Vector3Int> cells, Vector3Int direction, int steps, IReadOnlySet<Vector3Int> occupied)
    {
        for (var step = 1; step < steps; step++)
            foreach (var cell in cells)
            {
                var ahead = cell + direction * step;
                if (occupied.Contains(ahead) && !cells.Contains(ahead)) return step - 1;
            }
        return steps;
    }
}
