/*
 * Moves, turns and scales a bound Transform from timeline clips. TransformSetValuesTweenClip
 * writes fixed values whatever the time; the others pass normalized progress through Curve and
 * interpolate from start to end. The position and scale clips share AxesTweenClip, which works
 * axis by axis. Where a clip has switches, Drives and Process read the same ones, so a new
 * property has to be added to both.
 */
using Dravik.Engine.Playback;
using Dravik.Engine.Scene;
using static Dravik.UiKits.Timelines.DrivenProperties;

namespace Dravik.UiKits.Timelines;

public sealed class TransformSetValuesTweenClip : TweenClip<Transform>
{
    /// <summary>
    /// Off unless set, because the struct's default leaves Active false. Assigning a plain Vector3
    /// goes through the implicit conversion, which switches it on.
    /// </summary>
    public ActivableValue<Vector3> LocalPosition { get; init; }

    /// <summary>In degrees.</summary>
    public ActivableValue<Vector3> LocalRotation { get; init; }
    public ActivableValue<Vector3> LocalScale { get; init; } = new(Vector3.One, Active: false);

    public override DrivenProperties Drives => (LocalPosition.Active ? DrivenProperties.LocalPosition : None)
        | (LocalRotation.Active ? DrivenProperties.LocalRotation : None) | (LocalScale.Active ? DrivenProperties.LocalScale : None);

    public override void Process(ClipTime time, Transform bound)
    {
        if (LocalPosition.Active) bound.LocalPosition = LocalPosition.Value;
        if (LocalRotation.Active) bound.LocalAngles = LocalRotation.Value;
        if (LocalScale.Active) bound.LocalScale = LocalScale.Value;
    }
}

public sealed class TransformLocalRotationTweenClip : TweenClip<Transform>
{
    /// <summary>In degrees.</summary>
    public Vector3 StartValue { get; init; }
    public Vector3 EndValue { get; init; }
    public Curve Curve { get; init; } = Curve.EaseInOut;
    public override DrivenProperties Drives => LocalRotation;

    public override void Process(ClipTime time, Transform bound) =>
        bound.LocalAngles = new StartEndVector3(StartValue, EndValue).At(Curve.Evaluate(time.GetNormalizedProgress()));
}

/// <summary>Axes that aren't switched on are left to whatever else moves them.</summary>
public abstract class AxesTweenClip(StartEndFloat rest) : TweenClip<Transform>
{
    /// <summary>
    /// While an axis is off, the rest value is only held and not written. It is 0 to 0 for position
    /// and 1 to 1 for scale.
    /// </summary>
    public ActivableValue<StartEndFloat> ValueX { get; init; } = new(rest, Active: false);
    public ActivableValue<StartEndFloat> ValueY { get; init; } = new(rest, Active: false);
    public ActivableValue<StartEndFloat> ValueZ { get; init; } = new(rest, Active: false);
    public Curve Curve { get; init; } = Curve.EaseInOut;

    /// <summary>
    /// With X and Z on, the position clip gets 2 | 8 = 10.
    /// </summary>
    private protected DrivenProperties ActiveOf(DrivenProperties x, DrivenProperties y, DrivenProperties z) =>
        (ValueX.Active ? x : None) | (ValueY.Active ? y : None) | (ValueZ.Active ? z : None);

    /// <summary>
    /// With only X on, from 2 to 6, a share of 0.25 and now at (9, 5, 7), this gives (3, 5, 7).
    /// </summary>
    private protected Vector3 At(ClipTime time, Vector3 now)
    {
        var share = Curve.Evaluate(time.GetNormalizedProgress());
        return new(Axis(ValueX, now.X), Axis(ValueY, now.Y), Axis(ValueZ, now.Z));

        float Axis(ActivableValue<StartEndFloat> axis, float otherwise) => axis.Active ? axis.Value.At(share) : otherwise;
    }
}

public sealed class TransformLocalPositionTweenClip() : AxesTweenClip(default)
{
    public override DrivenProperties Drives => ActiveOf(LocalPositionX, LocalPositionY, LocalPositionZ);

    public override void Process(ClipTime time, Transform bound) => bound.LocalPosition = At(time, bound.LocalPosition);
}

public sealed class TransformLocalScaleTweenClip() : AxesTweenClip(StartEndFloat.One)
{
    public override bool AllowsBlending => false;
    public override DrivenProperties Drives => ActiveOf(LocalScaleX, LocalScaleY, LocalScaleZ);

    public override void Process(ClipTime time, Transform bound) => bound.LocalScale = At(time, bound.LocalScale);
}
