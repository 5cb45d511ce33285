using Dravik.Engine.Logging;

namespace Dravik.Engine.Scene;

/// <summary>
/// A part of a scene object. The hooks run in this order: created (once, when the object is first active),
/// enabled, started (once, before its first picture), disabled, destroyed (only if it was created).
/// </summary>
public abstract class Component
{
    bool enabled = true, created, running, started, destroyed;
    List<Routine>? routines;

    /// <summary>Its place in an <see cref="ActiveList{T}"/>.</summary>
    internal int ListIndex = -1;

    public SceneObject SceneObject { get; internal set; } = null!;
    public Transform Transform => SceneObject.Transform;
    public RectTransform Rect => (RectTransform)SceneObject.Transform;

    public bool IsAlive => !destroyed && SceneObject.IsAlive;

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Refresh();
        }
    }

    public bool IsActiveAndEnabled => enabled && SceneObject.ActiveInHierarchy && IsAlive;

    /// <summary>Takes this component alone off its object.</summary>
    public void Destroy()
    {
        if (!IsAlive) return;
        destroyed = true;
        World.RemoveLater(this);
    }

    /// <summary>Runs a routine until it ends or the object is disabled. Its first step runs at once.</summary>
    public Routine StartRoutine(IEnumerator<Wait?> steps)
    {
        var routine = Routines.Start(this, steps);
        routines?.RemoveAll(static old => !old.IsRunning);
        if (routine.IsRunning) (routines ??= []).Add(routine);
        return routine;
    }

    protected virtual void OnCreated() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnStarted() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }

    /// <summary>The size of the object's UI rectangle has changed.</summary>
    protected internal virtual void OnRectChanged() { }

    /// <summary>Under a UI rectangle children came, went, changed their order or size, or were switched on or off.</summary>
    protected internal virtual void OnChildrenChanged() { }

    internal void Create()
    {
        if (created || !SceneObject.ActiveInHierarchy || !IsAlive) return;
        created = true;
        try { OnCreated(); } catch (Exception error) { Report("created", error); }
    }

    /// <summary>Runs the enabled or the disabled hook if it is due.</summary>
    internal void Refresh()
    {
        if (!created || running == IsActiveAndEnabled) return;
        running = !running;
        try
        {
            if (running)
            {
                World.Enlist(this, !started);
                OnEnabled();
            }
            else
            {
                OnDisabled();
            }
        }
        catch (Exception error) { Report(running ? "enabled" : "disabled", error); }
    }

    internal void Start()
    {
        if (started || !IsActiveAndEnabled) return;
        started = true;
        try { OnStarted(); } catch (Exception error) { Report("started", error); }
    }

    /// <summary>The end, for an object that is already dead or a component that was taken off.</summary>
    internal void Finish()
    {
        destroyed = true;
        Refresh();
        if (!created) return;
        created = false;
        try { OnDestroyed(); } catch (Exception error) { Report("destroyed", error); }
    }

    internal void StopRoutines()
    {
        if (routines == null) return;
        foreach (var routine in routines) routine.Stop();
        routines.Clear();
    }

    internal void NotifyRectChanged()
    {
        if (!created) return;
        try { OnRectChanged(); } catch (Exception error) { Report("rect changed", error); }
    }

    internal void Report(string hook, Exception error) =>
        Log.Error($"Error in the {hook} hook of {GetType().Name} on \"{SceneObject.Name}\"", error);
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
