using System.Diagnostics;
using Dravik.Engine.Timing;

namespace Dravik.Util.Time;

/// <summary>Time that has gone by since some beginning.</summary>
public interface ITimeSource
{
    TimeSpan Time { get; }
}

public interface ITimeContext : ITimeSource
{
    float TimeScale { get; set; }
    float DeltaTime { get; }
}

/// <summary>The machine's time, which also goes on within a frame.</summary>
public sealed class StopwatchTimeSource : ITimeSource
{
    readonly Stopwatch stopwatch = Stopwatch.StartNew();

    public TimeSpan Time => stopwatch.Elapsed;
}

/// <summary>Game time: it stands still while the time scale is 0.</summary>
public sealed class ScaledEngineTimeContext : ITimeContext
{
    public static readonly ScaledEngineTimeContext Instance = new();

    public TimeSpan Time => Clock.Time.ToSeconds();
    public float TimeScale { get => Clock.TimeScale; set => Clock.TimeScale = value; }
    public float DeltaTime => Clock.DeltaTime;
}

/// <summary>Real time, whatever the time scale is.</summary>
public sealed class UnscaledEngineTimeContext : ITimeContext
{
    public static readonly UnscaledEngineTimeContext Instance = new();

    public TimeSpan Time => Clock.UnscaledTime.ToSeconds();
    public float TimeScale { get => 1; set { } }
    public float DeltaTime => Clock.UnscaledDeltaTime;
}
