using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Util.Objects;

public static class ScrollViewExtensions
{
    public static void ScrollToTheTop(this ScrollView view) => view.NormalizedPosition = view.NormalizedPosition with { Y = 1 };
    public static void ScrollToTheBottom(this ScrollView view) => view.NormalizedPosition = view.NormalizedPosition with { Y = 0 };

    /// <summary>How much larger the content is than the viewport.</summary>
    public static Vector2 GetScrollableSize(this ScrollView view) => Vector2.Max(Vector2.Zero, view.Content.Size - view.Viewport.Size);
    public static float GetScrollableWidth(this ScrollView view) => view.GetScrollableSize().X;
    public static float GetScrollableHeight(this ScrollView view) => view.GetScrollableSize().Y;

    /// <summary>The position that shows an element of the content at the viewport's left edge, as far as the list allows.</summary>
    public static float GetElementNormalizedHorizontalPosition(this ScrollView view, RectTransform element) =>
        element.GetAnchoredPositionRelativeToRectTransform(view.Content).X.GetNormalizedFactor(0, view.GetScrollableWidth());

    /// <summary>
    /// The vertical position that shows an element of the content at a height of the viewport (0 is its top, 0.5 its
    /// middle), as far as the list allows. A short list stays at its top.
    /// </summary>
    public static float GetElementNormalizedVerticalPosition(this ScrollView view, RectTransform element, float desiredViewportOffsetFactor = 0)
    {
        var scrollable = view.GetScrollableHeight();
        var below = -element.GetAnchoredPositionRelativeToRectTransform(view.Content).Y;
        return Math.Clamp(1 - below.Divide(scrollable) + view.Viewport.Size.Y.GetNormalizedFactor(0, scrollable) * desiredViewportOffsetFactor, 0, 1);
    }
}
