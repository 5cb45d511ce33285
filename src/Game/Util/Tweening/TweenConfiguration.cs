using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Util.Tweening;

/// <summary>How one step of an animation runs; views hold it as data.</summary>
public record TweenConfiguration
{
    public float Duration { get; init; } = 0.5f;

    /// <summary>Part of the step: what follows it begins after delay and duration.</summary>
    public float Delay { get; init; }
    public Curve Easing { get; init; } = Curve.Linear;

    public TweenConfiguration<T> To<T>(T value) => new(value) { Duration = Duration, Delay = Delay, Easing = Easing };
}

/// <summary>A step to a value: <c>configuration.Build(transform.ScaleTo)</c> is its tween.</summary>
public sealed record TweenConfiguration<T>(T Value) : TweenConfiguration
{
    public Sequence Build(Func<T, float, Tween> tween) =>
        Tweens.Sequence().Append(tween(Value, Duration).Ease(Easing).Delay(Delay));
}

/// <summary>A turn: <c>configuration.Build(transform.LocalRotateZTo)</c>.</summary>
public sealed record RotationTweenConfiguration<T>(T Value, RotateMode RotateMode = RotateMode.Fast) : TweenConfiguration
{
    public Sequence Build(Func<T, float, RotateMode, Tween> tween) => To(Value).Build((value, duration) => tween(value, duration, RotateMode));
}

/// <summary>A step of a material's property: <c>configuration.Build(renderer.MaterialFadeTo)</c>.</summary>
public sealed record MaterialTweenConfiguration<T>(string Property, T Value) : TweenConfiguration
{
    public Sequence Build(Func<string, T, float, Tween> tween) => To(Value).Build((value, duration) => tween(Property, value, duration));
}

/// <summary>A step there, a rest, and a step back.</summary>
public sealed record StartEndTweenConfiguration<T>(TweenConfiguration<T> Start, float SustainTime, TweenConfiguration<T> End)
{
    public Sequence Build(Func<T, float, Tween> tween) => Start.Build(tween).AppendInterval(SustainTime).Append(End.Build(tween));
}

public sealed record RotationStartEndTweenConfiguration<T>(RotationTweenConfiguration<T> Start, float SustainTime, RotationTweenConfiguration<T> End)
{
    public Sequence Build(Func<T, float, RotateMode, Tween> tween) => Start.Build(tween).AppendInterval(SustainTime).Append(End.Build(tween));
}

public sealed record MaterialStartEndTweenConfiguration<T>(MaterialTweenConfiguration<T> Start, float SustainTime, MaterialTweenConfiguration<T> End)
{
    public Sequence Build(Func<string, T, float, Tween> tween) => Start.Build(tween).AppendInterval(SustainTime).Append(End.Build(tween));
}

/// <summary>A pulse of an element about a point of its own: all three there and back at the same time.</summary>
public sealed record PivotScaleRotateTweenConfiguration(
    StartEndTweenConfiguration<Vector2> Pivot, StartEndTweenConfiguration<Vector3> Scale, RotationStartEndTweenConfiguration<Vector3> Rotation)
{
    public Sequence Build(RectTransform rect) => Tweens.Sequence()
        .Join(Pivot.Build(rect.PivotTo))
        .Join(Scale.Build(rect.ScaleTo))
        .Join(Rotation.Build(rect.LocalRotateTo));
}
