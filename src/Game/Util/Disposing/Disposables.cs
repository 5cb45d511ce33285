using Dravik.Engine.Scene;

namespace Dravik.Util.Disposing;

/// <summary>A value together with the way to be rid of it.</summary>
public interface IDisposable<out T> : IDisposable
{
    T Value { get; }
}

public interface IAsyncDisposable<out T> : IAsyncDisposable
{
    T Value { get; }
}

public interface ITaskDisposable
{
    Task Dispose();
}

public interface ITaskDisposable<out T> : ITaskDisposable
{
    T Value { get; }
}

/// <summary>Calls back at the first disposal only.</summary>
public sealed class CallbackDisposable<T>(T value, Action<T>? onDispose = null) : IDisposable<T>
{
    bool isDisposed;

    public T Value => value;

    public void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        onDispose?.Invoke(value);
    }
}

/// <summary>Calls back at every disposal.</summary>
public sealed class CallbackTaskDisposable<T>(T value, Func<T, Task> onDispose) : ITaskDisposable<T>
{
    public T Value => value;

    public Task Dispose() => onDispose(value);
}

/// <summary>Calls back at every disposal.</summary>
public sealed class CallbackAsyncDisposable<T>(T value, Func<T, ValueTask> onDispose) : IAsyncDisposable<T>
{
    public T Value => value;

    public ValueTask DisposeAsync() => onDispose(value);
}

/// <summary>Destroys the whole object of a component.</summary>
public sealed class BehaviourDisposable<T>(T value) : IDisposable<T> where T : Component
{
    public T Value => value;

    public void Dispose() => value.SceneObject.RemoveParentAndDestroy();
}
