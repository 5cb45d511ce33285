using Dravik.Util.Delegates;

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

    /// <summary>An action that fails, and those behind it, are due again the next time.</summary>
    public void Init(IDiResolveContainer container)
    {
        // An init action may resolve what needs this very object: that must find nothing left to run.
        var due = Take(initActions);
        for (var i = 0; i < due.Length; i++)
        {
            try
            {
                due[i](container, Value!);
            }
            catch
            {
                initActions.AddRange(due[i..]);
                throw;
            }
        }
    }

    /// <summary>Every action runs, also after one that fails.</summary>
    public void Dispose(IDiResolveContainer container) =>
        Take(disposeActions).Select<Action<IDiResolveContainer, object>, Action>(action => () => action(container, Value!)).InvokeAll();

    Action<IDiResolveContainer, object>[] Take(List<Action<IDiResolveContainer, object>> actions)
    {
        if (Value == null) return [];
        var due = actions.ToArray();
        actions.Clear();
        return due;
    }
}
