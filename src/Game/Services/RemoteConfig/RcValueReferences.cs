/*
 * Lets a setting be either a constant or a live look at a configuration property. Value chooses
 * between them on each read, and GetRcValue finds the property by reflection, so a changed
 * configuration shows at once and nothing is cached. Failed lookups are logged and give the type's
 * default, not ConstantValue.
 */
using System.Globalization;

namespace Dravik.Services.RemoteConfig;

public interface IRcValueReference
{
    string GetValueStr();
}

/// <summary>A constant, or the present value of a configuration that is named like its remote key: "Dravik_ActiveLevelSet".</summary>
public abstract class BaseRcValueReference<T>(T? constantValue) : IRcValueReference
{
    /// <summary>
    /// The constant is ignored until this is switched off.
    /// </summary>
    public bool UseRcValue { get; set; } = true;

    public string? RcValueName { get; set; }

    public T? ConstantValue { get; set; } = constantValue;

    public T? Value => UseRcValue ? GetRcValue() : ConstantValue;

    public static implicit operator T?(BaseRcValueReference<T> reference) => reference.Value;

    public T? GetRcValue()
    {
        if (string.IsNullOrEmpty(RcValueName)) return default;
        try
        {
            var names = RcValueName.Split('_');
            // "Dravik_ActiveLevelSet" reads config.dravik.ActiveLevelSet. The cast unboxes, so T
            // must be the property's exact type: an int reference to a long property ends in the
            // catch.
            return (T)Property(Property(Contexts.sharedInstance.config, RemoteConfigUtils.LowerFirst(names[0])), names[1]);
        }
        catch (Exception error)
        {
            Log.Error($"Error fetching Rc Value: '{RcValueName}'. {error}");
            return default;
        }
    }

    public string GetValueStr() => Convert.ToString(Value, CultureInfo.InvariantCulture) ?? "";

    public override string ToString() => GetValueStr();

    /// <summary>
    /// A property that holds null is treated like a missing one.
    /// </summary>
    static object Property(object owner, string name) =>
        owner.GetType().GetProperty(name)?.GetValue(owner) ?? throw new MissingMemberException(owner.GetType().Name, name);
}

public sealed class BoolRcValueReference(bool constantValue = false) : BaseRcValueReference<bool>(constantValue);

public sealed class IntRcValueReference(int constantValue = 0) : BaseRcValueReference<int>(constantValue);

public sealed class StringRcValueReference(string? constantValue = null) : BaseRcValueReference<string>(constantValue);
