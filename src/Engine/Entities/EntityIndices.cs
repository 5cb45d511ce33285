namespace Dravik.Engine.Entities;

/// <summary>Finds the one entity with a key.</summary>
public sealed class UniqueIndex<TEntity, TKey> where TEntity : Entity where TKey : notnull
{
    readonly Dictionary<TKey, TEntity> entities = [];
    readonly Dictionary<TEntity, TKey> keys = [];
    readonly Func<TEntity, TKey?> readKey;

    public UniqueIndex(Group<TEntity> group, Func<TEntity, TKey?> readKey)
    {
        this.readKey = readKey;
        group.OnEntityAdded += Add;
        group.OnEntityRemoved += Remove;
        group.OnEntityUpdated += Update;
        foreach (var entity in group)
            Add(entity);
    }

    public TEntity? Find(TKey? key) => key == null ? null : entities.GetValueOrDefault(key);

    void Add(TEntity entity)
    {
        if (readKey(entity) is not { } key)
            return;
        if (!entities.TryAdd(key, entity))
            throw new EntityException($"{entities[key]} already has the key {key}; {entity} cannot be found by it.", "Only one entity may have this key.");
        keys.Add(entity, key);
    }

    void Remove(TEntity entity)
    {
        if (keys.Remove(entity, out var key))
            entities.Remove(key);
    }

    void Update(TEntity entity)
    {
        Remove(entity);
        Add(entity);
    }
}

/// <summary>Finds all entities with a key, in the order in which they got it.</summary>
public sealed class SetIndex<TEntity, TKey> where TEntity : Entity where TKey : notnull
{
    readonly Dictionary<TKey, OrderedSet<TEntity>> entities = [];
    readonly Dictionary<TEntity, TKey> keys = [];
    readonly Func<TEntity, TKey?> readKey;

    public SetIndex(Group<TEntity> group, Func<TEntity, TKey?> readKey)
    {
        this.readKey = readKey;
        group.OnEntityAdded += Add;
        group.OnEntityRemoved += Remove;
        group.OnEntityUpdated += Update;
        foreach (var entity in group)
            Add(entity);
    }

    /// <summary>The living set: it changes with the entities.</summary>
    public OrderedSet<TEntity> Find(TKey? key) => key == null ? OrderedSet<TEntity>.Empty : entities.GetValueOrDefault(key, OrderedSet<TEntity>.Empty);

    void Add(TEntity entity)
    {
        if (readKey(entity) is not { } key)
            return;
        if (!entities.TryGetValue(key, out var set))
            entities.Add(key, set = []);
        set.Add(entity);
        keys.Add(entity, key);
    }

    void Remove(TEntity entity)
    {
        if (keys.Remove(entity, out var key))
            entities[key].Remove(entity);
    }

    void Update(TEntity entity)
    {
        if (keys.TryGetValue(entity, out var old) && readKey(entity) is { } key && old.Equals(key))
            return;
        Remove(entity);
        Add(entity);
    }
}
