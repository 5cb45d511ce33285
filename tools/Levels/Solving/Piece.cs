/*
 * Wraps a block's data together with the geometry that BlockService derives from it, worked out
 * once so that the solving loops need not ask again. Nothing changes after construction: a step
 * yields a new piece with shifted cells. Pieces compare by reference, so a moved piece is a
 * different owner and has to be entered in the grid anew.
 */
namespace Dravik.Tools.Levels.Solving;

/// <summary>A block with its cells and its forward direction worked out.</summary>
public sealed class Piece
{
    public Piece(BlockData data)
    {
        Data = data;
        Forward = BlockService.GetForward(data);
        Cells = [.. BlockService.GetWorldVolume(data)];
        Sides = [.. BlockService.GetPerpendicularAxes(Forward).Select(axis => data.Position + axis)];
    }

    Piece(Piece other, Vector3Int step)
    {
        // The data takes the new position too, so Position and Level follow the move.
        Data = other.Data with { Position = other.Data.Position + step };
        Forward = other.Forward;
        Cells = [.. other.Cells.Select(cell => cell + step)];
        Sides = [.. other.Sides.Select(cell => cell + step)];
    }

    public BlockData Data { get; }
    public Vector3Int Forward { get; }
    public Vector3Int[] Cells { get; }

    /// <summary>The cells beside the block's position, across its way.</summary>
    public Vector3Int[] Sides { get; }

    public Vector3Int Position => Data.Position;
    public bool IsKey => Data.BlockType == BlockType.KeyBlock1x1;
    public bool IsKeyhole => Data.BlockType == BlockType.KeyholeBlock1x1;

    public Piece Moved(Vector3Int step) => new(this, step);

    public static LevelDataContainer Level(IEnumerable<Piece> pieces) => new([.. pieces.Select(piece => piece.Data)]);
}
