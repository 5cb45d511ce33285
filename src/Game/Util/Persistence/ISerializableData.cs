using Dravik.Util.Loading;

namespace Dravik.Util.Persistence;

/// <summary>One record that is kept between starts. Saving and loading never fail for the caller; errors go to the log.</summary>
public interface ISerializableData<T> : ILoadable
{
    /// <summary>Before the record is written, so listeners can still change it.</summary>
    event Action<T>? OnSave;

    /// <summary>With true if nothing was stored and the record is a new one.</summary>
    event Action<T, bool>? OnLoad;

    T Data { get; }

    /// <summary>The storage has answered. After a load that was cancelled or could not read, it has not.</summary>
    bool IsLoaded { get; }

    Task Save(CancellationToken cancellationToken = default);
}

public static class SerializableDataExtensions
{
    public static void SaveAsync<T>(this ISerializableData<T> data) => data.Save().FireAndForget();

    public static void LoadAsync<T>(this ISerializableData<T> data) => data.Load().FireAndForget();

    /// <summary>For whoever will save over the stored record: loads it now, or refuses if that would take a while.</summary>
    public static T LoadedData<T>(this ISerializableData<T> data)
    {
        if (!data.IsLoaded) data.LoadAsync();
        return data.IsLoaded ? data.Data : throw new InvalidOperationException($"{typeof(T).Name} has to be loaded before it is used.");
    }
}

/// <summary>A record in memory only.</summary>
public sealed class NopSerializableData<T>(T data) : ISerializableData<T> where T : new()
{
    public NopSerializableData() : this(new()) { }

    public static NopSerializableData<T> Instance => Singleton<NopSerializableData<T>>.Instance;

    public event Action<T>? OnSave { add { } remove { } }
    public event Action<T, bool>? OnLoad { add { } remove { } }

    public T Data => data;
    public bool IsLoaded => true;

    public Task Save(CancellationToken cancellationToken = default) => Task.CompletedTask;
    public Task Load(CancellationToken cancellationToken = default) => Task.CompletedTask;
}
