using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.ApplicationContexts;

/// <summary>A mode of the program, such as a screen or a state of play. Its pre-steps prepare it, often under a loading screen.</summary>
public interface IApplicationContext
{
    Task PreEnter();
    Task Enter();
    Task Exit();
    Task Suspend();
    Task PreResume();
    Task Resume();
}

/// <summary>
/// A stack of contexts. Each change stops before its last step until its handle allows it to complete. Changes aren't
/// queued: wait for one before starting the next.
/// </summary>
public interface IApplicationContextService
{
    /// <summary>Of several contexts only the last one waits for the handle.</summary>
    ApplicationContextChangeHandle Push(params IEnumerable<IApplicationContext> applicationContexts);
    ApplicationContextChangeHandle Pop();
    ApplicationContextChangeHandle PopUntil<T>();
    ApplicationContextChangeHandle PopUntilThenPush<T>(params IEnumerable<IApplicationContext> applicationContexts);

    /// <summary>The topmost context that is a <typeparamref name="T"/>.</summary>
    bool TryGetNearest<T>([MaybeNullWhen(false)] out T applicationContext);
    T GetNearest<T>();
    bool Contains<T>();
}

public sealed class NopApplicationContextService : IApplicationContextService
{
    public static NopApplicationContextService Instance { get; } = new();

    public ApplicationContextChangeHandle Push(params IEnumerable<IApplicationContext> applicationContexts) => ApplicationContextChangeHandle.Nop;
    public ApplicationContextChangeHandle Pop() => ApplicationContextChangeHandle.Nop;
    public ApplicationContextChangeHandle PopUntil<T>() => ApplicationContextChangeHandle.Nop;
    public ApplicationContextChangeHandle PopUntilThenPush<T>(params IEnumerable<IApplicationContext> applicationContexts) =>
        ApplicationContextChangeHandle.Nop;
    public T GetNearest<T>() => default!;
    public bool Contains<T>() => false;

    public bool TryGetNearest<T>([MaybeNullWhen(false)] out T applicationContext)
    {
        applicationContext = default;
        return false;
    }
}
