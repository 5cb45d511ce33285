using System.Collections.Concurrent;

namespace Dravik.App.Boot;

/// <summary>The way from a service's thread into the entity world. It belongs to the thread that makes it.</summary>
public sealed class MainThreadDispatcher
{
    readonly Thread thread = Thread.CurrentThread;
    readonly ConcurrentQueue<Action> waiting = [];

    /// <summary>On the main thread the action runs at once.</summary>
    public void Queue(Action action)
    {
        if (Thread.CurrentThread == thread) action();
        else waiting.Enqueue(action);
    }

    /// <summary>Runs what was queued before the call, in that order. One that fails takes no other with it.</summary>
    public void Run()
    {
        if (Thread.CurrentThread != thread) return;
        for (var left = waiting.Count; left > 0 && waiting.TryDequeue(out var action); left--)
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                Log.Error("Work from another thread failed", error);
            }
        }
    }
}

/// <summary>While the app is paused, what other threads have to say waits.</summary>
public sealed class QueueOnMainThreadSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem, ITearDownSystem
{
    readonly MainThreadDispatcher dispatcher = new();

    public void Initialize() => contexts.app.SetMainThreadDispatcher(dispatcher);

    public void Execute()
    {
        if (!contexts.app.isAppPaused) dispatcher.Run();
    }

    public void TearDown() => contexts.app.RemoveMainThreadDispatcher();
}
