/*
 * Measures one piece of work from its construction to Close. The constructor notes a timestamp and
 * the heap size, and Close turns them into a duration and a difference in bytes. The end time
 * comes from the caller, so that entries share one clock and GapAfter can compare them. A
 * ProfilingMarker is a mere moment, closed from the start and without duration.
 */
using System.Diagnostics;
using System.Globalization;
using Dravik.Engine.Timing;

namespace Dravik.App.Debugging;

/// <summary>What one piece of work took in time and memory.</summary>
public class ProfilingInfo(string method, string text)
{
    readonly long start = Stopwatch.GetTimestamp(), garbage = GC.GetTotalMemory(false);
    long allocated;

    public int EngineFrame { get; } = Clock.Frame;
    public string Method => method;
    public string Text => text;

    /// <summary>When it ended, counted from the profiler's first use.</summary>
    public TimeSpan Time { get; protected set; }

    public TimeSpan Duration { get; private set; }
    public bool IsClosed { get; protected set; }
    public List<ProfilingInfo> Inner { get; } = [];

    public override string ToString() => Line(Time, Duration, allocated, $"{method}()");

    internal void Close(TimeSpan time)
    {
        Time = time;
        Duration = Stopwatch.GetElapsedTime(start);
        // The heap is measured without forcing a collection, so the difference is negative when
        // one has freed more than the work allocated.
        allocated = GC.GetTotalMemory(false) - garbage;
        IsClosed = true;
    }

    /// <summary>The line for the time between the two that nobody measured, if there is any.</summary>
    internal string? GapAfter(ProfilingInfo previous) =>
        Time - Duration - previous.Time is { Ticks: > 0 } gap ? Line(Time - Duration, gap, garbage - previous.garbage, "No info") : null;

    /// <summary>
    /// Serves measured work and gaps alike. Bytes are divided by 1024, so 1536 read "1.5KB", and
    /// the invariant culture keeps the point as decimal sign.
    /// </summary>
    string Line(TimeSpan time, TimeSpan duration, long bytes, string what) => string.Create(CultureInfo.InvariantCulture,
        $"[F{EngineFrame}|{time:g}]\t {duration.TotalMilliseconds}ms, \tGCAlloc: {bytes / 1024f}KB, \tMem: 0KB, Total: 0KB, \t {what}\n");
}

public sealed class ProfilingMarker : ProfilingInfo
{
    /// <summary>
    /// Sets the time itself, since a marker never enters the list of open frames and CloseFrame
    /// doesn't reach it.
    /// </summary>
    public ProfilingMarker(string text, TimeSpan time) : base(text, text) => (Time, IsClosed) = (time, true);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"[F{EngineFrame}|{Time:g}]\t <b>MARKER: {Method}</b>\n");
}
