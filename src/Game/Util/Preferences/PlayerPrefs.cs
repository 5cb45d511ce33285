/*
 * Passes calls to the current preference store and builds further kinds of values on the ints and
 * strings it holds. Flags and enumerations travel as ints, longs and doubles as
 * culture-independent text, and dates as doubles in seconds. Parse is the common way back from
 * text: it tells a missing key, which is normal, from an unreadable one, which is logged.
 */
using System.Globalization;
using Dravik.Engine.Storage;

namespace Dravik.Util.Preferences;

/// <summary>The running game's preferences, with the kinds of values that the store itself doesn't know.</summary>
public static class PlayerPrefs
{
    /// <summary>Of the last date there is, in seconds since 1970.</summary>
    const double LastMillisecond = 253_402_300_799.999;

    /// <summary>
    /// Looked up at each use, so a change of the current store takes effect with the next call.
    /// </summary>
    static PreferenceStore Store => PreferenceStore.Current;

    /// <summary>Nothing can be saved at the moment.</summary>
    public static bool IsFailing => Store.Fault != null;

    public static bool HasKey(string key) => Store.HasKey(key);
    public static void DeleteKey(string key) => Store.Delete(key);
    public static void Rename(string key, string newKey) => Store.Rename(key, newKey);
    public static void DeleteAll() => Store.DeleteAll();
    public static void Save() => Store.Save();

    public static int GetInt(string key, int defaultValue = 0) => Store.GetInt(key, defaultValue);
    public static void SetInt(string key, int value) => Store.SetInt(key, value);

    public static float GetFloat(string key, float defaultValue = 0) => Store.GetFloat(key, defaultValue);
    public static void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public static string GetString(string key, string defaultValue = "") => Store.GetString(key, defaultValue);
    public static void SetString(string key, string? value) => Store.SetString(key, value);
    public static void SetStringLater(string key, Func<string> make) => Store.SetStringLater(key, make);

    /// <summary>
    /// Anything but 0 counts as true, so a stored 2 is true here but not in StoredFormats.OnlyOne.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue ? 1 : 0) != 0;
    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    /// <summary>
    /// A stored number that the enumeration doesn't name is returned as it is; StoredFormats.Usual
    /// checks for that.
    /// </summary>
    public static T GetEnum<T>(string key, T defaultValue = default) where T : struct, Enum =>
        (T)Enum.ToObject(typeof(T), GetInt(key, Convert.ToInt32(defaultValue, CultureInfo.InvariantCulture)));

    /// <summary>
    /// Throws OverflowException for a value outside the range of int.
    /// </summary>
    public static void SetEnum<T>(string key, T value) where T : struct, Enum =>
        SetInt(key, Convert.ToInt32(value, CultureInfo.InvariantCulture));

    public static long GetLong(string key, long defaultValue = 0) => Parse(key, defaultValue);
    public static void SetLong(string key, long value) => SetString(key, value.ToText());

    public static double GetDouble(string key, double defaultValue = 0) => Parse(key, defaultValue);
    /// <summary>
    /// Fifteen digits hold the latest date to the millisecond: 253402300799.999 has exactly
    /// fifteen.
    /// </summary>
    public static void SetDouble(string key, double value) => SetString(key, value.ToString("G15", CultureInfo.InvariantCulture));

    /// <summary>Reads a date in UTC, to the millisecond.</summary>
    public static DateTime GetDateTime(string key, DateTime defaultValue)
    {
        // -1 stands for a missing or unreadable number, so both end in the default below.
        var seconds = GetDouble(key, -1);
        // Written as a negation so that NaN, which fails every comparison, also gives the default.
        if (!(seconds >= 0)) return defaultValue;
        // Numbers from the last millisecond on, infinity included, become the latest date instead
        // of being converted out of range.
        return seconds < LastMillisecond ? DateTimeExtensions.UnixTimeStampToDateTime(seconds) : DateTime.SpecifyKind(DateTime.MaxValue, DateTimeKind.Utc);
    }

    public static void SetDateTime(string key, DateTime value) => SetDouble(key, value.DateTimeToUnixTimeStamp());

    static T Parse<T>(string key, T defaultValue) where T : INumber<T>
    {
        if (!HasKey(key)) return defaultValue;
        var text = GetString(key);
        // For a long, this style takes "1e3" as 1000 but refuses "12.5".
        if (T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)) return value;
        Log.Error($"The preference {key} holds no number: '{text}'");
        return defaultValue;
    }
}
