/*
 * Gives a value over time from a list of keys, by cubic interpolation between the two keys around
 * the asked time. Evaluate takes the first key at or after that time as the end of the stretch, so
 * keys must be passed in rising time.
 */
namespace Dravik.Engine.Maths;

public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>A smooth curve through keys. Outside its first and last key it keeps their values.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public static readonly Curve Linear = Line(0, 0, 1, 1);
    /// <summary>
    /// Zero tangents make both ends flat: at time 0.25 the value is 3 * 0.0625 - 2 * 0.015625 =
    /// 0.15625.
    /// </summary>
    public static readonly Curve EaseInOut = new(new CurveKey(0, 0), new CurveKey(1, 1));

    public IReadOnlyList<CurveKey> Keys { get; } = keys;

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    public static Curve Line(float fromTime, float fromValue, float toTime, float toValue)
    {
        var slope = (toValue - fromValue) / (toTime - fromTime);
        return new(new CurveKey(fromTime, fromValue, slope, slope), new CurveKey(toTime, toValue, slope, slope));
    }

    public float Evaluate(float time)
    {
        if (Keys.Count == 0) return 0;
        if (time <= Keys[0].Time) return Keys[0].Value;
        for (var i = 1; i < Keys.Count; i++)
        {
            var (a, b) = (Keys[i - 1], Keys[i]);
            if (time > b.Time) continue;
            var length = b.Time - a.Time;
            if (length <= 0) return b.Value;
            var t = (time - a.Time) / length;
            var (t2, t3) = (t * t, t * t * t);
            // Tangents are value per unit of time, so length scales them to the stretch, where t
            // runs from 0 to 1.
            return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.OutTangent
                + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.InTangent;
        }
        return Keys[^1].Value;
    }
}
