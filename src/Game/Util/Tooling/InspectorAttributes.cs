namespace Dravik.Util.Tooling;

// Notes for an editor of authored objects. The running game reads none of them.

public sealed class ReadOnlyAttribute : Attribute;

public sealed class NoFoldoutAttribute(bool displayName) : Attribute
{
    public bool DisplayName => displayName;
}

/// <summary>The component stands on the object that another field holds.</summary>
public sealed class ComponentOfAttribute(string fieldName) : Attribute
{
    public string FieldName => fieldName;
}

/// <summary>The component stands below the object that another field holds.</summary>
public sealed class ChildComponentOfAttribute(string fieldName) : Attribute
{
    public string FieldName => fieldName;
}

public sealed class SelfAttribute : Attribute;

public sealed class SelfOrChildAttribute : Attribute;

/// <summary>The author chooses among the types that fit the field.</summary>
public sealed class SelectImplementationAttribute(bool displayLabel = true, bool forceExpanded = false, Type[]? ignoreTypes = null) : Attribute
{
    public bool DisplayLabel => displayLabel;
    public bool ForceExpanded => forceExpanded;
    public IReadOnlyList<Type> IgnoreTypes => ignoreTypes ?? [];
}

public sealed class SelectImplementationCustomDisplayNameAttribute(string customDisplayName) : Attribute
{
    public string CustomDisplayName => customDisplayName;
}

public sealed class SelectImplementationDefaultTypeAttribute : Attribute;

public sealed class SelectImplementationTooltipAttribute(string tooltip) : Attribute
{
    public string Tooltip => tooltip;
}

public sealed class SelectImplementationTrimDisplayNameAttribute(string trimDisplayNameValue) : Attribute
{
    public string TrimDisplayNameValue => trimDisplayNameValue;
}
