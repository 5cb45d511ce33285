namespace Dravik.Engine.Maths;

/// <summary>Rotations of a left-handed world with y up. Angles are degrees, turned about z, then x, then y.</summary>
public static class Rotations
{
    public const float Radians = MathF.PI / 180;
    public const float Degrees = 180 / MathF.PI;

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);

    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(y * Radians, x * Radians, z * Radians);

    public static Quaternion About(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * Radians);

    /// <summary>The angles from 0 to 360 that <see cref="Euler(Vector3)"/> turns back into the rotation.</summary>
    public static Vector3 ToEuler(this Quaternion q)
    {
        var sinX = 2 * (q.W * q.X - q.Y * q.Z);
        Vector3 angles;
        if (MathF.Abs(sinX) > 0.99999f)
            angles = new(MathF.CopySign(MathF.PI / 2, sinX), 2 * MathF.Atan2(q.Y, q.W), 0);
        else
            angles = new(
                MathF.Asin(sinX),
                MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
                MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)));
        return new(Turn(angles.X), Turn(angles.Y), Turn(angles.Z));

        static float Turn(float radians)
        {
            var degrees = radians * Degrees % 360;
            if (degrees < 0) degrees += 360;
            return degrees >= 360 ? 0 : degrees;
        }
    }

    /// <summary>The rotation whose forward axis points along a direction. Without a direction it is the fallback.</summary>
    public static Quaternion Look(Vector3 forward, Vector3? up = null, Quaternion? fallback = null)
    {
        if (forward.LengthSquared() < 1e-10f) return fallback ?? Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up ?? Vector3.UnitY, z);
        if (x.LengthSquared() < 1e-10f) x = Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? Vector3.UnitZ * -MathF.Sign(z.Y) : Vector3.UnitY, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new(
            x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)));
    }

    public static Vector3 Rotate(this Quaternion rotation, Vector3 vector) => Vector3.Transform(vector, rotation);
}
