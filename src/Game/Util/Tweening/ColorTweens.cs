using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;

namespace Dravik.Util.Tweening;

/// <summary>Tweens along gradients, of whole objects' opacity, and of the numbers of materials.</summary>
public static class ColorTweens
{
    public static Tween GradientTo(this Graphic graphic, Gradient gradient, float duration) =>
        Tweens.Run(0, 1, duration, share => graphic.Color = gradient.Evaluate(share)).Target(graphic);

    public static Tween GradientTo(this SpriteRenderer sprite, Gradient gradient, float duration) =>
        Tweens.Run(0, 1, duration, share => sprite.Color = gradient.Evaluate(share)).Target(sprite);

    /// <summary>Gives the object a canvas group if it has none.</summary>
    public static Tween FadeTo(this SceneObject sceneObject, float alpha, float duration) => sceneObject.GetOrAdd<CanvasGroup>().FadeTo(alpha, duration);

    // A material never dies, so its tweens go with a renderer. All that share the material change.
    public static Tween MaterialColorTo(this MeshRenderer renderer, string property, Color color, float duration) =>
        Tweens.To(() => renderer.Material.GetColor(property), value => renderer.Material.SetColor(property, value), color, duration).Target(renderer);

    public static Tween MaterialFadeTo(this MeshRenderer renderer, string property, float alpha, float duration) =>
        Tweens.To(() => renderer.Material.GetColor(property).A,
            value => renderer.Material.SetColor(property, renderer.Material.GetColor(property).WithAlpha(value)), alpha, duration).Target(renderer);

    public static Tween MaterialFloatTo(this MeshRenderer renderer, string property, float end, float duration) =>
        Tweens.To(() => renderer.Material.GetFloat(property), value => renderer.Material.SetFloat(property, value), end, duration).Target(renderer);

    public static Tween MaterialGradientTo(this MeshRenderer renderer, string property, Gradient gradient, float duration) =>
        Tweens.Run(0, 1, duration, share => renderer.Material.SetColor(property, gradient.Evaluate(share))).Target(renderer);
}
