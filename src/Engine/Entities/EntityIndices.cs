/*
 * Keeps lookups from a key to entities in step with a group by listening to its events. The base
 * class remembers the key under which each entity was entered and turns the events into Enter and
 * Leave calls, while the derived classes store the result. An entity whose key changes leaves
 * under the old key before it enters under the new one.
 */
namespace Dravik.Engine.Entities;

/// <summary>Follows the entities of a group and the key that each of them has. Entities without a key are left out.</summary>
public abstract class EntityIndex<TEntity, TKey> where TEntity : Entity where TKey : notnull
{
    readonly Dictionary<TEntity, TKey> keys = [];
    readonly Func<TEntity, TKey?> readKey;

    protected EntityIndex(Group<TEntity> group, Func<TEntity, TKey?> readKey)
    {
        this.readKey = readKey;
        group.OnEntityAdded += Add;
        group.OnEntityRemoved += Remove;
        group.OnEntityUpdated += Update;
        // This reaches the overridden Enter from the base constructor. It works because the field
        // initializers of the derived class, which make its dictionary, have run by then.
        foreach (var entity in group)
            Add(entity);
    }

    protected abstract void Enter(TKey key, TEntity entity);

    protected abstract void Leave(TKey key, TEntity entity);

    void Add(TEntity entity)
    {
        if (readKey(entity) is not { } key)
            return;
        // Enter goes first: when it throws over a taken key, the entity stays out of keys, so its
        // later removal does not free the other entity's key.
        Enter(key, entity);
        keys.Add(entity, key);
    }

    void Remove(TEntity entity)
    {
        // Uses the remembered key, since the component it was read from may have changed or gone
        // by now.
        if (keys.Remove(entity, out var key))
            Leave(key, entity);
    }

    void Update(TEntity entity)
    {
        if (keys.TryGetValue(entity, out var old) && readKey(entity) is { } key && old.Equals(key))
            return;
        Remove(entity);
        Add(entity);
    }
}

/// <summary>Finds the one entity with a key.</summary>
public sealed class UniqueIndex<TEntity, TKey>(Group<TEntity> group, Func<TEntity, TKey?> readKey)
    : EntityIndex<TEntity, TKey>(group, readKey) where TEntity : Entity where TKey : notnull
{
    readonly Dictionary<TKey, TEntity> entities = [];

    public TEntity? Find(TKey? key) => key == null ? null : entities.GetValueOrDefault(key);

    protected override void Enter(TKey key, TEntity entity)
    {
        if (!entities.TryAdd(key, entity))
            throw new EntityException($"{entities[key]} already has the key {key}; {entity} cannot be found by it.", "Only one entity may have this key.");
    }

    protected override void Leave(TKey key, TEntity entity) => entities.Remove(key);
}

/// <summary>Finds all entities with a key, in the order in which they got it.</summary>
public sealed class SetIndex<TEntity, TKey>(Group<TEntity> group, Func<TEntity, TKey?> readKey)
    : EntityIndex<TEntity, TKey>(group, readKey) where TEntity : Entity where TKey : notnull
{
    readonly Dictionary<TKey, OrderedSet<TEntity>> entities = [];

    /// <summary>The living set: it changes with the entities.</summary>
    public OrderedSet<TEntity> Find(TKey? key)
    {
        if (key == null)
            return [];
        // An unknown key gets a stored empty set, so that a caller who asks early sees later
        // entries.
        if (!entities.TryGetValue(key, out var set))
            entities.Add(key, set = []);
        return set;
    }

    protected override void Enter(TKey key, TEntity entity) => Find(key).Add(entity);

    protected override void Leave(TKey key, TEntity entity) => entities[key].Remove(entity);
}
