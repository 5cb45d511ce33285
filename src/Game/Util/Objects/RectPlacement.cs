using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Util.Objects;

/// <summary>Where a rectangle of the interface stands, in its parent and on the screen.</summary>
public static class RectPlacement
{
    public static void SetAnchoredPositionX(this RectTransform rect, float x) => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
    public static void SetAnchoredPositionY(this RectTransform rect, float y) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };
    public static void AddAnchoredPositionX(this RectTransform rect, float x) => rect.AnchoredPosition += new Vector2(x, 0);
    public static void AddAnchoredPositionY(this RectTransform rect, float y) => rect.AnchoredPosition += new Vector2(0, y);
    public static void SetPivotX(this RectTransform rect, float x) => rect.Pivot = rect.Pivot with { X = x };
    public static void SetPivotY(this RectTransform rect, float y) => rect.Pivot = rect.Pivot with { Y = y };
    public static void SetSizeDeltaX(this RectTransform rect, float x) => rect.SizeDelta = rect.SizeDelta with { X = x };
    public static void SetSizeDeltaY(this RectTransform rect, float y) => rect.SizeDelta = rect.SizeDelta with { Y = y };
    public static void SetAnchorMaxX(this RectTransform rect, float x) => rect.AnchorMax = rect.AnchorMax with { X = x };
    public static void SetAnchorMaxY(this RectTransform rect, float y) => rect.AnchorMax = rect.AnchorMax with { Y = y };

    /// <summary>Anchors, place and size. Pivot, turn and scale stay.</summary>
    public static void CopyValues(this RectTransform from, RectTransform to)
    {
        to.AnchorMin = from.AnchorMin;
        to.AnchorMax = from.AnchorMax;
        to.AnchoredPosition = from.AnchoredPosition;
        to.SizeDelta = from.SizeDelta;
    }

    public static Rect GetAnchoredRect(this RectTransform rect) => Rect.FromCenterAndSize(rect.AnchoredPosition, rect.SizeDelta);
    public static Vector2 GetScreenPosition(this RectTransform rect) => rect.Position.AsVector2();
    public static Rect GetScreenRect(this RectTransform rect) => rect.GetWorldCornersBounds().ToRectXY();

    public static Bounds GetWorldCornersBounds(this RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        return new Bounds(corners[0], default).Include(corners[1]).Include(corners[2]).Include(corners[3]);
    }

    /// <summary>Along its own sides, however it is turned.</summary>
    public static Vector2 GetWorldCornersSize(this RectTransform rect) => new(rect.GetWorldCornersWidth(), rect.GetWorldCornersHeight());
    public static float GetWorldCornersWidth(this RectTransform rect) => (rect.LocalToWorld.X * rect.Size.X).Length();
    public static float GetWorldCornersHeight(this RectTransform rect) => (rect.LocalToWorld.Y * rect.Size.Y).Length();

    public static bool ContainsScreenPosition(this RectTransform rect, Vector2 screenPosition) =>
        rect.LocalRect.Contains(rect.ToLocal(screenPosition.AsVector3()).AsVector2());

    /// <summary>A screen point in the space of the rectangle's parent.</summary>
    public static Vector2 GetAnchoredPositionFromScreenPosition(this RectTransform rect, Vector2 screenPosition) =>
        rect.Parent is RectTransform parent ? parent.PointUnder(screenPosition) : screenPosition;

    public static Vector2 GetScreenPositionFromAnchoredPosition(this RectTransform rect, Vector2 anchoredPosition) =>
        rect.Parent is RectTransform parent ? parent.ToWorld(anchoredPosition.AsVector3()).AsVector2() : anchoredPosition;

    /// <summary>The pivot seen from the top left corner of another rectangle: for a row of a list the same however it is scrolled.</summary>
    public static Vector2 GetAnchoredPositionRelativeToRectTransform(this RectTransform rect, RectTransform to) =>
        to.PointUnder(rect.GetScreenPosition()) - new Vector2(to.LocalRect.Min.X, to.LocalRect.Max.Y);

    /// <summary>The width of cells with which the columns of a grid fill its parent.</summary>
    public static float GetCellWidthToFillParent(this GridLayout grid)
    {
        var room = ((RectTransform)grid.Transform.Parent!).Size.X - grid.Padding.Left - grid.Padding.Right;
        return (room - grid.Spacing.X * (grid.Columns - 1)).Divide(grid.Columns);
    }

    /// <summary>The point of the rectangle's plane that lies behind a screen point; its pivot when it is seen edge-on.</summary>
    static Vector2 PointUnder(this RectTransform rect, Vector2 screenPosition)
    {
        var normal = Vector3.Cross(rect.LocalToWorld.X.AsVector3(), rect.LocalToWorld.Y.AsVector3());
        if (MathF.Abs(normal.Z) <= normal.Length() * 1e-6f) return default;
        var depth = rect.Position.Z - Vector2.Dot(normal.AsVector2(), screenPosition - rect.GetScreenPosition()) / normal.Z;
        return rect.ToLocal(new(screenPosition, depth)).AsVector2();
    }
}
