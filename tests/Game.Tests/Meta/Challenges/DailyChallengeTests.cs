/*
 * Plays the daily challenges through the calendar screen, from the button on the main track to the
 * day, its win or loss and the way back. Open starts a game and waits for the calendar, Click
 * presses a button of one day, and Win plays a day to its end and returns once the calendar is up
 * again. The tests then compare the entries, the month's progress, the stored values and the
 * reports. Many of them move the clock, because the day and the month shown depend on local time.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges.Daily;
using Dravik.Meta.Currency;
using Dravik.Ui.Widgets;
using Dravik.Util.Preferences;
using Xunit;

namespace Dravik.Tests.Meta.Challenges;

public sealed class DailyChallengeTests
{
    static GameContext Game => GameHost.Contexts.game;
    /// <summary>
    /// Looked up anew at each use, so it still holds after a restart has built new objects.
    /// </summary>
    static TileButton Tile => GameHost.Find("DailyChallengesButton")!.Get<TileButton>()!;
    static DailyChallengesScreenView Calendar => GameHost.Find<DailyChallengesScreenView>()!;
    static DailyChallengeMonthProgressionView Progress => Calendar.MonthProgressionView;
    /// <summary>
    /// The newest day comes first: index 0 is tomorrow and index 1 today, except on the last day of
    /// a month, which shows no tomorrow.
    /// </summary>
    static DailyChallengeEntry[] Entries => [.. Calendar.SceneObject.GetAllInChildren<DailyChallengeEntry>()];

    /// <summary>
    /// The hour is local and both offsets put UTC on another date: 17:00 at -8 is 01:00 on the 4th,
    /// and 6:00 at +9 is 21:00 on the 2nd. The calendar must go by the local day.
    /// </summary>
    [Theory]
    [InlineData(2026, 17, -8)]
    [InlineData(2031, 6, 9)]
    public void Today_is_free_earlier_days_cost_a_whole_video_and_the_third_win_lights_a_trophy(int year, int hour, int hoursFromUtc)
    {
        using var game = Open(new() { Level = 20, Date = new(year, 3, 3, hour, 0, 0), HoursFromUtc = hoursFromUtc });
        Assert.Equal(["Tomorrow", "Today", "2", "1"], Entries.Select(entry => entry.DayLabel.Text));

        Win(game, 3, "PlayButton");
        // The win is not shown yet when the calendar opens. It is counted in during the next two
        // seconds, while the praise is on screen.
        Assert.Equal(("0", 0), (Progress.Marker.Label.Text, Progress.Bar.Value));
        Assert.Equal((true, "Well done!"), (Calendar.DayWon.SceneObject.ActiveSelf, Calendar.DayWon.Reveal.Label.Text));
        game.Seconds(2);
        // The first of four steps needs three wins, so one win fills a third of a quarter, 1/12.
        Assert.Equal(("1", 1 / 12f), (Progress.Marker.Label.Text, Progress.Bar.Value));
        Assert.False(Calendar.DayWon.SceneObject.ActiveSelf);
        Assert.Equal(["Tomorrow", "Completed", "PastDay", "PastDay"], Entries.Select(State));

        Click(game, 2, "RePlayButton");
        game.Await("GiveUpButton");
        game.Click("GiveUpButton");
        game.Seconds(2);
        // Leaving at this point must not begin the day, and day 2 still has to be won through the
        // same button below.
        Assert.True(LevelService.IsOnMainTrack);

        Win(game, 2, "RePlayButton");
        game.Seconds(2);
        Assert.DoesNotContain(Progress.Steps, step => step.IsUnlocked);
        Win(game, 1, "RePlayButton");
        game.Seconds(2);
        Assert.Equal([true, false, false, false], Progress.Steps.Select(step => step.IsUnlocked));
        Assert.Contains("win_3_1", Assert.Single(game.Reports("daily_challenge_milestone")));
        // The date is written without padding, so 3 March 2026 reads 202633. Of the days played,
        // day 3 alone is reported as unlocked by progression.
        Assert.Equal(2, game.Reports("level_").Count(line => line.Contains($"challenge_date={year}33") && line.Contains("unlock_type=progression")));
        // Daily wins neither advance the main track, which stays at 19 completed levels, nor pay
        // coins.
        Assert.Equal((19, 0), (LevelService.CompletedLevels, CurrencyService.GetGoldCurrencyBalance()));

        game.Click("BackButton");
        game.Seconds(1);
        game.Click("PauseButton");
        game.Seconds(1);
        // A few minutes have passed since the full hour, so 17:00 leaves 6h 5x. The check holds as
        // long as the play above takes less than ten minutes of game time.
        Assert.StartsWith($"{23 - hour}h 5", Tile.Caption.Label.Text);
        game.Restart();
        Assert.False(Game.isDailyChallengeNotification);
        // Moves the clock from the starting hour past midnight, where the new day brings the mark
        // back and hides the countdown.
        game.Restart(after: TimeSpan.FromHours(24 - hour));
        Assert.True(Game.isDailyChallengeNotification && !Tile.Caption.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_day_is_kept_from_its_last_block_on_and_counts_once()
    {
        using var game = Open(new() { Level = 20 });
        Click(game, 1, "PlayButton");
        game.Play().TakeOut();
        game.Until(() => Game.isLevelComplete);
        // The game is ended before the calendar returns, so the win must already have been stored
        // when the level was completed.
        game.Kill();

        // Completes the same day a second time. The marker and the stored progress must stay at 1.
        DailyChallengeService.CompleteDay(new(2026, 1, 1));
        game.Click("DailyChallengesButton");
        game.Seconds(3);
        Assert.Equal(("Completed", "1", 19), (State(Entries[1]), Progress.Marker.Label.Text, LevelService.CompletedLevels));
        Assert.False(Game.isDailyChallengeNotification);
        Assert.Equal("2026-01-01", PlayerPrefs.GetString("DailyChallenge.Notification.LastCurrentDayPlayed"));
        Assert.Equal((1, 1), (PlayerPrefs.GetInt("DailyChallenge.Level.1.1.2026"), PlayerPrefs.GetInt("DailyChallenge.Reward.CurrentProgress.2026.1")));
    }

    [Fact]
    public void A_lost_day_and_one_given_up_lead_back_to_the_calendar()
    {
        using var game = Open(new() { Level = 20, Date = new(2026, 2, 1, 12, 0, 0) });
        Click(game, 1, "PlayButton");
        game.Play().TakeOut(1);
        // Plenty of moves and half a second are left, so it is the time that ends the try.
        Game.ReplaceChallengeRemainingMovesAndTime(50, 0.5f);
        game.Await("ContinueButton");
        game.Seconds(2.5);
        game.Click("ContinueButton");
        game.Await("Day 1");

        Click(game, 1, "PlayButton");
        game.Play();
        Assert.NotNull(GameHost.Find("Flag"));
        game.Click("GiveUpButton");
        game.Await("Day 1");
        // Neither the loss nor giving up uses the day: it is still Today and still marked.
        Assert.True(LevelService.IsOnMainTrack && State(Entries[1]) == "Today" && Game.isDailyChallengeNotification);
    }

    [Fact]
    public void The_months_roll_on_at_midnight_and_keep_what_was_won_unseen()
    {
        using var game = Open(new() { Level = 20, Date = new(2027, 12, 31, 23, 59, 50), HoursFromUtc = 9 });
        // On 31 December tomorrow belongs to the next month, so there are 31 entries and the first
        // is today.
        Assert.Equal((31, "Today"), (Entries.Length, Entries[0].DayLabel.Text));
        foreach (var day in Enumerable.Range(1, 30)) DailyChallengeService.CompleteDay(new(2027, 11, day));

        // Carries the open calendar over midnight, after which January must have its tab.
        game.Seconds(10);
        Assert.Equal(["Aug", "Sep", "Oct", "Nov", "Dec", "Jan"], Calendar.MonthTabs.Tabs.Select(tab => tab.Label!.Text));
        game.Click("Jan");
        Assert.Equal(["Tomorrow", "Today"], Entries.Select(entry => entry.DayLabel.Text));

        game.Click("Nov");
        // November is left at once, before its new wins have been counted in on screen. They must
        // not show up in January's marker.
        game.Click("Jan");
        game.Seconds(3);
        Assert.Equal("0", Progress.Marker.Label.Text);
        game.Click("Nov");
        // Read without waiting: on the second visit November stands at its full progress straight
        // away.
        Assert.Equal((1, 4), (Progress.Bar.Value, Progress.Steps.Count(step => step.IsUnlocked)));
        Assert.Equal(3, game.Reports("daily_challenge_milestone").Length);
    }

    [Fact]
    public void A_game_that_stays_open_marks_the_next_day_and_opens_its_month()
    {
        using var game = OpenOnTheLastOfJanuary();
        Win(game, 31, "PlayButton");
        Assert.False(Game.isDailyChallengeNotification);
        game.Click("BackButton");
        game.Seconds(1);
        // The day changes while the calendar is closed and the game keeps running, so the mark
        // cannot come from a restart.
        game.ShiftClock(TimeSpan.FromDays(1));
        game.Click("PauseButton");
        game.Seconds(1);
        Assert.True(Game.isDailyChallengeNotification && !Tile.Caption.SceneObject.ActiveSelf);
        game.Click("DailyChallengesButton");
        game.Await("Day 1");
        Assert.Equal(["Tomorrow", "Today"], Entries.Select(entry => entry.DayLabel.Text));
    }

    [Fact]
    public void A_day_that_is_won_after_midnight_is_celebrated_in_its_own_month()
    {
        using var game = PlayPastTheLastOfJanuary();
        game.TakeOut();
        // The calendar comes back to January although it is February by now, because the win
        // belongs to the 31st.
        game.Await("Day 31");
        Assert.Equal((true, "Completed"), (Calendar.DayWon.SceneObject.ActiveSelf, State(Entries[0])));

        game.Click("BackButton");
        game.Seconds(1);
        game.Click("PauseButton");
        game.Seconds(1);
        // Opened afresh, with no win to show, the calendar goes to the current month.
        game.Click("DailyChallengesButton");
        game.Await("Day 1");
        Assert.Equal(["Tomorrow", "Today"], Entries.Select(State));
    }

    [Fact]
    public void A_day_that_is_given_up_after_midnight_leads_to_the_new_month()
    {
        using var game = PlayPastTheLastOfJanuary();
        game.Click("GiveUpButton");
        // Without a win there is nothing to celebrate in January, so the calendar opens in
        // February directly.
        game.Await("Day 1");
        Assert.Equal(["Tomorrow", "Today"], Entries.Select(State));
    }

    [Fact]
    public void The_calendar_opens_at_its_level_and_that_is_reported_once()
    {
        using var game = GameHost.Start(new() { Level = 19 });
        Assert.Null(GameHost.Find("DailyChallengesButton"));
        LevelService.StartLevel(19);
        game.Seconds(1);
        game.Restart();
        Assert.NotNull(GameHost.Find("DailyChallengesButton"));
        // The restart in between must not report the unlock again.
        Assert.Single(game.Reports("feature_unlock"), line => line.Contains("daily_challenge"));
    }

    /// <summary>
    /// The state is read from the name of the entry's last child, so it depends on the order of the
    /// children.
    /// </summary>
    static string State(DailyChallengeEntry entry) => entry.Transform.Children.Last().SceneObject.Name;

    static GameHost Open(GameSetup setup)
    {
        var game = GameHost.Start(setup);
        game.Click("DailyChallengesButton");
        game.Await("Day 1");
        return game;
    }

    static GameHost OpenOnTheLastOfJanuary() => Open(new()
    {
        Level = 20,
        Date = new(2026, 1, 31, 12, 0, 0),
        Stored = { ["Dravik.GameMechanics.TutorialSeen.rotate_blocks"] = 1 },
    });

    /// <summary>Midnight comes while the challenge of the day is played.</summary>
    static GameHost PlayPastTheLastOfJanuary()
    {
        // The day has to be running before the clock moves. Twelve hours from noon on the 31st
        // then reach midnight, and the try still belongs to January.
        var game = OpenOnTheLastOfJanuary();
        Click(game, 31, "PlayButton");
        game.Until(() => LevelService.Kind is DailyChallenge, 30);
        game.ShiftClock(TimeSpan.FromHours(12));
        return game.Play();
    }

    static void Click(GameHost game, int day, string button)
    {
        // Buttons of different days share their names and the host clicks by name, so the wanted
        // one gets a name of its own for the click. Single fails if the day has no such button or
        // two of them.
        GameHost.Find($"Day {day}")!.GetAllInChildren<UiButton>().Single(found => found.SceneObject.Name == button).SceneObject.Name = "Chosen";
        game.Click("Chosen");
        // Gives the name back, or the next search for Chosen could find this button instead.
        GameHost.Find("Chosen")!.Name = button;
    }

    static void Win(GameHost game, int day, string button)
    {
        Click(game, day, button);
        game.Until(() => LevelService.Kind is DailyChallenge, 30);
        // Collects from before the last block is taken out, so the announcement is caught even
        // though its flag is gone again by the time the calendar is up.
        var announced = Game.CreateCollector(GameMatcher.DailyChallengeCompleted);
        game.Play().TakeOut();
        game.Await("Day 1");
        Assert.Equal((1, false), (announced.Count, Game.isDailyChallengeCompleted));
    }
}
