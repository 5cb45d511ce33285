using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels.Generators;

/// <summary>What the generators have in common: how blocks are drawn, and when a run gives up.</summary>
static class Draws
{
    /// <summary>So many draws in a row without a block end a run: what is left then can't be filled.</summary>
    public const int MaximumTries = 5000;

    public static BlockData Block(this RandomService random, Vector3Int cell, BlockType kind)
    {
        var x = random.Int(4);
        var y = random.Int(4);
        var z = random.Int(4);
        return new() { Position = cell, SnappedEulerRotation = new(x, y, z), BlockType = kind };
    }

    /// <summary>
    /// Draws a kind, a cell and a rotation until every free cell is taken. With a test, only blocks stay with which
    /// the level still passes it.
    /// </summary>
    public static void Fill(
        this RandomService random, List<Vector3Int> free, List<Piece> placed, Func<BlockType> drawKind, ForwardTest? test)
    {
        for (var tries = 0; free.Count > 0 && tries < MaximumTries; tries++)
        {
            var kind = drawKind();
            var piece = new Piece(random.Block(random.Element(free), kind));
            if (piece.Cells.Length > 1 && !piece.Cells.All(free.Contains)) continue;

            placed.Add(piece);
            if (test?.CanBeCleared(placed) ?? true)
            {
                foreach (var cell in piece.Cells) free.Remove(cell);
                tries = -1;
            }
            else placed.RemoveAt(placed.Count - 1);
        }
    }

    /// <summary>Refuses pools that a generator could draw from for ever without filling a cell.</summary>
    public static IReadOnlyList<BlockType> CheckPool(IReadOnlyList<BlockType> pool)
    {
        if (pool.Count == 0) throw new ArgumentException("The pool holds no kind of block.", nameof(pool));
        foreach (var kind in pool)
            if (kind.GetLocalVolume().Length == 0)
                throw new ArgumentException($"The pool holds {kind}, which takes no cell.", nameof(pool));
        return pool;
    }
}
