/*
 * Wraps one member of an options object by reflection, so that the console can list, show, change
 * or run it without knowing its class. AllOf chooses the members. A property is then used through
 * Value or Text and a method through Run. Check ValueType first, since Value throws for a method
 * and Run throws for a property.
 */
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Dravik.App.Debugging;

/// <summary>One public method or property of a class of debug options.</summary>
public sealed class DebugOption(IRovudezDebugOption owner, MemberInfo member)
{
    /// <summary>
    /// Without this flag reflection wraps an option's exception in a TargetInvocationException, and
    /// the console would test and show the wrapper instead of the cause.
    /// </summary>
    const BindingFlags Plainly = BindingFlags.DoNotWrapExceptions;

    static readonly Type[] shownTypes = [typeof(bool), typeof(int), typeof(long), typeof(float), typeof(double), typeof(string)];

    public string Name => member.Name;

    /// <summary>
    /// A category on the member wins over one on its class. Without either the class name serves:
    /// "CoinShopCheats" gives "Coin Shop".
    /// </summary>
    public string Page { get; } = (member.GetCustomAttribute<CategoryAttribute>() ?? owner.GetType().GetCustomAttribute<CategoryAttribute>())?.Name
        ?? Spaced(owner.GetType().Name.Replace("Cheats", ""));

    public string Label => Spaced(Name);

    /// <summary>None for an action.</summary>
    public Type? ValueType => Property?.PropertyType;

    public bool CanWrite => Property?.SetMethod is { IsPublic: true };

    public object? Value
    {
        get => Property!.GetValue(owner, Plainly, null, null, null);
        set => Property!.SetValue(owner, value, Plainly, null, null, null);
    }

    public string Text
    {
        get => Convert.ToString(Value, CultureInfo.InvariantCulture) ?? "";
        // Parses the same way under each system language: "1.5" is a valid float. For an int,
        // "abc" throws a FormatException and "99999999999" an OverflowException. Enums can't be
        // set like this, as ChangeType doesn't turn strings into them; use Value.
        set => Value = Convert.ChangeType(value, ValueType!, CultureInfo.InvariantCulture);
    }

    PropertyInfo? Property => member as PropertyInfo;

    /// <summary>Values first, then actions, each in the order of their class.</summary>
    public static IEnumerable<DebugOption> AllOf(IRovudezDebugOption owner) => owner.GetType()
        .GetMembers(BindingFlags.Instance | BindingFlags.Public)
        .Where(IsShown)
        .OrderBy(member => member is MethodInfo).ThenBy(member => member.MetadataToken)
        .Select(member => new DebugOption(owner, member));

    /// <summary>
    /// A method that returns no task counts as finished once it returns.
    /// </summary>
    public Task Run() => ((MethodInfo)member).Invoke(owner, Plainly, null, null, null) as Task ?? Task.CompletedTask;

    /// <summary>
    /// Accessors have special names; without that check each property would turn up again as
    /// actions. GetBaseDefinition traces an overridden ToString back to object, so it stays out
    /// too.
    /// </summary>
    static bool IsShown(MemberInfo member) => member switch
    {
        MethodInfo method => method is { IsSpecialName: false, IsGenericMethod: false } && method.GetParameters() is []
            && method.GetBaseDefinition().DeclaringType != typeof(object),
        PropertyInfo property => property.GetMethod is { IsPublic: true } && property.GetIndexParameters() is []
            && (property.PropertyType.IsEnum || shownTypes.Contains(property.PropertyType)),
        _ => false,
    };

    /// <summary>"Add100Currency" reads "Add 100 Currency".</summary>
    static string Spaced(string name) => Regex.Replace(name, @"(?<=[a-z])(?=[A-Z\d])|(?<=[A-Z\d])(?=[A-Z][a-z])", " ");
}
