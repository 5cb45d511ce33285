/*
 * Follows a battle pass through its life: the season that opens it, its intro, its countdown, its
 * end and the claims after it. PassSteps supplies the shared steps and shortcuts such as Start,
 * Pass, Progress and StateOf. Time is the main input: ShiftClock moves the clock under a running
 * game, while Restart and Kill can move it between two sessions. The tests then read the entity,
 * the screen, the scheduled notifications and the reports, which have to agree on whether the pass
 * still runs.
 */
using System.Globalization;
using Dravik.App.Notifications;
using Dravik.Composition;
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass;
using Dravik.Meta.BattlePass.Seasons;
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Meta.BattlePass.Track;
using Dravik.Meta.BattlePass.Views;
using Dravik.Meta.Modes;
using Dravik.Meta.Rank;
using Dravik.Meta.Skins;
using Dravik.Services.RemoteConfig;
using Dravik.Tests.Meta.Challenges;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;
using Dravik.Util.Time;
using Xunit;

using static Dravik.Tests.Meta.BattlePass.PassSteps;

namespace Dravik.Tests.Meta.BattlePass;

public sealed class BattlePassLifeTests
{
    /// <summary>
    /// Limits the scheduled notifications to the ids from 3000 to 3039 and sorts them, so that
    /// other reminders and the order of scheduling do not matter.
    /// </summary>
    static IEnumerable<int?> Notifications => NotificationService.Instance.Manager.Scheduled.Select(one => one.Id).Where(id => id is >= 3000 and < 3040).Order();

    [Fact]
    public void A_pass_begins_with_level_25_introduces_itself_once_and_keeps_its_time()
    {
        using var game = GameHost.Start(new() { Level = 24, With = ["Pass"] }).Play();
        Assert.Null(Passes.GetFirstActiveBattlePass());
        // Levels are started by an index from zero, so 24 is level 25, the first with a pass.
        LevelService.StartLevel(24);
        game.Until(() => ModalService.HasAnyModalUi);
        // The level's lesson comes first.
        ModalService.CloseAllPopups();
        game.Until(() => GameHost.Find<BattlePassIntroPopup>() != null);
        game.Seconds(1);
        game.Host.PressKey(Key.Escape);
        game.Frames(6);
        var track = GameHost.Find<BattlePassMainScreenView>()!;
        // The track opens scrolled to one end and glides to the first step, so the position is
        // read twice, at 1 and then at 0.
        Assert.Equal(1, track.Scroll.NormalizedPosition.Y, 0.01);
        game.Seconds(1.5);
        Assert.Equal((0, "Step 1", "0 / 10"), (MathF.Round(track.Scroll.NormalizedPosition.Y, 2), track.LevelLabel.Text, track.ProgressLabel.Text));
        game.Escape();
        // The pass lasts 168 hours. A few seconds have gone, so the caption has already dropped
        // from 7 days to 6d 23h.
        Assert.Equal(("6d 23h", false), (Button!.Caption.Label.Text, ModalService.HasAnyModalUi));
        Assert.Equal([3030, 3031, 3032], Notifications);

        game.Restart(after: TimeSpan.FromHours(13));
        game.Play().Seconds(2);
        // Thirteen hours later 6 days and 11 hours remain, less the seconds played, which shows as
        // 6d 10h. No popup is open, as the intro was stored as seen.
        Assert.Equal(("6d 10h", false), (Button!.Caption.Label.Text, ModalService.HasAnyModalUi));
        Assert.Equal([3031, 3032], Notifications);
        Assert.Contains("total_hours=168 event_complete_ts=-1 total_pp_levels=20 event_status=start is_premium=False", Assert.Single(game.Reports("battle_pass_main")));
    }

    /// <summary>
    /// The number in an id is the day its window opens: Valentine is missing at 23:59 on 7 February
    /// and there a minute later. Windows may cross the new year, so the pass of 17 December 2026
    /// still runs on 29 January 2027.
    /// </summary>
    [Theory]
    [InlineData("2026-02-07 23:59", null)]
    [InlineData("2026-02-08 00:00", "Valentine2023.20260208")]
    [InlineData("2026-03-15 00:01", null)]
    [InlineData("2028-04-16 12:00", "Easter2023.20280324")]
    [InlineData("2026-07-15 12:00", null)]
    [InlineData("2026-07-20 12:00", "Vad.20260720")]
    [InlineData("2031-12-07 23:00", "Vad.20310930")]
    [InlineData("2027-01-29 12:00", "Xmas2022.20261217")]
    public void The_seasons_come_round_every_year(string date, string? id)
    {
        using var game = GameHost.Start(new() { Level = 25, With = ["Pass"], Date = DateTime.Parse(date, CultureInfo.InvariantCulture) });
        // SingleOrDefault throws when two passes are active, so the table also proves that seasons
        // do not overlap on these dates.
        Assert.Equal(id, Passes.GetAllBattlePasses().SingleOrDefault(pass => pass.isBattlePassActive)?.Config.Id);
    }

    [Fact]
    public void A_pass_goes_on_into_the_new_year_and_next_December_its_skins_pay_coins()
    {
        using var game = GameHost.Start(new() { Level = 26, With = ["Pass"], Date = new(2025, 12, 30), Stored = { [Id + "_WasMainScreenSeenKey"] = 1 } }).Play();
        // Pays for the first level with 3 tokens to spare, which gives the progress (1, 3) that
        // must survive the new year.
        game.Give(Pass.Config.Levels[0].LevelUpCost + 3);
        ClaimSkin();
        Assert.Equal((0, true), (Coins, GameHost.Contexts.game.GetEntityWithSkinId("Christmas22.Snowflakes")!.isSkinUnlocked));

        game.Kill(after: TimeSpan.FromDays(3));
        Assert.Equal((Id, (1, 3), RewardState.Claimed), (Pass.Config.Id, Progress, StateOf(BattlePassTrackType.Premium, 1)));

        // From 30 December 2025, 3 and then 355 days lead to 23 December 2026, inside the next
        // Christmas window. That pass has its own id and so begins at (0, 0).
        game.Restart(after: TimeSpan.FromDays(355));
        Assert.Equal(("Xmas2022.20261217", (0, 0), true), (Pass.Config.Id, Progress, Pass.isBattlePassActive));
        // Marks the new pass as introduced, so that its intro does not open over the track.
        Pass.isBattlePassScreenSeen = true;
        game.Play().Give(Pass.Config.Levels[0].LevelUpCost);
        // The skin was unlocked last year, so the same reward now pays 150 coins instead.
        Assert.Equal(("+150", 150), (ClaimSkin(), Coins));

        // Opens the first premium reward by a video and returns the text of what the box revealed,
        // which is an amount when coins are paid.
        string ClaimSkin()
        {
            game.OpenTrack();
            game.Watch("PremiumReward1");
            game.Seconds(2);
            return GameHost.Find<MysteryBoxPopupView>()!.Reveal.Label.Text;
        }
    }

    [Fact]
    public void A_pass_that_was_left_for_longer_than_its_window_still_reports_its_end_once()
    {
        using var game = Start();
        game.Give(100_000);
        game.Restart(after: TimeSpan.FromDays(500));
        game.Restart();
        // The first report is the one from the start and is skipped. Exactly one may follow,
        // although the game was restarted twice after the end.
        Assert.EndsWith("event_status=complete is_premium=False", Assert.Single(game.Reports("battle_pass_main event_id=XmasPass").Skip(1)));
    }

    [Fact]
    public void A_running_pass_outlasts_its_window()
    {
        var end = new DateTime(2026, 2, 22);
        // On 20 February the Christmas window is over, so only the stored end and the mark of the
        // last session can keep this pass running for its two remaining days.
        using var game = GameHost.Start(new()
        {
            Level = 26,
            With = ["Pass"],
            Date = end.AddDays(-2),
            Stored = { [$"BattlePass.{Id}.End"] = $"{(long)(end - DateTime.UnixEpoch).TotalSeconds}", [$"BattlePass.{Id}.WasActiveLastSession"] = 1 },
        });
        Assert.Equal((Id, true), (Pass.Config.Id, Pass.isBattlePassActive));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_damaged_end_holds_up_neither_the_pass_nor_the_next_one(int wasActive)
    {
        // The stored end lies about 2,695 days after the stored start, far beyond the seven days a
        // pass lasts. With the mark of the last session the pass runs, but it is over 8 days
        // later. Without the mark it does not run at all, and in both cases next year's pass must
        // open.
        using var game = GameHost.Start(new()
        {
            Level = 26,
            With = ["Pass"],
            Stored =
            {
                [$"BattlePass.{Id}.Start"] = "1767139200",
                [$"BattlePass.{Id}.End"] = "2000000000",
                [$"BattlePass.{Id}.WasActiveLastSession"] = wasActive,
            },
        });
        Assert.Equal(wasActive == 1, Pass.isBattlePassActive);
        game.Restart(after: TimeSpan.FromDays(8));
        Assert.False(Pass.isBattlePassActive);
        game.Restart(after: TimeSpan.FromDays(350));
        Assert.Equal(("Xmas2022.20261217", true), (Pass.Config.Id, Pass.isBattlePassActive));
    }

    [Fact]
    public void A_pass_that_began_by_a_wrong_clock_ends_after_its_time()
    {
        using var game = Start();
        // The clock falls back 30 days, and the pass counts on from there. Five days later it
        // still runs. Seven more make twelve, which ends it, though the clock is still 18 days
        // behind where it began.
        game.ShiftClock(TimeSpan.FromDays(-30));
        game.Seconds(1);
        game.ShiftClock(TimeSpan.FromDays(5));
        game.Restart();
        Assert.True(Pass.isBattlePassActive);
        game.ShiftClock(TimeSpan.FromDays(7));
        game.Seconds(1);
        Assert.False(Pass.isBattlePassActive);
    }

    /// <summary>
    /// The flags tell whether the game is closed while the clock jumps back and while it jumps
    /// forward again, since both a running game and a fresh start must cope with each jump.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Once_a_clock_that_stood_behind_is_right_again_pass_and_booster_go_on(bool isClosedBefore, bool isClosedAfter)
    {
        using var game = Start();
        BattlePassTokensBoosterSystem.Start(Pass, TimeService.Instance.UtcNow);
        Shift(TimeSpan.FromHours(1), isClosed: false);
        Shift(TimeSpan.FromDays(-9), isClosedBefore);
        Assert.Equal((true, true), (Pass.isBattlePassActive, Pass.hasBattlePassTokensBooster));
        // Nine days are more than the pass lasts, so counting this jump as time passed would end
        // it. Only the first hour may count: 167 of 168 hours remain, and one of the booster's
        // two. The 30 seconds allow for time played.
        Shift(TimeSpan.FromDays(9), isClosedAfter);
        Assert.Equal((true, true), (Pass.isBattlePassActive, Pass.hasBattlePassTokensBooster));
        Assert.InRange(Pass.SecondsLeft, 167 * 3600 - 30, 167 * 3600);
        Assert.InRange(Pass.battlePassTokensBoosterCountdown.Value, 3600 - 30, 3600);

        // The second afterwards gives the running systems time to notice the new clock.
        void Shift(TimeSpan by, bool isClosed)
        {
            if (isClosed) game.Kill(after: by);
            else game.ShiftClock(by);
            game.Seconds(1);
        }
    }

    [Fact]
    public void A_game_that_starts_with_the_clock_in_the_seasons_window_before_keeps_the_pass()
    {
        using var game = GameHost.Start(new() { Level = 26, With = ["Pass"], Date = new(2026, 7, 20) });
        // Twelve days back is 8 July, before the day on which this pass opened, yet the pass
        // already begun has to stay the active one.
        game.Kill(after: TimeSpan.FromDays(-12));
        Assert.Equal("Vad.20260720", Passes.GetFirstActiveBattlePass()?.Config.Id);
    }

    [Fact]
    public void The_intro_waits_for_the_main_track()
    {
        using var game = Start(null, "Endless");
        EndlessService.StartEndlessMode();
        game.Seconds(3);
        // Makes the intro due again while endless mode runs. It must stay away there and come as
        // soon as a level of the main track starts.
        Pass.isBattlePassScreenSeen = false;
        ModalService.CloseAllPopups();
        game.Seconds(2);
        Assert.Null(GameHost.Find<BattlePassIntroPopup>());
        LevelService.StartCurrentLevel();
        game.Until(() => GameHost.Find<BattlePassIntroPopup>() != null);
    }

    [Fact]
    public void Who_has_claimed_all_is_reminded_of_none()
    {
        using var game = Start();
        game.Give(100_000);
        game.Seconds(1);
        // Collects through the service instead of the screen, so that no popup is involved. With
        // nothing left to claim, the reminders 3031 and 3032 have to go.
        foreach (var reward in Passes.GetBattlePassNonEmptyRewards(Id)) BattlePassService.Instance.Collect(reward, default);
        game.Frames(2);
        Assert.True(Pass.areBattlePassAllRewardsClaimed);
        Assert.Equal([3030], Notifications);
    }

    [Fact]
    public void Sleep_past_the_end_leads_to_the_last_chance_where_buying_pays_everything_once()
    {
        using var game = Start(SellAll);
        game.Give(10);
        game.OpenTrack();
        game.Click("FreeReward1");
        game.ShiftClock(TimeSpan.FromDays(7.5));
        game.Seconds(1);
        // Half a day past the seven, just under 12 hours remain (43,200 seconds), so the last
        // chance lasts one day. The pass counts as active throughout it.
        Assert.True(Pass is { isBattlePassLastChance: true, isBattlePassActive: true, SecondsLeft: > 43_000 and < 43_200 });
        game.Escape();
        Assert.True(Button!.Mark.Active);

        game.PressAtRest("BattlePassButton");
        game.PressAtRest("PurchaseButton");
        Assert.True(Pass.isBattlePassLastChanceSeen);
        game.PressAtRest("GetButton");
        game.PressAtRest("PlayButton");
        game.Seconds(1);

        var rewards = Passes.GetBattlePassNonEmptyRewards(Id).ToList();
        // The free reward claimed before the end is among these, so equal counts mean that the
        // purchase paid the others and did not pay that one again.
        Assert.Equal(rewards.Count, game.Reports("reward_claim").Length);
        Assert.All(rewards.Select(reward => reward.battlePassRewardData.Value).OfType<SkinBattlePassRewardConfiguration>(), skin =>
            Assert.True(GameHost.Contexts.game.GetEntityWithSkinId(skin.SkinId) is { isSkinUnlocked: true, skinUnlockType.Value: SkinUnlockType.Xmas2022 }));
        Assert.Equal((false, false, null), (Pass.isBattlePassActive, ModalService.HasAnyModalUi, Button));
        Assert.Empty(Notifications);

        var coins = Coins;
        game.Kill();
        // A new session must neither pay again nor revive the pass, so the coins are compared with
        // those from before the quit.
        Assert.Equal((coins, false, true), (Coins, Pass.isBattlePassActive, Pass.areBattlePassAllRewardsClaimed));
        // The pattern matches exactly two reports, the start and the end. Any other count yields
        // an empty text, which fails the check.
        Assert.EndsWith("event_status=complete is_premium=True", game.Reports("battle_pass_main") is [_, var end] ? end : "");
    }

    [Fact]
    public void A_pass_that_ends_under_its_open_track_says_so_and_still_stores_a_claim()
    {
        using var game = Start();
        game.Give(10);
        game.OpenTrack();
        Assert.Null(GameHost.Find("GetAllRewardsButton"));
        game.ShiftClock(TimeSpan.FromDays(7));
        game.Seconds(1);
        Assert.Equal(("This season is over", null),
            (GameHost.Find<BattlePassMainScreenView>()!.SceneObject.GetInChildren<Tag>()!.Label.Text, GameHost.Find("GetTokensBoosterButton")));
        // The reward was earned before the end, so the open track still lets it be claimed. The 30
        // coins after the restart show that the claim was stored.
        game.Click("FreeReward1");

        // Setting the clock back to the time of the pass must not open it again or add a third
        // report.
        game.Restart(after: TimeSpan.FromDays(-7));
        Assert.Equal((false, RewardState.Claimed, 30), (Pass.isBattlePassActive, StateOf(BattlePassTrackType.Free, 1), Coins));
        Assert.Equal(2, game.Reports("battle_pass_main").Length);
    }

    [Fact]
    public void A_clock_set_back_makes_nothing_longer_and_a_shortened_countdown_ends_the_pass()
    {
        using var game = Start(SellAll);
        BattlePassTokensBoosterSystem.Start(Pass, TimeService.Instance.UtcNow);
        var left = Pass.SecondsLeft;
        game.ShiftClock(TimeSpan.FromDays(-365));
        game.Frames(2);
        // A year back changes neither countdown: the pass keeps its seconds and the booster its
        // full two hours. The next jump of two hours, counted from the earlier clock, uses up the
        // booster.
        Assert.Equal((left, 7200), (Pass.SecondsLeft, Pass.battlePassTokensBoosterCountdown.Value));
        game.ShiftClock(TimeSpan.FromHours(2));
        new XmasCheats().SetCountdownToAFewSeconds();
        game.Seconds(10.1);
        Assert.Equal((false, false), (Pass.hasBattlePassTokensBooster, Pass.isBattlePassActive));
    }

    [Fact]
    public void Damaged_progress_is_made_sound_and_a_reloaded_game_has_each_pass_once()
    {
        // Stores a level and a token amount below zero, and a reward state of 7. The game has to
        // read them as an untouched start: 12 tokens then buy level 1 for 10 and leave 2.
        using var game = Start(setup =>
        {
            setup.Stored[$"BattlePass.{Id}.Level"] = -1;
            setup.Stored[$"{Id}_TokenAmount"] = -5;
            setup.Stored[$"BattlePass.{Id}.0.Reward.0.State"] = 7;
        });
        game.Give(12);
        game.OpenTrack();
        new DravikCheats().Dravik();
        game.Seconds(4);
        // The counts would grow if loading again added the passes or rewards a second time. Twenty
        // levels on two tracks make the 40 rewards.
        Assert.Equal((4, 40, true), (Passes.GetAllBattlePasses().Count, Passes.GetBattlePassRewards(Id).Count(), Pass.isBattlePassActive));
        Assert.Equal(((1, 2), RewardState.Claimable), (Progress, StateOf(BattlePassTrackType.Free, 1)));
    }

    [Fact]
    public void A_value_from_outside_reaches_its_own_season_only()
    {
        using var game = GameHost.Start(new()
        {
            Level = 25,
            With = ["Pass"],
            Options = options => options with
            {
                RemoteValues = new Dictionary<string, RemoteConfigEntry> { ["VadBattlePass_StartDate"] = new("12/31/2025"), ["XmasBattlePass_EndDate"] = new("1/30/2026") },
            },
        });
        Assert.Equal([SeasonThemes.Vad], Passes.GetAllBattlePasses().Where(pass => pass.isBattlePassActive).Select(pass => pass.Config.Theme));
    }
}
