/*
 * Builds tweens of alpha, colour, fill, pivot and scroll position from a getter and a setter
 * handed to Tweens.To. The component is also set as the target, so the tween ends with it and can
 * be found by it in Tweens.Kill.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Engine.Tweening;

/// <summary>Tweens of colours and of the interface. Each targets its component.</summary>
public static class UiTweens
{
    public static Tween FadeTo(this CanvasGroup group, float alpha, float duration) =>
        Tweens.To(() => group.Alpha, value => group.Alpha = value, alpha, duration).Target(group);

    /// <summary>
    /// Takes the present colour at each step and replaces its alpha alone, so a change of red,
    /// green or blue made meanwhile is kept.
    /// </summary>
    public static Tween FadeTo(this Graphic graphic, float alpha, float duration) =>
        Tweens.To(() => graphic.Color.A, value => graphic.Color = graphic.Color.WithAlpha(value), alpha, duration).Target(graphic);

    /// <summary>
    /// Writes all of the colour, alpha included, so it competes with a FadeTo running on the same
    /// graphic.
    /// </summary>
    public static Tween ColorTo(this Graphic graphic, Color color, float duration) =>
        Tweens.To(() => graphic.Color, value => graphic.Color = value, color, duration).Target(graphic);

    public static Tween FadeTo(this SpriteRenderer sprite, float alpha, float duration) =>
        Tweens.To(() => sprite.Color.A, value => sprite.Color = sprite.Color.WithAlpha(value), alpha, duration).Target(sprite);

    public static Tween ColorTo(this SpriteRenderer sprite, Color color, float duration) =>
        Tweens.To(() => sprite.Color, value => sprite.Color = value, color, duration).Target(sprite);

    public static Tween FillTo(this Image image, float amount, float duration) =>
        Tweens.To(() => image.FillAmount, value => image.FillAmount = value, amount, duration).Target(image);

    public static Tween PivotTo(this RectTransform rect, Vector2 pivot, float duration) =>
        Tweens.To(() => rect.Pivot, value => rect.Pivot = value, pivot, duration).Target(rect);

    public static Tween ScrollTo(this ScrollView view, Vector2 normalizedPosition, float duration) =>
        Tweens.To(() => view.NormalizedPosition, value => view.NormalizedPosition = value, normalizedPosition, duration).Target(view);
}
