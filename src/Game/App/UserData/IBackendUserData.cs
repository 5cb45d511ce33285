namespace Dravik.App.UserData;

/// <summary>What the player keeps beyond a session, under dotted keys. Reading a missing value leaves an empty one there.</summary>
public interface IBackendUserData
{
    bool HasKey(string path);
    void DeleteKey(string path);
    int GetInt(string path);
    void SetInt(string path, int value);
    string GetString(string path);
    void SetString(string path, string value);
}
