/*
 * Shows a short text above a screen point, then fades it out by itself. Each Show cancels the last
 * one, places and measures the bubble, shifts it to stay on screen and starts one sequence of
 * tweens. Hide only stops that sequence and clears the alpha; the object stays active for the next
 * Show.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>A few words in a dark bubble above what they are about. A new one takes the place of the last.</summary>
public sealed class Tooltip : Component
{
    const float FadeTime = 0.2f, Margin = 32;

    Tween? showing;

    public CanvasGroup Group;
    public RectTransform Bubble;
    public UiLabel Label;

    /// <summary>Points at the upper edge of a part.</summary>
    public void Show(RectTransform about, string text, float seconds = 2) =>
        Show(about.ToWorld(new(about.LocalRect.Center.X, about.LocalRect.Max.Y, 0)).AsVector2(), text, seconds);

    public void Show(Vector2 screenPoint, string text, float seconds = 2)
    {
        Hide();
        Label.Text = text;
        Transform.SetAsLastSibling();
        // Back to full size before measuring, as the last tween may have been cut short and the
        // unit below is read from the world scale.
        Transform.LocalScale = Vector3.One;
        Transform.Position = new(screenPoint, 0);
        Layouts.Rebuild(Bubble);
        var (unit, half) = (Transform.WorldScale.X, Bubble.Size.X / 2 + Margin);
        var (toLeft, toRight) = (screenPoint.X / unit, (Screen.Width - screenPoint.X) / unit);
        // With a unit of 1 and a bubble 620 wide, half is 342; a point 100 from the left edge
        // moves the bubble 242 to the right.
        Bubble.AnchoredPosition = Bubble.AnchoredPosition with { X = Math.Max(0, half - toLeft) - Math.Max(0, half - toRight) };
        Transform.LocalScale = new(0.7f);
        // The fade out is inserted at the given second counted from the start, so the fade in is
        // part of that time.
        showing = Tweens.Sequence().Unscaled().Target(this)
            .Append(Group.FadeTo(1, FadeTime)).Join(Transform.ScaleTo(1, FadeTime).Ease(Ease.OutBack))
            .Insert(seconds, Group.FadeTo(0, FadeTime));
    }

    public void Hide()
    {
        showing?.Kill();
        Group.Alpha = 0;
    }

    protected override void OnDisabled() => Hide();
}

public static class TooltipLayout
{
    const float Width = 620;

    /// <summary>One serves a whole view, and lies over all of it.</summary>
    public static Tooltip Tooltip(this Box box)
    {
        var tooltip = box.Whole.Add<Tooltip>("Tooltip", 0, 0);
        tooltip.Group = tooltip.SceneObject.Add<CanvasGroup>();
        (tooltip.Group.Alpha, tooltip.Group.BlocksRaycasts) = (0, false);
        var tip = new Box(tooltip.SceneObject, Surface.Stage);
        var point = tip.Add<UiImage>("Point", 36, 36).At(0.5f, 0.5f, 0, 30);
        (point.Color, point.Rect.LocalAngles) = (Palette.Ink, new(0, 0, 45));
        var bubble = tip.Column(0, new(36, 24));
        tooltip.Bubble = bubble.Rect.Width(Width).At(0.5f, 0, 0, 26);
        bubble.SceneObject.Add<FitContent>();
        var plate = bubble.SceneObject.Add<UiImage>();
        (plate.Sprite, plate.Color) = (Shapes.Tile, Palette.Ink);
        tooltip.Label = bubble.Heading(size: 38);
        return tooltip;
    }
}
