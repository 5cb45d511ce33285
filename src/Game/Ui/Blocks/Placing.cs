using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;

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

    /// <summary>The text stays on one line and shrinks where that is too short.</summary>
    public static UiLabel Fitted(this UiLabel label)
    {
        (label.Label.AutoSize, label.Label.Wraps) = (true, false);
        return label;
    }

    /// <summary>The text takes the width that is left and begins at its left edge.</summary>
    public static UiLabel FromLeft(this UiLabel label)
    {
        label.Label.Align = TextAlign.Left;
        return label.Grow();
    }

    /// <summary>A button for a cell or a row, with type and icon to match.</summary>
    public static T Small<T>(this T button, float width, float height = 96) where T : UiButton
    {
        var row = button.Label.Transform.Parent!.SceneObject.Get<HorizontalLayout>()!;
        (row.Spacing, row.Padding) = (height * 0.1f, new(height * 0.25f, 0));
        button.Label.Size = height * 0.4f;
        button.Label.Rect.Element().MinHeight = height * 0.6f;
        button.Icon?.Size(height * 0.44f, height * 0.44f);
        return button.Size(width, height);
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
