/*
 * Evaluates a cubic Bézier curve at a progress from 0 to 1 and converts between that progress and
 * the distance travelled. Distances come from a table of 100 points, evenly spaced in progress,
 * whose chords are added up. Length fills the table on first use through Samples; the distance
 * methods go through Map, which switches EnableDistanceMap on and so measures. The table stays
 * valid because nothing here changes the four points.
 */
namespace Dravik.Tools.Levels.Shapes.Svg;

public readonly record struct SplineResult(Vector3 Position, Vector3 Tangent);

/// <summary>A cubic curve from a start to an end, pulled by two controls.</summary>
public sealed class SvgBSpline(Vector3 start, Vector3 control1, Vector3 control2, Vector3 end)
{
    const int Iterations = 100;

    (float Distance, float Progress)[]? samples;

    public float Length => Samples[^1].Distance;

    /// <summary>Switching it on measures the curve now, and not when a distance is first asked for.</summary>
    public bool EnableDistanceMap
    {
        get;
        set
        {
            field = value;
            if (value) InitializeDistanceMap();
        }
    }

    (float Distance, float Progress)[] Samples => samples ??= Measure();

    public void InitializeDistanceMap() => samples = Measure();

    public Vector3 EvaluatePosition(float t)
    {
        t = Math.Clamp(t, 0, 1);
        var u = 1 - t;
        return u * u * u * start + 3 * u * u * t * control1 + 3 * u * t * t * control2 + t * t * t * end;
    }

    /// <summary>
    /// The derivative by t, so its length is the speed and not 1. It is zero at the start when
    /// control1 equals start.
    /// </summary>
    public Vector3 EvaluateTangent(float t)
    {
        t = Math.Clamp(t, 0, 1);
        var u = 1 - t;
        return 3 * u * u * (control1 - start) + 6 * u * t * (control2 - control1) + 3 * t * t * (end - control2);
    }

    public SplineResult Evaluate(float t) => new(EvaluatePosition(t), EvaluateTangent(t));

    public void EvaluatePositions(Vector3[] positions)
    {
        // Dividing by the count less one puts both ends in: three positions get 0, 0.5 and 1. A
        // lone position takes the start, as 0 / 0 would give NaN.
        for (var i = 0; i < positions.Length; i++)
            positions[i] = EvaluatePosition(positions.Length == 1 ? 0 : i / (positions.Length - 1f));
    }

    public float DistanceToProgress(float distance) => Convert(distance, Map());

    public float ProgressToDistance(float progress) => Convert(progress, [.. Map().Select(sample => (sample.Progress, sample.Distance))]);

    public Vector3 EvaluatePositionFromDistance(float distance) => EvaluatePosition(DistanceToProgress(distance));

    public SplineResult EvaluateFromDistance(float distance) => Evaluate(DistanceToProgress(distance));

    public Bounds GetBounds()
    {
        // The box spans the sampled points, both ends among them, and not the controls.
        var positions = new Vector3[Iterations];
        EvaluatePositions(positions);
        return Bounds.FromMinMax(positions.Aggregate(Vector3.Min), positions.Aggregate(Vector3.Max));
    }

    (float Distance, float Progress)[] Measure()
    {
        var positions = new Vector3[Iterations];
        EvaluatePositions(positions);
        var samples = new (float Distance, float Progress)[Iterations];
        for (var i = 1; i < Iterations; i++)
            samples[i] = (samples[i - 1].Distance + Vector3.Distance(positions[i - 1], positions[i]), i / (Iterations - 1f));
        return samples;
    }

    (float Distance, float Progress)[] Map()
    {
        if (!EnableDistanceMap) EnableDistanceMap = true;
        return Samples;
    }

    /// <summary>Blends between the two entries around a key. The keys rise.</summary>
    public static float Convert(float key, (float Key, float Value)[] map)
    {
        // Keys outside the map get the first or last value. Otherwise the low key is strictly
        // below the wanted one, so repeated keys never cause a division by zero.
        var next = Array.FindIndex(map, entry => entry.Key >= key);
        if (next <= 0) return map[next < 0 ? ^1 : 0].Value;
        var (low, high) = (map[next - 1], map[next]);
        return float.Lerp(low.Value, high.Value, (key - low.Key) / (high.Key - low.Key));
    }
}
