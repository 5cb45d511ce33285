/*
 * Plays the daily race against four rivals: offer, joining, progress, result, prize and
 * notifications, with restarts, moved clocks and damaged stored values in between. Begin starts a
 * game from Setup and calls NextOccasion, which brings up the offer; Join accepts it and RankUp
 * moves the player on. Rivals move with the clock, so tests shift it instead of waiting.
 * Milestones, Notifications and Game read the running game at each use, which keeps them valid
 * after Kill or Restart.
 */
using Dravik.App.Notifications;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Meta.Events.Race;
using Dravik.Meta.Events.Race.Views;
using Dravik.Services.RemoteConfig;
using Dravik.Ui.Modals;
using Dravik.Util.Time;
using Xunit;

namespace Dravik.Tests.Meta.Events;

public sealed class DailyRaceTests
{
    const string Config = "Dravik Daily Race Config.";

    static GameContext Game => GameHost.Contexts.game;

    static bool IsOffered => ModalService.HasPopup<DailyRaceOfferView>();

    /// <summary>
    /// The player stands at index 0, the rivals behind.
    /// </summary>
    static int[] Milestones => [.. Racers.All.Select(racer => racer.dailyRaceMilestone.Value)];

    /// <summary>
    /// Narrowed to the four ids of the race, so that other scheduled notifications do not disturb
    /// the comparison.
    /// </summary>
    static int?[] Notifications => [.. NotificationService.Instance.Manager.Scheduled.Select(one => one.Id).Where(id => id is >= 1551 and <= 1554).Order()];

    [Theory]
    [InlineData(35, false)]
    [InlineData(36, true)]
    public void The_race_is_offered_from_its_level_on(int level, bool isOffered)
    {
        using var game = Begin(Setup() with { Level = level });
        Assert.Equal(isOffered, IsOffered);
    }

    [Theory]
    [InlineData("DravikDailyRace_", true, 2)]
    [InlineData("DailyRace_", false, 5)]
    public void Level_and_goal_can_come_from_outside_under_this_games_keys(string prefix, bool isOffered, int goal)
    {
        // Under the game's own prefix the values take effect, so level 10 gets an offer and the
        // goal is 2. Under the other prefix they are ignored: no offer at level 10, and a goal of
        // 5.
        var remote = new Dictionary<string, RemoteConfigEntry> { [prefix + "DailyRaceUnlockLevel"] = new("10"), [prefix + "DailyRaceMilestoneGoal"] = new("2") };
        using var game = Begin(Setup() with { Level = 10, Options = options => options with { RemoteValues = remote } });
        Assert.Equal((isOffered, goal), (IsOffered, DailyRaceService.GetGoalLevels()));
    }

    [Theory]
    [InlineData(0, 12)]
    [InlineData(13, 1)]
    [InlineData(-11, 20)]
    public void A_hard_race_outlasts_a_restart_pays_once_and_is_followed_by_one_on_the_next_local_day(double zone, int hour)
    {
        // With offsets of +13 and -11 hours, midnight in UTC and local midnight lie far apart, so
        // a day counted in UTC would show up below.
        using var game = Begin(Setup() with { Date = new(2026, 12, 31, hour, 0, 0), HoursFromUtc = zone });
        Join(game, "Difficulty3Button");
        var bar = GameHost.Find<DailyRaceBarView>()!;
        var start = bar.PlayerImage.Rect.AnchoredPosition.X;
        game.ShiftClock(TimeSpan.FromMinutes(40));
        RankUp(game, 6);
        Assert.Equal("+450", bar.RewardLabel.Text);
        // Six of ten steps are done, so the picture must have passed the middle of the bar.
        Assert.True(bar.PlayerImage.Rect.AnchoredPosition.X > start + bar.BarLength / 2);
        // Kept before the window closes, to prove that the restart brings back the same rivals.
        var (milestones, names) = (Milestones, Racers.Rivals.Select(rival => rival.dailyRacePlayerName.Value).ToArray());
        Assert.InRange(milestones[1], 3, 6);

        game.Kill();
        game.Play();
        Assert.Equal((10, 6), (DailyRaceService.GetGoalLevels(), Milestones[0]));
        Assert.Equal(names, Racers.Rivals.Select(rival => rival.dailyRacePlayerName.Value));

        // 6 + 4 reaches the goal of 10.
        RankUp(game, 4);
        game.Press("CollectButton");
        // A second go at the same button; the balance of 450 further down proves that the prize
        // was paid once.
        game.Click("CollectButton");
        game.Until(() => !ModalService.HasAnyModalUi);
        Assert.Empty(Notifications);
        Assert.Equal(["daily_race_end final_rank=1 rank_goals=10 nr_npc=4 timer_expired=False previous_rank=0"], game.Reports("daily_race_end"));

        // Comes back five minutes before the day ends, where no new race may be offered. Six
        // minutes later the next day has begun and the offer appears.
        game.Restart(after: Today.Left - TimeSpan.FromMinutes(5));
        NextOccasion(game.Play());
        Assert.Equal((450, false), (Coins, IsOffered));
        game.ShiftClock(TimeSpan.FromMinutes(6));
        NextOccasion(game);
        Assert.True(IsOffered);
    }

    [Fact]
    public void A_tie_at_the_end_of_the_time_goes_to_the_player()
    {
        using var game = Begin(Setup());
        Join(game, "Difficulty1Button");
        Racers.Rivals.First().ReplaceDailyRaceNpcIndex(0);
        game.ShiftClock(DailyRaceService.Duration - TimeSpan.FromMinutes(1));
        // One step short of the goal, so the race is not won early and is decided by the time. The
        // steps take far less than the minute that is left.
        RankUp(game, DailyRaceService.GetGoalLevels() - 1);
        // Makes sure that there really is a tie; without one, the rank below would prove nothing.
        Assert.Equal(Milestones[0], Milestones[1..].Max());

        game.ShiftClock(TimeSpan.FromMinutes(1));
        NextOccasion(game);
        Assert.Contains("final_rank=1 ", game.Reports("daily_race_end").Single());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Who_falls_short_of_the_goal_can_come_in_any_place(int difficulty)
    {
        using var game = GameHost.Start(Setup());
        var places = new SortedSet<int>();
        for (var race = 0; race < 1000; race++)
        {
            DailyRaceService.StartDailyRace(difficulty);
            // Runs through 0 up to goal - 1, so the player stays short of the goal and the rank
            // depends on how far the rivals got.
            Racers.Self.ReplaceDailyRaceMilestone(race % DailyRaceService.GetGoalLevels());
            game.ShiftClock(DailyRaceService.Duration);
            game.Frames();
            DailyRaceService.UpdateDailyRaceStatus();
            // The stored rank counts from zero, the places from one.
            places.Add(Racers.Self.dailyRaceRank.Value + 1);
        }
        Assert.Equal([1, 2, 3, 4, 5], places);
    }

    [Fact]
    public void Who_lets_the_time_run_out_is_last_and_gains_nothing_afterwards()
    {
        using var game = Begin(Setup());
        Join(game, "Difficulty1Button");
        // Six hours exceed the race's five, so the step that follows comes too late and the
        // player's milestone stays at 0.
        game.ShiftClock(TimeSpan.FromHours(6));
        RankUp(game);
        game.Press("ContinueButton");
        game.Seconds(1);

        Assert.Equal((0, 0, 5, false), (Coins, Milestones[0], Game.dailyRacePreviousRank.Value, ModalService.HasAnyModalUi));
        Assert.Contains("timer_expired=True", game.Reports("daily_race_end").Single());
    }

    [Fact]
    public void A_race_runs_on_past_midnight_and_its_result_leads_to_one_plain_offer()
    {
        using var game = Begin(Setup() with { Date = new(2026, 12, 31, 23, 0, 0), HoursFromUtc = -5 });
        Join(game, "Difficulty3Button");
        // Two hours on from 23:00 it is past midnight, but the race has used just two of its five
        // hours. The four hours added below end it.
        game.Restart(after: TimeSpan.FromHours(2));
        Assert.Equal(DailyRaceStatus.Activated, DailyRaceService.Status);

        game.ShiftClock(TimeSpan.FromHours(4));
        NextOccasion(game.Play());
        game.Press("ContinueButton");
        Join(game, "FreeButton");
        // The new race is the plain one, with a goal of 5 and a first prize of 200 instead of the
        // hard one's 10 and 450, and everybody starts at zero.
        Assert.Equal((0, 5, 200, false), (Coins, DailyRaceService.GetGoalLevels(), DailyRaceService.GetRewards()[0], ModalService.HasAnyModalUi));
        Assert.Equal([0, 0, 0, 0, 0], Milestones);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_prize_that_was_left_with_the_window_is_paid_at_the_next_start(bool isKilled)
    {
        using var game = Begin(Setup());
        Join(game, "Difficulty1Button");
        RankUp(game, 2);
        Game.ReplaceUserLevelBar(99);
        // The prize is due from here on, but nobody presses the button that collects it. Both ways
        // of closing must leave it to the next start, which pays without opening a popup.
        game.Until(() => DailyRaceService.Status == DailyRaceStatus.RewardCollected);
        if (isKilled) game.Kill();
        else game.Restart();
        NextOccasion(game.Play());

        Assert.Equal((120, false), (Coins, ModalService.HasAnyModalUi));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_refusal_eight_occasions_pass_in_silence(bool byEscape)
    {
        using var game = Begin(Setup() with
        {
            Stored = new() { ["DailyRace.StartTime"] = "2025-12-30,12:00:00", ["DailyRace.Difficulty"] = 2 },
            Config = new() { [Config + "DailyRaceOnCancelShowOfferPopupAfterMilestone"] = 8 },
        });
        if (byEscape) game.Type("", Key.Escape);
        else game.Press("DismissButton");
        game.Seconds(1);
        // Four occasions here, one at the start and three after it make the eight silent ones. The
        // ninth brings the offer.
        RankUp(game, 4);

        // The start is an occasion too.
        game.Restart();
        RankUp(game.Play(), 3);
        Assert.False(IsOffered);
        RankUp(game);
        Assert.True(IsOffered);
        Assert.Contains("result=reject start_method=free rank_goals=5", game.Reports("daily_race_popup").Single());
    }

    /// <summary>The start has spent the first step.</summary>
    [Theory]
    [InlineData(9999, 8, 7)]
    [InlineData(int.MaxValue, 8, 7)]
    [InlineData(3, 8, 2)]
    [InlineData(3, -1, null)]
    [InlineData(-1, 8, null)]
    public void No_silence_is_longer_than_the_configured_one(int stored, int configured, int? left)
    {
        // A stored 9999 is held down to the configured 8 and loses the step of the start, which
        // leaves 7; a stored 3 is below the limit and leaves 2. If either number is -1, there is
        // no silence and the component is missing, which the test reads as null.
        using var game = GameHost.Start(Setup() with
        {
            Stored = new() { [DailyRaceService.CooldownKey] = stored },
            Config = new() { [Config + "DailyRaceOnCancelShowOfferPopupAfterMilestone"] = configured },
        });
        Assert.Equal(left, Game.hasDailyRaceCoolDownMilestone ? Game.dailyRaceCoolDownMilestone.Value : null);
    }

    [Fact]
    public void Only_a_whole_video_joins_and_an_offer_left_overnight_gets_its_full_time()
    {
        using var game = Begin(Setup() with { Config = new() { [Config + "EnableDailyRaceDifficulties"] = false, [Config + "EnableDailyRaceEntryRv"] = true } });
        game.Press("RewardVideoButton");
        game.Press("GiveUpButton");
        game.Seconds(2);
        // Giving up the video neither starts the race nor takes the offer away.
        Assert.Equal((DailyRaceStatus.None, true), (DailyRaceService.Status, IsOffered));

        game.ShiftClock(TimeSpan.FromHours(20));
        game.SeeVideo("RewardVideoButton");
        Assert.Equal(DailyRaceStatus.Activated, DailyRaceService.Status);
        // The five hours run from the moment of joining, not from when the offer appeared twenty
        // hours earlier.
        Assert.InRange(DailyRaceService.TimeLeft.TotalMinutes, 299, 300);
    }

    [Fact]
    public void A_clock_that_is_set_back_makes_the_race_no_longer()
    {
        using var game = Begin(Setup());
        Join(game, "Difficulty2Button");
        // The start now lies more than three days ahead of the clock. The time left must not grow
        // by those days but stay within five hours.
        game.ShiftClock(TimeSpan.FromDays(-3.4));
        RankUp(game);

        Assert.Equal([1, 0, 0, 0, 0], Milestones);
        Assert.Equal("4h 59m", GameHost.Find<DailyRaceTimer>()!.Timer.Label.Text);
        // Even now the clock is days behind the original start, and still the race must be over
        // after five hours on it.
        game.ShiftClock(TimeSpan.FromHours(5));
        game.Frames();
        Assert.True(DailyRaceService.IsTimeUp);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Once_a_clock_that_stood_behind_is_right_again_the_race_goes_on(bool isClosed)
    {
        using var game = Begin(Setup());
        Join(game, "Difficulty3Button");
        Shift(TimeSpan.FromHours(2));
        var milestones = Milestones;
        Shift(TimeSpan.FromDays(-9));
        // While the clock is behind, a rival may stand lower than before, but not higher.
        Assert.InRange(Milestones[1], 0, milestones[1]);
        Shift(TimeSpan.FromDays(9));
        // Each of the three shifts included one step of the player, hence 3. The rivals are back
        // where they stood after the first two hours, and 300 - 120 minutes are left.
        Assert.Equal([3, .. milestones[1..]], Milestones);
        Assert.InRange(DailyRaceService.TimeLeft.TotalMinutes, 179, 180);

        void Shift(TimeSpan by)
        {
            // Moves the clock either while the game is closed or while it runs; one step of the
            // player follows in both cases.
            if (isClosed) game.Kill(after: by);
            else game.ShiftClock(by);
            RankUp(game.Play());
        }
    }

    [Theory]
    [InlineData(-5, 1, false)]
    [InlineData(1, -5, false)]
    [InlineData(-5, 1, true)]
    public void A_journey_to_another_time_zone_changes_nothing(double from, double to, bool isClosed)
    {
        using var game = Begin(Setup() with { HoursFromUtc = from });
        Join(game, "Difficulty3Button");
        // Just the zone changes, not the moment. From -5 to +1 the local time jumps six hours,
        // more than the whole race, so a race measured in local time would end here.
        game.Host.Date.Zone = TimeZoneInfo.CreateCustomTimeZone("Other", TimeSpan.FromHours(to), null, null);
        if (isClosed) game.Kill();
        RankUp(game.Play());
        Assert.Equal((DailyRaceStatus.Activated, 1), (DailyRaceService.Status, Milestones[0]));
        Assert.InRange(DailyRaceService.TimeLeft.TotalMinutes, 299, 300);
    }

    /// <summary>With the moment of a race that another version has run before.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("2025-12-20T09:00:00Z")]
    [InlineData("damaged")]
    public void A_race_of_an_older_version_goes_on(string otherStart)
    {
        using var game = GameHost.Start(Setup() with
        {
            HoursFromUtc = -5,
            ExpectsErrors = true,
            Stored = new() { ["DailyRace.Rewarded"] = 1, ["DailyRace.StartTime"] = "2026-01-01,11:00:00", ["DailyRace.StartUtc"] = otherStart },
        });
        Assert.Equal(DailyRaceStatus.Activated, DailyRaceService.Status);
        // One of the five hours is used up, whatever the second stored start says: an empty, an
        // earlier and an unreadable one must all give way to StartTime.
        Assert.InRange(DailyRaceService.TimeLeft.TotalMinutes, 239, 240);
    }

    [Fact]
    public void A_race_with_damaged_values_begins_anew_and_ends()
    {
        using var game = GameHost.Start(Setup() with
        {
            Stored = new() { ["DailyRace.Rewarded"] = 1, ["DailyRace.StartTime"] = "9999-12-31,23:00:00", ["DailyRace.Milestone.0"] = -7 },
        }).Play();
        RankUp(game);
        Assert.Equal(1, Milestones[0]);
        game.ShiftClock(TimeSpan.FromHours(5));
        RankUp(game);
        game.Until(() => DailyRaceService.Status == DailyRaceStatus.RewardCollected);
    }

    [Fact]
    public void Notifications_tell_how_things_will_stand_when_they_come()
    {
        using var game = Begin(Setup());
        Join(game, "Difficulty1Button");
        // Two steps of the player exchange both ids for their neighbours, and after a further
        // forty minutes 1551 is no longer scheduled.
        Assert.Equal([1552, 1554], Notifications);
        RankUp(game, 2);
        Assert.Equal([1551, 1553], Notifications);
        game.Restart(after: TimeSpan.FromMinutes(40));
        Assert.Equal([1553], Notifications);
    }

    [Fact]
    public void Completed_levels_count_where_that_is_configured_and_the_bar_opens_the_standings()
    {
        using var game = Begin(Setup() with { Config = new() { [Config + "UseLevelsAsMilestone"] = true } });
        Join(game, "Difficulty2Button");
        game.TakeOut();
        game.Until(() => Game.isLevelComplete);
        game.Click("RaceButton");
        game.Frames(5);
        // While a completed level is being wound up, the bar must not open the standings.
        Assert.False(ModalService.HasPopup<DailyRaceDetailPopupView>());

        NextOccasion(game);
        ModalService.CloseAllPopups();
        game.Seconds(1);
        game.Press("RaceButton");
        game.Seconds(2);

        var first = GameHost.Find<DailyRaceDetailPopupView>()!.Rows[0];
        Assert.Equal(("You", "1 rank", "+250"), (first.NameLabel.Text, first.LevelLabel.Text, first.RewardLabel.Text));
        game.Press("ContinueButton");
        game.Seconds(1);
        // With the time over, the standings still open but say that the result is yet to come;
        // opening them does not end the race.
        game.ShiftClock(DailyRaceService.Duration);
        game.Press("RaceButton");
        Assert.Equal("Time is up. The result comes with the next level.", GameHost.Find<DailyRaceDetailPopupView>()!.DescLabel.Text);
    }

    [Fact]
    public void The_standings_after_a_break_tell_who_has_overtaken_the_player()
    {
        using var game = Begin(Setup());
        Join(game, "Difficulty3Button");
        RankUp(game);
        // Four hours let the rivals pass a player with a single step, yet stay within the five, so
        // the race is still active and the player's row is the last.
        game.ShiftClock(TimeSpan.FromHours(4));
        game.Press("RaceButton");
        game.Seconds(1);
        Assert.Equal("You", GameHost.Find<DailyRaceDetailPopupView>()!.Rows[^1].NameLabel.Text);
        Assert.Equal(DailyRaceStatus.Activated, DailyRaceService.Status);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(40)]
    [InlineData(155)]
    public void A_look_at_the_standings_takes_no_notification_away(int minutes)
    {
        using var game = Begin(Setup());
        Join(game, "Difficulty3Button");
        RankUp(game);
        game.ShiftClock(TimeSpan.FromMinutes(minutes));
        game.Frames(2);
        // Copied into an array, because the live list is what the last line compares it with. The
        // two frames before let the scheduling catch up with the moved clock.
        var due = NotificationService.Instance.Manager.Scheduled.ToArray();
        game.Press("RaceButton");
        game.Seconds(1);
        Assert.Equal(due, NotificationService.Instance.Manager.Scheduled);
    }

    /// <summary>
    /// Level 36 is the first one with an offer, so tests need no other level to see it.
    /// </summary>
    static GameSetup Setup() => new() { Level = 36, With = ["Race"] };

    static GameHost Begin(GameSetup setup)
    {
        var game = GameHost.Start(setup).Play();
        NextOccasion(game);
        return game;
    }

    /// <summary>
    /// Starting the current level is an occasion on which the game may show an offer or a result;
    /// the two seconds give the popup time to come.
    /// </summary>
    static void NextOccasion(GameHost game)
    {
        LevelService.StartCurrentLevel();
        game.Seconds(2);
    }

    static void Join(GameHost game, string button)
    {
        game.Press(button);
        game.Seconds(1.5);
    }

    /// <summary>
    /// Raises the level bar one at a time with a pause after each, so that the steps are handled
    /// singly. A step also counts as an occasion for the offer.
    /// </summary>
    static void RankUp(GameHost game, int times = 1)
    {
        for (var i = 0; i < times; i++)
        {
            Game.ReplaceUserLevelBar(Game.userLevelBar.Value + 1);
            game.Seconds(0.7);
        }
    }
}
