/*
 * Gathers changed entities between two readings, so that a caller can handle them in one go. A
 * trigger pairs a matcher with the kinds of change, and the collector listens to the context's
 * group for that matcher. Group events put entities into an ordered set, which stays filled until
 * TakeAll, Clear or Deactivate empties it. A collector is active from its construction and can be
 * switched off and on again.
 */
namespace Dravik.Engine.Entities;

/// <summary>Which change of which entities a collector waits for. Replacing a component counts as both.</summary>
public readonly record struct Trigger<TEntity>(Matcher<TEntity> Matcher, bool OnAdded, bool OnRemoved) where TEntity : Entity
{
    public static implicit operator Trigger<TEntity>(Matcher<TEntity> matcher) => matcher.Added();
}

public static class TriggerExtensions
{
    public static Trigger<TEntity> Added<TEntity>(this Matcher<TEntity> matcher) where TEntity : Entity => new(matcher, true, false);

    public static Trigger<TEntity> Removed<TEntity>(this Matcher<TEntity> matcher) where TEntity : Entity => new(matcher, false, true);

    public static Trigger<TEntity> AddedOrRemoved<TEntity>(this Matcher<TEntity> matcher) where TEntity : Entity => new(matcher, true, true);
}

/// <summary>Gathers the entities that changed, each once, in the order of their first change.</summary>
public abstract class Collector
{
    public abstract int Count { get; }

    public abstract void Activate();

    /// <summary>Collects nothing any more and forgets what it has.</summary>
    public abstract void Deactivate();

    public abstract void Clear();

    internal abstract void TakeAll(List<Entity> target);
}

public sealed class Collector<TEntity> : Collector where TEntity : Entity, new()
{
    readonly OrderedSet<TEntity> collected = [];
    readonly (Group<TEntity> Group, Trigger<TEntity> Trigger)[] sources;
    bool isActive;

    /// <summary>
    /// GetGroup has filled the group before the handlers are attached, so entities that already
    /// match are not collected.
    /// </summary>
    internal Collector(Context<TEntity> context, ReadOnlySpan<Trigger<TEntity>> triggers)
    {
        sources = new (Group<TEntity>, Trigger<TEntity>)[triggers.Length];
        for (var i = 0; i < triggers.Length; i++)
            sources[i] = (context.GetGroup(triggers[i].Matcher), triggers[i]);
        Activate();
    }

    public override int Count => collected.Count;

    public override void Activate()
    {
        // A second subscription would outlast Deactivate, which takes off one handler per event
        // and source.
        if (isActive)
            return;
        isActive = true;
        foreach (var (group, trigger) in sources)
        {
            // Subscribed whatever the trigger asks for, so a Removed trigger also collects
            // entities whose component was replaced.
            group.OnEntityUpdated += Collect;
            if (trigger.OnAdded)
                group.OnEntityAdded += Collect;
            if (trigger.OnRemoved)
                group.OnEntityRemoved += Collect;
        }
    }

    public override void Deactivate()
    {
        isActive = false;
        // Taking off a handler that was not attached does nothing, so the triggers need no check
        // here.
        foreach (var (group, _) in sources)
        {
            group.OnEntityUpdated -= Collect;
            group.OnEntityAdded -= Collect;
            group.OnEntityRemoved -= Collect;
        }
        Clear();
    }

    public override void Clear() => collected.Clear();

    /// <summary>Moves everything collected into the list.</summary>
    public void TakeAll(List<TEntity> target)
    {
        // Adds to what the list already holds; emptying it is up to the caller.
        collected.AddTo(target);
        collected.Clear();
    }

    internal override void TakeAll(List<Entity> target)
    {
        if (collected.Count == 0)
            return;
        target.AddRange(collected);
        collected.Clear();
    }

    /// <summary>
    /// Changes of A, B and A again leave A, B. Nothing takes an entity out when it stops matching
    /// or is destroyed, so whoever reads the list must test for that.
    /// </summary>
    void Collect(TEntity entity) => collected.Add(entity);
}
