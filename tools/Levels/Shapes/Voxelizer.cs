using Dravik.Puzzle;
using Dravik.Util.Geometry;

namespace Dravik.Tools.Levels.Shapes;

/// <summary>Turns a mesh into the cells that its surface touches or encloses.</summary>
public static class Voxelizer
{
    const int MaximumResolution = 128;

    /// <summary>Points of a triangle for each cell that it crosses: close enough to leave no gap for the outside to get in.</summary>
    const int Samples = 3;

    /// <param name="resolution">Cells along the longest side.</param>
    /// <param name="unit">How long a cell is in the mesh.</param>
    public static IEnumerable<Vector3Int> Cut(TriangleMesh mesh, float resolution, out float unit)
    {
        if (resolution is not (>= 1 and <= MaximumResolution)) throw new FormatException($"The size has to be from 1 to {MaximumResolution}.");
        var corners = mesh.Indices.Select(index => mesh.Vertices[index]).DefaultIfEmpty().ToList();
        var (min, max) = (corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max));
        var size = unit = (max - min).MaxComponent() / resolution;
        if (!(size > 0)) throw new FormatException($"{mesh.Name} has no faces.");

        var count = Vector3Int.Max(Vector3Int.One, ((max - min) / size - new Vector3(0.001f)).CeilToInt());
        var surface = mesh.Triangles.SelectMany(triangle => Points(triangle, size))
            .Select(point => Vector3Int.Max(Vector3Int.Zero, Vector3Int.Min(((point - min) / size).FloorToInt(), count - Vector3Int.One)))
            .ToHashSet();
        var outside = Flood(surface, count);
        var first = (min / size + new Vector3(0.5f)).FloorToInt();
        return Shape.Box(Vector3Int.Zero, count).Where(cell => !outside.Contains(cell)).Select(cell => cell + first);
    }

    static IEnumerable<Vector3> Points((Vector3 A, Vector3 B, Vector3 C) triangle, float unit)
    {
        var (a, b, c) = triangle;
        var steps = (int)(MathF.Max(Vector3.Distance(a, b), Vector3.Distance(a, c)) / unit * Samples) + 1;
        for (var i = 0; i <= steps; i++)
            for (var j = 0; i + j <= steps; j++)
                yield return a + (b - a) * i / steps + (c - a) * j / steps;
    }

    /// <summary>What can be reached from a corner just outside of the box without crossing the surface.</summary>
    static HashSet<Vector3Int> Flood(HashSet<Vector3Int> surface, Vector3Int count)
    {
        var corner = -Vector3Int.One;
        var (reached, open) = (new HashSet<Vector3Int> { corner }, new Stack<Vector3Int>([corner]));
        while (open.TryPop(out var cell))
            foreach (var next in BlockService.Directions.Select(direction => cell + direction))
                if (Vector3Int.Max(corner, Vector3Int.Min(next, count)) == next && !surface.Contains(next) && reached.Add(next))
                    open.Push(next);
        return reached;
    }
}
