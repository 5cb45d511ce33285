using System.Runtime;

namespace Dravik.Tools.Bench;

/// <summary>What a stretch of the main thread took: milliseconds, those of them that went to the runtime, and memory.</summary>
readonly record struct Cost(double Time, double Compiling, double Collecting, long Bytes)
{
    /// <summary>All that it took up to now.</summary>
    public static Cost SoFar => new(
        Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency, JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds,
        GC.GetTotalPauseDuration().TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread());

    public static Cost operator -(Cost end, Cost start) =>
        new(end.Time - start.Time, end.Compiling - start.Compiling, end.Collecting - start.Collecting, end.Bytes - start.Bytes);

    public Figure ToFigure(string what, string name, double budget) =>
        new(what, name, Time, "ms", budget, $"compiling {Compiling:0} ms, collecting {Collecting:0} ms, {Bytes / 1024} KB");
}
