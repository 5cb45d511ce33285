namespace Dravik.Tools.Levels.Solving;

/// <summary>
/// The quick tests for levels whose blocks move one way only: take out what has a free way, until at most one block
/// is left. Two blocks on one line that face each other end it at once.
/// </summary>
public sealed class ForwardTest
{
    /// <summary>Blocks leave or stay, as in play.</summary>
    public static readonly ForwardTest Leaving = new();

    /// <summary>The same, with keys and keyholes that clear in pairs.</summary>
    public static readonly ForwardTest LeavingWithKeys = new() { _keys = true };

    /// <summary>Blocks may also slide part of the way and stay there.</summary>
    public static readonly ForwardTest Sliding = new() { _slides = true };

    /// <summary>Sliding blocks, each taken for the one cell of its position.</summary>
    public static readonly ForwardTest SlidingUnits = new() { _slides = true, _units = true };

    public static readonly ForwardTest SlidingUnitsWithKeys = new() { _slides = true, _units = true, _keys = true };

    bool _slides;
    bool _units;
    bool _keys;

    ForwardTest() { }

    public bool CanBeCleared(IEnumerable<BlockData> blocks) => CanBeCleared([.. blocks.Select(block => new Piece(block))]);

    public bool CanBeCleared(IReadOnlyList<Piece> pieces)
    {
        var left = pieces.ToList();
        var grid = new Grid(left.SelectMany(Cells));
        foreach (var piece in left) Stand(grid, piece, piece);

        while (true)
        {
            bool anyLeft;
            do
            {
                anyLeft = false;
                for (var i = left.Count - 1; i >= 0; i--)
                {
                    var piece = left[i];
                    if (IsSpecial(piece) || !_slides && IsSurrounded(grid, piece)) continue;
                    if (!HasFreeWay(grid, piece, out var headOn))
                    {
                        if (headOn) return false;
                        continue;
                    }
                    Stand(grid, piece, null);
                    left.RemoveAt(i);
                    anyLeft = true;
                }
            } while (anyLeft && _slides);

            if (_keys) ClearPairs(grid, left);
            if (left.Count <= 1) return true;
            if (!(_slides ? Step(grid, left) : Leave(grid, left))) return false;
        }
    }

    Vector3Int[] Cells(Piece piece) => _units ? [piece.Position] : piece.Cells;

    bool IsSpecial(Piece piece) => _keys && (piece.IsKey || piece.IsKeyhole);

    void Stand(Grid grid, Piece piece, Piece? owner)
    {
        foreach (var cell in Cells(piece)) grid[cell] = owner;
    }

    bool HasFreeWay(Grid grid, Piece piece, out bool headOn)
    {
        headOn = false;
        var free = true;
        foreach (var cell in Cells(piece))
            for (var ahead = cell + piece.Forward; grid.Contains(ahead); ahead += piece.Forward)
            {
                if (grid[ahead] is not { } other || other == piece) continue;
                free = false;
                headOn |= other.Forward == -piece.Forward;
            }
        return free;
    }

    // Further cells of a block neither surround nor are surrounded here.
    static bool IsSurrounded(Grid grid, Piece piece)
    {
        foreach (var axis in BlockService.Directions)
        {
            if (axis == piece.Forward || axis == -piece.Forward) continue;
            var side = piece.Position + axis;
            if (grid[side]?.Position != side) return false;
        }
        return true;
    }

    static void ClearPairs(Grid grid, List<Piece> left)
    {
        foreach (var keyhole in left.Where(piece => piece.IsKeyhole).ToList())
        {
            if (!CanBeTapped(keyhole) || left.Find(piece => piece.IsKey && CanBeTapped(piece)) is not { } key) continue;
            foreach (var piece in (Piece[])[keyhole, key])
            {
                left.Remove(piece);
                grid[piece.Position] = null;
            }
        }

        bool CanBeTapped(Piece piece) => BlockService.Directions.Any(direction => grid[piece.Position + direction] is null);
    }

    bool Leave(Grid grid, List<Piece> left)
    {
        var index = left.FindIndex(piece => !IsSpecial(piece) && !IsSurrounded(grid, piece) && HasFreeWay(grid, piece, out _));
        if (index < 0) return false;
        Stand(grid, left[index], null);
        left.RemoveAt(index);
        return true;
    }

    bool Step(Grid grid, List<Piece> left)
    {
        var index = left.FindIndex(piece =>
            !IsSpecial(piece) && Cells(piece).All(cell => grid[cell + piece.Forward] is null));
        if (index < 0) return false;
        Stand(grid, left[index], null);
        left[index] = left[index].Moved(left[index].Forward);
        Stand(grid, left[index], left[index]);
        return true;
    }
}
