using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Util.Objects;

public static class ScrollViewExtensions
{
    public static void ScrollToTheTop(this ScrollView view) => view.NormalizedPosition = view.NormalizedPosition with { Y = 1 };

    /// <summary>
    /// The vertical position that shows an element of the content at a height of the viewport (0.5 is its middle), as
    /// far as the list allows. A short list stays at its top.
    /// </summary>
    public static float GetElementNormalizedVerticalPosition(this ScrollView view, RectTransform element, float desiredViewportOffsetFactor)
    {
        var viewport = view.Viewport.LocalRect.Height;
        var scrollable = view.Content.LocalRect.Height - viewport;
        if (scrollable <= 0) return 1;
        var place = view.Content.ToLocal(element.Position);
        var below = view.Content.LocalRect.Max.Y - place.Y;
        return Math.Clamp(1 - below / scrollable + Math.Min(viewport / scrollable, 1) * desiredViewportOffsetFactor, 0, 1);
    }
}
