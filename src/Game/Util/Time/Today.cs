using Dravik.Engine.Timing;

namespace Dravik.Util.Time;

/// <summary>The day of the calendar. Ask anew each time: a game may stay open overnight.</summary>
public static class Today
{
    public static DateOnly Local => DateOnly.FromDateTime(TimeService.Instance.Now);

    public static DateOnly Utc => DateOnly.FromDateTime(TimeService.Instance.UtcNow);

    /// <summary>Until the player's midnight, also on a day of 23 or 25 hours.</summary>
    public static TimeSpan Left => Local.AddDays(1).ToDateTime(TimeOnly.MinValue).ToUtc() - TimeService.Instance.UtcNow;

    /// <summary>Reads a date that isn't in UTC as one in the player's time zone, which needn't be the machine's.</summary>
    public static DateTime ToUtc(this DateTime date)
    {
        if (date.Kind == DateTimeKind.Utc) return date;
        var plain = DateTime.SpecifyKind(date, DateTimeKind.Unspecified);
        return Shift(plain, -Clock.Zone.GetUtcOffset(plain), DateTimeKind.Utc);
    }

    /// <summary>A moment in UTC, as the player's clock shows it.</summary>
    public static DateTime ToLocal(this DateTime utc) =>
        Shift(utc, Clock.Zone.GetUtcOffset(DateTime.SpecifyKind(utc, DateTimeKind.Utc)), DateTimeKind.Local);

    static DateTime Shift(DateTime date, TimeSpan by, DateTimeKind kind) => new(Math.Clamp(date.Ticks + by.Ticks, 0, DateTime.MaxValue.Ticks), kind);
}
