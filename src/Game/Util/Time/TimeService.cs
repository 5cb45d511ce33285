namespace Dravik.Util.Time;

/// <summary>The date, the same for everything that runs in one frame.</summary>
public sealed class TimeService(ITimeProvider timeProvider) : ITimeService
{
    readonly ITimeProvider provider = timeProvider is EngineTimeProvider ? timeProvider : new OncePerFrameTimeProvider(timeProvider);

    public static TimeService Instance { get; } = new(new EngineTimeProvider());

    public DateTime Now => provider.Now;
    public DateTime UtcNow => provider.UtcNow;
    public float DeltaTime => provider.DeltaTime;
    public float TimeScale { get => provider.TimeScale; set => provider.TimeScale = value; }

    DateTime ITimeService.LocalNow => Now;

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
