namespace Dravik.Util.Time;

public static class TimeSpanExtensions
{
    /// <summary>So many seconds as a span of whole milliseconds.</summary>
    public static TimeSpan ToSeconds(this double seconds) => TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));

    /// <inheritdoc cref="ToSeconds(double)"/>
    public static TimeSpan ToSeconds(this float seconds) => ((double)seconds).ToSeconds();

    public static TimeSpan Min(this TimeSpan a, TimeSpan b) => a < b ? a : b;
    public static TimeSpan Max(this TimeSpan a, TimeSpan b) => a > b ? a : b;
}
