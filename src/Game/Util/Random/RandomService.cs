namespace Dravik.Util.Random;

/// <summary>Random values that come out the same for the same seed and the same calls.</summary>
public class RandomService(int seed) : IRandomService
{
    static readonly PerRun<RandomService> game = new();
    static readonly PerRun<RandomService> app = new();
    static readonly PerRun<RandomService> view = new();

    const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    readonly RandomGenerator generator = new(seed);

    /// <summary>What the rules of the game draw from: seeded anew by each game.</summary>
    public static RandomService Game { get => game.Value; set => game.Value = value; }

    /// <summary>What happens outside of a game.</summary>
    public static RandomService App { get => app.Value; set => app.Value = value; }

    /// <summary>What only looks or sounds. Drawing from it never changes a level or a reward.</summary>
    public static RandomService View { get => view.Value; set => view.Value = value; }

    public virtual bool Bool(float chance) => Float() < chance;

    public virtual int Int() => generator.Next();
    public virtual int Int(int maxValue) => generator.Next(maxValue);
    public virtual int Int(int minValue, int maxValue) => generator.Next(minValue, maxValue);

    public virtual int Sign() => generator.Next(0, 2) == 1 ? 1 : -1;

    /// <summary>0 to 1. Rounding can reach 1 itself.</summary>
    public virtual float Float() => (float)generator.NextDouble();
    public virtual float Float(float minValue, float maxValue) => (maxValue - minValue) * Float() + minValue;

    public virtual Vector2 Vector2(Vector2 min, Vector2 max) => new(Float(min.X, max.X), Float(min.Y, max.Y));

    public virtual Vector3 Vector3(Vector3 min, Vector3 max) =>
        new(Float(min.X, max.X), Float(min.Y, max.Y), Float(min.Z, max.Z));

    public virtual T Element<T>(IReadOnlyList<T> elements) => elements[Int(0, elements.Count)];

    public virtual T Enum<T>() where T : struct, Enum => Element(System.Enum.GetValues<T>());

    public virtual string String(int length)
    {
        var text = new char[Math.Max(0, length)];
        for (var i = 0; i < text.Length; i++) text[i] = Letters[Int(0, Letters.Length)];
        return new(text);
    }
}
