namespace Dravik.Ui.Texts;

/// <summary>Tells tools that a member holds the key of a text.</summary>
/// <param name="property">The member that shows the text.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LocalizedAttribute(string? property = null) : Attribute
{
    public string? Property { get; } = property;
}
