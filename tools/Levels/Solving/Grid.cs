/*
 * Maps cells to the pieces standing on them through one flat array that spans the bounding box of
 * the cells given at construction. Both accessors and Contains go through Index, which answers -1
 * outside the box. Reading there gives null, while writing there throws, so a writer has to stay
 * inside.
 */
namespace Dravik.Tools.Levels.Solving;

/// <summary>Who stands where, within the box around some cells. Everything outside is free.</summary>
sealed class Grid
{
    readonly Vector3Int min;
    readonly Vector3Int size;
    readonly Piece?[] owners;

    public Grid(IEnumerable<Vector3Int> cells)
    {
        var (min, max) = (new Vector3Int(int.MaxValue, int.MaxValue, int.MaxValue), new Vector3Int(int.MinValue, int.MinValue, int.MinValue));
        foreach (var cell in cells) (min, max) = (Vector3Int.Min(min, cell), Vector3Int.Max(max, cell));
        this.min = min;
        // Without cells min and max keep their extreme start values, so the size becomes zero and
        // each cell counts as outside.
        size = max.X < min.X ? Vector3Int.Zero : max - min + Vector3Int.One;
        owners = new Piece?[size.X * size.Y * size.Z];
    }

    public bool Contains(Vector3Int cell) => Index(cell) >= 0;

    public Piece? this[Vector3Int cell]
    {
        get => Index(cell) is >= 0 and var index ? owners[index] : null;
        set => owners[Index(cell)] = value;
    }

    int Index(Vector3Int cell)
    {
        var (x, y, z) = (cell.X - min.X, cell.Y - min.Y, cell.Z - min.Z);
        // A negative offset turns into a huge uint, so one comparison per axis rejects both sides
        // of the box.
        if ((uint)x >= (uint)size.X || (uint)y >= (uint)size.Y || (uint)z >= (uint)size.Z) return -1;
        return (x * size.Y + y) * size.Z + z;
    }
}
