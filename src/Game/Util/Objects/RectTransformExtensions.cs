/*
 * Sets, reads and shifts the four edges through two offsets: OffsetMin holds left and bottom,
 * OffsetMax right and top. Offsets grow to the right and upwards, so right and top change sign on
 * the way in and out. Insets count from the anchors, and equal distances to the parent's edges
 * only while the anchors are stretched as Stretch sets them.
 */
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
    /// <summary>
    /// An inset of 20 is stored as X = -20, which GetRight turns back; the top edge in Y stays.
    /// </summary>
    public static void SetRight(this RectTransform rect, float right) => rect.OffsetMax = rect.OffsetMax with { X = -right };
    public static void SetTop(this RectTransform rect, float top) => rect.OffsetMax = rect.OffsetMax with { Y = -top };

    public static void AddRectOffsets(this RectTransform rect, Edges edges)
    {
        // Positive edges shrink the rectangle: left 10 and right 5 make it 15 narrower.
        rect.OffsetMin += new Vector2(edges.Left, edges.Bottom);
        rect.OffsetMax -= new Vector2(edges.Right, edges.Top);
    }

    /// <summary>
    /// Undoes AddRectOffsets only when given the same edges.
    /// </summary>
    public static void RemoveRectOffsets(this RectTransform rect, Edges edges)
    {
        rect.OffsetMin -= new Vector2(edges.Left, edges.Bottom);
        rect.OffsetMax += new Vector2(edges.Right, edges.Top);
    }

    public static float GetLeft(this RectTransform rect) => rect.OffsetMin.X;
    public static float GetBottom(this RectTransform rect) => rect.OffsetMin.Y;
    public static float GetRight(this RectTransform rect) => -rect.OffsetMax.X;
    public static float GetTop(this RectTransform rect) => -rect.OffsetMax.Y;

    // Each gives the new inset.
    public static float AddLeft(this RectTransform rect, float by) => Moved(rect.SetLeft, rect.GetLeft() + by);
    public static float AddBottom(this RectTransform rect, float by) => Moved(rect.SetBottom, rect.GetBottom() + by);
    /// <summary>
    /// With a right inset of 20, adding 5 stores X = -25 and returns 25.
    /// </summary>
    public static float AddRight(this RectTransform rect, float by) => Moved(rect.SetRight, rect.GetRight() + by);
    public static float AddTop(this RectTransform rect, float by) => Moved(rect.SetTop, rect.GetTop() + by);
    /// <summary>
    /// Taking away more than the inset makes it negative, and the edge then lies outside its
    /// anchor.
    /// </summary>
    public static float RemoveLeft(this RectTransform rect, float by) => rect.AddLeft(-by);
    public static float RemoveBottom(this RectTransform rect, float by) => rect.AddBottom(-by);
    public static float RemoveRight(this RectTransform rect, float by) => rect.AddRight(-by);
    public static float RemoveTop(this RectTransform rect, float by) => rect.AddTop(-by);

    /// <summary>
    /// The setter comes already bound to its rectangle, and the inset is the new total, not the
    /// change.
    /// </summary>
    static float Moved(Action<float> set, float inset)
    {
        set(inset);
        return inset;
    }
}
