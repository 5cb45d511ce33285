namespace Dravik.App.UserData;

/// <summary>
/// What the player keeps beyond a session, under dotted keys. Reading a missing value stores its default there; a
/// default set later changes nothing.
/// </summary>
public interface IBackendUserData
{
    bool HasKey(string path);
    void DeleteKey(string path);

    int GetInt(string path);
    void SetInt(string path, int value);
    void SetDefaultInt(string path, int value);

    float GetFloat(string path);
    void SetFloat(string path, float value);
    void SetDefaultFloat(string path, float value);

    string GetString(string path);
    void SetString(string path, string value);
    void SetDefaultString(string path, string value);

    /// <summary>None if nothing was set, or if what is there can't be read.</summary>
    T? GetObject<T>(string path);
    void SetObject<T>(string path, T value);
}
