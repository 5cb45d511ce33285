/*
 * Sizes and places up to two scrollbars in every late update, from the viewport, the content and
 * the scroll position. Their sprite and colour are set apart from that in UpdateState, and only
 * under a theme.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>Shows how far a list is scrolled, where it is longer than its room.</summary>
public sealed class UiScrollView : Widget, ILateUpdated
{
    const float Thickness = 10, Margin = 12, Shortest = 80;

    ScrollView? scroll;

    public Image? HorizontalScrollbar;
    public Image? VerticalScrollbar;

    /// <summary>Cards are white in every theme.</summary>
    public bool IsOnCard { get; set; }

    public override void UpdateState()
    {
        if (!UiElement.IsThemeable) return;
        foreach (var bar in (ReadOnlySpan<Image?>)[HorizontalScrollbar, VerticalScrollbar])
            if (bar != null) (bar.Picture, bar.Color) = (Theme.ScrollbarSprite, (IsOnCard ? ShippedThemes.Default : Theme).ScrollbarColor);
    }

    void ILateUpdated.LateUpdate()
    {
        scroll ??= SceneObject.Get<ScrollView>()!;
        if (HorizontalScrollbar != null) Place(HorizontalScrollbar, 0);
        if (VerticalScrollbar != null) Place(VerticalScrollbar, 1);
    }

    /// <summary>Along the lower or the right edge.</summary>
    void Place(Image bar, int axis)
    {
        var (room, whole) = (scroll!.Viewport.Size[axis], scroll.Content.Size[axis]);
        // One unit of tolerance, so a rounding difference shows no bar. Past the return whole is
        // larger than room.
        bar.SceneObject.SetActive(whole > room + 1);
        if (!bar.SceneObject.ActiveSelf) return;

        // With room 800 and whole 1600 the track is 776 and the bar 776 * 800 / 1600 = 388. With
        // whole 16000 it would be 38.8 and is held at 80.
        var length = Math.Max(Shortest, (room - 2 * Margin) * room / whole);
        // In the first case position 0 gives 12 and position 1 gives 400, where the bar ends at
        // 788, again 12 from the edge.
        var place = Margin + (room - 2 * Margin - length) * scroll.NormalizedPosition[axis];
        var rect = bar.Rect;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(axis, 0);
        rect.SizeDelta = axis == 0 ? new(length, Thickness) : new(Thickness, length);
        rect.AnchoredPosition = axis == 0 ? new(place, Margin) : new(-Margin, place);
    }
}
