using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Util.Tweening;

namespace Dravik.Ui.Widgets;

/// <summary>A stripe of light somewhere on its way across its object.</summary>
public sealed class UiShine : Component
{
    float effectFactor;

    public RectTransform Stripe;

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
        }
    }

    /// <summary>One sweep.</summary>
    public Tween DoShine(TweenConfiguration configuration) => Tweens.Run(0, 1, configuration.Duration, factor => EffectFactor = factor)
        .Ease(configuration.Easing).Delay(configuration.Delay).Target(this);
}
