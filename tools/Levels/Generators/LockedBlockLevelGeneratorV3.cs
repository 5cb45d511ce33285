/*
 * Takes lattice points as places for keys, and draws as many keyholes from the other cells, mostly
 * far from the low end of the split axis. Points near the keyholes are dropped, and
 * FillAroundLocks fills what is left with plain blocks.
 */
using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels.Generators;

/// <summary>Gathers the keyholes at one end of the shape and spreads their keys over the rest.</summary>
public sealed class LockedBlockLevelGeneratorV3(RandomService random, bool ensureSolvable) : ILevelGenerator
{
    public LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions)
    {
        if (positions.Count == 0) return new([]);
        var (keys, keyholes) = DrawLocks(positions);
        return random.FillAroundLocks(positions, keys, keyholes, ensureSolvable);
    }

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => ForwardTest.LeavingWithKeys.CanBeCleared(blocks);

    (List<Vector3Int> Keys, List<Vector3Int> Keyholes) DrawLocks(IReadOnlyList<Vector3Int> positions)
    {
        var lattice = new KeyLattice(positions);
        var points = lattice.Draw(random, 0.25f);
        var rest = positions.Except(points).ToList();
        // Without points or other cells there are no pairs, and the level gets plain blocks only.
        if (points.Count == 0 || rest.Count == 0) return ([], []);

        var origin = rest.MinBy(cell => KeyLattice.Along(cell, lattice.SplitAxis));
        // The random factor frays the edge of the group: a squared distance of 100 weighs at least
        // 65, so it beats any below 65 but may lose to 80.
        var locks = rest
            .Select(cell => (Cell: cell, Weight: random.Float(0.65f, 1) * DistanceSquared(cell, origin)))
            .ToList()
            .OrderByDescending(cell => cell.Weight)
            .Take(points.Count)
            .Select(cell => cell.Cell)
            .ToList();
        var min = locks.Aggregate(Vector3Int.Min) - Vector3Int.One;
        var max = locks.Aggregate(Vector3Int.Max) + Vector3Int.One;

        // Keeps points outside of the box around the keyholes, grown by one cell. Keyholes from X
        // 8 to 10 rule out X 7 to 11, if Y and Z lie within as well.
        var keys = points.Where(point => Vector3Int.Min(point, min) != min || Vector3Int.Max(point, max) != max).ToList();
        // Dropped keys take the keyholes of least weight with them, so the numbers stay equal.
        return (keys, [.. locks.Take(keys.Count)]);
    }

    static int DistanceSquared(Vector3Int a, Vector3Int b)
    {
        var (x, y, z) = a - b;
        return x * x + y * y + z * z;
    }
}
