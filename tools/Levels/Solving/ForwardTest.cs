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
    public static readonly ForwardTest LeavingWithKeys = new() { keys = true };

    /// <summary>Blocks may also slide part of the way and stay there.</summary>
    public static readonly ForwardTest Sliding = new() { slides = true };

    /// <summary>Sliding blocks, each taken for the one cell of its position.</summary>
    public static readonly ForwardTest SlidingUnits = new() { slides = true, units = true };

    public static readonly ForwardTest SlidingUnitsWithKeys = new() { slides = true, units = true, keys = true };

    bool slides;
    bool units;
    bool keys;

    ForwardTest() { }

    public bool CanBeCleared(IEnumerable<BlockData> blocks) => CanBeCleared([.. blocks.Select(block => new Piece(block))]);

    public bool CanBeCleared(IReadOnlyList<Piece> pieces)
    {
        var grid = new Grid(pieces.SelectMany(Cells));
        foreach (var piece in pieces) Stand(grid, piece, piece);

        // As long as what stopped a piece last time still stands, there is no need to look again.
        var left = pieces.Select(piece => (Piece: piece, StoppedBy: (Piece?)null)).ToList();
        while (true)
        {
            bool anyLeft;
            do
            {
                anyLeft = false;
                for (var i = left.Count - 1; i >= 0; i--)
                {
                    var (piece, stop) = left[i];
                    if (IsSpecial(piece) || stop is not null && grid[stop.Position] == stop) continue;
                    if (!slides && IsSurrounded(grid, piece)) continue;

                    stop = FindStop(grid, piece, out var headOn);
                    if (headOn) return false;
                    left[i] = (piece, stop);
                    if (stop is not null) continue;
                    Stand(grid, piece, null);
                    left.RemoveAt(i);
                    anyLeft = true;
                }
            } while (anyLeft && slides);

            if (keys) ClearPairs(grid, left);
            if (left.Count <= 1) return true;
            if (!(slides ? Step(grid, left) : Leave(grid, left))) return false;
        }
    }

    Vector3Int[] Cells(Piece piece) => units ? [piece.Position] : piece.Cells;

    bool IsSpecial(Piece piece) => keys && (piece.IsKey || piece.IsKeyhole);

    void Stand(Grid grid, Piece piece, Piece? owner)
    {
        foreach (var cell in Cells(piece)) grid[cell] = owner;
    }

    Piece? FindStop(Grid grid, Piece piece, out bool headOn)
    {
        headOn = false;
        Piece? stop = null;
        foreach (var cell in Cells(piece))
            for (var ahead = cell + piece.Forward; grid.Contains(ahead); ahead += piece.Forward)
            {
                if (grid[ahead] is not { } other || other == piece) continue;
                stop = other;
                headOn |= other.Forward == -piece.Forward;
            }
        return stop;
    }

    // Further cells of a block neither surround nor are surrounded here.
    static bool IsSurrounded(Grid grid, Piece piece)
    {
        foreach (var side in piece.Sides)
            if (grid[side]?.Position != side) return false;
        return true;
    }

    static void ClearPairs(Grid grid, List<(Piece Piece, Piece? StoppedBy)> left)
    {
        foreach (var (keyhole, _) in left.Where(entry => entry.Piece.IsKeyhole).ToList())
        {
            if (!CanBeTapped(keyhole) || left.Find(entry => entry.Piece.IsKey && CanBeTapped(entry.Piece)).Piece is not { } key) continue;
            left.RemoveAll(entry => entry.Piece == keyhole || entry.Piece == key);
            grid[keyhole.Position] = grid[key.Position] = null;
        }

        bool CanBeTapped(Piece piece) => BlockService.Directions.Any(direction => grid[piece.Position + direction] is null);
    }

    bool Leave(Grid grid, List<(Piece Piece, Piece? StoppedBy)> left)
    {
        var index = left.FindIndex(entry =>
            !IsSpecial(entry.Piece) && !IsSurrounded(grid, entry.Piece) && FindStop(grid, entry.Piece, out _) is null);
        if (index < 0) return false;
        Stand(grid, left[index].Piece, null);
        left.RemoveAt(index);
        return true;
    }

    bool Step(Grid grid, List<(Piece Piece, Piece? StoppedBy)> left)
    {
        var index = left.FindIndex(entry =>
            !IsSpecial(entry.Piece) && Cells(entry.Piece).All(cell => grid[cell + entry.Piece.Forward] is null));
        if (index < 0) return false;
        var piece = left[index].Piece;
        var moved = piece.Moved(piece.Forward);
        Stand(grid, piece, null);
        Stand(grid, moved, moved);
        left[index] = (moved, null);
        return true;
    }
}
