using System.Globalization;

namespace Dravik.Util.Time;

public static class DateTimeExtensions
{
    /// <summary>Since a moment in UTC, rounded to so many decimals; a negative precision doesn't round.</summary>
    public static double SecondsSince(this DateTime time, int precision = 2)
    {
        var seconds = (TimeService.Instance.UtcNow - time).TotalSeconds;
        return precision < 0 ? seconds : Math.Round(seconds, precision);
    }

    /// <summary>Both ends count.</summary>
    public static bool IsBetween(this DateTime time, DateTime start, DateTime end) => start <= time && time <= end;

    public static string ToStringDMY(this DateTime time) => time.ToString("dd-MM-yyyy", CultureInfo.InvariantCulture);

    /// <summary>In UTC, to the millisecond.</summary>
    public static DateTime UnixTimeStampToDateTime(double unixTimeStamp) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Round(unixTimeStamp * 1000, MidpointRounding.AwayFromZero));

    /// <summary>A local time counts as if it were UTC.</summary>
    public static double DateTimeToUnixTimeStamp(this DateTime time) => (time - DateTime.UnixEpoch).TotalSeconds;
}
