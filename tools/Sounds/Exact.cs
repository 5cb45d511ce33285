namespace Dravik.Tools.Sounds;

/// <summary>
/// Functions made of sums and products alone. Those of the system differ between machines in the last digits, and the
/// sounds have to be the same to the bit.
/// </summary>
static class Exact
{
    /// <summary>The sine of so many whole turns.</summary>
    public static double Sin(double turns)
    {
        turns -= Math.Floor(turns);
        if (turns > 0.75) turns -= 1;
        else if (turns > 0.25) turns = 0.5 - turns;
        var x = turns * 2 * Math.PI;
        var square = x * x;
        return x * (1 - square / 6 * (1 - square / 20 * (1 - square / 42 * (1 - square / 72 * (1 - square / 110 * (1 - square / 156))))));
    }

    public static double Exp2(double x)
    {
        var whole = Math.Floor(x);
        var rest = (x - whole) * 0.6931471805599453;
        var sum = 1.0;
        for (var i = 12; i > 0; i--) sum = 1 + sum * rest / i;
        return Math.ScaleB(sum, (int)whole);
    }

    /// <summary>From 0 to 1 without a corner.</summary>
    public static double Smooth(double x)
    {
        x = Math.Clamp(x, 0, 1);
        return x * x * (3 - 2 * x);
    }
}

/// <summary>A noise that comes out the same every time.</summary>
sealed class Noise(uint seed)
{
    uint state = seed * 2654435761 + 1;

    /// <summary>Between -1 and 1.</summary>
    public double Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / 2147483648.0 - 1;
    }

    public double Between(double low, double high) => low + (high - low) * (Next() + 1) / 2;
}
