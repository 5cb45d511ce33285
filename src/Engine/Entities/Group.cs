using System.Collections;

namespace Dravik.Engine.Entities;

/// <summary>All entities that match, in the order in which they began to.</summary>
public sealed class Group<TEntity> : IReadOnlyCollection<TEntity> where TEntity : Entity
{
    readonly OrderedSet<TEntity> entities = [];

    internal Group(Matcher<TEntity> matcher) => Matcher = matcher;

    public Matcher<TEntity> Matcher { get; }

    public int Count => entities.Count;

    public event Action<TEntity>? OnEntityAdded;

    public event Action<TEntity>? OnEntityRemoved;

    /// <summary>A component of the matcher was replaced while the entity stays in the group.</summary>
    public event Action<TEntity>? OnEntityUpdated;

    public bool Contains(TEntity entity) => entities.Contains(entity);

    /// <summary>The one entity of the group, none when it is empty.</summary>
    public TEntity? GetSingleEntity()
    {
        if (Count > 1)
            throw new EntityException($"{Matcher} has {Count} entities, not one.", "A single instance must not be added to a second entity.");
        return entities.First();
    }

    /// <summary>Clears the list and fills it with the entities of this moment.</summary>
    public List<TEntity> GetEntities(List<TEntity> buffer)
    {
        buffer.Clear();
        entities.AddTo(buffer);
        return buffer;
    }

    public OrderedSet<TEntity>.Enumerator GetEnumerator() => entities.GetEnumerator();

    IEnumerator<TEntity> IEnumerable<TEntity>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => $"Group({Matcher})";

    internal void Refresh(TEntity entity)
    {
        if (!entity.IsLeaving && Matcher.Matches(entity))
        {
            if (entities.Add(entity))
                OnEntityAdded?.Invoke(entity);
        }
        else if (entities.Remove(entity))
        {
            OnEntityRemoved?.Invoke(entity);
        }
    }

    internal void Update(TEntity entity)
    {
        if (Contains(entity))
            OnEntityUpdated?.Invoke(entity);
    }
}
