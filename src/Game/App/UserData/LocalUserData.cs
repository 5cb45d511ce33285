using Dravik.App.Config;
using Dravik.Engine.Storage;
using Dravik.Util.Logging;

namespace Dravik.App.UserData;

/// <summary>
/// What the player keeps beyond a session, under dotted keys, among the preferences of this machine. Reading a missing
/// value stores its default there; a default set later changes nothing.
/// </summary>
/// <param name="own">A store apart from the preferences, for a backend that has one.</param>
public sealed class LocalUserData(PreferenceStore? own = null)
{
    static readonly NamedLoggerAdapter logger = new("AbstractUserData");
    readonly HashSet<string> importantValues = [];
    readonly Dictionary<string, int> defaultInts = [];
    readonly Dictionary<string, float> defaultFloats = [];
    readonly Dictionary<string, string> defaultStrings = [];

    PreferenceStore Store => own ?? PreferenceStore.Current;

    public bool HasKey(string path) => Store.HasKey(path);
    public void DeleteKey(string path) => Store.Delete(path);

    public int GetInt(string path)
    {
        if (!HasKey(path)) SetInt(path, defaultInts.GetValueOrDefault(path));
        return Store.GetInt(path);
    }

    public void SetInt(string path, int value) => Store.SetInt(path, value);
    public void SetDefaultInt(string path, int value) => defaultInts[path] = value;

    public float GetFloat(string path)
    {
        if (!HasKey(path)) SetFloat(path, defaultFloats.GetValueOrDefault(path));
        return Store.GetFloat(path);
    }

    public void SetFloat(string path, float value) => Store.SetFloat(path, value);
    public void SetDefaultFloat(string path, float value) => defaultFloats[path] = value;

    public string GetString(string path)
    {
        if (!HasKey(path)) SetString(path, defaultStrings.GetValueOrDefault(path, ""));
        return Store.GetString(path);
    }

    public void SetString(string path, string value) => Store.SetString(path, value);
    public void SetDefaultString(string path, string value) => defaultStrings[path] = value;

    /// <summary>None if nothing was set, or if what is there can't be read.</summary>
    public T? GetObject<T>(string path) => GetString(path) == "" ? default : StoredFormats.Json<T?>(own).Read(path, default);

    public void SetObject<T>(string path, T value) => StoredFormats.Json<T>(own).Write(path, value);

    public void SetDefaultObject(string path, string json) => SetDefaultString(path, json);

    /// <summary>A backend that has to choose between two saves looks at these values.</summary>
    public void MarkImportant(string path)
    {
        if (importantValues.Add(path)) logger.Info($"{path} marked as important");
    }

    /// <summary>Brings what earlier versions stored to where this one looks for it.</summary>
    public void Migrate(AppConfig config)
    {
        foreach (var migration in config.LocalMigrations) migration.Migrate();
        foreach (var migration in config.CloudMigrations)
        {
            migration.Migrate(this);
            migration.MarkImportantValues(this);
        }
    }

    public Task SaveAsync()
    {
        Store.Flush();
        return Task.CompletedTask;
    }
}
