/*
 * Loops a 0.9 second wait and one sweep of the shine until stopped; starting stops first, so an
 * earlier sequence cannot run alongside the new one.
 */
using Dravik.Engine.Tweening;

namespace Dravik.Ui.Widgets;

/// <summary>Sweeps a shine over its object again and again.</summary>
public sealed class UiGlint : UiAnimation
{
    Sequence? sequence;

    public UiShine Shine;

    protected override void StartAnimation()
    {
        StopAnimation();
        sequence = Tweens.Sequence().AppendInterval(0.9f).Append(Shine.DoShine(new())).Loops(-1).Target(this);
    }

    protected override void StopAnimation()
    {
        sequence?.Kill();
        Shine.EffectFactor = 0;
    }
}
