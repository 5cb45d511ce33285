using Dravik.Engine.Timing;

namespace Dravik.Util.Time;

/// <summary>Game time: it stands still while the time scale is 0.</summary>
public static class ScaledEngineTimer
{
    /// <summary>Ends after that much time, or when cancelled; never with an error.</summary>
    public static Task Await(TimeSpan span, CancellationToken cancellation = default)
    {
        var start = Clock.Time;
        return AsyncExtensions.AwaitUntil(() => Clock.Time - start > span.TotalSeconds, cancellation);
    }
}

/// <summary>Real time, whatever the time scale is.</summary>
public sealed class UnscaledEngineTimer
{
    readonly double start = Clock.UnscaledTime;

    public static UnscaledEngineTimer FromStarted() => new();

    public bool HasReached(TimeSpan span) => Clock.UnscaledTime - start > span.TotalSeconds;

    /// <summary>Ends after that much time, or when cancelled; never with an error.</summary>
    public static Task Await(TimeSpan span, CancellationToken cancellation = default)
    {
        var timer = FromStarted();
        return AsyncExtensions.AwaitUntil(() => timer.HasReached(span), cancellation);
    }
}
