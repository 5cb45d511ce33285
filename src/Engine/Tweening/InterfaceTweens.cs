/*
 * Builds tweens for the look and layout of interface elements and sprites. Each hands Tweens.To a
 * getter for the present value and a setter for the values on the way, then names the component as
 * the target. Tweens that write the same property at the same time overwrite each other.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Ui;

namespace Dravik.Engine.Tweening;

/// <summary>Tweens of opacity, colour and filling. Each targets the component.</summary>
public static class InterfaceTweens
{
    public static Tween FadeTo(this CanvasGroup group, float alpha, float duration) =>
        Tweens.To(() => group.Alpha, value => group.Alpha = value, alpha, duration).Target(group);

    /// <summary>
    /// Takes the colour anew at each step and replaces its alpha alone, so a change of red, green
    /// or blue made meanwhile is kept.
    /// </summary>
    public static Tween FadeTo(this Graphic graphic, float alpha, float duration) =>
        Tweens.To(() => graphic.Color.A, value => graphic.Color = graphic.Color.WithAlpha(value), alpha, duration).Target(graphic);

    public static Tween FadeTo(this SpriteRenderer sprite, float alpha, float duration) =>
        Tweens.To(() => sprite.Color.A, value => sprite.Color = sprite.Color.WithAlpha(value), alpha, duration).Target(sprite);

    /// <summary>
    /// Moves alpha along with the colour: to keep the opacity, give a colour with the present
    /// alpha. It also writes over a FadeTo that runs beside it.
    /// </summary>
    public static Tween ColorTo(this Graphic graphic, Color color, float duration) =>
        Tweens.To(() => graphic.Color, value => graphic.Color = value, color, duration).Target(graphic);

    public static Tween ColorTo(this SpriteRenderer sprite, Color color, float duration) =>
        Tweens.To(() => sprite.Color, value => sprite.Color = value, color, duration).Target(sprite);

    public static Tween FillTo(this Image image, float amount, float duration) =>
        Tweens.To(() => image.FillAmount, value => image.FillAmount = value, amount, duration).Target(image);

    /// <summary>The size that a row or column gives the element.</summary>
    public static Tween PreferredSizeTo(this LayoutElement element, Vector2 size, float duration) =>
        Tweens.To(() => new(element.PreferredWidth, element.PreferredHeight),
            value => (element.PreferredWidth, element.PreferredHeight) = (value.X, value.Y), size, duration).Target(element);

    public static Tween SpacingTo(this LineLayout layout, float spacing, float duration) =>
        Tweens.To(() => layout.Spacing, value => layout.Spacing = value, spacing, duration).Target(layout);

    /// <summary>
    /// Sets both axes at each step, so an axis that is to rest needs its present value in the goal.
    /// </summary>
    public static Tween ScrollTo(this ScrollView view, Vector2 normalizedPosition, float duration) =>
        Tweens.To(() => view.NormalizedPosition, value => view.NormalizedPosition = value, normalizedPosition, duration).Target(view);
}
