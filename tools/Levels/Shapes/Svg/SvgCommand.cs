/*
 * Splits the text of a path into command letters with their numbers, keeping the case of each
 * letter. ParseAll cuts the text at the letters and hands each piece to Parse, which leaves the
 * count of numbers to the caller.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Dravik.Tools.Levels.Shapes.Svg;

/// <summary>One letter of a path with its numbers.</summary>
public sealed partial record SvgCommand(char Command, float[] Arguments)
{
    public static IEnumerable<SvgCommand> ParseAll(string path) => Commands().Matches(path).Select(match => Parse(match.Value));

    public static SvgCommand Parse(string text)
    {
        var numbers = text[1..];
        // Only separators may remain once the numbers are gone; anything else throws.
        if (Numbers().Replace(numbers, "").Trim([' ', ',', '\t', '\r', '\n']).Length > 0)
            throw new FormatException($"'{text.Trim()}' holds something that is no number.");
        return new(text[0], [.. Numbers().Matches(numbers).Select(match => float.Parse(match.Value, CultureInfo.InvariantCulture))]);
    }

    public override string ToString() =>
        FormattableString.Invariant($"Command: {Command}, Arguments: {string.Join(", ", Arguments.Select(a => a.ToString(CultureInfo.InvariantCulture)))}");

    // An "e" belongs to a number.
    [GeneratedRegex("[A-DF-Za-df-z][^A-DF-Za-df-z]*")]
    private static partial Regex Commands();

    /// <summary>
    /// Numbers need no separator: "1-2.5.5" gives 1, -2.5 and .5.
    /// </summary>
    [GeneratedRegex(@"[-+]?(\d+\.?\d*|\.\d+)([eE][-+]?\d+)?")]
    private static partial Regex Numbers();
}
