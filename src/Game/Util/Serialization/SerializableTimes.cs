namespace Dravik.Util.Serialization;

/// <summary>A moment as an author writes it, field by field.</summary>
public sealed record SerializableDateTime(
    int Year = 1, int Month = 1, int Day = 1, int Hour = 0, int Minute = 0, int Second = 0, DateTimeKind DateTimeKind = DateTimeKind.Local)
{
    public static implicit operator DateTime(SerializableDateTime date) => date.ToDateTime();

    public DateTime ToDateTime() => new(Year, Month, Day, Hour, Minute, Second, DateTimeKind);
}

public readonly record struct SerializableDateTimeMonth(int Year, int Month)
{
    /// <summary>The beginning of the month.</summary>
    public static implicit operator DateTime(SerializableDateTimeMonth month) => new(month.Year, month.Month, 1);
}

/// <summary>The sum of its fields. They begin as those of the smallest span there is, so an author gives all five.</summary>
public sealed record SerializableTimeSpan(int Days = -10_675_199, int Hours = -2, int Minutes = -48, int Seconds = -5, int Milliseconds = -477)
{
    public static implicit operator TimeSpan(SerializableTimeSpan span) => span.ToTimeSpan();

    public TimeSpan ToTimeSpan() => new(Days, Hours, Minutes, Seconds, Milliseconds);
}
