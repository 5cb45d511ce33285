/*
 * Supplies integer vectors with limits, signs, quarter turns and changes between two and three
 * axes. Everything works component by component and returns a new value.
 */
namespace Dravik.Util.Geometry;

public static class Vector2IntExtensions
{
    extension(Vector2Int)
    {
        public static Vector2Int MaxValue => Vector2Int.One * int.MaxValue;
        public static Vector2Int MinValue => Vector2Int.One * int.MinValue;
    }

    /// <summary>
    /// Math.Abs throws an OverflowException for int.MinValue, so MinValue cannot be passed here.
    /// </summary>
    public static Vector2Int Abs(this Vector2Int v) => new(Math.Abs(v.X), Math.Abs(v.Y));

    /// <summary>-1, 0 or 1 on each axis.</summary>
    public static Vector2Int Sign(this Vector2Int v) => new(Math.Sign(v.X), Math.Sign(v.Y));
    /// <summary>
    /// With y up, (0, 1) becomes (1, 0), up to right; OrdinalDirectionExtensions builds its
    /// diagonals on this.
    /// </summary>
    public static Vector2Int RotateCW(this Vector2Int v) => new(v.Y, -v.X);
    public static Vector2Int RotateCCW(this Vector2Int v) => new(-v.Y, v.X);
    public static Vector2Int SwapAxis(this Vector2Int v) => new(v.Y, v.X);
    public static Vector3Int XY(this Vector2Int v) => new(v.X, v.Y, 0);
    /// <summary>
    /// The second component becomes z: (2, 5) gives (2, 0, 5).
    /// </summary>
    public static Vector3Int XZ(this Vector2Int v) => new(v.X, 0, v.Y);
}

public static class Vector3IntExtensions
{
    extension(Vector3Int)
    {
        public static Vector3Int MaxValue => Vector3Int.One * int.MaxValue;
        public static Vector3Int MinValue => Vector3Int.One * int.MinValue;
    }

    /// <summary>
    /// Throws for int.MinValue on any axis, and AbsManhattanDistance passes its difference through
    /// here.
    /// </summary>
    public static Vector3Int Abs(this Vector3Int v) => new(Math.Abs(v.X), Math.Abs(v.Y), Math.Abs(v.Z));

    /// <summary>The largest component, whatever its sign.</summary>
    public static int Max(this Vector3Int v) => Math.Max(Math.Abs(v.X), Math.Max(Math.Abs(v.Y), Math.Abs(v.Z)));

    /// <summary>The steps between two cells on each axis.</summary>
    public static Vector3Int AbsManhattanDistance(this Vector3Int a, Vector3Int b) => (b - a).Abs();
    public static Vector3Int SwapXZ(this Vector3Int v) => new(v.Z, v.Y, v.X);
    public static Vector2Int XY(this Vector3Int v) => new(v.X, v.Y);
    /// <summary>
    /// Drops y, so going to two axes and back loses the height.
    /// </summary>
    public static Vector2Int XZ(this Vector3Int v) => new(v.X, v.Z);
}
