namespace Dravik.Engine.Timing;

/// <summary>A wall clock in the caller's hand, in UTC wherever the machine stands.</summary>
public sealed class ManualDate(DateTime start) : TimeProvider
{
    public DateTime Date { get; set; } = DateTime.SpecifyKind(start, DateTimeKind.Utc);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override DateTimeOffset GetUtcNow() => new(Date);
}
