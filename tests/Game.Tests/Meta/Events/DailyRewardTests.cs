/*
 * Plays the daily reward calendar in a simulated game and checks what it pays, when a new day
 * counts and what survives a restart. A test starts a GameHost from Setup, moves the clock with
 * Restart or ShiftClock, takes the waiting rewards with Claim and compares streak, coins and
 * screen. The streak follows the days on which the game is started, not the claims, so the clock
 * has to move before the next reward can be expected.
 */
using System.Globalization;
using System.Numerics;
using Dravik.App.Notifications;
using Dravik.Levels.Flow;
using Dravik.Meta.Events.DailyRewards;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Tests.Play;
using Dravik.Ui.Modals;
using Dravik.Util.Time;
using Xunit;
using static Dravik.Tests.Meta.Challenges.ChallengeSteps;

namespace Dravik.Tests.Meta.Events;

public sealed class DailyRewardTests
{
    const string Config = "Dravik DailyRewardsConfig.";
    static readonly TimeSpan day = TimeSpan.FromDays(1);

    static GameSetup Setup => new() { Level = 5, With = ["DailyRewards"], Date = new(2026, 12, 27, 12, 0, 0) };
    static bool IsOpen => ModalService.HasPopup<DailyRewardScreenView>();
    static int Streak => DailyRewardsService.Streak;
    static int SkinsForMoney => SkinService.GetLockedSkins(SkinUnlockType.Money).Length;
    static IReadOnlyList<DailyRewardButtonBaseView> Days => GameHost.Find<DailyRewardsView>()!.Days;

    [Fact]
    public void Eight_days_with_gaps_bring_coins_then_a_skin_then_the_first_day_again()
    {
        using var game = GameHost.Start(Setup);
        var (skins, next) = (SkinsForMoney, SkinService.GetLockedSkinEntities(SkinUnlockType.Money)[0]);
        // Each pair holds the coins of a claim and the days until the next start. Gaps of 3, 40
        // and 2 days still lead to the very next reward, so missed days neither reset the calendar
        // nor skip a part of it. The seventh claim brings the skin and therefore 0 coins.
        foreach (var (coins, gap) in ((int, int)[])[(50, 1), (75, 3), (100, 1), (125, 40), (150, 1), (200, 2), (0, 1), (50, 0)])
        {
            Assert.Equal(coins, Claim(game));
            Assert.False(IsOpen || GameHost.Contexts.gameState.isPause);
            Assert.Equal(coins == 0, GameHost.Find("Custom SkinScreen") != null);
            if (coins == 0) Assert.Equal(next.skinId.Value, Game.GetEntityWithSkinSelected(next.skinType.Value)!.skinSelected.Id);
            game.Restart(gap * day);
        }

        Assert.Equal((false, 1, skins - 1), (IsOpen, Streak, SkinsForMoney));
        Assert.Equal(7, game.Reports("currency_receive location=daily_reward").Length);
    }

    [Fact]
    public void Two_days_that_wait_are_paid_by_one_click_and_only_once()
    {
        using var game = GameHost.Start(Setup);
        game.Restart();
        Assert.Equal((true, 1), (IsOpen, Streak));
        game.Restart(day);
        Assert.Equal([DayState.Claimable, DayState.Claimable, DayState.Locked], Days.Take(3).Select(view => view.State));

        game.Click("ClaimButton");
        Assert.Equal([DayState.Claimed, DayState.Claimed, DayState.Locked], Days.Take(3).Select(view => view.State));
        // Killed straight after the click, the game must come back with 50 + 75 = 125 coins, so
        // the payment must not depend on the game running on.
        game.Kill();
        Assert.Equal((125, false), (Coins, IsOpen));
    }

    /// <summary>
    /// The date is the player's local time. At 9 hours from UTC, 08:50 on 1 January is 23:50 UTC on
    /// 31 December, so an hour later a second day has begun; 23:50 local is 14:50 UTC, and an hour
    /// more changes nothing.
    /// </summary>
    [Theory]
    [InlineData(0, "2026-12-31 23:50", 0.1, 1)]
    [InlineData(0, "2026-12-31 23:50", 0.2, 2)]
    [InlineData(9, "2026-12-31 23:50", 1, 1)]
    [InlineData(9, "2027-01-01 08:50", 1, 2)]
    [InlineData(-8, "2026-12-31 23:50", 1, 1)]
    [InlineData(-8, "2026-12-31 15:50", 1, 2)]
    public void A_day_begins_at_midnight_in_UTC(double hoursFromUtc, string date, double hoursLater, int streak)
    {
        using var game = GameHost.Start(Setup with { HoursFromUtc = hoursFromUtc, Date = DateTime.Parse(date, CultureInfo.InvariantCulture) });
        game.Restart(TimeSpan.FromHours(hoursLater));

        Assert.Equal(streak, Streak);
    }

    [Fact]
    public void A_clock_that_is_set_back_brings_nothing_and_holds_nothing_up()
    {
        using var game = GameHost.Start(Setup);
        Claim(game);
        game.Restart(-400 * day);
        Assert.Equal((1, false), (Streak, IsOpen));

        // This is still 399 days before the first claim, yet it counts as the next day, so the
        // calendar must not wait for the clock to catch up.
        game.Restart(day);
        Assert.Equal(75, Claim(game));
    }

    [Fact]
    public void A_night_spent_minimised_costs_no_day()
    {
        using var game = GameHost.Start(Setup);
        game.Host.Minimise(true);
        game.ShiftClock(day);
        game.Host.Minimise(false);
        game.Seconds(1);
        game.Restart();

        Assert.Equal(2, Streak);
    }

    /// <summary>
    /// With the level equal to the minimum, days are counted but the screen stays shut; a minimum
    /// of -1 stops the count as well. ForceTomorrow makes each start a new day, so three starts
    /// give 3 although the clock moved by only one day.
    /// </summary>
    [Theory]
    [InlineData(4, 4, false, 2, false)]
    [InlineData(5, -1, false, 0, false)]
    [InlineData(5, 4, true, 3, true)]
    public void Days_add_up_as_the_configuration_says(int level, int minLevel, bool forceTomorrow, int streak, bool isOpen)
    {
        using var game = GameHost.Start(Setup with { Level = level, Config = new() { [Config + "MinLevel"] = minLevel, [Config + "ForceTomorrow"] = forceTomorrow } });
        game.Restart(day);
        game.Restart();

        Assert.Equal((streak, isOpen), (Streak, IsOpen));
    }

    [Fact]
    public void The_calendar_begins_anew_only_when_all_is_taken_and_coins_stand_in_for_a_skin()
    {
        using var game = GameHost.Start(Setup with { Stored = new() { [DailyRewardsService.StreakKey] = 7 } });
        foreach (var skin in SkinService.GetLockedSkinEntities(SkinUnlockType.Money)) skin.isSkinUnlocked = true;
        // The start has raised the stored 7 to 8. The claim pays 50 + 75 + 100 + 125 + 150 + 200 =
        // 700 for six days and 300 in place of the skin, as none is left. The tuple reads the
        // streak before Claim can change it.
        Assert.Equal((8, 700 + 300), (Streak, Claim(game)));

        game.Restart(day);
        // The eighth day has become the first of the new calendar and was still unpaid, so this
        // claim brings 50 + 75.
        Assert.Equal((2, 125), (Streak, Claim(game)));
    }

    [Fact]
    public void The_days_skin_is_none_that_a_rank_has_won_already()
    {
        using var game = GameHost.Start(Setup with { Stored = new() { [DailyRewardsService.StreakKey] = 6 } });
        game.Frames(5);
        var promised = SkinService.GetLockedSkinEntities(SkinUnlockType.Money)[0];
        RewardService.Owe(new SkinReward(promised.skinId.Value, 25), new("rank"));
        var skins = SkinsForMoney;
        Claim(game);
        Assert.Equal((false, skins - 1), (promised.isSkinUnlocked, SkinsForMoney));
    }

    [Fact]
    public void The_reminder_is_for_the_morning_of_the_next_day_in_UTC()
    {
        using var game = GameHost.Start(Setup with { HoursFromUtc = 2, Date = new(2027, 1, 1, 1, 30, 0) });
        Claim(game);

        var reminder = Assert.Single(NotificationService.Instance.Manager.Scheduled, notification => notification.Id == 160);
        // 01:30 at two hours from UTC is 23:30 UTC on 31 December, so the next UTC day is 1
        // January.
        Assert.InRange(reminder.DeliveryTime!.Value.ToUtc(), new(2027, 1, 1, 8, 30, 0), new DateTime(2027, 1, 1, 8, 30, 30));
    }

    [Fact]
    public void A_day_that_is_its_own_button_pays_once_and_only_when_it_waits()
    {
        var reward = new { Kind = "Coin", Amount = 40, Asset = "DailyRewardButton" };
        using var game = GameHost.Start(Setup with { Config = new() { [Config + "Rewards"] = new[] { reward, reward }, [Config + "MaxElementsPerRow"] = 0 } });
        // Clicks both days twice: the first pays its 40 once, and the second, whose day has not
        // come, pays nothing.
        foreach (var view in Days.Concat(Days)) game.Click(view.Transform.Position.AsVector2());

        Assert.Same(Days[0].Transform.Parent, Days[1].Transform.Parent);
        Assert.Equal((40, 0), (Coins, Claim(game)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void A_careless_player_gets_through_the_screen(int streak)
    {
        using var game = GameHost.Start(Setup with { Stored = new() { [DailyRewardsService.StreakKey] = streak } });
        var player = new AutoPlayer(game, new(streak));
        // After 2000 acts the test fails and prints the player's memory instead of running for
        // ever.
        for (var patience = 2000; LevelService.CompletedLevels < Setup.Level; patience--)
        {
            Assert.True(patience > 0, string.Join("\n", player.Memory));
            player.Act();
        }

        Assert.True(DailyRewardsService.HasTakenAll(streak + 1));
    }

    /// <returns>The coins that it brought.</returns>
    static int Claim(GameHost game)
    {
        var before = Coins;
        game.Await("ClaimButton");
        game.Click("ClaimButton");
        game.Seconds(2.5);
        return Coins - before;
    }
}
