/*
 * Turns a list of points into samples with their running distance from the first, so that At can
 * find the place for a share of the length by binary search. Lengths are measured along the
 * straight lines between samples.
 */
namespace Dravik.Engine.Tweening;

/// <summary>A way through points, measured so that equal shares are equal distances.</summary>
sealed class TweenPath
{
    const int SamplesInPiece = 16;

    readonly Vector3[] samples;
    readonly float[] distances;

    public TweenPath(Vector3[] points, bool smooth)
    {
        var pieces = points.Length - 1;
        // A single piece is straight even when smooth, so one step is enough.
        var inPiece = smooth && pieces > 1 ? SamplesInPiece : 1;
        samples = new Vector3[pieces * inPiece + 1];
        distances = new float[samples.Length];
        samples[0] = points[0];
        for (var i = 1; i < samples.Length; i++)
        {
            var (piece, step) = Math.DivRem(i, inPiece);
            // Step 0 takes the given point itself, which also keeps the last sample from asking
            // Curved for a piece beyond the end.
            samples[i] = step == 0 ? points[piece] : Curved(points, piece, (float)step / inPiece);
            distances[i] = distances[i - 1] + Vector3.Distance(samples[i - 1], samples[i]);
        }
    }

    public Vector3 At(float share)
    {
        if (share <= 0) return samples[0];
        var distance = share * distances[^1];
        if (share >= 1 || distance >= distances[^1]) return samples[^1];
        var index = Array.BinarySearch(distances, distance);
        if (index >= 0) return samples[index];
        index = ~index;
        var (before, after) = (distances[index - 1], distances[index]);
        // The distance was not found, so it lies strictly between the two and the divisor is above
        // zero.
        return Vector3.Lerp(samples[index - 1], samples[index], (distance - before) / (after - before));
    }

    static Vector3 Curved(Vector3[] points, int piece, float t)
    {
        var (a, b) = (points[piece], points[piece + 1]);
        // A missing neighbour at either end is mirrored: for a = 2 and b = 5 it is -1.
        var before = piece > 0 ? points[piece - 1] : a * 2 - b;
        var after = piece + 2 < points.Length ? points[piece + 2] : b * 2 - a;
        return 0.5f * (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * t * t
            + (3 * a - before - 3 * b + after) * t * t * t);
    }
}
