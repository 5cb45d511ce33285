/*
 * Keeps objects by key behind a read-only and a writable interface, with a dictionary doing the
 * work. The plain repository makes its own dictionary, while the asset one hands its
 * SerializableDictionary to the base class, so reads and changes through the repository reach the
 * authored entries themselves. Replace is the way to overwrite a value.
 */
using System.Diagnostics.CodeAnalysis;
using Dravik.Util.Serialization;

namespace Dravik.Util.Repositories;

public interface IReadOnlyKeyValueRepository<TId, TObject>
{
    IEnumerable<KeyValuePair<TId, TObject>> Items { get; }
    IEnumerable<TId> Keys { get; }
    IEnumerable<TObject> Values { get; }
    int Count { get; }

    bool Contains(TId id);
    bool TryGet(TId id, [MaybeNullWhen(false)] out TObject obj);
    TObject Get(TId id);
}

public interface IKeyValueRepository<TId, TObject> : IReadOnlyKeyValueRepository<TId, TObject>
{
    void Add(TId id, TObject obj);
    bool Remove(TId id);
    void Clear();
}

public class KeyValueRepository<TId, TObject> : IKeyValueRepository<TId, TObject> where TId : notnull
{
    readonly IDictionary<TId, TObject> items;

    public KeyValueRepository() : this(new Dictionary<TId, TObject>()) { }

    private protected KeyValueRepository(IDictionary<TId, TObject> items) => this.items = items;

    /// <summary>
    /// A live view, not a copy: adding to the plain dictionary while walking through it makes the
    /// walk throw.
    /// </summary>
    public IEnumerable<KeyValuePair<TId, TObject>> Items => items;
    public IEnumerable<TId> Keys => items.Keys;
    public IEnumerable<TObject> Values => items.Values;
    public int Count => items.Count;

    public bool Contains(TId id) => items.ContainsKey(id);
    public bool TryGet(TId id, [MaybeNullWhen(false)] out TObject obj) => items.TryGetValue(id, out obj);
    public virtual TObject Get(TId id) => TryGet(id, out var obj) ? obj : throw new InvalidOperationException($"Nothing is kept under {id}.");
    public void Add(TId id, TObject obj) => items.Add(id, obj);
    public bool Remove(TId id) => items.Remove(id);
    public void Clear() => items.Clear();
}

/// <summary>Its entries are authored in a configuration.</summary>
public sealed class AssetKeyValueRepository<TId, TObject>(SerializableDictionary<TId, TObject> values)
    : KeyValueRepository<TId, TObject>(values) where TId : notnull
{
    public AssetKeyValueRepository() : this([]) { }

    /// <summary>
    /// Leaves a missing key to the dictionary's own indexer, where the base class throws its
    /// InvalidOperationException.
    /// </summary>
    public override TObject Get(TId id) => values[id];
}

public static class KeyValueRepositoryExtensions
{
    /// <summary>Says whether the key had a value before.</summary>
    public static bool Replace<TId, TObject>(this IKeyValueRepository<TId, TObject> repository, TId key, TObject value)
    {
        // Has to come before Add, which throws in a plain dictionary when the key is already
        // there. Removing a missing key only gives false.
        var had = repository.Remove(key);
        repository.Add(key, value);
        return had;
    }
}
