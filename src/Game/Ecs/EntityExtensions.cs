namespace Dravik.Ecs;

public static class EntityExtensions
{
    /// <summary>
    /// Ends the entity with this frame, its view included. Does nothing when it has ended already: what closes later
    /// takes the entity at once (<c>Tweens.After(0.7f, LinkedEntity.Close)</c>).
    /// </summary>
    public static void Close(this Entity? entity)
    {
        if (entity is IDestroyedEntity closing && entity.isEnabled)
            closing.isDestroyed = true;
    }
}
