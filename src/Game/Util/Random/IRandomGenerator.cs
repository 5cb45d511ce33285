/*
 * Puts two sources of random numbers behind one interface: a seeded one that repeats its draws and
 * the runtime's shared one, which doesn't. The extension methods build vectors, chance rolls and
 * list picks from the interface's own draws, so they work with either. With the seeded source the
 * order of calls matters, because each draw moves it on; a vector takes X before Y.
 */
using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.Random;

public interface IRandomGenerator
{
    /// <summary>
    /// The range depends on the source: the seeded one gives 0 to 2147483646, the other one
    /// negative numbers too.
    /// </summary>
    int NewInt();
    int NewInt(int minInclusive, int maxExclusive);

    /// <summary>Any finite number.</summary>
    float NewFloat();
    float NewFloat(float minInclusive, float maxInclusive);
}

/// <summary>Gives the same numbers for the same seed.</summary>
public sealed class SeedRandomGenerator(int seed) : IRandomGenerator
{
    readonly RandomGenerator generator = new(seed);

    public int NewInt() => generator.Next();
    public int NewInt(int minInclusive, int maxExclusive) => generator.Next(minInclusive, maxExclusive);
    /// <summary>
    /// Interpolates in double, because the span from float.MinValue to float.MaxValue doesn't fit a
    /// float and would become infinity.
    /// </summary>
    public float NewFloat() => (float)double.Lerp(float.MinValue, float.MaxValue, generator.NextDouble());
    public float NewFloat(float minInclusive, float maxInclusive) => (maxInclusive - minInclusive) * (float)generator.NextDouble() + minInclusive;
}

/// <summary>Draws from the source that the engine's effects use. No run is like another.</summary>
public sealed class EngineRandomGenerator : IRandomGenerator
{
    public int NewInt() => NewInt(int.MinValue, int.MaxValue);
    public int NewInt(int minInclusive, int maxExclusive) => System.Random.Shared.Next(minInclusive, maxExclusive);
    public float NewFloat() => NewFloat(float.MinValue, float.MaxValue);
    public float NewFloat(float minInclusive, float maxInclusive) => (float)double.Lerp(minInclusive, maxInclusive, System.Random.Shared.NextDouble());
}

public static class RandomGeneratorExtensions
{
    public static Vector2Int NewVector2Int(this IRandomGenerator random) => new(random.NewInt(), random.NewInt());

    public static Vector2Int NewVector2Int(this IRandomGenerator random, Vector2Int minInclusive, Vector2Int maxExclusive) =>
        new(random.NewInt(minInclusive.X, maxExclusive.X), random.NewInt(minInclusive.Y, maxExclusive.Y));

    public static Vector2 NewVector2(this IRandomGenerator random) => new(random.NewFloat(), random.NewFloat());

    public static Vector2 NewVector2(this IRandomGenerator random, Vector2 minInclusive, Vector2 maxInclusive) =>
        new(random.NewFloat(minInclusive.X, maxInclusive.X), random.NewFloat(minInclusive.Y, maxInclusive.Y));

    /// <summary>True with a chance from 0 to 1.</summary>
    public static bool NewPercentageRoll(this IRandomGenerator random, float normalizedPercentage) =>
        random.NewFloat(0, 1) <= Math.Clamp(normalizedPercentage, 0, 1);

    /// <summary>
    /// For an empty list both sources answer NewInt(0, 0) with 0 and don't throw, so it is left to
    /// TryGet to say whether that index exists.
    /// </summary>
    public static bool TryGetRandom<T>(this IRandomGenerator random, IReadOnlyList<T> list, [MaybeNullWhen(false)] out T randomValue) =>
        list.TryGet(random.NewInt(0, list.Count), out randomValue);
}
