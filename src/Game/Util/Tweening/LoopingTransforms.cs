using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Util.Tweening;

/// <summary>Scales an object from 1 by a curve, again and again. The curve has to come back to its start.</summary>
public sealed class PulseScalingTransform : Component
{
    /// <summary>None is its own.</summary>
    public Transform? Target { get; set; }
    public TweenConfiguration<Vector3> Pulse { get; set; } = null!;

    protected override void OnStarted()
    {
        var target = Target ?? Transform;
        target.LocalScale = Vector3.One;
        Pulse.Build(target.ScaleTo).SetMaxLoops().Target(target);
    }
}

/// <summary>Turns an object to an angle in the plane of the screen, again and again.</summary>
public sealed class RotatingZTransform : Component
{
    /// <summary>None is its own.</summary>
    public Transform? Target { get; set; }
    public TweenConfiguration<float> Turn { get; set; } = null!;
    public RotateMode Mode { get; set; } = RotateMode.FastBeyond360;

    protected override void OnStarted() =>
        Turn.Build((angle, duration) => (Target ?? Transform).LocalRotateZTo(angle, duration, Mode)).SetMaxLoops().Target(Target ?? Transform);
}
