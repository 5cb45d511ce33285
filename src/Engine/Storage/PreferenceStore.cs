using System.Diagnostics;
using System.Text.Json;
using Dravik.Engine.Logging;

namespace Dravik.Engine.Storage;

/// <summary>
/// The player's progress and settings: whole numbers, fractions and texts under keys. Values are read and set in
/// memory on the main thread; the file follows within a second.
/// </summary>
public sealed class PreferenceStore
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    readonly string? path;
    readonly Dictionary<string, object> values = [];
    bool changed;
    Task? writing;
    long lastWrite;

    /// <summary>The store of the running game. Without a game it lives in memory only.</summary>
    public static PreferenceStore Current { get; set; } = new();

    /// <summary>A store in memory, thrown away at the end.</summary>
    public PreferenceStore(PreferenceStore? copyOf = null)
    {
        if (copyOf != null) values = new(copyOf.values);
    }

    public PreferenceStore(string file)
    {
        path = Path.GetFullPath(file);
        try
        {
            values = ReadFirst(path, SafeFile.PreviousOf(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Nothing will be saved: {path} can neither be read nor set aside", error);
            path = null;
            IsFailing = true;
        }
    }

    /// <summary>The file can't be written at the moment. It is tried again and again.</summary>
    public bool IsFailing { get; private set; }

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

    /// <summary>Begins to write what changed, at most once a second. The game's loop calls it every frame.</summary>
    public void Save()
    {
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

    bool HasNews => changed && path != null;

    void BeginWrite()
    {
        changed = false;
        lastWrite = Stopwatch.GetTimestamp();
        var snapshot = new Dictionary<string, object>(values);
        writing = Task.Run(() => Write(path!, snapshot));
    }

    void EndWrite()
    {
        if (writing == null) return;
        Task.WhenAny(writing).Wait();
        if (writing.IsFaulted)
        {
            if (!IsFailing) Log.Error($"Could not save {path}, trying again", writing.Exception.InnerException!);
            changed = true;
        }
        IsFailing = writing.IsFaulted;
        writing = null;
    }

    static Dictionary<string, object> ReadFirst(params ReadOnlySpan<string> paths)
    {
        foreach (var path in paths)
        {
            if (!File.Exists(path)) continue;
            try
            {
                return Read(path);
            }
            catch (Exception error)
            {
                Log.Error($"{path} is damaged and was set aside", error);
                SafeFile.SetAside(path);
            }
        }
        return [];
    }

    // The kind of a value shows in its list: in JSON alone, 1 and 1.0 are the same number.
    sealed record Content(Dictionary<string, int> Ints, Dictionary<string, float> Floats, Dictionary<string, string> Strings);

    static readonly JsonSerializerOptions json = new()
    {
        WriteIndented = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        NumberHandling = System.Text.Json.Serialization.JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    static Dictionary<string, object> Read(string path)
    {
        var content = JsonSerializer.Deserialize<Content>(File.ReadAllBytes(path), json)
            ?? throw new JsonException("The file holds no record.");
        var values = new Dictionary<string, object>();
        foreach (var (key, value) in content.Ints) values[key] = value;
        foreach (var (key, value) in content.Floats) values[key] = value;
        foreach (var (key, value) in content.Strings) values[key] = value ?? "";
        return values;
    }

    static void Write(string path, Dictionary<string, object> values)
    {
        var texts = values.Where(pair => pair.Value is string or Lazy<string>).ToDictionary(pair => pair.Key, pair => TextOf(pair.Value)!);
        var content = new Content(Of<int>(), Of<float>(), texts);
        SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(content, json), keepPrevious: true);

        Dictionary<string, T> Of<T>() =>
            values.Where(pair => pair.Value is T).ToDictionary(pair => pair.Key, pair => (T)pair.Value);
    }
}
