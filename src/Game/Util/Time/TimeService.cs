using Dravik.Engine.Timing;

namespace Dravik.Util.Time;

/// <summary>The date, the same for everything that runs in one frame.</summary>
public sealed class TimeService
{
    int nowFrame = -1, utcNowFrame = -1;
    DateTime now, utcNow;

    public static TimeService Instance { get; private set; } = new();

    /// <summary>Forgets the readings of a game that ended.</summary>
    public static void Reset() => Instance = new();

    public DateTime Now
    {
        get
        {
            if (nowFrame != Clock.Frame) (now, nowFrame) = (Clock.Now, Clock.Frame);
            return now;
        }
    }

    public DateTime UtcNow
    {
        get
        {
            if (utcNowFrame != Clock.Frame) (utcNow, utcNowFrame) = (Clock.UtcNow, Clock.Frame);
            return utcNow;
        }
    }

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
