namespace Dravik.Util.Numbers;

public static class NumberExtensions
{
    /// <summary>The remainder that never is negative: -1 mod 5 is 4. Nothing is left of a division by 0.</summary>
    public static int Mod(this int x, int m)
    {
        if (m is 0 or -1) return 0;
        var rest = x % m;
        return rest < 0 ? rest + m : rest;
    }

    /// <summary>
    /// Whether something offered every so many levels from a first one is offered at level n. Interval 0 means the
    /// first level only.
    /// </summary>
    public static bool IsInIntervalSequence(this int n, int start, int interval)
    {
        if (n < start) return false;
        var distance = (long)n - start;
        return interval == 0 ? distance == 0 : distance % interval == 0;
    }

    /// <summary>How far a count is, from 0 to 1. With nothing to reach it is done.</summary>
    public static float GetNormalizedFactor(this int current, int max)
    {
        if (current == max) return 1;
        return max == 0 ? 0 : (float)Math.Min(Math.Max(0, current), max) / max;
    }

    /// <summary>Where a value lies between two others, from 0 to 1. In an empty range it is 0.</summary>
    public static float GetNormalizedFactor(this float current, float min, float max) =>
        max == min ? 0 : (Math.Min(Math.Max(current, min), max) - min) / (max - min);
}
