/*
 * Pins the numbers RandomService gives for a seed, so that whatever is derived from a seed stays
 * the same. One test holds fixed numbers, another runs the service side by side with
 * System.Random, and the others check how many draws a shuffle or a failed call uses up. The count
 * matters as much as the values: one draw more or less shifts all that follow.
 */
using Dravik.Util.Collections;
using Dravik.Util.Random;
using Xunit;

namespace Dravik.Tests.Util;

public class RandomServiceTests
{
    [Theory]
    [InlineData(0, 1559595546, 1755192844, 1649316166)]
    [InlineData(1, 534011718, 237820880, 1002897798)]
    [InlineData(-1, 534011718, 237820880, 1002897798)]
    public void A_seed_always_gives_the_same_numbers(int seed, params int[] expected)
    {
        var random = new RandomService(seed);
        Assert.Equal(expected, expected.Select(_ => random.Int()));
    }

    // Kept as long as the platform's seeded numbers stay what they are: a wide net over every kind of draw.
    [Theory]
    [InlineData(int.MinValue)]
    [InlineData(int.MaxValue)]
    [InlineData(161803398)]
    [InlineData(20250)]
    public void Every_kind_of_draw_follows_the_sequence(int seed)
    {
        var (ours, platform) = (new RandomService(seed), new System.Random(seed));
        // Both generators advance in lockstep, so a draw that took a different number of samples
        // would break the comparisons after it. The first round has the empty range 0 to 0.
        for (var i = 0; i < 200; i++)
        {
            Assert.Equal(platform.Next(), ours.Int());
            Assert.Equal(platform.Next(i), ours.Int(i));
            Assert.Equal(platform.Next(-5, i), ours.Int(-5, i));
            // This range is 4294967295 wide, more than an int can hold, so its width must not be
            // computed as an int.
            Assert.Equal(platform.Next(int.MinValue, int.MaxValue), ours.Int(int.MinValue, int.MaxValue));
            Assert.Equal((float)platform.NextDouble(), ours.Float());
        }
    }

    [Fact]
    public void A_seed_always_gives_the_same_order()
    {
        var list = Enumerable.Range(0, 8).ToList();
        list.Shuffle(new RandomService(3));
        var again = Enumerable.Range(0, 8).ToArray();
        var random = new RandomService(3);
        again.Shuffle(random);
        Assert.Equal(list, again);
        // The list and the array agree with each other above; the fixed text also catches a change
        // that affects both alike.
        Assert.Equal("1 3 6 7 0 5 4 2", string.Join(' ', list));
        // One draw less than there are elements.
        Assert.Equal(new System.Random(3).Draws(8), random.Int());
    }

    /// <summary>
    /// Arguments are checked before a number is drawn. The number at the end is the first one of
    /// seed 0, so neither the two failures nor the empty string used any.
    /// </summary>
    [Fact]
    public void An_impossible_range_fails_and_draws_nothing()
    {
        var random = new RandomService(0);
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Int(-1));
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Int(2, 1));
        Assert.Equal("", random.String(0));
        Assert.Equal(1559595546, random.Int());
    }
}

static class PlatformRandom
{
    /// <summary>
    /// Throws away count - 1 numbers and returns the next: Draws(8) skips seven and gives the
    /// eighth.
    /// </summary>
    public static int Draws(this System.Random random, int count)
    {
        for (var i = 1; i < count; i++) random.Next();
        return random.Next();
    }
}
