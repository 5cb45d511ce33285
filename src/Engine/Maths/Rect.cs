/*
 * Keeps a rectangle as corner and size, and derives its other points and the rectangles made from
 * it on each call.
 */
namespace Dravik.Engine.Maths;

/// <summary>A rectangle from its lower left corner. It contains its minimum edges, not its maximum edges.</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    public readonly Vector2 Min => new(X, Y);
    public readonly Vector2 Max => new(X + Width, Y + Height);
    public readonly Vector2 Size => new(Width, Height);
    public readonly Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public static Rect FromMinMax(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public readonly bool Contains(Vector2 point) =>
        point.X >= X && point.Y >= Y && point.X < X + Width && point.Y < Y + Height;

    public readonly Rect Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    public readonly Rect Intersect(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        // Holding max at or above min gives apart rectangles a size of 0, not a negative one: on
        // x, 0 to 2 and 5 to 6 give X 5 and Width 0.
        var max = Vector2.Max(min, Vector2.Min(Max, other.Max));
        return FromMinMax(min, max);
    }
}
