/*
 * Holds one record in memory and moves it to and from a storage method as indented JSON. Load asks
 * the storage, parses the answer and raises OnLoad; Save raises OnSave, then serializes. Callers
 * should await Load before they use Data, which otherwise logs an error and hands out a new
 * record.
 */
using System.Diagnostics;
using System.Text.Json;

namespace Dravik.Util.Persistence;

/// <summary>A record stored as JSON. A stored text that can't be read is set aside, not written over.</summary>
public sealed class SerializableData<T>(IStorageMethod storage, string localPath) : ISerializableData<T> where T : class, new()
{
    static readonly string name = $"SerializableData {typeof(T).Name}";

    /// <summary>
    /// Null until the first Load, Save or read of Data has filled it.
    /// </summary>
    T? data;

    public event Action<T>? OnSave;
    public event Action<T, bool>? OnLoad;

    public bool IsLoaded { get; private set; }

    public T Data
    {
        get
        {
            if (data == null) Log.Error($"Tried to get Data before it was loaded, at {name}");
            return data ??= new();
        }
    }

    public async Task Save(CancellationToken cancellationToken = default)
    {
        // A save before a load writes a default record.
        data ??= new();
        OnSave?.Invoke(data);
        try
        {
            var watch = Stopwatch.StartNew();
            await storage.Save(localPath, JsonSerializer.Serialize(data, JsonUtils.Indented), cancellationToken);
            Log.Debug($"{name} saved ({watch.ElapsedMilliseconds}ms) \n{data}");
        }
        catch (Exception error)
        {
            Log.Error($"Error saving {name} with the following exception", error);
        }
    }

    public async Task Load(CancellationToken cancellationToken = default)
    {
        try
        {
            var watch = Stopwatch.StartNew();
            var isStored = (await storage.Load(localPath, cancellationToken)).TryGet(out var text);
            // Set before parsing, so it is true for a damaged text too, and already true when
            // OnLoad listeners run.
            IsLoaded = true;
            // A stored record replaces the object, so references taken earlier go stale; with
            // nothing stored, the one in memory stays.
            data = isStored ? Read(text!) : data ?? new();
            OnLoad?.Invoke(data, !isStored);
            Log.Debug(isStored ? $"{name} loaded ({watch.ElapsedMilliseconds}ms) \n{data}" : $"{name} not found. Creating with default values");
        }
        catch (Exception error)
        {
            Log.Error($"Error loading {name} with the following exception", error);
            data ??= new();
        }
    }

    T Read(string text)
    {
        try
        {
            // The JSON text null parses without error, so it is turned into one here and set aside
            // as well.
            return JsonSerializer.Deserialize<T>(text, JsonUtils.Indented) ?? throw new JsonException("The text holds no record.");
        }
        catch (JsonException)
        {
            storage.SetAside(localPath);
            // Load catches this, logs it and keeps or creates a record, without raising OnLoad.
            throw;
        }
    }
}
