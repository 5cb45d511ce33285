/*
 * Spreads roughly regular, slightly shifted points over a shape, from which
 * LockedBlockLevelGeneratorV2 and V3 pick cells for their locks. The constructor takes the bounds
 * and picks the axis to split, and Draw walks a grid between those bounds. The shape must hold at
 * least one cell, as the bounds of an empty one can't be taken and the constructor throws.
 */
namespace Dravik.Tools.Levels.Generators;

/// <summary>Cells spread evenly over a shape, each a little off its place.</summary>
sealed class KeyLattice
{
    readonly HashSet<Vector3Int> shape;
    readonly Vector3Int min;
    readonly Vector3Int max;

    public KeyLattice(IReadOnlyList<Vector3Int> positions)
    {
        shape = [.. positions];
        (min, max) = (positions.Aggregate(Vector3Int.Min), positions.Aggregate(Vector3Int.Max));
        // On a tie the first axis wins. A shape one cell thick has volume 0 on each axis, so X.
        SplitAxis = Enumerable.Range(0, 3).MaxBy(axis => LowerVolume(positions, axis));
    }

    /// <summary>The axis whose lower half takes the most room.</summary>
    public int SplitAxis { get; }

    public int Middle => MiddleOf(SplitAxis);

    public static int Along(Vector3Int cell, int axis) => axis switch { 0 => cell.X, 1 => cell.Y, _ => cell.Z };

    /// <summary>Each cell once, and none outside of the shape.</summary>
    public IReadOnlyList<Vector3Int> Draw(RandomService random, float spacing)
    {
        var points = new List<Vector3Int>();
        var step = new Vector3Int(Step(max.X - min.X), Step(max.Y - min.Y), Step(max.Z - min.Z));
        for (var x = min.X; x <= max.X; x += step.X)
            for (var y = min.Y; y <= max.Y; y += step.Y)
                for (var z = min.Z; z <= max.Z; z += step.Z)
                {
                    var offX = random.Int(-1, 2);
                    var offY = random.Int(-1, 2);
                    var offZ = random.Int(-1, 2);
                    points.Add(new(x + offX, y + offY, z + offZ));
                }
        // Shifted points can fall off the shape, or meet when the step is 2.
        return [.. points.Where(shape.Contains).Distinct()];

        // A size of 20 at 0.15 steps by 3. The least step of 2 keeps the loops moving along a flat
        // axis.
        int Step(int size) => Math.Max(2, (int)MathF.Round(size * spacing));
    }

    int MiddleOf(int axis) => Along(min, axis) + (Along(max, axis) - Along(min, axis)) / 2;

    /// <summary>
    /// Sizes are differences of coordinates: a box of 5, 4 and 4 gives 32 for X and 40 for Y and Z,
    /// so Y is split.
    /// </summary>
    long LowerVolume(IReadOnlyList<Vector3Int> positions, int axis)
    {
        var middle = MiddleOf(axis);
        var lower = positions.Where(cell => Along(cell, axis) <= middle).ToList();
        var size = lower.Aggregate(Vector3Int.Max) - lower.Aggregate(Vector3Int.Min);
        return (long)size.X * size.Y * size.Z;
    }
}
