namespace Dravik.Tools.Levels.Generators;

/// <summary>What the generators have in common: how a block is drawn, and when a run gives up.</summary>
static class Draws
{
    /// <summary>So many draws in a row without a block end a run: what is left then can't be filled.</summary>
    public const int MaximumTries = 5000;

    public static BlockData Block(this RandomService random, Vector3Int cell, BlockType kind) =>
        new() { Position = cell, SnappedEulerRotation = random.QuarterTurns(), BlockType = kind };

    static Vector3Int QuarterTurns(this RandomService random)
    {
        var x = random.Int(4);
        var y = random.Int(4);
        var z = random.Int(4);
        return new(x, y, z);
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
