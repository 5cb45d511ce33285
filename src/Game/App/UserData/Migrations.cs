namespace Dravik.App.UserData;

/// <summary>Old keys of stored values, and the new ones that the program reads.</summary>
public sealed class PrefsToPrefsMigration
{
    public Dictionary<string, string> OldToNewInts { get; init; } = [];
    public Dictionary<string, string> OldToNewFloats { get; init; } = [];
    public Dictionary<string, string> OldToNewStrings { get; init; } = [];

    public void Migrate()
    {
        foreach (var (key, newKey) in OldToNewInts.Concat(OldToNewFloats).Concat(OldToNewStrings)) PlayerPrefs.Rename(key, newKey);
    }
}

/// <summary>
/// Preferences of this machine that belong with the player's data. The local backend keeps both in one store, so only
/// one that keeps them apart finds anything to move.
/// </summary>
public sealed class PrefsToCloudMigration
{
    public string[] IntKeys { get; init; } = [];
    public string[] FloatKeys { get; init; } = [];
    public string[] StringKeys { get; init; } = [];
    public string[] ImportantKeys { get; init; } = [];

    public void Migrate(LocalUserData userData)
    {
        MigrateInts(userData, IntKeys);
        MigrateFloats(userData, FloatKeys);
        MigrateStrings(userData, StringKeys);
    }

    public void MarkImportantValues(LocalUserData userData) => Array.ForEach(ImportantKeys, userData.MarkImportant);

    public static void MigrateInts(LocalUserData userData, IEnumerable<string> keys) =>
        Move(userData, keys, key => userData.SetInt(key, PlayerPrefs.GetInt(key)));

    public static void MigrateFloats(LocalUserData userData, IEnumerable<string> keys) =>
        Move(userData, keys, key => userData.SetFloat(key, PlayerPrefs.GetFloat(key)));

    public static void MigrateStrings(LocalUserData userData, IEnumerable<string> keys) =>
        Move(userData, keys, key => userData.SetString(key, PlayerPrefs.GetString(key)));

    static void Move(LocalUserData userData, IEnumerable<string> keys, Action<string> copy)
    {
        foreach (var key in keys.Where(key => PlayerPrefs.HasKey(key) && !userData.HasKey(key)))
        {
            copy(key);
            PlayerPrefs.DeleteKey(key);
        }
    }
}
