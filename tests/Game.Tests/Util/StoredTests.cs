/*
 * Checks values that outlive a game session and the clocks built on them. Each test starts a
 * GameHost, which can be given stored preferences, a date and an offset from UTC, and can then be
 * shifted, killed or restarted. Stored<T> reads one key with a fallback, while SteadyClock and
 * Recharge keep their state in a stored date, so a new instance goes on where the last one
 * stopped.
 */
using Dravik.Ecs;
using Dravik.Engine.Entities;
using Dravik.Engine.Timing;
using Dravik.Levels.Counters;
using Dravik.Monetization.Ads;
using Dravik.Util.Preferences;
using Dravik.Util.Time;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class StoredTests
{
    static readonly TimeSpan hour = TimeSpan.FromHours(1);
    static readonly Stored<DateTime?> date = new("Date");

    [Fact]
    public void A_component_is_read_once_and_written_with_each_change_until_its_game_ends()
    {
        using var game = GameHost.Start(new() { Stored = { ["Count"] = 7 } });
        var (contexts, count) = (new Contexts(), new Stored<int>("Count"));
        var systems = new Systems().Add(count.In<TotalLevelsComponent>(contexts)).CommitChanges();
        systems.Initialize();
        Assert.Equal(7, contexts.game.totalLevels.Value);
        contexts.game.ReplaceTotalLevels(8);
        systems.TearDown();
        // The systems are torn down, so removing the component now must not reach the stored
        // value.
        contexts.game.RemoveTotalLevels();
        Assert.Equal(8, count.Value);
    }

    [Fact]
    public void A_flag_survives_a_kill_in_the_frame_of_its_change()
    {
        using var game = GameHost.Start(new());
        GameHost.Contexts.app.isVibrationEnabled = false;
        // No frame runs between the change and the kill, so the flag must be stored without
        // waiting for the next one.
        game.Kill();
        Assert.False(GameHost.Contexts.app.isVibrationEnabled);
    }

    /// <summary>
    /// Each key is broken in its own way: a word for a number, a value refused by the check, a day
    /// that is not in the enum, NaN, JSON cut short, a JSON null, and a date number too large for a
    /// long. None of them throws.
    /// </summary>
    [Fact]
    public void Damage_reads_as_the_fallback()
    {
        using var game = GameHost.Start(new()
        {
            ExpectsErrors = true,
            Stored = { ["Kind"] = "three", ["Range"] = -1, ["Day"] = 9, ["Share"] = float.NaN, ["List"] = "[1,", ["Null"] = "null", ["Date"] = "99999999999999999999" },
        });
        Assert.Equal(5, new Stored<int>("Kind", 5).Value);
        Assert.Equal(5, new Stored<int>("Range", 5, value => value >= 0).Value);
        Assert.Equal(DayOfWeek.Friday, new Stored<DayOfWeek>("Day", DayOfWeek.Friday).Value);
        Assert.Equal(0.5f, new Stored<float>("Share", 0.5f).Value);
        Assert.Equal([2], new Stored<int[]>("List", [2]).Value);
        Assert.Equal([2], new Stored<int[]>("Null", [2]).Value);
        Assert.Null(new Stored<DateTime?>("Date", format: StoredFormats.BinaryDate).Value);
        // The unreadable text is put aside under a second key, so it is not lost when the fallback
        // is saved.
        Assert.Equal("[1,", PlayerPrefs.GetString("List.Damaged"));
    }

    [Fact]
    public void A_steady_clock_goes_on_when_the_machines_is_set_back_and_forgets_that_once_it_is_right()
    {
        using var game = GameHost.Start(new());
        var (start, clock) = (Clock.UtcNow, new SteadyClock(date));
        // Steps back by 1000 and 500 hours count as no time at all, so the clock reads 1, 1, 3, 3,
        // 6. The last shift brings the sum of all six to 4, the true time since the start, and the
        // clock returns to it. Select is lazy: each shift happens while the results are compared.
        Assert.Equal([1, 1, 3, 3, 6, 4], ((int[])[1, -1000, 2, -500, 3, 1498]).Select(HoursGoneAfter));
        Assert.False(date.Exists);

        double HoursGoneAfter(int hours)
        {
            game.ShiftClock(hours * hour);
            game.Frames();
            return Math.Round(clock.Since(start).TotalHours, 2);
        }
    }

    /// <summary>
    /// After 2.5 hours two units are due, and the half hour already waited counts towards the next,
    /// so 0.5 is left. 100 hours give no more than the 4 missing. A clock set back gives nothing
    /// and starts a full interval.
    /// </summary>
    [Theory]
    [InlineData(2.5, 2, 0.5)]
    [InlineData(100, 4, 0)]
    [InlineData(-100, 0, 1)]
    public void A_recharge_keeps_what_is_left_of_an_interval(double hoursAway, int units, double hoursLeft)
    {
        using var game = GameHost.Start(new());
        new Recharge(hour, date).Start();
        game.Restart(after: hoursAway * hour);
        var recharge = new Recharge(hour, date);
        Assert.Equal(units, recharge.Take(missing: 4));
        // A new instance finds nothing more to take, so the units were booked in the stored date
        // and not just in the first object.
        Assert.Equal(0, new Recharge(hour, date).Take(missing: 4));
        Assert.Equal(hoursLeft, recharge.Left.TotalHours, 2);
    }

    [Fact]
    public void Today_is_the_players_day()
    {
        using var game = GameHost.Start(new() { Date = new(2030, 12, 31, 17, 0, 0), HoursFromUtc = -8 });
        // 17:00 at eight hours behind UTC is 01:00 of the next day in UTC, so the two dates
        // differ. What is left runs to local midnight: 24 - 17 = 7 hours.
        Assert.Equal((new DateOnly(2030, 12, 31), new DateOnly(2031, 1, 1)), (Today.Local, Today.Utc));
        Assert.Equal(7, Today.Left.TotalHours, 2);
    }

    [Fact]
    public void Game_time_stands_still_during_a_break()
    {
        using var game = GameHost.Start(new()).Play();
        var (before, isRewarded) = (Clock.Time, false);
        AdService.Instance.ShowRewardedVideo(new("test", "test"), answer => isRewarded = answer);
        game.Until(() => isRewarded);
        // The whole video may add no more than a tenth of a second to game time, and the second
        // check shows that the clock runs again afterwards.
        Assert.InRange(Clock.Time - before, 0, 0.1);
        game.Seconds(1);
        Assert.InRange(Clock.Time - before, 0.9, 1.1);
    }
}
