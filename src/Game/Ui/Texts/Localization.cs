namespace Dravik.Ui.Texts;

/// <summary>
/// The game's texts in one language; what it lacks comes from the base table. TextKeys.txt gives each known key a member.
/// </summary>
public sealed partial class Localization(string baseStrings, string? strings)
{
    readonly TextTable baseTexts = new(baseStrings), texts = new(strings ?? "");

    /// <summary>A missing text shows as its key.</summary>
    public string this[string key] => texts.Find(key) ?? baseTexts.Find(key) ?? key;

    public IReadOnlyCollection<string> Keys => baseTexts.Keys;
}
