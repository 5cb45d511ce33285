namespace Dravik.Engine.Scene;

/// <summary>
/// A part of a scene object. The hooks run in this order: created (once, when the object is first active),
/// enabled, started (once, before its first picture), disabled, destroyed (only if it was created).
/// </summary>
public abstract class Component
{
    public SceneObject SceneObject { get; internal set; } = null!;
    public Transform Transform => SceneObject.Transform;
    public RectTransform Rect => (RectTransform)SceneObject.Transform;

    public bool IsAlive => throw new NotImplementedException();

    /// <summary>The component's own switch.</summary>
    public bool Enabled { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public bool IsActiveAndEnabled => throw new NotImplementedException();

    /// <summary>Takes this component alone off its object.</summary>
    public void Destroy() => throw new NotImplementedException();

    /// <summary>Runs a routine until it ends or the object is disabled. Its first step runs at once.</summary>
    public Routine StartRoutine(IEnumerator<Wait?> steps) => throw new NotImplementedException();

    protected virtual void OnCreated() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnStarted() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }

    /// <summary>The size of the object's UI rectangle has changed.</summary>
    protected internal virtual void OnRectChanged() { }
}

/// <summary>A component that does something in every frame.</summary>
public interface IUpdated
{
    void Update();
}

/// <summary>A component that does something in every frame after all updates and the game's systems.</summary>
public interface ILateUpdated
{
    void LateUpdate();
}
