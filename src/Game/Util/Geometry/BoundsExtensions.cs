namespace Dravik.Util.Geometry;

public static class BoundsExtensions
{
    extension(Bounds)
    {
        public static Bounds PositiveInfinity => new(default, Vector3.PositiveInfinity);
        public static Bounds NegativeInfinity => new(default, Vector3.NegativeInfinity);
    }

    /// <summary>The box around boxes; around none it is empty, at the origin.</summary>
    public static Bounds GetBounds(this IEnumerable<Bounds> boxes) => boxes.DefaultIfEmpty().Aggregate((all, box) => all.Include(box));

    public static Rect ToRectXY(this Bounds box) => Rect.FromMinMax(box.Min.AsVector2(), box.Max.AsVector2());

    /// <summary>What it covers of the ground.</summary>
    public static Rect ToRectXZ(this Bounds box) => Rect.FromMinMax(box.Min.XZ(), box.Max.XZ());

    /// <summary>Cuts off all fractions. Nothing checks that the numbers fit.</summary>
    public static RectInt ToRectIntXYUnsafe(this Bounds box) => new((int)box.Min.X, (int)box.Min.Y, (int)box.Size.X, (int)box.Size.Y);

    /// <summary>Its faces count as inside.</summary>
    public static bool ContainsBounds(this Bounds box, Bounds other) => box.Contains(other.Min) && box.Contains(other.Max);

    /// <summary>Where the origin lies in the box, from 0 at its minimum to 1 at its maximum.</summary>
    public static Vector3 GetPivot(this Bounds box) => Vector3.HalfOne - box.Center.Divide(box.Size);
}

public static class RectExtensions
{
    extension(Rect)
    {
        public static Rect PositiveInfinity => Rect.FromCenterAndSize(default, Vector2.PositiveInfinity);
        public static Rect NegativeInfinity => Rect.FromCenterAndSize(default, Vector2.NegativeInfinity);

        public static Rect FromCenterAndSize(Vector2 center, Vector2 size) => new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);
    }

    /// <summary>So much larger in all, half of it on each side.</summary>
    public static Rect AddPadding(this Rect rect, Vector2 padding) => Rect.FromCenterAndSize(rect.Center, rect.Size + padding);

    /// <inheritdoc cref="AddPadding(Rect, Vector2)"/>
    public static Rect AddPadding(this Rect rect, float padding) => rect.Grow(padding / 2);

    public static void SetSizeKeepingCenterPosition(this ref Rect rect, Vector2 size) => rect = Rect.FromCenterAndSize(rect.Center, size);
}
