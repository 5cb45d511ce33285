/*
 * Measures elapsed time as the difference between a source's reading now and the one kept at the
 * start, so nothing has to update a timer each frame. Pausing freezes that difference, and
 * resuming moves the start forward by the length of the pause. The generic base lets a timer type
 * that fixes its own source be created, started and awaited through static calls.
 */
namespace Dravik.Util.Time;

public class TimeSourceTimer(ITimeSource source) : ITimer
{
    TimeSpan startTime, pausedTime;

    public bool Started { get; private set; }
    public bool Paused { get; private set; }
    public TimeSpan Time => !Started ? TimeSpan.Zero : Paused ? pausedTime : source.Time - startTime;

    public static ITimer FromStarted(ITimeSource source)
    {
        var timer = new TimeSourceTimer(source);
        timer.Start();
        return timer;
    }

    public static Task Await(ITimeSource source, TimeSpan span, CancellationToken cancellation = default) => FromStarted(source).AwaitReach(span, cancellation);

    public void Start()
    {
        if (!Started) (Started, startTime) = (true, source.Time);
    }

    public void Pause()
    {
        // Time is read before Paused is set, so it is the running value; a second pause just
        // stores the frozen one again.
        if (Started) (pausedTime, Paused) = (Time, true);
    }

    public void Resume()
    {
        // Paused at 3 s and resumed when the source shows 10 s, the start becomes 7 s, and Time
        // goes on from 3 s.
        if (Paused) (Paused, startTime) = (false, source.Time - pausedTime);
    }

    public void Reset() => Started = Paused = false;
    /// <summary>
    /// Strictly past: a span of zero isn't reached until the source has moved on from the start.
    /// </summary>
    public bool HasReached(TimeSpan time) => Started && time < Time;
}

/// <summary>A timer that knows its source.</summary>
public abstract class TimeSourceTimer<TSelf>(ITimeSource source) : TimeSourceTimer(source) where TSelf : TimeSourceTimer<TSelf>, new()
{
    public static TSelf FromStarted()
    {
        var timer = new TSelf();
        timer.Start();
        return timer;
    }

    /// <summary>Ends after that much time, or when cancelled; never with an error.</summary>
    public static Task Await(TimeSpan span, CancellationToken cancellation = default) => FromStarted().AwaitReach(span, cancellation);
}

/// <inheritdoc cref="ScaledEngineTimeContext"/>
public sealed class ScaledEngineTimer() : TimeSourceTimer<ScaledEngineTimer>(ScaledEngineTimeContext.Instance);

/// <inheritdoc cref="UnscaledEngineTimeContext"/>
public sealed class UnscaledEngineTimer() : TimeSourceTimer<UnscaledEngineTimer>(UnscaledEngineTimeContext.Instance);

/// <inheritdoc cref="StopwatchTimeSource"/>
public sealed class StopwatchTimer() : TimeSourceTimer<StopwatchTimer>(new StopwatchTimeSource());
