using System.Diagnostics;
using Dravik.Engine.Logging;
using Dravik.Engine.Storage;
using Dravik.Engine.Timing;

namespace Dravik.Tests.Util;

/// <summary>A main thread, a clock and a store in the test's hand, without a game.</summary>
public abstract class FrameTests : IDisposable
{
    readonly SynchronizationContext? before = SynchronizationContext.Current;
    readonly LogSink sink = Log.Sink;

    protected List<string> Errors { get; } = [];
    protected ManualDate Date { get; } = new(new(2025, 6, 1));

    protected FrameTests()
    {
        MainThread.Install();
        Clock.Start(Date);
        PreferenceStore.Current = new();
        Log.Sink = (level, message, error) =>
        {
            if (level == LogLevel.Error) Errors.Add(error?.Message ?? message);
        };
    }

    protected static void Frame(double seconds = 0.1)
    {
        Clock.Step(seconds);
        MainThread.RunPosted();
    }

    protected static T ResultOf<T>(Task<T> task) => task.IsCompleted ? task.Result : throw new InvalidOperationException("The task hasn't ended.");

    /// <summary>For work on other threads, which takes real time. What hasn't ended after a minute never does.</summary>
    protected static void FramesUntil(Task task)
    {
        for (var watch = Stopwatch.StartNew(); !task.IsCompleted;)
        {
            if (watch.Elapsed > TimeSpan.FromMinutes(1)) throw new TimeoutException("The work doesn't end.");
            Frame();
            Task.Delay(10).Wait();
        }
    }

    public virtual void Dispose()
    {
        MainThread.Stop();
        SynchronizationContext.SetSynchronizationContext(before);
        Log.Sink = sink;
        Clock.Start();
    }
}
