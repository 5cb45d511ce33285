using System.Diagnostics;
using Dravik.Engine.Logging;

namespace Dravik.Engine.Storage;

/// <summary>
/// The player's progress and settings: whole numbers, fractions and texts under keys. Values are read and set in
/// memory on the main thread; the file follows within a second.
/// </summary>
public sealed class PreferenceStore
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    readonly PreferenceFile? file;
    readonly Dictionary<string, object> values;
    bool changed, isIncomplete;
    Task? writing;
    long lastWrite;

    /// <summary>The store of the running game. Without a game it lives in memory only.</summary>
    public static PreferenceStore Current { get; set; } = new();

    /// <summary>A store in memory, thrown away at the end.</summary>
    public PreferenceStore(PreferenceStore? copyOf = null) => values = copyOf == null ? [] : new(copyOf.values);

    /// <exception cref="IOException">
    /// What is there can't be read, or is damaged and can't be set aside. So says an <see cref="UnauthorizedAccessException"/>.
    /// </exception>
    public PreferenceStore(string path)
    {
        file = new(path);
        var (found, damaged) = file.Read();
        damaged.ForEach(SafeFile.SetAside);
        values = found ?? [];
        HasLostAll = found == null && damaged.Count > 0;
    }

    /// <summary>A store in memory with what a file holds, which stays as it is.</summary>
    public static PreferenceStore CopyOf(string path) => new(new PreferenceFile(path).Read().Values ?? []);

    PreferenceStore(Dictionary<string, object> values) => this.values = values;

    /// <summary>There was something to read, and every copy of it was damaged.</summary>
    public bool HasLostAll { get; }

    /// <summary>Why the file can't be written at the moment. It is tried again and again.</summary>
    public Exception? Fault { get; private set; }

    internal IEnumerable<(string Key, object Value)> All => values.Select(pair => (pair.Key, TextOf(pair.Value) ?? pair.Value));

    /// <summary>Somebody has asked for a key that holds nothing.</summary>
    internal static event Action<string>? Missed;

    public bool HasKey(string key) => Find(key) != null;

    public int GetInt(string key, int fallback = 0) => Find(key) is int value ? value : fallback;
    public float GetFloat(string key, float fallback = 0) => Find(key) is float value ? value : fallback;
    public string GetString(string key, string fallback = "") => TextOf(Find(key)) ?? fallback;

    public void SetInt(string key, int value) => Set(key, value);
    public void SetFloat(string key, float value) => Set(key, value);
    public void SetString(string key, string? value) => Set(key, value ?? "");

    /// <summary>
    /// For a long text that changes often: it is made when somebody reads it or the file is written, on whatever thread
    /// that is, so it may only draw on what nobody changes any more.
    /// </summary>
    public void SetStringLater(string key, Func<string> make) => Set(key, new Lazy<string>(make));

    public void Delete(string key) => changed |= values.Remove(key);

    /// <summary>The value takes the place of what the new key holds. Without a value nothing happens.</summary>
    public void Rename(string key, string newKey)
    {
        if (!values.Remove(key, out var value)) return;
        values[newKey] = value;
        changed = true;
    }

    public void DeleteAll()
    {
        values.Clear();
        changed = true;
    }

    /// <summary>What changed in this frame belongs with changes of the next one: none of it is written before those.</summary>
    public void HoldForNextFrame() => isIncomplete = true;

    /// <summary>Begins to write what changed, at most once a second. The game's loop calls it every frame.</summary>
    public void Save()
    {
        if (isIncomplete)
        {
            isIncomplete = false;
            return;
        }
        if (writing is { IsCompleted: false }) return;
        EndWrite();
        if (HasNews && (lastWrite == 0 || Stopwatch.GetElapsedTime(lastWrite) >= pause)) BeginWrite();
    }

    /// <summary>Writes what changed and waits for it. Quitting goes through here.</summary>
    public void Flush()
    {
        EndWrite();
        if (HasNews) BeginWrite();
        EndWrite();
    }

    object? Find(string key)
    {
        if (!values.TryGetValue(key, out var value)) Missed?.Invoke(key);
        return value;
    }

    void Set(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        changed = true;
    }

    static string? TextOf(object? value) => value is Lazy<string> late ? late.Value : value as string;

    bool HasNews => changed && file != null;

    void BeginWrite()
    {
        changed = false;
        lastWrite = Stopwatch.GetTimestamp();
        var snapshot = new Dictionary<string, object>(values);
        writing = Task.Run(() => file!.Write(snapshot.ToDictionary(pair => pair.Key, pair => TextOf(pair.Value) ?? pair.Value)));
    }

    void EndWrite()
    {
        if (writing == null) return;
        Task.WhenAny(writing).Wait();
        var fault = writing.Exception?.InnerException;
        if (fault != null)
        {
            if (Fault == null) Log.Error($"Could not save {file}, trying again", fault);
            changed = true;
        }
        Fault = fault;
        writing = null;
    }
}
