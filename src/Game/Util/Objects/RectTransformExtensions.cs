using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Util.Objects;

/// <summary>The edges of a rectangle as insets: a larger value moves any of them inwards.</summary>
public static class RectTransformExtensions
{
    /// <summary>Fills the parent.</summary>
    public static void Stretch(this RectTransform rect)
    {
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        (rect.OffsetMin, rect.OffsetMax) = (Vector2.Zero, Vector2.Zero);
    }

    public static void SetLeft(this RectTransform rect, float left) => rect.OffsetMin = rect.OffsetMin with { X = left };
    public static void SetBottom(this RectTransform rect, float bottom) => rect.OffsetMin = rect.OffsetMin with { Y = bottom };
    public static void SetRight(this RectTransform rect, float right) => rect.OffsetMax = rect.OffsetMax with { X = -right };
    public static void SetTop(this RectTransform rect, float top) => rect.OffsetMax = rect.OffsetMax with { Y = -top };

    public static void AddRectOffsets(this RectTransform rect, Edges edges)
    {
        rect.OffsetMin += new Vector2(edges.Left, edges.Bottom);
        rect.OffsetMax -= new Vector2(edges.Right, edges.Top);
    }

    public static void RemoveRectOffsets(this RectTransform rect, Edges edges)
    {
        rect.OffsetMin -= new Vector2(edges.Left, edges.Bottom);
        rect.OffsetMax += new Vector2(edges.Right, edges.Top);
    }

    /// <summary>A screen point in the space of the rectangle's parent.</summary>
    public static Vector2 GetAnchoredPositionFromScreenPosition(this RectTransform rect, Vector2 screenPosition)
    {
        if (rect.Parent is not RectTransform parent) return screenPosition;
        var local = parent.ToLocal(new(screenPosition, parent.Position.Z));
        return new(local.X, local.Y);
    }
}
