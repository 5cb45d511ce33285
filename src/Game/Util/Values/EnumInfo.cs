namespace Dravik.Util.Values;

/// <summary>The members of an enumeration, looked up once.</summary>
public abstract class EnumInfo<T> where T : struct, Enum
{
    public static T[] Values { get; } = Enum.GetValues<T>();
    public static int Length => Values.Length;

    public static T Random(RandomGenerator random) => Values[random.Next(Length)];
    public static T Random() => Values[System.Random.Shared.Next(Length)];
}
