namespace Dravik.Util.Debugging;

/// <summary>
/// Marks a class of debug options. A game started with --debug makes each once and gives it a page of the console:
/// public methods without parameters are buttons; bool, int, float, string and enum properties are switches and fields,
/// or plain text without a setter.
/// </summary>
public interface IRovudezDebugOption;

/// <summary>The console's page for a class of options or for one of them. Without it the page is named after the class.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method | AttributeTargets.Property)]
public sealed class CategoryAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
