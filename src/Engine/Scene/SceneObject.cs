namespace Dravik.Engine.Scene;

/// <summary>
/// A named object of the scene with a place in the tree and components.
/// Once destroyed it counts as dead at once and vanishes at the end of the frame.
/// </summary>
public sealed class SceneObject
{
    /// <summary>Objects for the interface get a <see cref="RectTransform"/>.</summary>
    public SceneObject(string name = "", Transform? parent = null, bool ui = false, bool active = true) =>
        throw new NotImplementedException();

    public string Name { get; set; } = "";
    public Transform Transform { get; } = null!;
    public RectTransform Rect => (RectTransform)Transform;

    public bool IsAlive => throw new NotImplementedException();
    public bool ActiveSelf => throw new NotImplementedException();
    public bool ActiveInHierarchy => throw new NotImplementedException();

    /// <summary>Created and enabled hooks of the subtree run before the call returns.</summary>
    public void SetActive(bool active) => throw new NotImplementedException();

    public T Add<T>() where T : Component, new() => throw new NotImplementedException();
    public T GetOrAdd<T>() where T : Component, new() => throw new NotImplementedException();

    /// <summary>The first living component that is a <typeparamref name="T"/>, which may be an interface.</summary>
    public T? Get<T>() where T : class => throw new NotImplementedException();
    public IEnumerable<T> GetAll<T>() where T : class => throw new NotImplementedException();
    public T? GetInChildren<T>(bool includeInactive = false) where T : class => throw new NotImplementedException();
    public IEnumerable<T> GetAllInChildren<T>(bool includeInactive = false) where T : class => throw new NotImplementedException();
    public T? GetInParents<T>() where T : class => throw new NotImplementedException();

    /// <summary>Dead from now on for every test; hooks run and the object vanishes at the end of the frame.</summary>
    public void Destroy() => throw new NotImplementedException();

    public void DestroyNow() => throw new NotImplementedException();
}
