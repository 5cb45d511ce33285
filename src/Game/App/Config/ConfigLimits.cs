/*
 * Walks a configuration and returns the first broken limit as text, or null. FindFault calls
 * itself for map entries, list items and the properties of Dravik records, lengthening the path at
 * each step, and First ends the lazy walk at the first fault. ConfigFile.Parse checks whole
 * configurations this way, while Allows tests one value for one property.
 */
using System.Collections;
using System.ComponentModel.DataAnnotations;
using System.Reflection;

namespace Dravik.App.Config;

/// <summary>Checks the limits of a configuration, and of all records, lists and maps within it.</summary>
public static class ConfigLimits
{
    /// <summary>What is wrong first, with the way to it. None: all is well.</summary>
    public static string? FindFault(object? value, string path = "")
    {
        if (value is IDictionary map) return First(map.Keys.Cast<object>().Select(key => FindFault(map[key], $"{path}[{key}]")));
        if (value is IList list)
            return First(list.Cast<object?>().Select((item, i) => item == null ? $"{path}[{i}] is missing." : FindFault(item, $"{path}[{i}]")));
        if (value == null || value.GetType().Assembly == typeof(Color).Assembly) return null;
        // Texts, numbers and other framework types end the walk; their limits were checked with
        // the record that holds them.
        if (value.GetType().Namespace?.StartsWith("Dravik", StringComparison.Ordinal) != true) return null;

        List<ValidationResult> faults = [];
        if (!Validator.TryValidateObject(value, new(value), faults, validateAllProperties: true))
            return path == "" ? faults[0].ErrorMessage : $"{path}: {faults[0].ErrorMessage}";
        // Computed properties without a setter, such as XpromoEntry.Tracker, are left out.
        return First(value.GetType().GetProperties()
            .Where(property => property is { SetMethod.IsStatic: false } && property.GetIndexParameters() is [])
            .Select(property => FindFault(property.GetValue(value), $"{path}.{property.Name}".TrimStart('.'))));
    }

    public static bool Allows(object config, PropertyInfo property, object value) =>
        Validator.TryValidateProperty(value, new(config) { MemberName = property.Name }, null) && FindFault(value) == null;

    static string? First(IEnumerable<string?> faults) => faults.FirstOrDefault(fault => fault != null);
}
