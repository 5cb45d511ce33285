/*
 * Describes a box by centre and half size and derives its corners from them; growing it goes
 * through the corners and back.
 */
namespace Dravik.Engine.Maths;

/// <summary>A box along the axes, from its centre and its half size.</summary>
public record struct Bounds(Vector3 Center, Vector3 Extents)
{
    public readonly Vector3 Size => Extents * 2;
    public readonly Vector3 Min => Center - Extents;
    public readonly Vector3 Max => Center + Extents;

    public static Bounds FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2, (max - min) / 2);

    public readonly Bounds Include(Vector3 point) => FromMinMax(Vector3.Min(Min, point), Vector3.Max(Max, point));
    public readonly Bounds Include(Bounds other) => Include(other.Min).Include(other.Max);

    /// <summary>
    /// A point that clamping leaves unchanged lies inside; faces and corners count as inside.
    /// </summary>
    public readonly bool Contains(Vector3 point) =>
        Vector3.Clamp(point, Min, Max) == point;
}
