using System.Globalization;

namespace Dravik.Services.RemoteConfig;

public enum RemoteConfigSource
{
    Static,
    Remote,
    Default,
}

/// <summary>A value from outside: a text that has to be read.</summary>
public sealed record RemoteConfigEntry(string Text, RemoteConfigSource Source = RemoteConfigSource.Remote)
{
    /// <summary>The value as a bool, int, float or string; null when the text is none.</summary>
    public object? Read(Type type)
    {
        if (type == typeof(string)) return Text;
        if (type == typeof(bool)) return ReadBool();
        // Whole numbers are 64 bits wide outside; the game has always taken the lower half.
        if (type == typeof(int))
            return long.TryParse(Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole) ? unchecked((int)whole) : null;
        if (type == typeof(float))
            return double.TryParse(Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite((float)number) ? (float)number : null;
        throw new NotSupportedException($"No value from outside can be a {type.Name}.");
    }

    bool? ReadBool() => Text.ToLowerInvariant() switch
    {
        "1" or "true" or "t" or "yes" or "y" or "on" => true,
        "0" or "false" or "f" or "no" or "n" or "off" or "" => false,
        _ => null,
    };
}
