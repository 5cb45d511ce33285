namespace Dravik.Util.Events;

public interface IListenEvent<out T>
{
    void AddListener(Action<T> listener);
    void RemoveListener(Action<T> listener);
    void ClearListeners();
}

public interface IRaiseEvent<in T>
{
    void Raise(T data);
}

public interface IEvent<T> : IListenEvent<T>, IRaiseEvent<T>;

/// <summary>Tells its listeners a value. Hand out <see cref="IListenEvent{T}"/> to let others only listen.</summary>
public sealed class Event<T> : IEvent<T>
{
    readonly List<Action<T>> listeners = [];

    public void AddListener(Action<T> listener) => listeners.Add(listener);
    public void RemoveListener(Action<T> listener) => listeners.Remove(listener);
    public void ClearListeners() => listeners.Clear();

    /// <summary>Calls those who listen now. Who comes or goes meanwhile does so for the next time.</summary>
    public void Raise(T data)
    {
        foreach (var listener in listeners.ToArray()) listener(data);
    }
}

public sealed class NopEvent<T> : IEvent<T>
{
    public static readonly NopEvent<T> Instance = new();

    public void AddListener(Action<T> listener) { }
    public void RemoveListener(Action<T> listener) { }
    public void ClearListeners() { }
    public void Raise(T data) { }
}
