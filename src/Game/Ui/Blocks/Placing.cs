using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Blocks;

/// <summary>Sizes and places of authored parts, in a chain: each returns the part.</summary>
public static class Placing
{
    /// <summary>Hangs a part on a point of its box: 0 to 1 from the left and from the bottom, then canvas units to the right and up.</summary>
    public static T At<T>(this T part, float left, float bottom, float x = 0, float y = 0) where T : Component
    {
        part.Rect.At(left, bottom, x, y);
        return part;
    }

    public static T Size<T>(this T part, float width, float height) where T : Component
    {
        part.Rect.Size(width, height);
        return part;
    }

    /// <summary>Takes the width that its row or column has left.</summary>
    public static T Grow<T>(this T part) where T : Component
    {
        part.Rect.Grow();
        return part;
    }

    public static T Named<T>(this T part, string name) where T : Component
    {
        part.SceneObject.Name = name;
        return part;
    }

    public static RectTransform At(this RectTransform rect, float left, float bottom, float x = 0, float y = 0)
    {
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(left, bottom);
        rect.AnchoredPosition = new(x, y);
        if (rect.Parent?.SceneObject.Get<LayoutGroup>() != null) rect.Element().IgnoresLayout = true;
        return rect;
    }

    public static RectTransform Size(this RectTransform rect, float width, float height) => rect.Width(width).Height(height);

    public static RectTransform Width(this RectTransform rect, float width)
    {
        rect.SetSize(0, width);
        rect.Element().MinWidth = rect.Element().PreferredWidth = width;
        return rect;
    }

    public static RectTransform Height(this RectTransform rect, float height)
    {
        rect.SetSize(1, height);
        rect.Element().MinHeight = rect.Element().PreferredHeight = height;
        return rect;
    }

    public static RectTransform Grow(this RectTransform rect)
    {
        rect.Element().FlexibleWidth = 1;
        return rect;
    }

    public static RectTransform GrowHeight(this RectTransform rect)
    {
        rect.Element().FlexibleHeight = 1;
        return rect;
    }

    static LayoutElement Element(this RectTransform rect) => rect.SceneObject.GetOrAdd<LayoutElement>();
}
