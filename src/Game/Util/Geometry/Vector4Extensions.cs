/*
 * Adds limits, a half vector and component extremes to Vector4, the latter by comparing the
 * Vector3 result for x, y and z with W.
 */
namespace Dravik.Util.Geometry;

public static class Vector4Extensions
{
    extension(Vector4)
    {
        public static Vector4 MaxValue => new(float.MaxValue);
        public static Vector4 MinValue => new(float.MinValue);
        public static Vector4 HalfOne => new(0.5f);
    }

    public static float MaxComponent(this Vector4 v) => Math.Max(v.AsVector3().MaxComponent(), v.W);
    public static float MinComponent(this Vector4 v) => Math.Min(v.AsVector3().MinComponent(), v.W);
}
