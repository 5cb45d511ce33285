/*
 * Supplies the read and write pairs through which Stored keeps its values. Usual picks one by
 * type: enumerations first, then the types Plain knows, and JSON for the rest; the named date
 * formats and OnlyOne are chosen by the caller instead. Formats built on Text share its handling
 * of damage: a text that can't be parsed is moved to a second key and the fallback is returned,
 * until the next write stores a good value and drops the copy.
 */
using System.Globalization;
using System.Text.Json;
using Dravik.Engine.Storage;

namespace Dravik.Util.Preferences;

/// <summary>How a value stands under a key. <paramref name="Read"/> is given what to answer when that is damaged.</summary>
public sealed record StoredFormat<T>(Func<string, T, T> Read, Action<string, T> Write);

public static class StoredFormats
{
    /// <summary>
    /// System.Text.Json passes over public fields unless it is told to include them.
    /// </summary>
    internal static JsonSerializerOptions JsonOptions { get; } = new() { IncludeFields = true };

    /// <summary>For a switch that is on at a stored 1 only.</summary>
    public static StoredFormat<bool> OnlyOne { get; } = new((key, fallback) => PlayerPrefs.GetInt(key, fallback ? 1 : 0) == 1, PlayerPrefs.SetBool);

    /// <summary>The form of <see cref="DateTime.ToBinary"/>. Reads in UTC.</summary>
    public static StoredFormat<DateTime?> BinaryDate { get; } = Text<DateTime?>(
        text => ToUtc(DateTime.FromBinary(long.Parse(text, CultureInfo.InvariantCulture))),
        date => date!.Value.ToBinary().ToText());

    /// <summary>Ticks in UTC.</summary>
    public static StoredFormat<DateTime?> TicksDate { get; } = Text<DateTime?>(
        text => new(long.Parse(text, CultureInfo.InvariantCulture), DateTimeKind.Utc),
        date => date!.Value.Ticks.ToText());

    /// <summary>A date in UTC, written by a pattern such as "MM/dd/yyyy HH:mm:ss".</summary>
    public static StoredFormat<DateTime?> TextDate(string pattern) => Text<DateTime?>(
        text => DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal),
        date => date!.Value.ToString(pattern, CultureInfo.InvariantCulture));

    /// <summary>A text that <paramref name="parse"/> refuses is set aside, under its key and ".Damaged". An empty one is none.</summary>
    public static StoredFormat<T> Text<T>(Func<string, T> parse, Func<T, string> print, PreferenceStore? own = null) => new(
        (key, fallback) =>
        {
            // Looked up within the call, since a format can live in a static property longer than
            // one store is current.
            var store = own ?? PreferenceStore.Current;
            var text = store.GetString(key);
            try
            {
                return text == "" ? fallback : parse(text);
            }
            catch (Exception error) when (error is JsonException or FormatException or OverflowException or ArgumentException)
            {
                Log.Error($"The player's \"{key}\" is damaged and was set aside", error);
                // Copied before the original is emptied, so the text is always under at least one
                // key. A damaged "Level" moves to "Level.Damaged".
                store.SetString(DamagedKey(key), text);
                // Emptied, not deleted: the key still exists, and the next read returns the
                // fallback without logging again.
                store.SetString(key, "");
                return fallback;
            }
        },
        (key, value) =>
        {
            var store = own ?? PreferenceStore.Current;
            // Printing comes first, so a value that can't be printed leaves the stored text and
            // the damaged copy alone.
            store.SetString(key, print(value));
            store.Delete(DamagedKey(key));
        });

    /// <summary>Public fields and properties.</summary>
    public static StoredFormat<T> Json<T>(PreferenceStore? own = null) =>
        Text(text => JsonSerializer.Deserialize<T>(text, JsonOptions)!, value => JsonSerializer.Serialize(value, JsonOptions), own);

    /// <summary>Numbers, flags, enumerations and texts as themselves, dates and days as text, all else as JSON.</summary>
    public static StoredFormat<T> Usual<T>() => typeof(T).IsEnum ? Enumeration<T>() : Plain(typeof(T)) as StoredFormat<T> ?? Json<T>();

    /// <summary>
    /// Returns object because the branches are formats of different types; Usual casts back. Types
    /// must match exactly, so long? and DateOnly give null and end up as JSON. For a missing int?
    /// without a fallback, the format itself answers 0, but Stored checks Exists first and returns
    /// its fallback.
    /// </summary>
    static object? Plain(Type type) =>
        type == typeof(int) ? new StoredFormat<int>(PlayerPrefs.GetInt, PlayerPrefs.SetInt)
        : type == typeof(int?) ? new StoredFormat<int?>(
            (key, fallback) => PlayerPrefs.GetInt(key, fallback ?? 0), (key, value) => PlayerPrefs.SetInt(key, value!.Value))
        : type == typeof(bool) ? new StoredFormat<bool>(PlayerPrefs.GetBool, PlayerPrefs.SetBool)
        : type == typeof(long) ? new StoredFormat<long>(PlayerPrefs.GetLong, PlayerPrefs.SetLong)
        : type == typeof(float) ? new StoredFormat<float>((key, fallback) => Finite(PlayerPrefs.GetFloat(key, fallback), fallback), PlayerPrefs.SetFloat)
        : type == typeof(double) ? new StoredFormat<double>((key, fallback) => Finite(PlayerPrefs.GetDouble(key, fallback), fallback), PlayerPrefs.SetDouble)
        : type == typeof(string) ? new StoredFormat<string>(PlayerPrefs.GetString, PlayerPrefs.SetString)
        : type == typeof(DateTime) ? Text(text => DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind), date => date.ToString("O"))
        : type == typeof(DateTime?) ? TextDate("O")
        : type == typeof(DateOnly?) ? Text<DateOnly?>(text => DateOnly.Parse(text, CultureInfo.InvariantCulture), day => day!.Value.ToString("O"))
        : null;

    /// <summary>
    /// A number that the enumeration doesn't define gives the fallback: with members 0 to 2, a
    /// stored 7 is refused, and so is a combination of flags without a name of its own. In an
    /// enumeration over int, int.MinValue marks a missing key, as long as no member has that value.
    /// </summary>
    static StoredFormat<T> Enumeration<T>() => new(
        (key, fallback) =>
            Enum.ToObject(typeof(T), PlayerPrefs.GetInt(key, int.MinValue)) is var value && Enum.IsDefined(typeof(T), value) ? (T)value : fallback,
        (key, value) => PlayerPrefs.SetInt(key, Convert.ToInt32(value, CultureInfo.InvariantCulture)));

    /// <summary>
    /// Turns NaN and the infinities into the fallback, so callers can calculate with the result.
    /// </summary>
    static T Finite<T>(T value, T fallback) where T : INumber<T> => T.IsFinite(value) ? value : fallback;

    /// <summary>
    /// Only a local date is shifted: 12:00 local at UTC+2 becomes 10:00, while 12:00 of unspecified
    /// kind is taken as 12:00 UTC.
    /// </summary>
    static DateTime ToUtc(DateTime date) => date.Kind == DateTimeKind.Local ? date.ToUniversalTime() : DateTime.SpecifyKind(date, DateTimeKind.Utc);

    /// <summary>
    /// Reading and writing must agree on this name, or a good write would leave the old damaged
    /// copy behind.
    /// </summary>
    static string DamagedKey(string key) => key + ".Damaged";
}
