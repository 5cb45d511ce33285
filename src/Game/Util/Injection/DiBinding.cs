namespace Dravik.Util.Injection;

/// <summary>
/// Produces one object when it is first needed and keeps it. Its init and dispose actions run once each, and only
/// if there is an object, however many containers share the binding.
/// </summary>
public sealed class DiBinding(Type identifierType, Type actualType, Func<IDiResolveContainer, object?> produce)
{
    readonly List<Action<IDiResolveContainer, object>> initActions = [], disposeActions = [];
    bool isBound;

    /// <summary>The type under which it is found.</summary>
    public Type IdentifierType { get; } = identifierType;
    public Type ActualType { get; } = actualType;
    public object? Value { get; private set; }

    /// <summary>Off: it is bound when its container is built.</summary>
    public bool Lazy { get; private set; } = true;

    public void NonLazy() => Lazy = false;

    public void AddInitAction(Action<IDiResolveContainer, object> action)
    {
        if (!isBound) initActions.Add(action);
    }

    public void AddDisposeAction(Action<IDiResolveContainer, object> action)
    {
        if (!isBound) disposeActions.Add(action);
    }

    public void Bind(IDiResolveContainer container)
    {
        if (isBound) return;
        isBound = true;
        Value = produce(container);
    }

    public void Init(IDiResolveContainer container) => RunOnce(initActions, container);

    public void Dispose(IDiResolveContainer container) => RunOnce(disposeActions, container);

    void RunOnce(List<Action<IDiResolveContainer, object>> actions, IDiResolveContainer container)
    {
        if (Value == null || actions.Count == 0) return;
        // An init action may resolve what needs this very object: that must find nothing left to run.
        var due = actions.ToArray();
        actions.Clear();
        foreach (var action in due) action(container, Value);
    }
}
