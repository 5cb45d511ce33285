namespace Dravik.App.UserData;

/// <summary>
/// What the player keeps beyond a session, under dotted keys, among the preferences of this machine. Reading a missing
/// value stores its default there; a default set later changes nothing.
/// </summary>
public sealed class LocalUserData
{
    readonly Dictionary<string, int> defaultInts = [];
    readonly Dictionary<string, float> defaultFloats = [];
    readonly Dictionary<string, string> defaultStrings = [];

    public bool HasKey(string path) => PlayerPrefs.HasKey(path);
    public void DeleteKey(string path) => PlayerPrefs.DeleteKey(path);

    public int GetInt(string path)
    {
        if (!HasKey(path)) SetInt(path, defaultInts.GetValueOrDefault(path));
        return PlayerPrefs.GetInt(path);
    }

    public void SetInt(string path, int value) => PlayerPrefs.SetInt(path, value);
    public void SetDefaultInt(string path, int value) => defaultInts[path] = value;

    public float GetFloat(string path)
    {
        if (!HasKey(path)) SetFloat(path, defaultFloats.GetValueOrDefault(path));
        return PlayerPrefs.GetFloat(path);
    }

    public void SetFloat(string path, float value) => PlayerPrefs.SetFloat(path, value);
    public void SetDefaultFloat(string path, float value) => defaultFloats[path] = value;

    public string GetString(string path)
    {
        if (!HasKey(path)) SetString(path, defaultStrings.GetValueOrDefault(path, ""));
        return PlayerPrefs.GetString(path);
    }

    public void SetString(string path, string value) => PlayerPrefs.SetString(path, value);
    public void SetDefaultString(string path, string value) => defaultStrings[path] = value;

    /// <summary>None if nothing was set, or if what is there can't be read.</summary>
    public T? GetObject<T>(string path) => GetString(path) == "" ? default : StoredFormats.Json<T?>().Read(path, default);

    public void SetObject<T>(string path, T value) => StoredFormats.Json<T>().Write(path, value);
}
