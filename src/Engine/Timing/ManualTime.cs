namespace Dravik.Engine.Timing;

/// <summary>Time that only moves when told to, for a game without a window.</summary>
public sealed class ManualTime(DateTimeOffset start) : TimeProvider
{
    DateTimeOffset now = start;
    long ticks;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => ticks;
    public override DateTimeOffset GetUtcNow() => now;

    public void Advance(TimeSpan span)
    {
        ticks += span.Ticks;
        now += span;
    }

    /// <summary>Sets the wall clock alone, as a player can.</summary>
    public void SetDate(DateTimeOffset date) => now = date;
}
