using Dravik.Util.Values;

namespace Dravik.Util.Persistence;

/// <summary>Keeps texts under names.</summary>
public interface IStorageMethod
{
    Task Save(string localPath, string data, CancellationToken cancellationToken = default);
    Task<Optional<string>> Load(string localPath, CancellationToken cancellationToken = default);

    /// <summary>Moves a text that makes no sense out of the way of the next save.</summary>
    void SetAside(string localPath);
}

/// <summary>In the preferences. Every task is complete when it is handed out.</summary>
public sealed class PlayerPrefsStorageMethod : IStorageMethod
{
    public static PlayerPrefsStorageMethod Instance { get; } = new();

    public static void ClearAllStoredData()
    {
        PlayerPrefs.DeleteAll();
        PlayerPrefs.Save();
    }

    public static void ClearStoredData(string localPath)
    {
        PlayerPrefs.DeleteKey(localPath);
        PlayerPrefs.Save();
    }

    public Task Save(string localPath, string data, CancellationToken cancellationToken = default)
    {
        PlayerPrefs.SetString(localPath, data);
        PlayerPrefs.Save();
        return Task.CompletedTask;
    }

    public Task<Optional<string>> Load(string localPath, CancellationToken cancellationToken = default) =>
        Task.FromResult(PlayerPrefs.HasKey(localPath) ? Optional<string>.Some(PlayerPrefs.GetString(localPath)) : Optional<string>.None);

    public void SetAside(string localPath) => PlayerPrefs.Rename(localPath, localPath + ".bad");
}
