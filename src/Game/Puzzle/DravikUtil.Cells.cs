/*
 * Rounds, turns and shifts points and cells, lists a box's corners and finds duplicates. The
 * Rotated overloads all end in the one that takes a quaternion, and Rotate goes through
 * RotateAndRound.
 */
namespace Dravik.Puzzle;

// Points and cells.
public static partial class DravikUtil
{
    /// <summary>
    /// A cast alone cuts towards zero and would put -0.5 into cell 0; flooring first gives -1.
    /// </summary>
    public static Vector3Int FloorToInt(this Vector3 point) => new((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y), (int)MathF.Floor(point.Z));

    /// <summary>
    /// Floors the mirrored point: 1.2 becomes -1.2, then -2, then 2.
    /// </summary>
    public static Vector3Int CeilToInt(this Vector3 point) => -FloorToInt(-point);

    /// <summary>
    /// Turns about the origin; rounding catches float errors, such as 0.9999999 after a quarter
    /// turn.
    /// </summary>
    public static Vector3Int RotateAndRound(this Vector3Int cell, Quaternion rotation) => Vector3Int.Round(rotation.Rotate(cell));

    public static Vector3 Rotated(this Vector3 point, Quaternion rotation, Vector3 pivot = default) => rotation.RotatePointAroundPivot(point, pivot);

    public static Vector3 Rotated(this Vector3 point, Vector3 degrees, Vector3 pivot = default) => point.Rotated(Rotations.Euler(degrees), pivot);

    public static Vector3 Rotated(this Vector3 point, float x, float y, float z, Vector3 pivot = default) => point.Rotated(new Vector3(x, y, z), pivot);

    /// <summary>
    /// Evaluated lazily, as Move is: each pass over the result reads the source and turns its cells
    /// again.
    /// </summary>
    public static IEnumerable<Vector3Int> Rotate(this IEnumerable<Vector3Int> cells, Quaternion rotation) =>
        cells.Select(cell => cell.RotateAndRound(rotation));

    public static IEnumerable<Vector3Int> Move(this IEnumerable<Vector3Int> cells, Vector3Int way) => cells.Select(cell => cell + way);

    /// <summary>From the lowest to the highest; z changes first, x last.</summary>
    public static Vector3[] GetCorners(this Bounds bounds) =>
        [.. Enumerable.Range(0, 8).Select(corner => bounds.Min + bounds.Size * new Vector3(corner >> 2, corner >> 1 & 1, corner & 1))];

    /// <summary>Each once, in the order in which they first occur.</summary>
    public static IEnumerable<T> FindDuplicates<T>(this IEnumerable<T> values) =>
        values.GroupBy(value => value).Where(same => same.Skip(1).Any()).Select(same => same.Key);
}
