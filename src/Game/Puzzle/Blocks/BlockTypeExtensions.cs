/*
 * Lookups from a block type to its cells, move directions and flags, without state. BlockService
 * turns and shifts these local vectors into the grid, and its ChangeKind puts them on an entity. A
 * new type needs its own case for the cells, while its directions may follow from its number
 * alone.
 */
namespace Dravik.Puzzle.Blocks;

/// <summary>Shape and ways of each kind of block, in its own frame: forward is +z, the first cell is the origin.</summary>
public static class BlockTypeExtensions
{
    public static readonly Vector3Int V3Forward = Vector3Int.Forward;

    /// <summary>
    /// Further cells trail behind the origin: Fwd1X2 at (0, 0, 5), unrotated, takes z 5 and 4. An
    /// unlisted number throws.
    /// </summary>
    public static Vector3Int[] GetLocalVolume(this BlockType type) => type switch
    {
        BlockType.Custom or BlockType.Custom_R => [],

        BlockType.Static1X1 or BlockType.CoinBlock1x1 or BlockType.KeyBlock1x1 or BlockType.KeyholeBlock1x1
            or BlockType.GoldenBlock1x1 or BlockType.TokenBlock1x1 or BlockType.RotateBlock1x1
            or BlockType.Fwd1X1 or BlockType.Fwd1X1_R or BlockType.FwdBck1X1 or BlockType.FwdBck1X1_R =>
            [Vector3Int.Zero],

        BlockType.Static1X2 or BlockType.Fwd1X2 or BlockType.Fwd1X2_R
            or BlockType.FwdBck1X2 or BlockType.FwdBck1X2_R =>
            [Vector3Int.Zero, Vector3Int.Back],

        BlockType.Fwd2X1 => [Vector3Int.Zero, Vector3Int.Left],
        BlockType.Fwd2X2 => [Vector3Int.Zero, Vector3Int.Down, Vector3Int.Back, new(0, -1, -1)],

        // Only the ends belong to a linked block; the cells between them may hold others.
        BlockType.Linked3 => [Vector3Int.Zero, new(2, 0, 0)],
        BlockType.Linked4 => [Vector3Int.Zero, new(3, 0, 0)],
        BlockType.Linked5 => [Vector3Int.Zero, new(4, 0, 0)],

        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No such kind of block."),
    };

    /// <summary>
    /// The linked types, 370 to 372, must be matched before the 300 range, which would let them
    /// move back as well. An empty result makes ChangeKind remove the directions.
    /// </summary>
    public static Vector3Int[] GetLocalMoveDirections(this BlockType type) => type switch
    {
        BlockType.KeyBlock1x1 or BlockType.KeyholeBlock1x1 => [V3Forward],
        BlockType.Linked3 or BlockType.Linked4 or BlockType.Linked5 => [V3Forward],
        >= (BlockType)200 and < (BlockType)300 => [V3Forward],
        >= (BlockType)300 and < (BlockType)400 => [V3Forward, -V3Forward],
        _ => [],
    };

    /// <summary>
    /// For these types TryMove sets the move target but leaves the orientation, so the block still
    /// occupies its old cells.
    /// </summary>
    public static bool IsReturningToOrigin(this BlockType type) => type
        is BlockType.Custom_R
        or BlockType.Fwd1X1_R or BlockType.Fwd1X2_R
        or BlockType.FwdBck1X1_R or BlockType.FwdBck1X2_R;

    public static bool IsLinkedBlock(this BlockType type) =>
        type is BlockType.Linked3 or BlockType.Linked4 or BlockType.Linked5;
}
