using System.Globalization;
using System.Text.RegularExpressions;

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

public static partial class LocalizationExtensions
{
    [GeneratedRegex(@"(?<=\d)[dhms]")]
    private static partial Regex TimeUnit { get; }

    /// <summary>A time such as "6d 23h", with the language's own letters for its units.</summary>
    public static string Time(this Localization texts, string time) => TimeUnit.Replace(time, unit => unit.ValueSpan[0] switch
    {
        'd' => texts.TimeDays,
        'h' => texts.TimeHours,
        'm' => texts.TimeMinutes,
        _ => texts.TimeSeconds,
    });

    /// <summary>A number with its thousands set off, as the language writes one thousand.</summary>
    public static string Grouped(this Localization texts, int number) =>
        number.ToString("N0", CultureInfo.InvariantCulture).Replace(",", texts.NumberThousand.Trim('1', '0'), StringComparison.Ordinal);

    /// <summary>One of the parts of a text, which are parted by commas. After the last comes the first again.</summary>
    public static string PartOf(this Localization texts, string key, int place) =>
        texts[key].Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is { Length: > 0 } all ? all[place % all.Length] : "";
}
