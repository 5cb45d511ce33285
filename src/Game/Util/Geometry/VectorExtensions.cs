namespace Dravik.Util.Geometry;

public static class VectorExtensions
{
    /// <summary>The box around points; around none it is empty, at the origin.</summary>
    public static Bounds GetBounds(this IEnumerable<Vector3> points)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var point in points) (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return min.X > max.X ? default : Bounds.FromMinMax(min, max);
    }

    /// <summary>The box from the lowest to the highest cell, through their middles: a single cell has size 0.</summary>
    public static Bounds GetBounds(this IEnumerable<Vector3Int> cells) => cells.Select(cell => (Vector3)cell).GetBounds();

    /// <summary>-1, 0 or 1 on each axis.</summary>
    public static Vector3Int Sign(this Vector3Int vector) => new(Math.Sign(vector.X), Math.Sign(vector.Y), Math.Sign(vector.Z));

    /// <summary>The largest component, whatever its sign.</summary>
    public static float Max(this Vector3 vector) =>
        Math.Max(Math.Abs(vector.X), Math.Max(Math.Abs(vector.Y), Math.Abs(vector.Z)));
}
