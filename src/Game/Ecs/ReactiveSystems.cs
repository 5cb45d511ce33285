/*
 * Gives reactive systems three ready-made ways to treat what was collected: all of it as a list,
 * only one entity, or one after the other. A subclass picks its base, passes a context or a
 * collector, and implements the matching execute method.
 */
namespace Dravik.Ecs;

/// <summary>Acts on every entity that its trigger collected.</summary>
public abstract class DefaultReactiveSystem<TEntity> : ReactiveSystem<TEntity> where TEntity : Entity, new()
{
    protected DefaultReactiveSystem(Context<TEntity> context) : base(context)
    {
    }

    protected DefaultReactiveSystem(Collector<TEntity> collector) : base(collector)
    {
    }

    /// <summary>
    /// Nothing is held back by default; a system that has to check its entities first overrides
    /// this.
    /// </summary>
    protected override bool Filter(TEntity entity) => true;
}

/// <summary>Acts on the first of the collected entities; the others are dropped.</summary>
public abstract class SingleReactiveSystem<TEntity> : DefaultReactiveSystem<TEntity> where TEntity : Entity, new()
{
    protected SingleReactiveSystem(Context<TEntity> context) : base(context)
    {
    }

    protected SingleReactiveSystem(Collector<TEntity> collector) : base(collector)
    {
    }

    /// <summary>
    /// An override of SelectSingle has to return an entity, since the result is passed on
    /// unchecked.
    /// </summary>
    protected override void Execute(List<TEntity> entities) => ExecuteSingle(SelectSingle(entities)!);

    protected virtual TEntity? SelectSingle(List<TEntity> entities) => entities.FirstOrDefault();

    protected abstract void ExecuteSingle(TEntity entity);
}

/// <summary>Acts on the collected entities one by one.</summary>
public abstract class ForEachReactiveSystem<TEntity> : DefaultReactiveSystem<TEntity> where TEntity : Entity, new()
{
    protected ForEachReactiveSystem(Context<TEntity> context) : base(context)
    {
    }

    protected ForEachReactiveSystem(Collector<TEntity> collector) : base(collector)
    {
    }

    protected override void Execute(List<TEntity> entities)
    {
        // Handlers must not add to or remove from this list, as that would break the enumeration.
        foreach (var entity in entities)
            ExecuteForEach(entity);
    }

    protected abstract void ExecuteForEach(TEntity entity);
}
