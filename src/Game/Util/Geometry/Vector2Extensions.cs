namespace Dravik.Util.Geometry;

public static class Vector2Extensions
{
    extension(Vector2)
    {
        public static Vector2 MaxValue => new(float.MaxValue);
        public static Vector2 MinValue => new(float.MinValue);
        public static Vector2 HalfOne => new(0.5f);
    }

    public static Vector2 RotateCW(this Vector2 v) => new(v.Y, -v.X);
    public static Vector2 RotateCCW(this Vector2 v) => new(-v.Y, v.X);

    /// <summary>Counter-clockwise.</summary>
    public static Vector2 Rotate(this Vector2 v, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Rotations.Radians);
        return v * cos + v.RotateCCW() * sin;
    }

    /// <summary>Zero where there is next to no length to take a direction from.</summary>
    public static Vector2 Normalized(this Vector2 v) => v.Length() is > 1e-5f and var length ? v / length : default;

    /// <summary>Turns by a share of the angle between the two, always counter-clockwise, and blends their lengths.</summary>
    public static Vector2 Slerp(this Vector2 from, Vector2 to, float factor) =>
        from.Rotate(from.AsVector3().AngleTo(to.AsVector3()) * factor).Normalized() * float.Lerp(from.Length(), to.Length(), Math.Clamp(factor, 0, 1));

    /// <summary>The turn that a drag of so many degrees gives a thing in front of the viewer.</summary>
    public static Quaternion ToRotation(this Vector2 v) => Rotations.About(Vector3.UnitX, v.Y) * Rotations.About(-Vector3.UnitY, v.X);

    /// <summary>The direction at an angle from the x axis, counter-clockwise.</summary>
    public static Vector2 GetDirectionFromAngle(float degrees) => Vector2.UnitX.Rotate(degrees);

    /// <summary>In degrees from -180 to 180.</summary>
    public static float GetAngleFromDirection(this Vector2 direction) => MathF.Atan2(direction.Y, direction.X) * Rotations.Degrees;

    public static float MaxComponent(this Vector2 v) => Math.Max(v.X, v.Y);
    public static float MinComponent(this Vector2 v) => Math.Min(v.X, v.Y);
    public static Vector2 SwapAxis(this Vector2 v) => new(v.Y, v.X);
    public static Vector2 FlipX(this Vector2 v) => new(-v.X, v.Y);
    public static Vector2 FlipY(this Vector2 v) => new(v.X, -v.Y);

    /// <summary>Laid on the ground, at a height.</summary>
    public static Vector3 XZ(this Vector2 v, float y = 0) => new(v.X, y, v.Y);
    public static Vector3 ZY(this Vector2 v, float x = 0) => new(x, v.Y, v.X);
}
