namespace Dravik.Engine.Scene;

/// <summary>
/// A named object of the scene with a place in the tree and components.
/// Once destroyed it counts as dead at once and vanishes at the end of the frame.
/// </summary>
public sealed class SceneObject
{
    readonly List<Component> components = [];
    bool isHeldBack;

    /// <summary>Objects for the interface get a <see cref="RectTransform"/>; so does everything below one.</summary>
    public SceneObject(string name = "", Transform? parent = null, bool ui = false, bool active = true)
    {
        Name = name;
        ActiveSelf = active;
        Transform = ui || parent is RectTransform ? new RectTransform() : new Transform();
        Transform.SceneObject = this;
        Transform.Enter(parent);
    }

    public string Name { get; set; }

    /// <summary>0 to 31. A ray can be told to hit only some layers.</summary>
    public int Layer { get; set; }
    public Transform Transform { get; }
    public RectTransform Rect => (RectTransform)Transform;

    public bool IsAlive { get; private set; } = true;
    public bool ActiveSelf { get; private set; }
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The scene that takes it along when it is unloaded, as long as the object has no parent.</summary>
    public LoadedScene? Scene { get; set; } = Scenes.Active;

    /// <summary>Its hooks have run and it stands in no tree.</summary>
    internal bool IsRemoved { get; private set; }

    internal IReadOnlyList<Component> Components => components;

    /// <summary>Created and enabled hooks of the subtree run before the call returns.</summary>
    public void SetActive(bool active)
    {
        if (ActiveSelf == active) return;
        ActiveSelf = active;
        RefreshActivity();
    }

    public T Add<T>() where T : Component, new()
    {
        var component = new T { SceneObject = this };
        components.Add(component);
        component.Create();
        component.Refresh();
        return component;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first living component that is a <typeparamref name="T"/>, which may be an interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && component.IsAlive)
                return found;
        return null;
    }

    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in Transform.ChildList)
            if (child.SceneObject.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public IEnumerable<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        CollectInChildren(found, includeInactive);
        return found;
    }

    public T? GetInParents<T>() where T : class
    {
        for (var place = Transform; place != null; place = place.Parent)
            if (place.SceneObject.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Dead from now on for every test; hooks run and the object vanishes at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsAlive) return;
        Die();
        World.RemoveLater(this);
    }

    public void DestroyNow()
    {
        Die();
        Finish();
        Transform.Leave();
    }

    /// <summary>Runs the last hooks of a dead object and of all below it.</summary>
    internal void Finish()
    {
        if (IsRemoved) return;
        var parts = World.Borrow();
        Leave(parts);
        foreach (var part in parts) part.Refresh();
        foreach (var part in parts) part.Finish();
        World.Return(parts);
    }

    /// <summary>Prepares an object that already counts as switched on, as layouts want it, but whose hooks still wait.</summary>
    internal void SetActiveAfter(Action preparation, bool active)
    {
        isHeldBack = true;
        SetActive(true);
        try
        {
            preparation();
        }
        finally
        {
            SetActive(active);
            isHeldBack = false;
        }
        RefreshActivity();
    }

    internal void RefreshActivity()
    {
        var active = ActiveSelf && !isHeldBack && !IsRemoved && Transform.IsParentActive;
        if (active == ActiveInHierarchy) return;
        if (Transform is RectTransform) Transform.Parent?.SceneObject.NotifyChildrenChanged();
        var parts = World.Borrow();
        Switch(active, parts);
        if (Transform is RectTransform) RectTransform.Changes++;
        foreach (var part in parts)
        {
            if (active) part.Create();
            else part.StopRoutines();
        }
        foreach (var part in parts) part.Refresh();
        World.Return(parts);
    }

    internal void Remove(Component component)
    {
        component.Finish();
        components.Remove(component);
    }

    internal void NotifyChildrenChanged()
    {
        if (!ActiveInHierarchy) return;
        for (var i = 0; i < components.Count; i++) components[i].OnChildrenChanged();
    }

    internal void NotifyRectChanged()
    {
        for (var i = 0; i < components.Count; i++) components[i].NotifyRectChanged();
    }

    void Switch(bool active, List<Component> parts)
    {
        ActiveInHierarchy = active;
        parts.AddRange(components);
        foreach (var child in Transform.ChildList)
            if (child.SceneObject.ActiveSelf) child.SceneObject.Switch(active, parts);
    }

    void Die()
    {
        IsAlive = false;
        foreach (var child in Transform.ChildList) child.SceneObject.Die();
    }

    void Leave(List<Component> parts)
    {
        if (IsRemoved) return;
        IsRemoved = true;
        ActiveInHierarchy = false;
        parts.AddRange(components);
        foreach (var child in Transform.ChildList) child.SceneObject.Leave(parts);
    }

    void Collect<T>(List<T> found) where T : class
    {
        foreach (var component in components)
            if (component is T wanted && component.IsAlive) found.Add(wanted);
    }

    void CollectInChildren<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return;
        Collect(found);
        foreach (var child in Transform.ChildList) child.SceneObject.CollectInChildren(found, includeInactive);
    }
}
