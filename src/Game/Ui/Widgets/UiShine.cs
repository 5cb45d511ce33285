using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Util.Tweening;

namespace Dravik.Ui.Widgets;

/// <summary>A stripe of light somewhere on its way across its object.</summary>
public sealed class UiShine : Component
{
    /// <summary>So far from both ends a light that fades there is full; halfway to them it is out.</summary>
    const float Reach = 96;

    float effectFactor;

    public RectTransform Stripe;

    /// <summary>Lets the light go out before it reaches round ends. A part with straight ones has none.</summary>
    public CanvasGroup? Fade;

    /// <summary>From 0, before the upper left corner, to 1, behind the lower right one. At both ends nothing is seen.</summary>
    public float EffectFactor
    {
        get => effectFactor;
        set
        {
            effectFactor = value;
            Stripe.SceneObject.SetActive(value is > 0 and < 1);
            Stripe.AnchorMin = Stripe.AnchorMax = new(value, 1 - value);
            Stripe.AnchoredPosition = new(Stripe.SizeDelta.X * (2 * value - 1), 0);
            Fade?.Alpha = Brightness(Math.Min(value, 1 - value));
        }
    }

    /// <summary>One sweep.</summary>
    public Tween DoShine(TweenConfiguration configuration) => Tweens.Run(0, 1, configuration.Duration, factor => EffectFactor = factor)
        .Ease(configuration.Easing).Delay(configuration.Delay).Target(this);

    float Brightness(float share)
    {
        var (length, outside) = (Rect.LocalRect.Width, Stripe.SizeDelta.X);
        var distance = share * (length + 2 * outside) - outside;
        return Math.Clamp(2 * distance / Math.Min(Reach, length / 2) - 1, 0, 1);
    }
}
