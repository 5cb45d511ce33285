using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Ui.Widgets;

/// <summary>A stripe of light that sweeps over its object again and again.</summary>
public sealed class UiGlint : UiAnimation
{
    static readonly Vector2 startAnchor = new(0, 1), endAnchor = new(1, 0);

    Sequence? sequence;

    public RectTransform Stripe;

    protected override void StartAnimation()
    {
        Stripe.SceneObject.SetActive(true);
        sequence?.Kill();
        var width = Stripe.SizeDelta.X;
        Stripe.AnchorMin = Stripe.AnchorMax = startAnchor;
        Stripe.AnchoredPosition = new(-width, 0);
        sequence = Tweens.Sequence().AppendInterval(0.9f)
            .Append(Stripe.AnchorMinTo(endAnchor, 0.5f).Ease(Ease.Linear))
            .Join(Stripe.AnchorMaxTo(endAnchor, 0.5f).Ease(Ease.Linear))
            .Join(Stripe.AnchorXTo(width, 0.5f).Ease(Ease.Linear))
            .Loops(-1).Target(this);
    }

    protected override void StopAnimation()
    {
        sequence?.Kill();
        Stripe.SceneObject.SetActive(false);
    }
}
