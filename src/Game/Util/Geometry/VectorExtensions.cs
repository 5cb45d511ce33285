namespace Dravik.Util.Geometry;

public static class VectorExtensions
{
    extension(Vector3)
    {
        public static Vector3 MaxValue => new(float.MaxValue);
        public static Vector3 MinValue => new(float.MinValue);
        public static Vector3 HalfOne => new(0.5f);
    }

    /// <summary>The box around points; around none it is empty, at the origin.</summary>
    public static Bounds GetBounds(this IEnumerable<Vector3> points)
    {
        var (min, max) = (Vector3.MaxValue, Vector3.MinValue);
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

    /// <summary>In degrees from 0 to 180; 0 when one of them has no length.</summary>
    public static float AngleTo(this Vector3 from, Vector3 to)
    {
        var lengths = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / lengths, -1, 1)) * Rotations.Degrees;
    }

    /// <summary>How far each component has come from one value to another, from 0 to 1.</summary>
    public static Vector3 InverseLerp(Vector3 from, Vector3 to, Vector3 value)
    {
        return new(Share(from.X, to.X, value.X), Share(from.Y, to.Y, value.Y), Share(from.Z, to.Z, value.Z));

        static float Share(float from, float to, float value) => from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);
    }

    /// <summary>Component by component; divided by 0 each is 0.</summary>
    public static Vector3 Divide(this Vector3 a, Vector3 b) => new(a.X.Divide(b.X), a.Y.Divide(b.Y), a.Z.Divide(b.Z));

    public static float MaxComponent(this Vector3 v) => Math.Max(v.X, Math.Max(v.Y, v.Z));
    public static float MinComponent(this Vector3 v) => Math.Min(v.X, Math.Min(v.Y, v.Z));
    public static Vector2 XZ(this Vector3 v) => new(v.X, v.Z);
    public static Vector3 XZY(this Vector3 v) => new(v.X, v.Z, v.Y);

    public static Vector3 PerpendicularClockwiseXY(this Vector3 v) => new(v.Y, -v.X, v.Z);
    public static Vector3 PerpendicularCounterClockwiseXY(this Vector3 v) => new(-v.Y, v.X, v.Z);
    public static Vector3 PerpendicularClockwiseXZ(this Vector3 v) => new(v.Z, v.Y, -v.X);
    public static Vector3 PerpendicularCounterClockwiseXZ(this Vector3 v) => new(-v.Z, v.Y, v.X);
    public static Vector3 PerpendicularClockwiseYZ(this Vector3 v) => new(v.X, v.Z, -v.Y);
    public static Vector3 PerpendicularCounterClockwiseYZ(this Vector3 v) => new(v.X, -v.Z, v.Y);

    public static Vector3 RotatePointAroundPivot(this Quaternion rotation, Vector3 point, Vector3 pivot) => pivot + rotation.Rotate(point - pivot);
}
