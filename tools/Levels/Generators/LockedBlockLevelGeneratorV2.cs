/*
 * Draws lattice points, parts them at the middle of the split axis, and gives keys the upper half
 * and keyholes the lower. FillAroundLocks places them and fills the other cells.
 */
using Dravik.Tools.Levels.Solving;
using Dravik.Util.Collections;

namespace Dravik.Tools.Levels.Generators;

/// <summary>Keys on one half of the shape, keyholes on the other, both spread out.</summary>
public sealed class LockedBlockLevelGeneratorV2(RandomService random, bool ensureSolvable) : ILevelGenerator
{
    public LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions)
    {
        // KeyLattice can't take an empty shape.
        if (positions.Count == 0) return new([]);
        var lattice = new KeyLattice(positions);
        var points = lattice.Draw(random, 0.15f);
        var upper = points.Where(IsUpper).ToList();
        var lower = points.Where(point => !IsUpper(point)).ToList();
        upper.Shuffle(random);
        lower.Shuffle(random);

        // With 7 points above and 4 below there are 4 pairs; the 3 points left over get plain
        // blocks.
        var pairs = Math.Min(upper.Count, lower.Count);
        return random.FillAroundLocks(positions, upper[..pairs], lower[..pairs], ensureSolvable);

        bool IsUpper(Vector3Int point) => KeyLattice.Along(point, lattice.SplitAxis) > lattice.Middle;
    }

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => ForwardTest.LeavingWithKeys.CanBeCleared(blocks);
}
