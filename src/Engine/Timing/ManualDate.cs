namespace Dravik.Engine.Timing;

/// <summary>A wall clock in the caller's hand, whatever date and time zone the machine has.</summary>
public sealed class ManualDate(DateTime start) : TimeProvider
{
    public DateTime Date { get; set; } = DateTime.SpecifyKind(start, DateTimeKind.Utc);

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public override TimeZoneInfo LocalTimeZone => Zone;
    public override DateTimeOffset GetUtcNow() => new(Date);
}
