using Dravik.Engine.Scene;

namespace Dravik.Ui.Views;

/// <summary>
/// Stands on screen for one entity and goes with it. What derives from it adds its listeners after the base link, and
/// drops them and its running tweens when the entity is destroyed.
/// </summary>
public class EngineView : Component, IView, IGameDestroyedListener
{
    bool isLinked, isIdle;

    public string name { get => SceneObject.Name; set => SceneObject.Name = value; }
    public SceneObject sceneObject => SceneObject;

    /// <summary>None before the first link. A released view still knows its last one.</summary>
    public GameEntity LinkedEntity { get; private set; } = null!;

    /// <summary>The entity was closed: what is still on screen is the view's way out.</summary>
    public bool IsClosed { get; private set; }

    protected Contexts Contexts { get; private set; } = null!;

    public virtual void Link(Contexts contexts, GameEntity entity)
    {
        if (isLinked) throw new InvalidOperationException($"\"{name}\" already stands for {LinkedEntity}.");
        (Contexts, LinkedEntity) = (contexts, entity);
        (isLinked, isIdle, IsClosed) = (true, false, false);
        SceneObject.SetActive(true);
        entity.AddGameDestroyedListener(this);
        entity.OnDestroyEntity += LeaveWith;
    }

    /// <summary>For a view that is discarded while its entity lives on.</summary>
    public virtual void Unlink()
    {
        if (LinkedEntity is { } entity)
        {
            entity.RemoveGameDestroyedListener(this);
            entity.OnDestroyEntity -= LeaveWith;
            LinkedEntity = null!;
        }
        isLinked = false;
    }

    public virtual void OnDestroyed(GameEntity entity) => Cleanup(entity.isPooled);

    /// <summary>Gives the scene object back to its pool or destroys it.</summary>
    public virtual void Cleanup(bool isPooled)
    {
        isLinked = false;
        if (isPooled && SceneObject.IsAlive && Contexts.game.GetEntityWithObjectPool(name) is { } pool)
        {
            SceneObject.SetActive(false);
            if (!isIdle) pool.objectPool.Value.Push(this);
            isIdle = true;
        }
        else
        {
            SceneObject.Destroy();
        }
    }

    void IGameDestroyedListener.OnDestroyed(GameEntity entity) => Leave(entity);

    /// <summary>An entity that is destroyed after the frame's events takes its view along all the same.</summary>
    void LeaveWith(Entity entity) => Leave((GameEntity)entity);

    void Leave(GameEntity entity)
    {
        if (IsClosed || !isLinked || entity != LinkedEntity) return;
        IsClosed = true;
        OnDestroyed(entity);
    }
}
