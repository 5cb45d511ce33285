namespace Dravik.Engine.Entities;

/// <summary>Finds the one entity with a key.</summary>
public sealed class UniqueIndex<TEntity, TKey> where TEntity : Entity where TKey : notnull
{
    private readonly Dictionary<TKey, TEntity> _entities = [];
    private readonly Dictionary<TEntity, TKey> _keys = [];
    private readonly Func<TEntity, TKey?> _readKey;

    public UniqueIndex(Group<TEntity> group, Func<TEntity, TKey?> readKey)
    {
        _readKey = readKey;
        group.OnEntityAdded += Add;
        group.OnEntityRemoved += Remove;
        group.OnEntityUpdated += Update;
        foreach (var entity in group)
            Add(entity);
    }

    public TEntity? Find(TKey? key) => key == null ? null : _entities.GetValueOrDefault(key);

    private void Add(TEntity entity)
    {
        if (_readKey(entity) is not { } key)
            return;
        if (!_entities.TryAdd(key, entity))
            throw new EntityException($"{_entities[key]} already has the key {key}; {entity} cannot be found by it.", "Only one entity may have this key.");
        _keys.Add(entity, key);
    }

    private void Remove(TEntity entity)
    {
        if (_keys.Remove(entity, out var key))
            _entities.Remove(key);
    }

    private void Update(TEntity entity)
    {
        Remove(entity);
        Add(entity);
    }
}

/// <summary>Finds all entities with a key, in the order in which they got it.</summary>
public sealed class SetIndex<TEntity, TKey> where TEntity : Entity where TKey : notnull
{
    private readonly Dictionary<TKey, OrderedSet<TEntity>> _entities = [];
    private readonly Dictionary<TEntity, TKey> _keys = [];
    private readonly Func<TEntity, TKey?> _readKey;

    public SetIndex(Group<TEntity> group, Func<TEntity, TKey?> readKey)
    {
        _readKey = readKey;
        group.OnEntityAdded += Add;
        group.OnEntityRemoved += Remove;
        group.OnEntityUpdated += Update;
        foreach (var entity in group)
            Add(entity);
    }

    /// <summary>The living set: it changes with the entities.</summary>
    public OrderedSet<TEntity> Find(TKey? key) => key == null ? OrderedSet<TEntity>.Empty : _entities.GetValueOrDefault(key, OrderedSet<TEntity>.Empty);

    private void Add(TEntity entity)
    {
        if (_readKey(entity) is not { } key)
            return;
        if (!_entities.TryGetValue(key, out var set))
            _entities.Add(key, set = []);
        set.Add(entity);
        _keys.Add(entity, key);
    }

    private void Remove(TEntity entity)
    {
        if (_keys.Remove(entity, out var key))
            _entities[key].Remove(entity);
    }

    private void Update(TEntity entity)
    {
        if (_keys.TryGetValue(entity, out var old) && _readKey(entity) is { } key && old.Equals(key))
            return;
        Remove(entity);
        Add(entity);
    }
}
