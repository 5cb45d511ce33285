/*
 * Plays the game through a GameHost and checks how battle pass tokens are earned, counted up,
 * boosted and turned into rewards. Each test gets its host from PassSteps.Start or from
 * StartWithTokenBlock, which pins the worth of one token block, and drives it by clicks, frames
 * and clock shifts. Settings and stored values go in through the setup, before the host starts.
 * State is read back through static lookups on GameHost, so a test holds one host and disposes it
 * at its end. Where a payment could be lost or doubled, the window is closed midway and the totals
 * are read after the restart.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass;
using Dravik.Meta.BattlePass.Sources;
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Meta.BattlePass.Track;
using Dravik.Meta.BattlePass.Views;
using Dravik.Meta.Challenges.Daily;
using Dravik.Meta.Jigsaws;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Skins;
using Dravik.Monetization.Vip;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Meta.Challenges;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;
using Xunit;

using static Dravik.Tests.Meta.BattlePass.PassSteps;
using static Dravik.Tests.Meta.MiniGames.Prizes;

namespace Dravik.Tests.Meta.BattlePass;

public sealed class BattlePassTokenTests
{
    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void A_won_level_pays_the_first_step_whose_premium_reward_takes_a_whole_video()
    {
        using var game = Start(PayLevels);
        Assert.False(Button!.Mark.Active);
        game.WinAndDecline();
        // The win pays 10 tokens and the first step costs 10, so the pass stands at level 1 with 0
        // tokens over, and the reward now waiting lights the mark on the button.
        Assert.Equal(((1, 0), true), (Progress, Button!.Mark.Active));
        // The report gives level=1 and 15, the cost of the second step, so it describes the pass
        // after the tokens were added.
        Assert.Contains("level=1 level_tokens=15 currency=XmasPass_Token location=LevelComplete_coin_multiplier amount=10",
            Assert.Single(game.Reports("currency_receive currency_type=XmasPass")));

        game.OpenTrack();
        var (before, first) = (Coins, GameHost.Find("FreeReward1")!.Get<BattlePassRewardButtonView>()!);
        Assert.True(first.TutorialFinger.SceneObject.ActiveSelf);
        game.Click("FreeReward1");
        // The second click must pay nothing: the coins rise by 30, not by 60.
        game.Click("FreeReward1");
        game.Frames(2);
        Assert.Equal((30, false), (Coins - before, first.TutorialFinger.SceneObject.ActiveSelf));
        // Level 2 isn't reached yet, so this click brings up the tooltip instead of a reward.
        game.Click("FreeReward2");
        Assert.Equal("Collect more tokens to get this reward", GameHost.Find<BattlePassMainScreenView>()!.Tooltip.Label.Text);

        game.Click("PremiumReward1");
        // Giving up the video must leave the reward claimable, or the second attempt below
        // couldn't succeed.
        game.SitThroughVideo(givesUp: true);
        Assert.Equal(RewardState.Claimable, StateOf(BattlePassTrackType.Premium, 1));
        game.Click("PremiumReward1");
        game.SitThroughVideo();
        // The whole list is compared, so neither the doubled click nor the abandoned video may
        // leave a claim of its own.
        Assert.Equal(
        [
            "reward_claim event_name=XmasPass reward_name=Coins_30 milestone_index=1 currency=XmasPass_Token cost=10 is_claimed_all=False is_premium=False",
            "reward_claim event_name=XmasPass reward_name=TrailSkin_Christmas22.Snowflakes milestone_index=1 currency=XmasPass_Token cost=10 is_claimed_all=False is_premium=True",
        ], game.Reports("reward_claim"));
    }

    [Fact]
    public void The_counter_climbs_step_by_step_and_what_is_left_at_the_top_is_lost()
    {
        using var game = Start();
        // 30 tokens fill the steps of 10 and 15 and leave 5 of 20. The 2 that follow make it 7 of
        // 20, which is where the counter has to end.
        game.Give(30);
        game.Give(2);
        var (counter, shown) = (GameHost.Find<BattlePassTokenUiView>()!, new List<string>());
        // The condition doubles as a recorder: it notes what the counter shows at each check,
        // until the counter hides itself.
        game.Until(() =>
        {
            shown.Add($"{counter.LevelLabel.Text}: {counter.MoneyText.Text}");
            return !counter.SceneObject.ActiveSelf;
        });
        string[] stations = ["0: 0 / 10", "1: 10 / 10", "1: 0 / 15", "2: 15 / 15", "2: 5 / 20", "2: 7 / 20"];
        // Distinct keeps the first sighting of each text in order and the filter drops the values
        // in between, so this compares the order of the stations without depending on the speed of
        // the count.
        Assert.Equal(stations, shown.Distinct().Where(stations.Contains));

        // Far more than the track can take. It stops at level 20 with 0 tokens, and the 5 given
        // afterwards change nothing.
        game.Give(100_000);
        game.Give(5);
        Assert.Equal((20, 0), Progress);
        // Tokens that arrive at the top must still be consumed, otherwise their entities would
        // stay in the group.
        Assert.Empty(Passes.GetGroup(BattlePassMatcher.TokensReceived));
    }

    [Fact]
    public void As_the_last_block_a_token_block_holds_the_level_and_its_video_multiplies_coins_and_tokens()
    {
        using var game = StartWithTokenBlock(out var block);
        // With the others collected, the token block is the last one, so nothing but its popup can
        // keep the level from completing.
        foreach (var other in GameHost.Blocks.Where(other => other != block)) BlockService.Collect(other);
        game.Seconds(2);
        game.Click(PointOn(block));
        game.Seconds(3);
        Assert.False(Game.isLevelComplete);
        game.Until(() => GameHost.Find<InteractiveCoinMultiplierView>()!.Gauge.Lit!.Text.Text == "x2");
        // Waiting for x2 first makes sure that x3 has only just lit up, which leaves the click its
        // full time on that field.
        game.Until(() => GameHost.Find<InteractiveCoinMultiplierView>()!.Gauge.Lit!.Text.Text == "x3");
        game.Click("MultiplyButton");
        game.SitThroughVideo();
        game.Until(() => Game.isLevelComplete);
        // Three times 12 coins is 36. Three times 6 tokens is 18, of which 10 fill the first step
        // and 8 remain.
        Assert.Equal((36, (1, 8), false), (Coins, Progress, Game.hasTokensForSpecialBlock));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_window_closed_over_the_token_popup_pays_the_plain_amounts_once(bool isKilled)
    {
        using var game = StartWithTokenBlock(out var block);
        // Sets the flag directly instead of clicking the block, which is enough to start its
        // reward.
        block.isRewardTapped = true;
        game.Await("MultiplyButton");
        if (isKilled) game.Kill();
        else game.Restart();
        // Nothing was chosen in the popup, so the plain 12 coins and 6 tokens are due, without a
        // multiplier.
        Assert.Equal((12, (0, 6)), (Coins, Progress));
        // A second restart would show a payment that is still stored and is made again.
        game.Restart();
        Assert.Equal((12, (0, 6)), (Coins, Progress));
    }

    [Fact]
    public void Who_leaves_out_the_popup_of_golden_blocks_gets_coins_and_tokens_at_once()
    {
        using var game = StartWithTokenBlock(out var block, "PopupChoice");
        VIPService.SetChoice(VIPService.PopupType.SpecialBlock, VIPService.Choice.Remove);
        block.isRewardTapped = true;
        game.Frames(3);
        // No popup may open, and both currencies must be there within three frames. For the coins
        // it is only checked that some were paid.
        Assert.Equal((true, (0, 6), false), (Coins > 0, Progress, ModalService.HasAnyModalUi));
        game.Kill();
        // The same totals after a kill show that the payment was saved at once.
        Assert.Equal((true, (0, 6)), (Coins > 0, Progress));
    }

    [Fact]
    public void A_token_block_that_outlives_its_pass_pays_like_a_golden_one()
    {
        using var game = StartWithTokenBlock(out var block);
        // Eight days take the clock past the end of the pass while the block is still on the
        // board. The block keeps its 12 coins and its popup, but adds no tokens.
        game.ShiftClock(TimeSpan.FromDays(8));
        game.Frames(2);
        block.isRewardTapped = true;
        game.PressAtRest("DeclineButton");
        Assert.Equal((12, (0, 0)), (Coins, Progress));
    }

    [Fact]
    public void Every_other_golden_block_turns_until_the_day_has_had_one_more_than_its_cap()
    {
        using var game = Start(setup => (setup.Config[Xmas + "TokenBlockFrequency"], setup.Config[Xmas + "TokenBlockDailyCap"]) = (1, 1));
        // With both settings at 1, the second and the fourth golden block turn into token blocks.
        // The fifth and sixth don't, as the day has then had two, one more than the cap. Spawn
        // returns the number on the board, so a repeated number means that the block stayed
        // golden.
        Assert.Equal([0, 1, 1, 2, 2, 2], Enumerable.Range(0, 6).Select(_ => Spawn()));
        game.ShiftClock(TimeSpan.FromDays(1));
        game.Frames();
        // The new day lifts the cap, and its first golden block turns.
        Assert.Equal(3, Spawn());

        int Spawn()
        {
            GoldenBlockService.TrySpawn();
            // The frames let the new block be converted before it is counted.
            game.Frames(2);
            return BlockService.GetTokenBlockAmount(GameHost.Contexts);
        }
    }

    [Fact]
    public void A_booster_is_bought_after_a_cancel_doubles_a_level_survives_a_restart_and_ends_after_two_hours()
    {
        using var game = Start(PayLevels);
        game.OpenTrack();
        game.PressAtRest("GetTokensBoosterButton");
        game.PressAtRest("PurchaseButton");
        // The first purchase is cancelled, and the message about it has to be closed before the
        // button can be pressed again.
        game.PressAtRest("CancelButton");
        game.PressAtRest("OkButton");
        game.PressAtRest("PurchaseButton");
        game.PressAtRest("GetButton");
        game.PressAtRest("OkButton");
        game.Seconds(0.5);
        var tooltip = GameHost.Find<BattlePassMainScreenView>()!.Tooltip;
        // Half a second after the purchase the two hours have already dropped to 01:59.
        Assert.Equal(("2x on all awarded tokens", 1, "01:59h"), (tooltip.Label.Text, tooltip.Group.Alpha, GameHost.Find("BoosterCountdown")!.Get<Tag>()!.Label.Text));
        game.Escape();
        game.WinAndDecline();
        // The booster makes 20 of the 10 tokens for the level: 10 fill the first step and 10
        // remain.
        Assert.Equal((1, 10), Progress);
        Assert.EndsWith("amount=20 boosters=token_multiplier_iap", Assert.Single(game.Reports("currency_receive currency_type=XmasPass")));

        // 110 of the 120 minutes pass while the game is closed, so the booster must still be
        // running after the start.
        game.Kill(after: TimeSpan.FromMinutes(110));
        game.Play();
        Assert.Equal(("x2", Pass.Config.Theme.TokenBoosterActiveSprite), (GameHost.Find("BoosterTag")!.Get<Tag>()!.Label.Text, Button!.Icon.Sprite));
        // Ten more minutes complete the two hours. The token given next counts once, from 10 to
        // 11, and both the tag and the boosted icon are gone.
        game.ShiftClock(TimeSpan.FromMinutes(10));
        game.Frames(2);
        game.Give(1);
        Assert.Equal(((1, 11), null, Pass.Config.Theme.ThemeCurrencySprite), (Progress, GameHost.Find("BoosterTag"), Button.Icon.Sprite));
    }

    [Fact]
    public void Each_rank_pays_its_tokens_once_and_every_third_offers_the_multiplier()
    {
        // The stored rank is 1, so the second and the fifth rank-up reach 3 and 6, the ones that
        // offer the multiplier and are declined below.
        using var game = Start(setup => setup.Stored["Game.LevelUpBar.Level"] = 1, "Rank");
        foreach (var wayOn in (string[])["ClaimRewardButton", "DeclineButton", "ClaimRewardButton", "ClaimRewardButton", "DeclineButton"])
        {
            RankUp();
            game.PressAtRest(wayOn);
            game.Until(() => !ModalService.HasAnyModalUi);
            game.Seconds(1);
        }
        RankUp();
        // The sixth popup is never answered. Its tokens must be reported all the same, and only
        // once.
        game.Kill();
        // Only the exact text " amount=15" is cut off, so a different amount would stay in the
        // line and fail the comparison.
        Assert.Equal(["RankUp", "RankUp_coin_multiplier", "RankUp", "RankUp", "RankUp_coin_multiplier", "RankUp"],
            game.Reports("currency_receive currency_type=XmasPass").Select(line => line.Split("location=")[1].Replace(" amount=15", "")));

        // Fills the rank bar by hand, so that taking out a single block is enough for the next
        // rank.
        void RankUp()
        {
            Game.ReplaceCurrentUserLevelBarProgress(1);
            game.TakeOut(1);
            game.Seconds(0.6);
        }
    }

    [Fact]
    public void A_rank_whose_popup_was_removed_pays_its_tokens_all_the_same()
    {
        using var game = Start(setup => setup.Stored["Game.LevelUpBar.Level"] = 1, "Rank", "PopupChoice");
        VIPService.SetChoice(VIPService.PopupType.RankUp, VIPService.Choice.Remove);
        Game.ReplaceCurrentUserLevelBarProgress(1);
        game.TakeOut(1);
        game.Seconds(1);
        // The 15 tokens for the rank fill the first step and leave 5, though no popup was there to
        // hand them out.
        Assert.Equal((false, (1, 5)), (ModalService.HasAnyModalUi, Progress));
    }

    [Fact]
    public void A_window_closed_during_the_win_effect_pays_the_levels_tokens_once()
    {
        using var game = Start(PayLevels);
        game.TakeOut();
        // Stops in the gap where the win is already worth something but no popup has opened to pay
        // it.
        game.Until(() => Game.hasLevelEndCurrency);
        Assert.False(ModalService.HasAnyModalUi);
        game.Restart();
        // The 10 tokens for the level must come with the restart; the second restart must not add
        // them again.
        Assert.Equal((1, 0), Progress);
        game.Restart();
        Assert.Equal((1, 0), Progress);
    }

    [Fact]
    public void Goals_of_one_frame_pay_one_award()
    {
        using var game = Start();
        GameEntity[] goals = [Game.CreateEntity(), Game.CreateEntity()];
        // The system is created before the flags are set and is run by hand, so both goals reach
        // it in a single Execute.
        var forGoals = new AwardTokenOnDailyGoalsCompleteSystem(GameHost.Contexts);
        foreach (var goal in goals) goal.isGoalComplete = true;
        forGoals.Execute();
        foreach (var goal in goals) goal.Destroy();
        // No frame runs in between, so the award is still waiting in the group. Two awards would
        // fail Single, and two added up to more than 10 would fail the range.
        Assert.InRange(Assert.Single(Passes.GetGroup(BattlePassMatcher.TokensReceived)).tokensReceived.ReceivedTokens, 5, 10);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [InlineData(true, true)]
    public void A_won_day_pays_once_also_if_the_window_is_closed_before_the_calendar_opens(bool isClosed, bool isHeld = false)
    {
        // Equal bounds remove the chance: 22 tokens always fill the step of 10 and leave 12.
        using var game = Start(setup => setup.Config[Xmas + "TokenFromDailyChallengeCompleteMax"] = setup.Config[Xmas + "TokenFromDailyChallengeCompleteMin"] = 22);
        game.PressAtRest("PauseButton");
        game.PressAtRest("DailyChallengesButton");
        game.Await("Day 1");
        // Other days have a PlayButton too, so the one of day 1 is renamed to be found by name.
        GameHost.Find("Day 1")!.GetAllInChildren<UiButton>().Single(button => button.SceneObject.Name == "PlayButton").SceneObject.Name = "Today";
        game.Click("Today");
        game.Until(() => LevelService.Kind is DailyChallenge, 30);
        // When held, the blocker keeps the level from completing, so the window closes on a board
        // that is solved but not yet counted as won.
        Game.CreateEntity().isLevelCompleteBlocker = isHeld;
        game.Play().TakeOut();
        game.Until(() => Game.isLevelComplete || isHeld);
        game.Frames(2);
        // The tokens wait for the calendar or for the next start; the win itself doesn't pay them
        // yet.
        Assert.Equal((0, 0), Progress);

        if (isClosed) game.Restart();
        else game.Await("Day 1");
        Assert.Equal((1, 12), Progress);
        Assert.True(DailyChallengeService.IsDayCompleted(new(2026, 1, 1)));
        game.Restart();
        Assert.Equal((1, 12), Progress);
    }

    [Fact]
    public void Every_season_has_three_skins_of_its_own_and_can_show_all_its_rewards()
    {
        using var game = Start();
        Assert.All(Passes.GetAllBattlePasses(), pass =>
        {
            var rewards = Passes.GetBattlePassNonEmptyRewards(pass.Config.Id).Select(reward => reward.battlePassRewardData.Value).ToList();
            // A reward without a sprite couldn't be drawn on the track.
            Assert.All(rewards, reward => Assert.NotNull(BattlePassService.Instance.GetInitializeRewardData(reward).Sprite));
            var skins = rewards.OfType<SkinBattlePassRewardConfiguration>().Select(skin => skin.SkinId).Order().ToList();
            // Both lists are sorted, so the skins on the track must be exactly those that the
            // theme unlocks, with none missing, foreign or doubled.
            Assert.Equal(SkinService.GetLockedSkins(pass.Config.Theme.SkinUnlockType).Select(skin => skin.Id).Order(), skins);
            Assert.InRange(skins.Count, 3, 5);
        });
    }

    [Fact]
    public void What_can_be_had_no_more_shows_on_the_track_as_the_coins_that_it_pays()
    {
        using var game = Start(setup =>
        {
            // The indices count from 0, so these are the free rewards of steps 1 and 2. The skin
            // stored as unlocked below is the premium reward of step 1.
            foreach (var level in (int[])[0, 1])
                setup.Config[$"{Xmas}BattlePassSettingsConfiguration.BattlePassInstanceLevelConfigurations.{level}.Free"] = new { Kind = "Puzzle" };
            setup.Stored["Dravik.Skin.Unlocked"] = "Christmas22.Snowflakes";
        });
        // The first puzzle gets 8 of its 9 pieces and the others are full, so exactly one piece is
        // left to win.
        foreach (var puzzle in PuzzleService.Puzzles) PuzzleUserData.SetState(puzzle, [.. Enumerable.Range(0, puzzle.puzzleIndex is { PackIndex: 0, PuzzleIndex: 0 } ? 8 : 9)]);
        game.Give(10 + 15);
        game.OpenTrack();
        // Both free steps still show a piece, as neither is claimed yet. The skin is already owned
        // and shows its 150 coins.
        Assert.Equal(["", "", "150"], Amounts());

        // The first one is the last piece.
        game.Click("FreeReward1");
        game.Press("ContinueButton");
        game.Seconds(1);
        // The last piece is gone, so the second puzzle reward now stands for 50 coins.
        Assert.Equal(["", "50", "150"], Amounts());
        var coins = Coins;
        game.Click("FreeReward2");
        game.Seconds(1);
        Assert.Equal(50, Coins - coins);

        game.Press("InfoButton");
        game.Seconds(1);
        Assert.Equal(4, ShownSkins());
        // With no locked skin left, the popup has to hide the whole row when it is opened again,
        // not just the cells.
        foreach (var skin in SkinService.GetLockedSkinEntities(SkinUnlockType.Xmas2022)) skin.isSkinUnlocked = true;
        game.Press("ContinueButton");
        game.PressAtRest("InfoButton");
        game.Seconds(1);
        Assert.Equal((0, false), (ShownSkins(), GameHost.Find<BattlePassIntroPopup>()!.SkinRow.ActiveSelf));

        static string[] Amounts() => [.. new[] { "FreeReward1", "FreeReward2", "PremiumReward1" }.Select(step => GameHost.Find(step)!.Get<RewardCell>()!.Amount.Text)];

        static int ShownSkins() => GameHost.Find<BattlePassIntroPopup>()!.Skins.Count(cell => cell.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_template_succeeds_only_if_what_it_stands_for_does()
    {
        using var game = Start();
        game.ExpectsErrors = true;
        // Installs with the coins plugin alone, so the puzzle reward has nothing that could grant
        // it.
        new BattlePassInstaller(new CoinsPlugin()).Install();
        BattlePassRewardConfiguration[] rewards =
            [new CoinsBattlePassRewardConfiguration(7), new EmptyBattlePassRewardConfiguration(), new PuzzleBattlePassRewardConfiguration()];
        // The claims run while Assert.Equal walks through the query, so coins and errors can only
        // be checked after it.
        Assert.Equal([true, false, false], rewards.Select(reward =>
            BattlePassService.Instance.ClaimReward(new TemplateBattlePassRewardConfiguration(reward), new(Id, default, false, false))));
        Assert.Equal(7, Coins);
        Assert.Contains("Could not grant reward for", Assert.Single(game.Errors));
    }

    /// <summary>The block is worth 12 coins and 6 tokens.</summary>
    static GameHost StartWithTokenBlock(out GameEntity block, params string[] with)
    {
        var game = Start(setup =>
        {
            // Minimum and maximum are set alike, which fixes the random amounts that the tests
            // calculate with.
            setup.Config["CoinMultiplier.MinCoinsGoldenBlock"] = setup.Config["CoinMultiplier.MaxCoinsGoldenBlock"] = 12;
            setup.Config[Xmas + "TokenFromBlockMin"] = setup.Config[Xmas + "TokenFromBlockMax"] = 6;
            // A frequency of 0 turns the very first golden block into a token block, so the index
            // 0 below finds one.
            setup.Config[Xmas + "TokenBlockFrequency"] = 0;
        }, with);
        GoldenBlockService.TrySpawn();
        game.Seconds(2);
        block = BlockService.GetBlocks(GameHost.Contexts, BlockType.TokenBlock1x1)[0];
        return game;
    }
}
