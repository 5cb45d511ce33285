namespace Dravik.Util.Tooling;

// Notes on configurations for tools. The running game reads none of them.

/// <summary>The configuration is a file.</summary>
public sealed class ScriptableConfigAttribute : Attribute;

/// <summary>The configuration is a component of an authored object.</summary>
public sealed class AssetConfigAttribute : Attribute;

public sealed class RemoteConfigPrefixAttribute(string prefix) : Attribute
{
    public string Prefix => prefix;
}

public sealed class ConfigHeaderAttribute(string header) : Attribute
{
    public string Header => header;
}

public sealed class ModifiableAttribute : Attribute;

public sealed class ImplementManuallyAttribute : Attribute;

[AttributeUsage(AttributeTargets.Class)]
public sealed class CustomAddressableAssetsCatalogAttribute : Attribute;
