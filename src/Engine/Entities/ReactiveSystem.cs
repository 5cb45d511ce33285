/*
 * Runs a system on the entities gathered by its collectors. Execute borrows a list, has it filled,
 * drops what Filter refuses and hands the rest to the abstract Execute, which is not called for an
 * empty list. The list is cleared and returned afterwards, even after an exception, so an override
 * must not keep it.
 */
namespace Dravik.Engine.Entities;

/// <summary>Is given, once a run, the entities that its trigger collected since the last one.</summary>
public abstract class ReactiveSystem<TEntity> : IReactiveSystem where TEntity : Entity, new()
{
    readonly Collector<TEntity> collector;
    /// <summary>
    /// Must not be readonly: Scratch is a struct that changes itself, and Take would then work on a
    /// copy.
    /// </summary>
    Scratch<TEntity> buffer;

    /// <summary>
    /// GetTrigger runs before the body of the derived constructor, so an override can use its
    /// argument and primary constructor parameters, but nothing set in that body.
    /// </summary>
    protected ReactiveSystem(Context<TEntity> context) => collector = GetTrigger(context);

    protected ReactiveSystem(Collector<TEntity> collector) => this.collector = collector;

    public void Activate() => collector.Activate();

    public void Deactivate() => collector.Deactivate();

    public void Clear() => collector.Clear();

    public void Execute()
    {
        if (collector.Count == 0)
            return;
        var entities = buffer.Take();
        try
        {
            collector.TakeAll(entities);
            // Moves the accepted entities forward in place and keeps their order: if the second of
            // four is refused, kept ends at 3 and the last slot is cut off.
            var kept = 0;
            for (var i = 0; i < entities.Count; i++)
            {
                if (Filter(entities[i]))
                    entities[kept++] = entities[i];
            }
            entities.RemoveRange(kept, entities.Count - kept);
            if (kept > 0)
                Execute(entities);
        }
        finally
        {
            buffer.Return(entities);
        }
    }

    protected abstract Collector<TEntity> GetTrigger(Context<TEntity> context);

    /// <summary>Asked when the system runs, also about entities that are dead by then.</summary>
    protected abstract bool Filter(TEntity entity);

    protected abstract void Execute(List<TEntity> entities);
}

/// <summary>A reactive system over several contexts.</summary>
public abstract class MultiReactiveSystem(params Collector[] collectors) : IReactiveSystem
{
    Scratch<Entity> buffer;

    public void Activate()
    {
        foreach (var collector in collectors)
            collector.Activate();
    }

    public void Deactivate()
    {
        foreach (var collector in collectors)
            collector.Deactivate();
    }

    public void Clear()
    {
        foreach (var collector in collectors)
            collector.Clear();
    }

    public void Execute()
    {
        var entities = buffer.Take();
        try
        {
            // The collectors share one list that is filtered afterwards, so the abstract Execute
            // is called at most once a run.
            foreach (var collector in collectors)
                collector.TakeAll(entities);
            if (entities.Count > 0)
                entities.RemoveAll(entity => !Filter(entity));
            // Counted again, since the filter may have emptied the list.
            if (entities.Count > 0)
                Execute(entities);
        }
        finally
        {
            buffer.Return(entities);
        }
    }

    /// <summary>As that of <see cref="ReactiveSystem{TEntity}"/>. Unless it is overridden, every entity passes.</summary>
    protected virtual bool Filter(Entity entity) => true;

    protected abstract void Execute(List<Entity> entities);
}
