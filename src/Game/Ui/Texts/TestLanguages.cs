namespace Dravik.Ui.Texts;

/// <summary>Languages that show whether views have room for long texts and take all texts from the tables.</summary>
public static class TestLanguages
{
    public const string DoubleLength = "double-length";
    public const string Keys = "keys";

    public static string? Make(string language, string baseStrings) => language switch
    {
        DoubleLength => Translate(baseStrings, (_, text) => $"{text} {text}"),
        Keys => Translate(baseStrings, (key, _) => key),
        _ => null,
    };

    static string Translate(string baseStrings, Func<string, string, string> translate)
    {
        var texts = new TextTable(baseStrings);
        return string.Join('\n', texts.Keys.Select(key => $"{key}={translate(key, texts.Find(key)!).Replace("\n", "\\n")}"));
    }
}
