/*
 * Tests what clearing blocks in the endless mode leads to: progress towards a rank, the popup that
 * pays milestones, and the place on the leaderboard. RankUp fills the progress by hand and waits
 * for the popup, and GoOn closes it, so they are called in that order. WithLeaderboard puts
 * records into storage before the host starts. Several tests kill the game at a chosen moment and
 * look at what was kept.
 */
using System.Numerics;
using Dravik.Engine.Input;
using Dravik.Engine.Ui;
using Dravik.Levels.Objects;
using Dravik.Levels.Providers;
using Dravik.Meta.Currency;
using Dravik.Meta.Modes;
using Dravik.Meta.Modes.Endless;
using Dravik.Meta.Modes.Endless.Hud;
using Dravik.Meta.Modes.Endless.Leaderboard;
using Dravik.Meta.Modes.Endless.Milestones;
using Dravik.Meta.Skins;
using Dravik.Ui.Modals;
using Xunit;

using static Dravik.Tests.Meta.Modes.EndlessPlay;

namespace Dravik.Tests.Meta.Modes;

public sealed class EndlessRankTests
{
    static int LockedSkins => SkinService.GetLockedSkins(SkinUnlockType.EndlessMilestone).Length;

    static GameSetup WithLeaderboard(int score, string? stored = null)
    {
        var setup = Setup();
        setup.Config["Dravik.EndlessLeaderboardEnabled"] = true;
        setup.Stored[EndlessUserData.Key] = $$"""{"ClearedBlocks":{{score}}}""";
        if (stored != null) setup.Stored[LeaderboardUserDataSystem.Key] = stored;
        return setup;
    }

    static void RankUp(GameHost game, int? score = null)
    {
        // Replaced before the progress, so that the new score is in place when the rank is
        // reached.
        if (score != null) Game.ReplaceEndlessClearedBlocks(score.Value);
        Game.ReplaceEndlessLevelProgress(1);
        game.Until(() => GameHost.Find<EndlessLevelUpPopupView>() != null);
    }

    static void GoOn(GameHost game)
    {
        game.Seconds(6);
        game.Click("ContinueButton");
        game.Until(() => !ModalService.HasAnyModalUi);
        game.Seconds(1);
    }

    [Theory]
    [InlineData(0.2, 0.02)]
    [InlineData(0.05, 0.01)]
    [InlineData(60, 0.5)]
    [InlineData(-60, 0.01)]
    public void A_block_earns_the_time_that_it_took_within_bounds(double seconds, float gain)
    {
        // The gain is the time taken divided by 10: 0.2 s give 0.02. Then come the bounds: 0.05 s
        // would give 0.005 and are raised to 0.01, 60 s would give 6 and are cut to 0.5, and a
        // clock that is set back gives 0.01.
        using var game = GameHost.Start(Setup(("TimePerLevel", new[] { 99, 10 }), ("MinExperienceGain", 0.01), ("MaxExperienceGain", 0.5))).EnterEndless();
        game.Clear(Layer(0).Take(1));
        var before = Game.endlessLevelProgress.Value;
        // Clear has already run two frames since the first block, so their 2/60 s are taken off
        // the shift.
        game.ShiftClock(TimeSpan.FromSeconds(seconds - 2 / 60.0));
        // Three blocks in one frame earn a single gain, not three.
        game.Clear(Layer(0).Take(3));
        Assert.Equal(gain, Game.endlessLevelProgress.Value - before, 1e-3f);
    }

    [Fact]
    public void A_rank_waits_for_what_holds_the_level_and_for_the_next_visit_of_a_player_who_leaves()
    {
        using var game = GameHost.Start(Setup()).EnterEndless();
        game.TakeOut(4);
        var blocker = CustomLevelProvider.CreateGameEntity();
        blocker.isLevelCompleteBlocker = true;
        // Enough for two ranks, but the blocker holds them back until it is released.
        Game.ReplaceEndlessLevelProgress(2.3f);
        game.Seconds(2);
        Assert.Equal((0, true), (Game.endlessLevel.Value, blocker.isTurnStarted));

        blocker.ReleaseLevel();
        game.Frames(5);
        game.Click("GiveUpButton");
        game.Seconds(3);
        Assert.Equal((0, null), (Game.endlessLevel.Value, GameHost.Find<EndlessLevelUpPopupView>()));

        EndlessService.StartEndlessMode();
        game.Until(() => GameHost.Find<EndlessLevelUpMilestonePopupView>() != null);
        // The 2.3 give two ranks in one popup, and the remaining 0.3 are dropped. The report
        // counts from one, hence rank=3.
        Assert.Equal((2, 0), (Game.endlessLevel.Value, Game.endlessLevelProgress.Value));
        var report = Assert.Single(game.Reports("rank_complete"));
        Assert.All(["rank=3", "rank_moves=4", "level_type=endless"], part => Assert.Contains(part, report));
        game.Seconds(1);
        game.Host.PressKey(Key.Escape);
        game.Seconds(1);
        Assert.NotNull(GameHost.Find<EndlessLevelUpMilestonePopupView>());
    }

    [Fact]
    public void Each_popup_pays_one_milestone_at_most_and_coins_when_the_skins_are_out()
    {
        using var game = GameHost.Start(Setup(("EndlessMilestones", new[] { 100, 250, 500 }), ("MilestoneFallbackCurrencies", new[] { 50, 100 }))).EnterEndless();
        // At 300 the marks 100 and 250 are both passed, yet one skin is paid, and 250 isn't made
        // up for at 499. After 500 the marks go on in steps of 250: 750 takes the last skin, so
        // 1000 pays 100 coins.
        foreach (var (score, skins, coins) in new[] { (99, 3, 0), (300, 2, 0), (499, 2, 0), (500, 1, 0), (750, 0, 0), (999, 0, 0), (1000, 0, 100) })
        {
            RankUp(game, score);
            GoOn(game);
            Assert.Equal((score, skins, coins), (score, LockedSkins, CurrencyService.GetGoldCurrencyBalance()));
            var bar = GameHost.Find<ChallengeEndlessView>()!.LevelUpBar;
            Assert.Equal(($"{Game.endlessLevel.Value + 1}", 0), (bar.LevelLeftLabel.Text, bar.Foreground.Image.FillAmount));
        }
    }

    [Theory]
    [InlineData(0.02)]
    [InlineData(1.5)]
    [InlineData(5)]
    public void A_game_that_dies_in_the_popup_pays_its_milestone_once(double seconds)
    {
        using var game = GameHost.Start(Setup()).EnterEndless();
        RankUp(game, score: 120);
        // The kill falls at different moments of the popup. Rank and milestone must be kept each
        // time, so the next popup at the same score pays nothing more and two locked skins remain.
        game.Seconds(seconds);
        game.Kill();
        game.EnterEndless();
        Assert.Equal(1, Game.endlessLevel.Value);
        RankUp(game);
        GoOn(game);
        Assert.Equal(2, LockedSkins);
    }

    [Fact]
    public void The_own_row_climbs_and_a_typed_name_is_there_after_a_restart()
    {
        using var game = GameHost.Start(WithLeaderboard(1000)).EnterEndless();
        RankUp(game);
        GoOn(game);
        var first = Game.leaderboardRank.Value;
        Assert.InRange(first, 47_600 - 999, 47_600);

        RankUp(game, score: 1150);
        game.Seconds(5);
        var list = GameHost.Find<EndlessLeaderboardView>()!.ScrollView;
        var own = Assert.Single(list.SceneObject.GetAllInChildren<EndlessLeaderBoardItemView>(), row => row.NameLabel.Text == "You");
        Assert.Equal((1150, Game.leaderboardRank.Value, true), (own.Player.Score, own.CurrentRank, own.Content.SceneObject.ActiveSelf));
        Assert.InRange(own.CurrentRank, first - 30, first - 3);
        Assert.True(list.Viewport.LocalRect.Contains(list.Viewport.ToLocal(own.Transform.Position).AsVector2()));

        game.Click("NameField");
        // Blanks make no name, so the old one stays.
        game.Type("  ", Key.Enter);
        Assert.Equal("You", GameHost.Find<TextField>()!.Text);
        game.Click("NameField");
        // The name is cut to 16 characters, its tags stay plain text, and it is kept although
        // Enter isn't pressed.
        game.Type("<b>Zoë</b> the very best");
        game.Frames(2);
        Assert.Equal("<b>Zoë</b> the v", own.NameLabel.Text);
        game.Kill();

        Assert.Equal(("<b>Zoë</b> the v", 1150), (Game.leaderboardPlayer.Value.Name, Game.leaderboardPlayer.Value.Score));
        Assert.InRange(Game.leaderboardRank.Value, 1, 47_240 + 40);
    }

    [Fact]
    public void However_far_the_player_climbs_from_wherever_the_own_row_is_on_a_sorted_board()
    {
        using var game = GameHost.Start(WithLeaderboard(0));
        foreach (var rank in new[] { 1, 2, 3, 10, 30, 41, 500, 40_000 })
            foreach (var gain in new[] { 0, 1, 2, 60, 300, 9000 })
            {
                // The board knows a score of 20, so gain is what was cleared since. Player and
                // rank are set anew for each case, as Advance can change the stored rank.
                Game.ReplaceLeaderboardPlayer(new("Me", 20, null));
                Game.ReplaceLeaderboardRank(rank);
                Game.ReplaceEndlessClearedBlocks(20 + gain);

                var board = Standings.Advance();

                Assert.Contains(board.New, board.Rows);
                // With a gain of 0 or 1 the old row is missing; from 2 on the board has the old
                // place as well as the new one.
                Assert.Equal(gain >= 2, board.Rows.Contains(board.Old));
                Assert.InRange(board.New.Rank, 1, gain < 2 ? rank : Math.Max(1, rank - 1));
                Assert.Equal(board.Rows.OrderByDescending(row => row.Player.Score), board.Rows);
                Assert.All(board.Rows, row => Assert.True(row is { Rank: >= 1, Player.Score: >= 0 }));
                // The old row dates from before the climb, so its rank is left out of the check
                // for distinct, rising ranks.
                var ranks = board.Rows.Where(row => row != board.Old).Select(row => row.Rank).ToArray();
                Assert.Equal(ranks.Distinct().Order(), ranks);
                // Above place 40 the stored rank is set behind the one shown, and from 40 on it
                // isn't.
                Assert.Equal(board.New.Rank < 40, Game.leaderboardRank.Value > board.New.Rank);
            }
    }

    [Theory]
    [InlineData(300, 305, 339)]
    [InlineData(49_000, 46_601, 47_600)]
    [InlineData(0, 46_601, 47_600)]
    public void A_stored_rank_slips_with_each_start_but_never_stays_behind_the_score(int stored, int best, int worst)
    {
        // A rank of 300 slips by 5 to 39 places. 49 000 lies behind what a score of 1000 is worth
        // and is brought into the range for that score, as is a rank of 0.
        using var game = GameHost.Start(WithLeaderboard(1000, $$"""{"Player":{"Name":"Me","Score":900},"Rank":{{stored}}}"""));
        Assert.InRange(EndlessLeaderboardService.GetCurrentLeaderboardRank(), best, worst);
    }
}
