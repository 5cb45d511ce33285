using System.Globalization;
using System.Text;

namespace Dravik.Util.Texts;

public static class TextExtensions
{
    /// <summary>The same digits on every machine: for labels, stored keys and reports.</summary>
    public static string ToText<T>(this T number) where T : IConvertible => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Seconds that a text needs before it may go by itself: one to notice it, and a twelfth for each letter.</summary>
    public static float ReadingTime(this string text) => 1 + text.Length / 12f;

    /// <summary>"LevelFailed" gives "level_failed": the form in which reports name things.</summary>
    public static string CamelCaseToUnderscoreCase(this string text)
    {
        var result = new StringBuilder();
        for (var i = 0; i < text.Length; i++)
        {
            if (i > 0 && char.IsUpper(text[i]) && !char.IsWhiteSpace(text[i - 1])) result.Append('_');
            result.Append(char.ToLowerInvariant(text[i]));
        }
        return result.ToString();
    }

    /// <summary>"Level Failed" gives "level_failed".</summary>
    public static string ToUnderscoreCase(this string text) => text.Replace(" ", "").CamelCaseToUnderscoreCase();

    /// <summary>The array is there, and so is each of its texts.</summary>
    public static bool NotNullOrEmpty(this string?[]? texts) => texts != null && !texts.Any(string.IsNullOrEmpty);

    /// <summary>Like the columns of a table: 0 is A, 25 is Z, 26 is AA. Below 0 there is no letter.</summary>
    public static string ToAlphabeticalId(this int index) => index < 0 ? "" : (index / 26 - 1).ToAlphabeticalId() + (char)('A' + index % 26);

    /// <summary>The two largest units of a countdown: "2d 05h", "05h 07m", "07m 09s".</summary>
    public static string ToStringMostRelevantTwoDHMS(this TimeSpan span) =>
        span.ToString(span switch
        {
            { Days: >= 1 } => @"%d'd 'hh'h'",
            { Hours: >= 1 } => "hh'h 'mm'm'",
            _ => "mm'm 'ss's'",
        }, CultureInfo.InvariantCulture);
}
