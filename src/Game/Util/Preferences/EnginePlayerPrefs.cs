/*
 * Splits access to the preferences into small interfaces by value type, so a service can ask for
 * just the kind it uses, and implements them in one class. That class has no state of its own: its
 * calls go to the static PlayerPrefs, which looks up the current store each time.
 */
namespace Dravik.Util.Preferences;

public interface IPlayerPrefs
{
    bool HasKey(string key);
    void Save();
}

public interface IIntegerPlayerPrefs : IPlayerPrefs
{
    int GetInt(string key, int defaultValue = 0);
    void SetInt(string key, int value);
}

public interface IStringPlayerPrefs : IPlayerPrefs
{
    string GetString(string key, string defaultValue = "");
    void SetString(string key, string value);
}

public interface IFloatPlayerPrefs : IPlayerPrefs
{
    float GetFloat(string key, float defaultValue = 0);
    void SetFloat(string key, float value);
}

/// <summary>The preferences for a service that is handed its store.</summary>
public sealed class EnginePlayerPrefs : IIntegerPlayerPrefs, IStringPlayerPrefs, IFloatPlayerPrefs
{
    public bool HasKey(string key) => PlayerPrefs.HasKey(key);
    public void Save() => PlayerPrefs.Save();
    /// <summary>
    /// The default is repeated from the interface because C# takes it from the type the caller
    /// holds; the two must stay equal.
    /// </summary>
    public int GetInt(string key, int defaultValue = 0) => PlayerPrefs.GetInt(key, defaultValue);
    public void SetInt(string key, int value) => PlayerPrefs.SetInt(key, value);
    public string GetString(string key, string defaultValue = "") => PlayerPrefs.GetString(key, defaultValue);
    public void SetString(string key, string value) => PlayerPrefs.SetString(key, value);
    public float GetFloat(string key, float defaultValue = 0) => PlayerPrefs.GetFloat(key, defaultValue);
    public void SetFloat(string key, float value) => PlayerPrefs.SetFloat(key, value);
}
