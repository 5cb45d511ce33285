using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Widgets;

/// <summary>Shows how far a list is scrolled, where it is longer than its room.</summary>
public sealed class UiScrollView : Widget, ILateUpdated
{
    const float Thickness = 10, Margin = 12, Shortest = 80;

    ScrollView? scroll;

    public Image Scrollbar;

    public override void UpdateState()
    {
        if (UiElement.IsThemeable) (Scrollbar.Picture, Scrollbar.Color) = (Theme.ScrollbarSprite, Theme.ScrollbarColor);
    }

    void ILateUpdated.LateUpdate()
    {
        scroll ??= SceneObject.Get<ScrollView>()!;
        var (room, whole) = (scroll.Viewport.LocalRect.Height, scroll.Content.LocalRect.Height);
        var isLonger = whole > room + 1;
        if (Scrollbar.SceneObject.ActiveSelf != isLonger) Scrollbar.SceneObject.SetActive(isLonger);
        if (!isLonger) return;
        var length = Math.Max(Shortest, (room - 2 * Margin) * room / whole);
        var place = (room - 2 * Margin - length) * (1 - scroll.NormalizedPosition.Y);
        var rect = Scrollbar.Rect;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.One;
        (rect.SizeDelta, rect.AnchoredPosition) = (new(Thickness, length), new(-Margin, -Margin - place));
    }
}
