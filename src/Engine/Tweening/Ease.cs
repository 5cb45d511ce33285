namespace Dravik.Engine.Tweening;

public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public static class Eases
{
    /// <summary>The share of the way after a share of the time: exactly 0 at the start and 1 at the end.</summary>
    public static float Evaluate(this Ease ease, float time)
    {
        if (!(time > 0)) return 0;
        if (time >= 1) return 1;
        if (ease == Ease.Linear) return time;
        // Behind Linear the names come in threes: in, out, in and out.
        var (family, direction) = Math.DivRem((int)ease - 1, 3);
        return direction switch
        {
            0 => In(family, time),
            1 => 1 - In(family, 1 - time),
            _ when time < 0.5f => In(family, time * 2) / 2,
            _ => 1 - In(family, 2 - time * 2) / 2,
        };
    }

    /// <summary>For where an ease has to be given as a curve. Close to it, but for the corners of a bounce.</summary>
    public static Curve ToCurve(this Ease ease)
    {
        const int Pieces = 32;
        return new([.. Enumerable.Range(0, Pieces + 1).Select(i => KeyAt((float)i / Pieces))]);

        CurveKey KeyAt(float time)
        {
            var (before, after) = (Math.Max(0, time - 0.001f), Math.Min(1, time + 0.001f));
            var slope = (ease.Evaluate(after) - ease.Evaluate(before)) / (after - before);
            return new(time, ease.Evaluate(time), slope, slope);
        }
    }

    static float In(int family, float t) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => t * t * (2.70158f * t - 1.70158f),
        8 => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * 2 * MathF.PI / 0.3f),
        _ => 1 - Bounce(1 - t),
    };

    static float Bounce(float t)
    {
        const float Strength = 7.5625f;
        return t switch
        {
            < 1 / 2.75f => Strength * t * t,
            < 2 / 2.75f => Strength * (t -= 1.5f / 2.75f) * t + 0.75f,
            < 2.5f / 2.75f => Strength * (t -= 2.25f / 2.75f) * t + 0.9375f,
            _ => Strength * (t -= 2.625f / 2.75f) * t + 0.984375f,
        };
    }
}
