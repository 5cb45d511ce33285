namespace Dravik.Engine.Entities;

/// <summary>Destroys every entity that carries the component when the frame ends.</summary>
public abstract class DestroyAfterFrameSystem<TEntity>(Context<TEntity> context, int component) : ICleanupSystem where TEntity : Entity, new()
{
    private readonly Group<TEntity> _group = context.GetGroup(Matcher<TEntity>.Empty.AllOf(component));

    public void Cleanup()
    {
        foreach (var entity in _group)
            entity.Destroy();
    }
}

/// <summary>Takes the component off every entity that carries it when the frame ends.</summary>
public abstract class RemoveAfterFrameSystem<TEntity>(Context<TEntity> context, int component) : ICleanupSystem where TEntity : Entity, new()
{
    private readonly Group<TEntity> _group = context.GetGroup(Matcher<TEntity>.Empty.AllOf(component));

    public void Cleanup()
    {
        foreach (var entity in _group)
            entity.RemoveComponent(component);
    }
}
