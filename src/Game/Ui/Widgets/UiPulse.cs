/*
 * Loops a scale tween on an object and brings the object back to its first scale afterwards. The
 * base class records that scale and starts, loops and stops the tween; a subclass supplies one
 * round through Animate and may choose the loop type.
 */
using Dravik.Engine.Tweening;

namespace Dravik.Ui.Widgets;

/// <summary>An animation of the object's size that eases back when it ends.</summary>
public abstract class UiScaleAnimation : UiAnimation
{
    const float ReturnTime = 0.6f;

    Vector3 initialScale;
    Tween? tween;

    protected abstract Tween Animate(Vector3 scale);

    protected override void Initialize() => initialScale = Transform.LocalScale;

    protected override void StartAnimation()
    {
        tween?.Kill();
        Transform.LocalScale = initialScale;
        tween = Animate(initialScale).Loops(-1, LoopType).Target(this);
    }

    private protected virtual LoopType LoopType => LoopType.Restart;

    protected override void StopAnimation()
    {
        tween?.Kill();
        // An object that isn't active is reset at once. The eased return is kept in the same
        // field, so that the next start kills it.
        if (!SceneObject.ActiveInHierarchy) Transform.LocalScale = initialScale;
        else if (Transform.LocalScale != initialScale) tween = Transform.ScaleTo(initialScale, ReturnTime).Ease(Ease.InOutSine);
    }
}

/// <summary>Draws a breath now and then.</summary>
public sealed class UiPulse : UiScaleAnimation
{
    /// <summary>
    /// One round takes 1.07 s and ends at the scale it began with, as the Restart loop needs.
    /// </summary>
    protected override Tween Animate(Vector3 scale) => Tweens.Sequence()
        .AppendInterval(0.07f).Append(Transform.ScaleTo(scale * 0.95f, 0.3f).Ease(Ease.InOutSine))
        .AppendInterval(0.1f).Append(Transform.ScaleTo(scale, 0.6f).Ease(Ease.InOutSine));
}

/// <summary>Swells and shrinks without a rest.</summary>
public sealed class UiScaleBounce : UiScaleAnimation
{
    /// <summary>
    /// Animate only goes up to 110%; Yoyo plays it backwards for the way down, where Restart would
    /// jump.
    /// </summary>
    private protected override LoopType LoopType => LoopType.Yoyo;

    protected override Tween Animate(Vector3 scale) => Transform.ScaleTo(scale * 1.1f, 0.6f).Ease(Ease.InOutSine);
}
