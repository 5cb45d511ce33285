namespace Dravik.App.UserData;

/// <summary>Keeps the player's data among the preferences of this machine.</summary>
public sealed class LocalUserData : IBackendUserData
{
    public bool HasKey(string path) => PlayerPrefs.HasKey(path);
    public void DeleteKey(string path) => PlayerPrefs.DeleteKey(path);

    public int GetInt(string path)
    {
        if (!HasKey(path)) SetInt(path, 0);
        return PlayerPrefs.GetInt(path);
    }

    public void SetInt(string path, int value) => PlayerPrefs.SetInt(path, value);

    public string GetString(string path)
    {
        if (!HasKey(path)) SetString(path, "");
        return PlayerPrefs.GetString(path);
    }

    public void SetString(string path, string value) => PlayerPrefs.SetString(path, value);
}
