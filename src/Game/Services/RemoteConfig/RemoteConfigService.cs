using System.Reflection;
using Dravik.App.Config;
using Dravik.Services.Analytics;

namespace Dravik.Services.RemoteConfig;

/// <summary>
/// Marks a property of a configuration that a value from outside can set. Its key is the configuration's name and its own:
/// "Dravik_ActiveLevelSet".
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RemoteConfigValueAttribute : Attribute;

/// <summary>Puts values from outside over those that stand in the configurations.</summary>
public static class RemoteConfigService
{
    /// <summary>Changes the configurations in use, and all that will be loaded from now on.</summary>
    public static void Update(Contexts contexts, IReadOnlyDictionary<string, RemoteConfigEntry> values)
    {
        if (contexts.config.hasRemoteConfigValues) Tracking.Instance.TrackRemoteConfigChanges(values, contexts.config.remoteConfigValues.Value);
        contexts.config.ReplaceRemoteConfigValues(values);
        foreach (var component in contexts.config.GetEntities().SelectMany(entity => entity.GetComponents()))
            if (component.GetType().GetField("value")?.GetValue(component) is { } config) Apply(config);
    }

    /// <summary>A value that is missing, unreadable or out of range leaves its property as it is.</summary>
    public static void Apply(object config)
    {
        var context = Contexts.sharedInstance.config;
        if (!context.hasRemoteConfigValues || context.remoteConfigValues.Value is not { Count: > 0 } values) return;
        var prefix = config.GetType().Name.Replace("Config", "");
        foreach (var property in config.GetType().GetProperties().Where(property => property.IsDefined(typeof(RemoteConfigValueAttribute))))
        {
            if (!values.TryGetValue($"{prefix}_{property.Name}", out var entry)) continue;
            if (entry.Read(property.PropertyType) is { } value && ConfigLimits.Allows(config, property, value))
                property.SetValue(config, value);
            else
                Log.Error($"{char.ToLowerInvariant(property.Name[0])}{property.Name[1..]} could not be loaded from Firebase. Did you update RemoteConfig in the Firebase dashboard?");
        }
    }
}
