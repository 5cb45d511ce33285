using System.Globalization;
using Dravik.App.Config;
using Dravik.Util.Persistence;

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
    static readonly string[] secrets = ["Key", "Token", "Secret", "Password"];

    /// <summary>It is neither reported nor stored. The last word of its name tells: "App_DataKey" is one, "Pass_TokenCap" isn't.</summary>
    public static bool IsSecret(string key) => secrets.Any(word => key.EndsWith(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>The value as a text, a truth, a number, or as JSON for any other type. Null when the text is none.</summary>
    public object? Read(Type type)
    {
        if (type == typeof(string)) return Text;
        if (type == typeof(bool)) return ReadBool();
        if (type == typeof(long)) return ReadLong();
        if (type == typeof(double)) return ReadDouble();

        // Whole numbers are 64 bits wide outside; the game has always taken the lower half.
        if (type == typeof(int)) return unchecked((int?)ReadLong());
        if (type == typeof(float)) return ReadDouble() is { } number && float.IsFinite((float)number) ? (float)number : null;
        return ReadJson(type);
    }

    bool? ReadBool() => Text.ToLowerInvariant() switch
    {
        "1" or "true" or "t" or "yes" or "y" or "on" => true,
        "0" or "false" or "f" or "no" or "n" or "off" or "" => false,
        _ => null,
    };

    long? ReadLong() => long.TryParse(Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole) ? whole : null;

    double? ReadDouble() =>
        double.TryParse(Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : null;

    object? ReadJson(Type type) => JsonUtils.ReadOrNull(Text, type, ConfigJson.Options);
}
