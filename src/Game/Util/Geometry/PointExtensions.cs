namespace Dravik.Util.Geometry;

/// <summary>What many points have in common. Of no points, bounds and centre lie at the origin.</summary>
public static class PointExtensions
{
    public static Rect GetBounds(this IEnumerable<Vector2> points) => points.Select(point => point.AsVector3()).GetBounds().ToRectXY();

    /// <summary>From the lowest to the highest cell: a single cell has size 0.</summary>
    public static RectInt GetBounds(this IEnumerable<Vector2Int> cells)
    {
        var all = cells.DefaultIfEmpty().ToArray();
        var (x, y) = (all.Min(cell => cell.X), all.Min(cell => cell.Y));
        return new(x, y, all.Max(cell => cell.X) - x, all.Max(cell => cell.Y) - y);
    }

    /// <summary>The mean, not the middle of the bounds.</summary>
    public static Vector3 GetCenter(this IEnumerable<Vector3> points)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var point in points) (sum, count) = (sum + point, count + 1);
        return count == 0 ? default : sum / count;
    }

    public static Vector3 GetCenter(this IEnumerable<Vector3Int> cells) => cells.Select(cell => (Vector3)cell).GetCenter();
    public static Vector2 GetCenter(this IEnumerable<Vector2> points) => points.Select(point => point.AsVector3()).GetCenter().AsVector2();
    public static Vector2 GetCenter(this IEnumerable<Vector2Int> cells) => cells.Select(cell => (Vector2)cell).GetCenter();

    /// <summary>Of the line through the points.</summary>
    public static float GetTotalLength(this IEnumerable<Vector3> points)
    {
        var line = points.ToReadOnlyList();
        return line.Zip(line.Skip(1), Vector3.Distance).Sum();
    }

    /// <summary>Takes a point into a frame that begins at the anchor and whose y points the other way.</summary>
    public static void MirrorVertical(this ref Vector2 point, Vector2 anchor) => point = (point - anchor).FlipY();

    public static void MirrorVertical(this Vector2[] points, Vector2 anchor)
    {
        foreach (ref var point in points.AsSpan()) point.MirrorVertical(anchor);
    }

    public static void Scale(this Vector2[] points, float scale)
    {
        foreach (ref var point in points.AsSpan()) point *= scale;
    }
}
