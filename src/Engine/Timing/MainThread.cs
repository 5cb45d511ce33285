using Dravik.Engine.Logging;

namespace Dravik.Engine.Timing;

/// <summary>
/// Brings work back to the thread that runs the game. What is posted runs in the next frame's turn, never in the
/// running one: one yield is one frame.
/// </summary>
public static class MainThread
{
    static Queue? queue;

    public static bool IsCurrent => queue != null && SynchronizationContext.Current == queue;

    /// <summary>Makes the calling thread the main thread. Has to come before the first await.</summary>
    public static void Install()
    {
        queue?.Stop();
        SynchronizationContext.SetSynchronizationContext(queue = new Queue());
    }

    /// <summary>Drops what still waits and takes no more.</summary>
    public static void Stop()
    {
        queue?.Stop();
        if (IsCurrent) SynchronizationContext.SetSynchronizationContext(null);
        queue = null;
    }

    public static void Post(Action work) => queue?.Post(static state => ((Action)state!)(), work);

    /// <summary>Runs what was posted before the call.</summary>
    public static void RunPosted() => queue?.Run();

    sealed class Queue : SynchronizationContext
    {
        readonly Lock gate = new();
        List<(SendOrPostCallback Call, object? State)> waiting = [], running = [];
        bool stopped;

        public override void Post(SendOrPostCallback call, object? state)
        {
            lock (gate)
                if (!stopped) waiting.Add((call, state));
        }

        public override void Send(SendOrPostCallback call, object? state)
        {
            if (Current != this) throw new NotSupportedException("No thread may wait for the main thread: post the work.");
            call(state);
        }

        public void Run()
        {
            if (running.Count > 0) return;
            lock (gate) (waiting, running) = (running, waiting);
            foreach (var (call, state) in running)
            {
                if (stopped) break;
                try
                {
                    call(state);
                }
                catch (Exception error)
                {
                    Log.Error("Unhandled error", error);
                }
            }
            running.Clear();
        }

        public void Stop()
        {
            lock (gate)
            {
                stopped = true;
                waiting.Clear();
            }
        }
    }
}
