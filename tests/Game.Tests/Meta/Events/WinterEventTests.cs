/*
 * Checks the winter calendar: when the menu speaks of it, which boxes can be opened, what they pay
 * and how the game returns to the level that was left. A test starts on a day of December with On,
 * goes to the tree with Visit or Enter and opens boxes with Open. Which boxes are due depends on
 * the clock and on the claims already stored, so tests move the clock and restart the game to tell
 * the two apart.
 */
using System.Globalization;
using System.Numerics;
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Events.DailyRewards;
using Dravik.Meta.Events.Winter;
using Dravik.Meta.Events.Winter.Views;
using Dravik.Meta.GiftBoxes;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Tests.Meta.Gifts;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Meta.Events;

public sealed class WinterEventTests
{
    static GameContext Game => GameHost.Contexts.game;

    /// <summary>
    /// The days whose boxes can be collected now, in ascending order. The result is an array of its
    /// own, so a loop over it can open boxes while the group behind it changes.
    /// </summary>
    static int[] DueDays => [.. Game.GetGroup(GameMatcher.TapToCollect).Where(box => !box.isLost).Select(box => box.assignedWinterDay.Value).Order()];

    /// <summary>
    /// Dates are local to the player. 00:30 on 1 December at 13 hours from UTC is still 30 November
    /// in UTC, yet the calendar is open; 23:30 on 26 December at -8 is already the 27th in UTC, and
    /// it is open too. News begins 7 days ahead, and with the setting of 3 it is gone on the 29th,
    /// the third day after the end.
    /// </summary>
    [Theory]
    [InlineData("2026-11-23 12:00", 0, 20, null, false)]
    [InlineData("2026-11-24 12:00", 0, 20, "Winter calendar in 7 days", false)]
    [InlineData("2026-11-30 23:30", -11, 20, "Winter calendar from tomorrow", false)]
    [InlineData("2026-12-01 00:30", 13, 20, "Open until 26 December", true)]
    [InlineData("2026-12-10 12:00", 0, 19, null, false)]
    [InlineData("2026-12-26 23:30", -8, 20, "Open until 26 December", true)]
    [InlineData("2026-12-27 00:30", 9, 20, "The winter calendar is over", false)]
    [InlineData("2026-12-29 12:00", 0, 20, null, false)]
    [InlineData("2027-01-01 12:00", 0, 20, null, false)]
    public void The_menu_goes_by_the_players_own_date_and_level(string date, double zone, int level, string? news, bool isOpen)
    {
        using var game = GameHost.Start(On(1) with
        {
            Date = DateTime.Parse(date, CultureInfo.InvariantCulture),
            HoursFromUtc = zone,
            Level = level,
            Config = new() { ["Dravik.WinterEventPostTooltipDays"] = 3 },
        });

        Assert.Equal(news, GameHost.Find<WinterEventStatusUi>()?.Title.Text);
        Assert.Equal((isOpen, isOpen), (GameHost.Find("WinterEventButton") != null, ModalService.HasPopup<WinterEventActivePopupView>()));
    }

    [Theory]
    [InlineData(11, 23, "DaysUntilStart=8")]
    [InlineData(12, 27, "DaysSinceEnded=1")]
    public void The_log_says_why_the_menu_has_no_word_of_it(int month, int day, string reason)
    {
        using var game = GameHost.Start(On(1) with { Date = new(2026, month, day, 12, 0, 0) });

        Assert.Contains(game.LogLines, line => line.EndsWith(reason, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(11, 28)]
    [InlineData(12, 10)]
    public void Who_has_taken_all_gifts_in_earlier_years_hears_no_more_of_the_calendar(int month, int day)
    {
        using var game = GameHost.Start(On(1) with { Date = new(2026, month, day, 12, 0, 0) });
        Assert.NotNull(GameHost.Find<WinterEventStatusUi>());
        foreach (var gift in Game.GetGroup(GameMatcher.WinterEventDay)) gift.isWinterRewardClaimed = true;
        // Lets the game take in the claims before it is restarted, since only stored ones can
        // silence the calendar.
        game.Frames();
        game.Restart();
        Assert.Equal((null, null), (GameHost.Find<WinterEventStatusUi>(), GameHost.Find("WinterEventButton")));
    }

    [Fact]
    public void On_the_third_three_boxes_open_without_a_video_and_the_half_played_level_waits()
    {
        using var game = GameHost.Start(On(3));
        Assert.Equal("Open 3 gifts", GameHost.Find<WinterEventActivePopupView>()!.PlayButton.Text);
        game.Press("CloseButton");
        game.Play().TakeOut(5);
        var left = GameHost.Blocks.Length;
        game.Press("PauseButton");
        game.Await("WinterEventButton");
        game.Press("WinterEventButton");
        game.Seconds(4);
        Assert.Equal([1, 2, 3], DueDays);

        game.Tap(BoxOf(5));
        game.Seconds(0.5);
        Assert.Equal("Opens on 5.12.", GameHost.Find<WinterEventUiView>()!.Tooltip.Label.Text);
        foreach (var day in DueDays) Open(game, day);
        // The box of day 2 is already open, so this tap must bring up no popup and pay nothing
        // more.
        game.Tap(BoxOf(2));
        game.Seconds(1);
        Assert.Equal((150, 25, false), (Coins, GiftBoxService.GetGiftBoxes(Game).Count, ModalService.HasAnyModalUi));
        Assert.Equal(3, game.Reports("gift_box_vrk").Length);

        game.Press("GiveUpButton");
        game.Until(() => LevelService.IsOnMainTrack);
        game.Seconds(1);
        // The level has as many blocks as when it was left, five taken out, and the visit did not
        // count as a completed level: 23 are completed before level 24.
        Assert.Equal((left, 23), (GameHost.Blocks.Length, LevelService.CompletedLevels));
        Assert.False(Game.isWinterEvent || Game.hasCameraBackgroundColorOverwrite || Game.hasCameraStartAngles || Game.hasSkinEnvironmentOverride);
    }

    [Fact]
    public void Leaving_the_tree_has_an_ad_of_its_own_and_is_no_lost_challenge()
    {
        using var game = Visit(On(3) with { Config = new() { ["Service.AndroidInterstitialAdUnitId"] = "between" } });
        // Kept before leaving, so that its state can still be read once the visit has ended.
        var challenge = ChallengeKind.Running!.Entity!;
        Assert.Equal((true, false), (GameHost.Find("Home") != null, GameHost.Find("Flag") != null));
        game.ShiftClock(TimeSpan.FromHours(1));
        game.Press("GiveUpButton");
        game.Until(() => LevelService.IsOnMainTrack, seconds: 20);
        Assert.Contains("feature=event_close ad_location=restart", Assert.Single(game.Reports("ad_show")));
        Assert.NotEqual(ChallengeState.Failed, challenge.challengeState.Value);
    }

    [Fact]
    public void Boxes_follow_the_clock_and_a_claim_lasts_through_a_crash_and_the_years()
    {
        using var game = Visit(On(2));
        game.Tap(BoxOf(2));
        while (WinterEventService.CanBeOpened(2) && !BoxOf(2).isOpened) game.Press("BoxButton");
        game.Until(() => !WinterEventService.CanBeOpened(2));
        // 365 days lead to noon on 2 December of the next year. The claim of day 2 still holds
        // there, so only day 1 is due.
        game.Kill(after: TimeSpan.FromDays(365));
        Enter(game);
        Assert.Equal(50, Coins);
        Assert.Equal([1], DueDays);

        game.ShiftClock(TimeSpan.FromHours(13));
        game.Frames(2);
        Assert.Equal([1, 3], DueDays);

        game.ShiftClock(TimeSpan.FromDays(-2));
        game.Frames(2);
        // The clock is back at 01:00 on 1 December, so day 2 lies ahead again; being claimed
        // already, its box shows no tooltip with an opening date.
        game.Tap(BoxOf(2));
        game.Seconds(0.5);
        Assert.Equal(0, GameHost.Find<WinterEventUiView>()!.Tooltip.Group.Alpha);
        game.ShiftClock(TimeSpan.FromDays(-1));
        game.Frames(2);
        Assert.Empty(DueDays);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_ends_in_the_frame_of_the_gift_pays_it_once(bool isKilled)
    {
        using var game = Visit(On(2));
        game.Host.MovePointer(Game.camera.Value.WorldToScreenPoint(BoxOf(2).view.Value.sceneObject.Transform.Position).AsVector2());
        game.Host.Press();
        // Stops in the first frame in which the reward is owed, before the test has seen it paid.
        // Whether the game is killed or restarted here, the 50 coins must arrive once and only day
        // 1 stay due.
        game.Until(() => RewardService.Owed.Count > 0);
        if (isKilled) game.Kill();
        else game.Restart();
        Enter(game);
        Assert.Equal((50, 1), (Coins, Assert.Single(DueDays)));
    }

    [Fact]
    public void A_day_gives_its_skin_unless_it_is_owned_and_the_pool_is_tried_once_a_day()
    {
        string skin;
        using (GameHost.Start(On(1))) skin = SkinService.GetLockedSkinEntities(SkinUnlockType.Money)[^1].skinId.Value;
        object Day(int day) => new { Day = day, SkinId = skin, UnlockType = "Disabled", CoinFallbackAmount = 7 };
        using var game = Visit(On(4) with { Config = new() { ["Dravik.WinterEventDayRewards"] = new[] { Day(1), Day(2), Day(3) }, ["Dravik.WinterRewardUnlockTypes"] = new[] { "GiftBox" } } });
        var pool = SkinService.GetLockedSkins(SkinUnlockType.GiftBox).Length;

        foreach (var day in DueDays) Open(game, day);

        // Day 1 gives the skin. Days 2 and 3 name the same one, now owned: one of them takes a
        // skin from the pool and the other falls back to 7 coins, as the pool is tried only once
        // on a day. Day 4 has no entry of its own and pays the usual 50.
        Assert.Equal((true, pool - 1, 7 + 50), (GiftSteps.Owns(skin), SkinService.GetLockedSkins(SkinUnlockType.GiftBox).Length, Coins));
    }

    [Fact]
    public void The_reminder_comes_once_a_day_and_never_over_the_daily_reward()
    {
        using (var game = GameHost.Start(On(3)))
        {
            game.Press("CloseButton");
            game.Play().Press("PauseButton");
            game.Seconds(2);
            Assert.False(ModalService.HasPopup<WinterEventActivePopupView>());
            game.ShiftClock(TimeSpan.FromDays(1));
            game.Seconds(1);
            Assert.True(ModalService.HasPopup<WinterEventActivePopupView>());
        }
        // The game above is disposed first, because the running game is reached through statics
        // that both would share.
        using var both = GameHost.Start(On(3) with { With = ["Winter", "DailyRewards"] });
        both.Restart(after: TimeSpan.FromDays(1));
        Assert.Equal((true, false), (ModalService.HasModal<DailyRewardScreenView>(), ModalService.HasPopup<WinterEventActivePopupView>()));
    }

    static GameSetup On(int day) => new() { Level = 24, With = ["Winter"], Date = new(2026, 12, day, 12, 0, 0) };

    static GameHost Visit(GameSetup setup) => Enter(GameHost.Start(setup));

    /// <summary>
    /// Needs the popup of the calendar to be open, since its button leads to the tree; the seconds
    /// cover the way there.
    /// </summary>
    static GameHost Enter(GameHost game)
    {
        game.Press("PlayButton");
        game.Seconds(4);
        return game;
    }

    /// <summary>
    /// Also finds boxes that are opened or not yet due, but fails unless exactly one box that is
    /// not lost belongs to the day.
    /// </summary>
    static GameEntity BoxOf(int day) => Game.GetGroup(GameMatcher.AssignedWinterDay).Single(box => box.assignedWinterDay.Value == day && !box.isLost);

    static void Open(GameHost game, int day)
    {
        game.Tap(BoxOf(day));
        game.Await("BoxButton");
        game.OpenEarnedBox();
        game.Seconds(3);
    }
}
