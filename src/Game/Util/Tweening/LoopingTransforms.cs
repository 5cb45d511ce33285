using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Util.Tweening;

/// <summary>Scales its object from 1 by a curve, again and again. The curve has to come back to its start.</summary>
public sealed class PulseScalingTransform : Component
{
    public TweenConfiguration<Vector3> Pulse { get; set; } = null!;

    protected override void OnStarted()
    {
        Transform.LocalScale = Vector3.One;
        Pulse.Build(Transform.ScaleTo).Loops(-1).Target(Transform);
    }
}

/// <summary>Turns its object in the plane of the screen, again and again.</summary>
public sealed class RotatingZTransform : Component
{
    /// <summary>Degrees of one round.</summary>
    public TweenConfiguration<float> Turn { get; set; } = null!;

    protected override void OnStarted() =>
        Turn.Build((angle, duration) => Transform.LocalRotateTo(new(0, 0, angle), duration, RotateMode.LocalAxisAdd))
            .Loops(-1).Target(Transform);
}
