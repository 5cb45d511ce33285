namespace Dravik.Util.Random;

/// <summary>Names for made-up players.</summary>
public static partial class NameGenerator
{
    static RandomService Rng => RandomService.Game;

    public static string GetName() => Rng.Element(Rng.Bool(0.5f) ? femaleNames : maleNames);

    /// <param name="gender">An odd one above 0 is male.</param>
    public static string GetName(int gender) => Rng.Element(gender % 2 == 1 ? maleNames : femaleNames);

    public static string GetGenericName() => $"Player{Rng.Int(100_000_000, 999_999_999)}";

    /// <summary>As people name themselves: some not at all, some with a number.</summary>
    public static string GetNameCustom()
    {
        if (Rng.Bool(0.2f)) return GetGenericName();
        var name = GetName();
        return Rng.Bool(0.5f) ? $"{name}{Rng.Int(0, 1000)}" : name;
    }
}
