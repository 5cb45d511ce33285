namespace Dravik.Engine.Entities;

/// <summary>Destroys every entity that carries the component when the frame ends.</summary>
public abstract class DestroyAfterFrameSystem<TEntity>(Context<TEntity> context, int component) : ICleanupSystem where TEntity : Entity, new()
{
    readonly Group<TEntity> group = context.GetGroup(Matcher<TEntity>.Empty.AllOf(component));

    public void Cleanup()
    {
        foreach (var entity in group)
            entity.Destroy();
    }
}

/// <summary>Takes the component off every entity that carries it when the frame ends.</summary>
public abstract class RemoveAfterFrameSystem<TEntity>(Context<TEntity> context, int component) : ICleanupSystem where TEntity : Entity, new()
{
    readonly Group<TEntity> group = context.GetGroup(Matcher<TEntity>.Empty.AllOf(component));

    public void Cleanup()
    {
        foreach (var entity in group)
            entity.RemoveComponent(component);
    }
}
