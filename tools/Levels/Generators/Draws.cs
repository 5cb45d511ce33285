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

    /// <summary>Keys, then keyholes, then plain blocks in the other cells.</summary>
    public static LevelDataContainer FillAroundLocks(
        this RandomService random, IReadOnlyList<Vector3Int> positions, List<Vector3Int> keys, List<Vector3Int> keyholes, bool ensureSolvable)
    {
        List<Piece> placed = [.. Place(keys, BlockType.KeyBlock1x1), .. Place(keyholes, BlockType.KeyholeBlock1x1)];
        random.Fill([.. positions.Except(keys).Except(keyholes)], placed, () => BlockType.Fwd1X1, ensureSolvable ? ForwardTest.LeavingWithKeys : null);
        return Piece.Level(placed);

        static List<Piece> Place(List<Vector3Int> cells, BlockType kind) => cells.ConvertAll(cell => new Piece(new() { Position = cell, BlockType = kind }));
    }

    /// <summary>Draws blocks until the cells or the number are used up, and keeps those with which the level passes.</summary>
    /// <param name="tries">The draws since the last block that stayed, that one included.</param>
    public static LevelDataContainer FillUpTo(
        this RandomService random, int maxBlockCount, IReadOnlyList<Vector3Int> positions, IReadOnlyList<BlockType> pool,
        Func<BlockData, List<Vector3Int>> cellsOf, Predicate<List<BlockData>> passes, out int tries)
    {
        CheckPool(pool);
        var (free, placed) = (positions.ToList(), new List<BlockData>());
        for (tries = 0; tries < MaximumTries && free.Count > 0 && (maxBlockCount < 1 || placed.Count < maxBlockCount); tries++)
        {
            var kind = random.Element(pool);
            var block = random.Block(random.Element(free), kind);
            var cells = cellsOf(block);
            if (cells.Count > 1 && !cells.TrueForAll(free.Contains)) continue;

            placed.Add(block);
            if (passes(placed))
            {
                cells.ForEach(cell => free.Remove(cell));
                tries = 0;
            }
            else placed.RemoveAt(placed.Count - 1);
        }
        return new([.. placed]);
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
