/*
 * Plays challenges from the offer, the list and the menu through to their win, loss or
 * abandonment, and checks what they cost, pay and save. With describes the stored state of the
 * challenges in order, Enter goes into one by its index, and Waste uses up moves without solving
 * anything. StateOf, Challenge and ChallengeSaves then show what was kept. Many cases cut the game
 * off at an awkward moment and start it again, since a win must be paid exactly once and a
 * challenge must not be lost by closing the window.
 */
using Dravik.App.MainMenu;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Levels.Hud;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.List;
using Dravik.Meta.Challenges.Lives;
using Dravik.Meta.Challenges.Offer;
using Dravik.Meta.Challenges.Popups;
using Dravik.Meta.Currency;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;
using Xunit;
using static Dravik.Tests.Meta.Challenges.ChallengeSteps;

namespace Dravik.Tests.Meta.Challenges;

public sealed class ChallengePlayTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_offer_is_paid_once_and_a_win_with_the_last_move_leads_to_the_list_over_the_next_level(bool forVideo)
    {
        using var game = GameHost.Start(new() { Level = 11, Coins = 25, With = ["Challenges"], Config = { ["Dravik.ChallengeRvUnlock"] = forVideo } }).Play();
        ModalService.CloseAllPopups();
        game.TakeOut();
        game.Until(() => Game.hasLevelEndCurrency);
        // The 25 coins at the start are exactly the price. Buying leaves only the coins of the
        // level won, while the video leaves the 25 as well.
        var expected = Game.levelEndCurrency.Value + (forVideo ? 25 : 0);
        if (forVideo)
        {
            game.Watch("RvPlayButton");
        }
        else
        {
            game.PressAtRest("BuyAndPlayButton");
            // The second click on the button must not buy again.
            game.Click("BuyAndPlayButton");
        }
        game.AwaitChallenge();
        // Within a challenge CurrentLevel is the index of the challenge, here 0.
        Assert.Equal((0, ChallengeState.Unlocked, expected), (LevelService.CurrentLevel, StateOf(0), Coins));
        Assert.Contains("amount=25", Assert.Single(game.Reports("challenge_unlock")));
        Assert.Contains(forVideo ? "unlock_type=rewarded" : "unlock_type=coin", game.Reports("level_start")[^1]);

        // Each block still needs one move, so after this the last block goes out with the very
        // last move.
        game.Waste(MovesLeft - GameHost.Blocks.Length);
        game.TakeOut();
        game.PressAtRest("ContinueButton");
        game.Await(ChallengesService.ScreenName);
        Assert.Equal((ChallengeState.Completed, expected + 75, true), (StateOf(0), Coins, Challenge(0).isChallengeRewardClaimed));
        // Levels of the main track count from 0, so 11 is level 12, the one after the level won at
        // the start.
        Assert.Equal((true, 11), (LevelService.IsOnMainTrack, LevelService.CurrentLevel));
        // Running out of moves and winning fall together here, and only the win may count.
        Assert.DoesNotContain(game.Reports("level_end"), line => line.Contains("result=fail"));
    }

    [Fact]
    public void The_offer_follows_the_balance_and_is_gone_for_a_challenge_that_is_bought()
    {
        using (var game = GameHost.Start(new() { Level = 15, Coins = 29, With = ["Challenges"] }).Play())
        {
            game.TakeOut();
            game.Until(() => GameHost.Find("BuyAndPlayButton") != null);
            var button = GameHost.Find("BuyAndPlayButton")!.Get<PriceButton>()!;
            // With 29 coins the button is disabled; the coin added next has to enable it while the
            // popup is open.
            Assert.False(button.UiElement.IsEnabled);
            CurrencyService.AddGoldCurrency(1);
            Assert.True(button.UiElement.IsEnabled);
        }
        // A failed challenge has been bought already, so there is nothing to offer and the skin
        // popup takes the place.
        using (var game = GameHost.Start(With(ChallengeState.Completed, ChallengeState.Failed) with { Level = 15, With = ["Challenges"] }).Play())
        {
            game.TakeOut();
            game.Await("ContinueButton");
            Assert.Null(GameHost.Find<ChallengeOfferView>());
            Assert.NotNull(GameHost.Find(LevelEndPopups.Skin));
        }
    }

    [Fact]
    public void A_challenge_that_is_lost_twice_and_given_up_leaves_the_main_level_as_it_was()
    {
        // With this setting off, the lower button of the fail popup leaves the challenge instead
        // of starting it again.
        using var game = GameHost.Start(new() { Level = 13, Coins = 30, Config = { ["Dravik.BottomRetryOnChallengeFail"] = false } }).Play();
        ModalService.CloseAllPopups();
        game.TakeOut(5);
        var left = GameHost.Blocks.Length;
        game.OpenList();
        game.PressAtRest("UnlockButton");
        game.PressAtRest("PlayButton");
        game.AwaitChallenge();
        game.TakeOut(2);
        var blocks = GameHost.Blocks.Length;

        game.Waste(MovesLeft);
        game.Watch("RetryButton");
        // The video continues the same board with 5 moves. The challenge is already saved as
        // failed, although the level goes on.
        Assert.Equal((5, blocks, false, ChallengeState.Failed), (MovesLeft, GameHost.Blocks.Length, Game.isLevelFailed, StateOf(0)));
        game.Waste(5);
        game.PressAtRest("ContinueButton");

        game.Await(ChallengesService.ScreenName);
        Assert.Equal(ChallengeState.Failed, GameHost.Find("Challenge 1")!.Get<ChallengeUiView>()!.State);
        game.Escape();
        // The main level still lacks the 5 blocks taken out before, and of the 30 coins the 25 for
        // the unlocking are gone.
        Assert.Equal((12, left, 5), (LevelService.CurrentLevel, GameHost.Blocks.Length, Coins));
        Assert.False(GameHost.Find<BottomUiView>()!.IsVisible);
        // A move limit that stayed behind would apply to the main level too.
        Assert.False(Game.hasChallengeRemainingMoves);
    }

    [Fact]
    public void After_two_videos_a_lost_level_offers_only_a_new_try_which_costs_no_life()
    {
        using var game = GameHost.Start(With(ChallengeState.Unlocked) with
        {
            Config = new() { ["Dravik.BottomRetryOnChallengeFail"] = false, ["Dravik.MaxBonusUsagePerChallenge"] = 2 },
        }).Enter(0);
        var (moves, lives) = (MovesLeft, LifeService.Lives);
        // The offer of more moves isn't there from the start; it comes when only 3 are left.
        Assert.Null(GameHost.Find("BonusMovesButton"));
        game.Waste(moves - 3);
        game.Watch("BonusMovesButton");
        // The 5 moves of the video are added to the 3 left.
        Assert.Equal(8, MovesLeft);
        game.Waste(8);
        game.Watch("RetryButton");
        game.Waste(5);
        // Both bonuses are used up, so the same button now starts the challenge afresh, with all
        // moves and the bonus count back at 0.
        game.Watch("RetryButton");
        Assert.Equal((moves, 0, lives), (MovesLeft, Game.bonusUsedCount.Value, LifeService.Lives));
        Assert.Single(game.Reports("level_end"), line => line.Contains("result=retry"));
        // Two losses, after the 8 and after the 5 moves. Missing data would give (0, 0) and fail.
        Assert.Equal((2, 2), ChallengeSaves.Read(0).GetMetaData(0) is { } data ? (data.Retries, data.Fails) : default);
    }

    [Fact]
    public void The_answer_of_an_ad_that_comes_after_a_lost_challenge_was_left_does_nothing()
    {
        using var game = GameHost.Start(With(ChallengeState.Unlocked)).Enter(0);
        game.Waste(MovesLeft);
        game.Await("Dravik ChallengeFailPopup");
        game.Seconds(2);

        game.Host.MovePointer(GameHost.Middle(GameHost.Find("ContinueButton")!));
        // Press and release are split so that the challenge is left while the button is held down.
        // Its action comes only afterwards and must not lead back into the challenge.
        game.Host.Press();
        game.Frames();
        LevelService.StartCurrentLevel();
        game.Host.Release();
        game.Seconds(2);

        Assert.True(LevelService.IsOnMainTrack);
    }

    [Fact]
    public void Where_the_lower_button_tries_again_no_video_offers_the_same()
    {
        using var game = GameHost.Start(With(ChallengeState.Unlocked) with
        {
            Config = new() { ["Dravik.BonusFailScreenMoves"] = 0 },
        }).Enter(0);
        var moves = MovesLeft;
        game.Waste(moves);
        game.Await("Dravik ChallengeFailPopup");
        Assert.Null(GameHost.Find("RetryButton"));
        game.PressAtRest("ContinueButton");
        game.Seconds(1);
        // The lower button starts the same challenge again with all its moves.
        Assert.Equal((true, moves), (LevelService.IsChallenge, MovesLeft));
    }

    [Fact]
    public void The_third_win_opens_the_timed_list_and_browsing_does_not_change_what_is_won()
    {
        using var game = GameHost.Start(With(ChallengeState.Completed, ChallengeState.Completed, ChallengeState.Unlocked) with { Coins = 25 }).Enter(2);
        Assert.Equal(ChallengeState.Unavailable, StateOf(0, ChallengeDifficulty.Timed));
        game.TakeOut();
        game.PressAtRest("ContinueButton");
        game.PressAtRest("TimedTab");
        // The first press buys the challenge, the second one plays it.
        game.PressAtRest("GroupButton");
        game.PressAtRest("GroupButton");
        game.AwaitChallenge();

        var limit = Challenge(0, ChallengeDifficulty.Timed).challengeTime.Value;
        // The clock stands at its limit until the first move, which Waste makes below.
        Assert.Equal(limit, Game.challengeRemainingTime.Value);
        game.Waste(1);
        game.Seconds(2.5);
        game.OpenList();
        game.PressAtRest("MemoryTab");
        game.Escape();
        game.Escape();
        game.Seconds(3);
        // Only the 2.5 seconds of play may be gone; looking through the list and the 3 seconds
        // after it cost nothing.
        Assert.Equal(limit - 2.5, Game.challengeRemainingTime.Value, 0.1);

        var coins = Coins;
        game.TakeOut();
        game.PressAtRest("ContinueButton");
        game.Await(ChallengesService.ScreenName);
        var record = ChallengeSaves.Read(0);
        // The memory tab was the last one looked at, yet the win has to be booked under the timed
        // challenge.
        Assert.Equal(((int)ChallengeState.Completed, 0, coins + 75), (record.timedState, record.memoryState, Coins));
        // The score is the time left: more than the 2.5 seconds measured above have passed, but
        // not more than 5.
        Assert.InRange(record.timedScore, limit - 5, limit - 3);
        Assert.Equal(ChallengeDifficulty.Timed, Game.currentChallengeDifficulty.Value);
    }

    [Fact]
    public void A_clock_that_runs_out_loses_the_level_but_stands_once_the_blocks_are_gone()
    {
        using var game = GameHost.Start(With()).Enter(0, ChallengeDifficulty.Timed);
        // Shortens the clock to one second, and the wasted move sets it going.
        Game.ReplaceChallengeRemainingTime(1);
        game.Waste(1);
        game.Watch("RetryButton");
        game.Seconds(2);
        // The video gives 20 seconds, and two seconds later they are still untouched, as no move
        // has been made.
        Assert.Equal(20, Game.challengeRemainingTime.Value, 0.1);

        var blocker = Game.CreateEntity();
        // The blocker delays the win, so 25 seconds can pass with an empty board. That is longer
        // than the 20 on the clock, which therefore has to stop with the last block.
        blocker.isLevelCompleteBlocker = true;
        game.TakeOut();
        game.Seconds(25);
        blocker.Close();
        game.Frames(3);
        Assert.Equal(ChallengeState.Completed, StateOf(0, ChallengeDifficulty.Timed));
    }

    [Theory]
    [InlineData(ChallengeState.Unlocked, 0, 75)]
    [InlineData(ChallengeState.Unlocked, 4, 75)]
    [InlineData(ChallengeState.Completed, 0, 37)]
    public void A_win_is_paid_once_whenever_the_game_is_killed(ChallengeState before, int seconds, int reward)
    {
        using var game = GameHost.Start(With(before)).Enter(0);
        game.TakeOut();
        game.Until(() => Game.isLevelComplete);
        // At 60 frames a second, the cases reach from the first frame after the win to four
        // seconds later.
        game.Frames(1 + 60 * seconds);
        game.Kill();
        // The start after the kill may pay what is due; this further one must not pay it again.
        game.Restart();
        Assert.Equal((reward, ChallengeState.Completed, true, 24), (Coins, StateOf(0), Challenge(0).isChallengeRewardClaimed, LevelService.CurrentLevel));
        // The claim belongs to one difficulty, so the timed challenge with the same index stays
        // unclaimed.
        Assert.False(Challenge(0, ChallengeDifficulty.Timed).isChallengeRewardClaimed);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(99, true)]
    public void Only_a_better_result_replaces_the_best_one(int best, bool isKept)
    {
        // The stored score is a number of moves left: a clean win beats 1 but not 99.
        using var game = GameHost.Start(new() { Level = 25, Stored = { ["Dravik.C.0"] = $$"""{"state":4,"score":{{best}}}""" } }).Enter(0);
        game.TakeOut();
        game.Until(() => Game.isLevelComplete);
        game.Restart();
        Assert.Equal((ChallengeState.Completed, isKept), (StateOf(0), Challenge(0).challengeScore.Value == best));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_window_that_closes_with_the_last_block_loses_neither_the_win_nor_its_result(int frames)
    {
        using var game = GameHost.Start(With(ChallengeState.Unlocked)).Enter(0);
        game.TakeOut(GameHost.Blocks.Length - 1);
        game.Frames();
        // The last move counts as well, so one is taken off the moves shown before it.
        var (last, left) = (GameHost.Blocks.Single(), MovesLeft - 1);
        // Sets the last block on its way by hand, so that the window can close at a chosen frame
        // of the move, even before the game has handled it.
        last.isMovedOut = true;
        last.ReplaceMove(last.orientation.Position);
        game.Frames(frames);
        game.Restart();
        Assert.Equal((75, ChallengeState.Completed, left), (Coins, StateOf(0), Challenge(0).challengeScore.Value));
        // Counted once, whether the win was booked before the window closed or at the next start.
        Assert.Equal(1, GameHost.Contexts.gameState.totalLevelCompletes.Value);
    }

    [Fact]
    public void A_window_that_closes_in_the_last_moment_loses_no_challenge()
    {
        using var game = GameHost.Start(With(ChallengeState.Unlocked)).Enter(0, ChallengeDifficulty.Timed);
        Game.isChallengeTimerStarted = true;
        // One frame takes about 0.017 of these 0.05 seconds, so the clock is nearly out but still
        // running when the window closes.
        Game.ReplaceChallengeRemainingTime(0.05f);
        game.Frames();
        game.Restart();
        Assert.NotEqual(ChallengeState.Failed, StateOf(0, ChallengeDifficulty.Timed));
    }

    [Fact]
    public void A_later_challenge_that_was_bought_stands_with_the_first_three()
    {
        // The sixth challenge is unlocked while the four before it hold the default state. Numbers
        // 4 and 5 must stay hidden and 6 must not.
        using var game = GameHost.Start(With(ChallengeState.Available, default, default, default, default, ChallengeState.Unlocked));
        game.OpenList();
        Assert.Equal([1, 2, 3, 6], Enumerable.Range(1, 10).Where(number => GameHost.Find($"Challenge {number}") != null));
    }

    [Fact]
    public void The_multiplier_pays_a_first_win_in_place_of_the_popup()
    {
        using var game = GameHost.Start(With(ChallengeState.Unlocked) with { With = ["Multiplier"] }).Enter(0);
        game.TakeOut();
        game.Await("DeclineButton");
        game.Seconds(3);
        // No coins may arrive while the multiplier still waits for an answer.
        Assert.Equal(0, Coins);
        game.Watch("MultiplyButton");
        game.Await(ChallengesService.ScreenName);
        // The field hit is left to chance: 75 times 2, 3 or 5.
        Assert.Contains(Coins, (int[])[150, 225, 375]);
        Assert.True(Challenge(0).isChallengeRewardClaimed);
    }

    [Fact]
    public void Giving_up_marks_the_challenge_as_lost_but_not_once_it_is_solved()
    {
        using var game = GameHost.Start(With(ChallengeState.Unlocked)).Enter(0);
        Assert.Equal((true, false), (GameHost.Find("Flag") != null, GameHost.Find("Home") != null));
        game.PressAtRest("GiveUpButton");
        game.Await(ChallengesService.ScreenName);
        Assert.Equal((ChallengeState.Failed, true), (StateOf(0), LevelService.IsOnMainTrack));

        // A failed challenge can be entered again. This time the button is clicked when the board
        // is already empty, so the win has to stand.
        game.Enter(0).TakeOut();
        game.Click("GiveUpButton");
        game.Await("Dravik ChallengeCompletePopup");
        Assert.Equal(ChallengeState.Completed, StateOf(0));
    }

    [Fact]
    public void Only_a_list_with_challenges_has_a_tab()
    {
        using var game = GameHost.Start(With(ChallengeState.Completed) with
        {
            Config = new() { ["Challenge.HardChallengesEnabled"] = true, ["Dravik.MemoryChallengesEnabled"] = false },
            ExpectsErrors = true,
        });
        game.OpenList();
        var tabs = GameHost.Find<GroupChallengeUiView>()!.TabArea.Tabs.Select(tab => tab.SceneObject);
        Assert.Equal(["NormalTab", "TimedTab"], tabs.Where(tab => tab.ActiveSelf).Select(tab => tab.Name));
    }

    [Fact]
    public void The_menu_names_the_challenge_that_its_button_goes_back_to()
    {
        using var game = GameHost.Start(With(ChallengeState.Unlocked)).Play().Enter(0);
        game.Escape();
        Assert.Equal(["Play", "Challenge 1"], Captions());
        game.Escape();
        game.PressAtRest("GiveUpButton");
        game.Await(ChallengesService.ScreenName);
        game.Escape();
        game.Escape();
        Assert.Equal(["Play", "Level 25"], Captions());

        static IEnumerable<string> Captions() => GameHost.Find<MainMenuView>()!.PlayButton.SceneObject.GetAllInChildren<UiLabel>()
            .Where(label => label.IsActiveAndEnabled).Select(label => label.Text);
    }

    [Fact]
    public void Escape_never_loses_a_payment_or_a_level()
    {
        var setup = With(ChallengeState.Completed, ChallengeState.Completed, ChallengeState.Completed, ChallengeState.Failed);
        // One life is left, and entering the failed fourth challenge will cost it.
        setup.Stored[ChallengesService.LifeKey] = 1;
        using var game = GameHost.Start(setup).Play();
        game.OpenList();
        game.PressAtRest("Group 1");
        game.Escape();
        // The first Escape goes back only one step within the list; the second one closes it.
        Assert.NotNull(GameHost.Find("Group 1"));
        game.Escape();
        Assert.False(ModalService.HasScreen<GroupChallengeUiView>());

        game.OpenList();
        game.PressAtRest("GroupButton");
        // Comes right after the life was spent, so it must neither stop the start of the challenge
        // nor leave the game paused.
        game.Escape();
        game.AwaitChallenge();
        Assert.Equal((3, 0, false), (LevelService.CurrentLevel, LifeService.Lives, GameHost.Contexts.gameState.isPause));

        game.Waste(MovesLeft);
        game.Await("Dravik ChallengeFailPopup");
        // An Escape as soon as the popup appears must not close it, or the press on its button
        // below would fail.
        game.Escape();
        game.PressAtRest("RetryButton");
        game.Seconds(1);
        // Breaks off the video. No moves may be given for it, and the popup must still be there to
        // offer the choice again.
        game.Escape();
        game.Seconds(6);
        Assert.Equal((true, 0), (ModalService.HasPopup<ChallengeFailPopup>(), MovesLeft));

        game.Escape();
        game.Await(ChallengesService.ScreenName);
        game.Escape();
        // Back on the main track at level 25, index 24, with nothing open above it and the board
        // still filled.
        Assert.Equal((24, false), (LevelService.CurrentLevel, ModalService.HasAnyModalUi));
        Assert.NotEmpty(GameHost.Blocks);
    }
}
