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

    /// <summary>Which offer of that sequence level n is, from 0; -1 when it is none.</summary>
    public static int GetIndexInIntervalSequence(this int n, int start, int interval) =>
        !n.IsInIntervalSequence(start, interval) ? -1 : interval == 0 ? 0 : (n - start) / interval;

    /// <summary>How far a count is, from 0 to 1. With nothing to reach it is done.</summary>
    public static float GetNormalizedFactor(this int current, int max)
    {
        if (current == max) return 1;
        return max == 0 ? 0 : (float)Math.Min(Math.Max(0, current), max) / max;
    }

    /// <summary>Where a value lies between two others, from 0 to 1. In an empty range it is 0.</summary>
    public static float GetNormalizedFactor(this float current, float min, float max) =>
        max == min ? 0 : (Math.Min(Math.Max(current, min), max) - min) / (max - min);

    public static float GetNormalizedFactor(this float current, float max) => current.GetNormalizedFactor(0, max);

    /// <summary>Divided by 0 it is 0.</summary>
    public static float Divide(this float a, float b) => b == 0 ? 0 : a / b;

    /// <summary>With its fraction. Divided by 0 it is 0.</summary>
    public static float Divide(this int a, int b) => ((float)a).Divide(b);

    /// <summary>1 + 2 + … + n.</summary>
    public static int Summation1ToN(this int n) => (int)(n * (n + 1L) / 2);

    public static void ThrowIfNegative(this int value)
    {
        if (value < 0) throw new ArgumentOutOfRangeException(nameof(value), value, "Value can't be negative");
    }
}
