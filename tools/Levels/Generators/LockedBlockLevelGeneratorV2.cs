using Dravik.Tools.Levels.Solving;
using Dravik.Util.Collections;

namespace Dravik.Tools.Levels.Generators;

/// <summary>Keys on one half of the shape, keyholes on the other, both spread out.</summary>
public sealed class LockedBlockLevelGeneratorV2(RandomService random, bool ensureSolvable) : ILevelGenerator
{
    public LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions)
    {
        if (positions.Count == 0) return new([]);
        var lattice = new KeyLattice(positions);
        var points = lattice.Draw(random, 0.15f).Where(positions.ToHashSet().Contains).Distinct().ToList();
        var upper = points.Where(IsUpper).ToList();
        var lower = points.Where(point => !IsUpper(point)).ToList();
        upper.Shuffle(random);
        lower.Shuffle(random);

        var pairs = Math.Min(upper.Count, lower.Count);
        var placed = new List<Piece>();
        placed.AddRange(upper.Take(pairs).Select(cell => new Piece(new() { Position = cell, BlockType = BlockType.KeyBlock1x1 })));
        placed.AddRange(lower.Take(pairs).Select(cell => new Piece(new() { Position = cell, BlockType = BlockType.KeyholeBlock1x1 })));

        var taken = placed.Select(piece => piece.Position).ToHashSet();
        random.Fill([.. positions.Where(cell => !taken.Contains(cell))], placed, () => BlockType.Fwd1X1,
            ensureSolvable ? ForwardTest.LeavingWithKeys : null);
        return Piece.Level(placed);

        bool IsUpper(Vector3Int point) => KeyLattice.Along(point, lattice.SplitAxis) > lattice.Middle;
    }

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => ForwardTest.LeavingWithKeys.CanBeCleared(blocks);
}
