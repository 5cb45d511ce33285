using System.Text.RegularExpressions;

namespace Dravik.Ui.Texts;

/// <summary>
/// Lines of the form "key=value". A backslash at the end joins the next line, "#" begins a comment line, \n and \t
/// stand for line breaks and tabs, and ${key} for another value of the same table.
/// </summary>
public sealed partial class TextTable
{
    readonly Dictionary<string, string> values = new(StringComparer.Ordinal);

    public TextTable(string source)
    {
        var entry = "";
        foreach (var line in source.Replace("\r\n", "\n").Replace('\r', '\n').Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var piece = line.TrimStart(' ');
            if (piece.StartsWith('#')) continue;
            entry += piece;
            if (entry.EndsWith('\\'))
            {
                entry = entry[..^1];
                continue;
            }
            Add(entry);
            entry = "";
        }
    }

    public IReadOnlyCollection<string> Keys => values.Keys;

    public string? Find(string key) => !values.TryGetValue(key, out var value) ? null
        : !value.Contains("${", StringComparison.Ordinal) ? value
        : Placeholder.Replace(value, found => values.GetValueOrDefault(found.Groups[1].Value, found.Value));

    void Add(string entry)
    {
        if (entry.Split('=', 2) is not [var key, var value]) throw new FormatException($"Invalid property: {entry}");
        values[key.TrimEnd()] = value.Trim().Replace("\\n", "\n").Replace("\\t", "\t");
    }

    [GeneratedRegex(@"\$\{([^\n]+?)\}")]
    private static partial Regex Placeholder { get; }
}
