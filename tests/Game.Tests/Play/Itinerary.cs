using Dravik.Engine.Timing;
using Dravik.Meta.BattlePass;

namespace Dravik.Tests.Play;

/// <summary>When the player comes back: mostly soon, now and then by a clock that was set back, and every few levels in another season.</summary>
sealed class Itinerary(Random random, int levelsAtAStop)
{
    /// <summary>The winter calendar, the four seasons of the pass, and gaps between them.</summary>
    static readonly (int Month, int Day)[] stops = [(12, 3), (12, 11), (12, 22), (2, 2), (2, 12), (4, 4), (5, 14), (6, 10)];

    int stop;

    public static DateTime Start => new(2026, stops[0].Month, stops[0].Day, 12, 0, 0);

    public static int StopCount => stops.Length;

    public bool IsTimeToMoveOn(int levelsWon) => levelsWon >= (stop + 1) * levelsAtAStop;

    public TimeSpan NextAbsence(int levelsWon)
    {
        if (IsTimeToMoveOn(levelsWon)) return Until(stops[++stop % stops.Length]);
        return random.Next(20) switch
        {
            0 => -Hours(72),
            1 when GameHost.Contexts.battlePass.GetFirstActiveBattlePass() is { } pass => TimeSpan.FromSeconds(pass.SecondsLeft + random.Next(-120, 120)),
            2 => Clock.UtcNow.Date.AddDays(1).AddSeconds(-random.Next(90)) - Clock.UtcNow,
            < 8 => Hours(26),
            _ => TimeSpan.Zero,
        };
    }

    TimeSpan Hours(int most) => TimeSpan.FromHours(random.NextDouble() * most);

    /// <summary>A stay that has run over the next stop's day doesn't cost a year.</summary>
    TimeSpan Until((int Month, int Day) day)
    {
        var date = new DateTime(Clock.UtcNow.Year, day.Month, day.Day) + Hours(24);
        return (date < Clock.UtcNow.AddMonths(-2) ? date.AddYears(1) : date) - Clock.UtcNow;
    }
}
