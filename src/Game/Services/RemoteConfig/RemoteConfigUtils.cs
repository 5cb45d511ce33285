using System.Diagnostics.CodeAnalysis;

namespace Dravik.Services.RemoteConfig;

/// <summary>For a configuration that reads the values from outside by itself.</summary>
public static class RemoteConfigUtils
{
    public static bool TryGetConfig(string key, [NotNullWhen(true)] out RemoteConfigEntry? entry) =>
        Contexts.sharedInstance.config.remoteConfigValues.Value.TryGetValue(key, out entry);

    /// <summary>A missing key is logged and leaves the value; a text that can't be read is thrown at the caller.</summary>
    public static void Update<T>(string key, ref T value)
    {
        if (TryGetConfig(key, out var entry)) value = (T)(entry.Read(typeof(T)) ?? throw new FormatException($"{key} is no {typeof(T).Name}."));
        else LogError(key);
    }

    public static void LogError(string key, string detail = "") =>
        Log.Error($"{key} could not be loaded from Firebase. Did you update RemoteConfig in the Firebase dashboard?{detail}");

    internal static string LowerFirst(string name) => char.ToLowerInvariant(name[0]) + name[1..];
}

/// <summary>Values that are to beat those from outside while debugging. A key can have one of each type.</summary>
public sealed class OverridingRemoteConfigValues
{
    readonly Dictionary<(Type, string), object> values = [];

    public void SetOverridingValue<T>(string key, T value) where T : notnull => values[(typeof(T), key)] = value;

    public bool TryGetOverridingValue<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        var isFound = values.TryGetValue((typeof(T), key), out var found);
        value = isFound ? (T)found! : default;
        return isFound;
    }

    public void ClearAll() => values.Clear();
}
