/*
 * Turns a seed into a fixed sequence of numbers. The constructor fills places 1 to 55 of a table;
 * each draw then subtracts one place from another, stores the result and returns it. The other
 * draws are scaled from Next(), so every draw moves the same state and the order of calls shapes
 * the results.
 */
namespace Dravik.Util.Random;

/// <summary>
/// A subtractive generator. Level orders and rewards are worked out anew from their seeds, so its numbers may never
/// change, whatever the runtime does with its own.
/// </summary>
public sealed class RandomGenerator
{
    const int Largest = int.MaxValue;

    readonly int[] table = new int[56];
    int next, lagged = 21;

    public RandomGenerator(int seed)
    {
        // Math.Abs throws for int.MinValue, so that seed shares the sequence of int.MaxValue. A
        // seed and its negative share one too.
        var previous = 161803398 - (seed == int.MinValue ? int.MaxValue : Math.Abs(seed));
        table[55] = previous;
        var current = 1;
        for (var i = 1; i < 55; i++)
        {
            var place = 21 * i % 55;
            table[place] = current;
            current = Lift(previous - current);
            previous = table[place];
        }
        for (var round = 0; round < 4; round++)
            for (var i = 1; i < 56; i++)
                table[i] = Lift(unchecked(table[i] - table[1 + (i + 30) % 55]));
    }

    /// <summary>0 to 2147483646.</summary>
    public int Next()
    {
        if (++next == 56) next = 1;
        if (++lagged == 56) lagged = 1;
        var drawn = unchecked(table[next] - table[lagged]);
        if (drawn == Largest) drawn--;
        return table[next] = Lift(drawn);
    }

    /// <summary>0 to below 1.</summary>
    public double NextDouble() => Next() * (1.0 / Largest);

    public int Next(int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(maxValue);
        return (int)(NextDouble() * maxValue);
    }

    public int Next(int minValue, int maxValue)
    {
        if (minValue > maxValue)
            throw new ArgumentOutOfRangeException(nameof(minValue), $"minValue {minValue} is above maxValue {maxValue}.");
        // Needs a long: from -2000000000 to 2000000000 the range is 4000000000, too much for an
        // int.
        var range = (long)maxValue - minValue;
        return range <= Largest
            ? (int)(NextDouble() * range) + minValue
            : (int)((long)(NextOfLargeRange() * range) + minValue);
    }

    /// <summary>
    /// Takes two draws, one for the size and one for the sign, so a wide range moves the sequence
    /// on by two.
    /// </summary>
    double NextOfLargeRange()
    {
        var drawn = Next();
        if (Next() % 2 == 0) drawn = -drawn;
        return (drawn + (Largest - 1.0)) / (2u * (uint)Largest - 1);
    }

    static int Lift(int value) => value < 0 ? value + Largest : value;
}
