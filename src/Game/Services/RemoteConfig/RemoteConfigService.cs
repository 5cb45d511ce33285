using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Dravik.App.Config;

namespace Dravik.Services.RemoteConfig;

/// <summary>
/// Marks a property of a configuration that a value from outside can set. Its key is the name of the configuration's class,
/// without "Asset" before and "Config" behind it, and its own: "Dravik_ActiveLevelSet".
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RemoteConfigValueAttribute : Attribute;

/// <summary>A configuration that takes values from outside. Marking its properties is enough; only one that reads by itself implements this.</summary>
public interface IRemoteConfig
{
    void Update();
}

/// <summary>Puts values from outside over those that stand in the configurations.</summary>
public static class RemoteConfigService
{
    /// <summary>Does nothing unless values were fetched.</summary>
    public static void Apply(object config)
    {
        if (!Contexts.sharedInstance.config.areRemoteConfigsLoaded) return;
        try
        {
            AsRemote(config)?.Update();
        }
        catch (Exception error)
        {
            Log.Error($"{config.GetType().Name} couldn't take its values from outside", error);
        }
    }

    /// <summary>None for a configuration that takes no values.</summary>
    public static IRemoteConfig? AsRemote(object config) =>
        config as IRemoteConfig ?? (MarkedConfig.PropertiesOf(config).Any() ? new MarkedConfig(config) : null);
}

/// <summary>Sets the marked properties of a configuration. A value that is missing, unreadable or out of range leaves its property as it is.</summary>
public sealed partial record MarkedConfig(object Config) : IRemoteConfig
{
    /// <summary>The values that each has taken last: loading and binding both ask, and a bad value is named once.</summary>
    static readonly ConditionalWeakTable<object, object> taken = [];

    public static IEnumerable<PropertyInfo> PropertiesOf(object config) =>
        config.GetType().GetProperties().Where(property => property.IsDefined(typeof(RemoteConfigValueAttribute)));

    public void Update()
    {
        var values = Contexts.sharedInstance.config.remoteConfigValues.Value;
        if (taken.TryGetValue(Config, out var last) && last == values) return;
        taken.AddOrUpdate(Config, values);

        var prefix = AroundPrefix().Replace(Config.GetType().Name, "");
        foreach (var property in PropertiesOf(Config))
        {
            var key = $"{prefix}_{property.Name}";
            if (!values.TryGetValue(key, out var entry)) continue;
            if (entry.Read(property.PropertyType) is { } value && ConfigLimits.Allows(Config, property, value)) property.SetValue(Config, value);
            else RemoteConfigUtils.LogError(
                RemoteConfigUtils.LowerFirst(property.Name), $" The remote value {key} is unreadable or out of range; the shipped one stays.");
        }
    }

    [GeneratedRegex("^(Scriptable|Asset)|Config$")]
    private static partial Regex AroundPrefix();
}
