namespace Dravik.App.Config;

/// <summary>Named values to which each feature can add its own. They are told apart by their names.</summary>
public abstract class Enumeration(string name) : IEquatable<Enumeration>
{
    string enumName = name;

    public void ChangeName(string newName) => enumName = newName;

    /// <summary>The name alone counts, whatever the kinds are.</summary>
    public bool Equals(Enumeration? other) => other != null && enumName == other.enumName;

    public override bool Equals(object? obj) => obj?.GetType() == GetType() && Equals((Enumeration)obj);

    public override int GetHashCode() => enumName.GetHashCode();

    public override string ToString() => enumName;
}

/// <summary>Tells whoever authors a value which kind of <see cref="Enumeration"/> it names.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class EnumerationAttribute(Type enumType) : Attribute
{
    public Type EnumType => enumType;
}

/// <summary>Tells whoever authors a text that it is one out of a list.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class StringPopupAttribute(bool allowEmpty) : Attribute
{
    public bool AllowEmpty => allowEmpty;
}
