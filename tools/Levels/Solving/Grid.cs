namespace Dravik.Tools.Levels.Solving;

/// <summary>Who stands where, within the box around some cells. Everything outside is free.</summary>
sealed class Grid
{
    readonly Vector3Int _min;
    readonly Vector3Int _size;
    readonly Piece?[] _owners;

    public Grid(IEnumerable<Vector3Int> cells)
    {
        var (min, max) = (new Vector3Int(int.MaxValue, int.MaxValue, int.MaxValue), new Vector3Int(int.MinValue, int.MinValue, int.MinValue));
        foreach (var cell in cells) (min, max) = (Vector3Int.Min(min, cell), Vector3Int.Max(max, cell));
        _min = min;
        _size = max.X < min.X ? Vector3Int.Zero : max - min + Vector3Int.One;
        _owners = new Piece?[_size.X * _size.Y * _size.Z];
    }

    public bool Contains(Vector3Int cell) => Index(cell) >= 0;

    public Piece? this[Vector3Int cell]
    {
        get => Index(cell) is >= 0 and var index ? _owners[index] : null;
        set => _owners[Index(cell)] = value;
    }

    int Index(Vector3Int cell)
    {
        var (x, y, z) = (cell.X - _min.X, cell.Y - _min.Y, cell.Z - _min.Z);
        if ((uint)x >= (uint)_size.X || (uint)y >= (uint)_size.Y || (uint)z >= (uint)_size.Z) return -1;
        return (x * _size.Y + y) * _size.Z + z;
    }
}
