using Dravik.Engine.Timing;

namespace Dravik.Util.Time;

/// <summary>The date, the same for everything that runs in one frame.</summary>
public sealed class TimeService
{
    public static TimeService Instance { get; } = new();

    public DateTime Now => Clock.Now;
    public DateTime UtcNow => Clock.UtcNow;
    public float DeltaTime => Clock.DeltaTime;

    public float TimeScale
    {
        get => Clock.TimeScale;
        set => Clock.TimeScale = value;
    }

    /// <summary>What is left until a date in its two largest units: "1d 5h", "2h 5m", "3m 0s", "42s".</summary>
    public string GetReadableTimeSpan(DateTime startDate, DateTime endDate)
    {
        var span = endDate - startDate;
        return span switch
        {
            { TotalDays: >= 1 } => $"{span.Days}d {span.Hours}h",
            { TotalHours: >= 1 } => $"{span.Hours}h {span.Minutes}m",
            { TotalMinutes: >= 1 } => $"{span.Minutes}m {span.Seconds}s",
            _ => $"{Math.Max(0, span.Seconds)}s",
        };
    }
}
