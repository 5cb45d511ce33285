namespace Dravik.Ecs;

/// <summary>
/// An entity of its own for each view that listens to a whole context. The owner holds it until it lets go; somebody
/// else may destroy the entity before.
/// </summary>
public static class ListenerContextExtension
{
    public static TEntity CreateListenerEntity<TEntity>(this Context<TEntity> context, object owner) where TEntity : Entity, new()
    {
        var entity = context.CreateEntity();
        entity.Retain(owner);
        return entity;
    }

    public static void DestroyListenerEntity(this Entity entity, object owner)
    {
        entity.Release(owner);
        if (entity.isEnabled) entity.Destroy();
    }
}
