/*
 * Plays a hosted game to check how the move limit on the main track is set, spent, refilled and
 * shown. Limited and WithRanks build the start settings, and RunOut plays until the moves are
 * gone. The tests then press buttons, let game time pass or kill the game, and compare MovesLeft,
 * the count the game keeps, and Shown, the count on screen, with blocks, budget and reports. Each
 * test starts and disposes its own host, so nothing played in one reaches the next.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Levels.Moves;
using Dravik.Meta.Powerups;
using Dravik.Meta.Rank.Moves;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Meta.Challenges;
using Dravik.Tests.Meta.Powerups;
using Dravik.Tests.Puzzle;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Xunit;
using static Dravik.Tests.Meta.Challenges.ChallengeSteps;

namespace Dravik.Tests.Levels.Moves;

public sealed class MoveLimitTests
{
    /// <summary>
    /// Throws when no counter is on screen, so reading it also proves that the view is there.
    /// </summary>
    static int Shown => GameHost.Find<MoveCountTextView>()!.Counter.Value;

    /// <summary>
    /// The factor on the blocks falls as the level rises: 1.5 at 59, 1.3 at 60 (40 blocks give 52)
    /// and 1.2 at 140 and 500 (40 give 48). Halves go to the even number: 5 blocks make 7.5 and so
    /// 8, 3 blocks make 4.5 and so 4.
    /// </summary>
    [Theory]
    [InlineData(59, 5, 8)]
    [InlineData(0, 3, 4)]
    [InlineData(60, 40, 52)]
    [InlineData(140, 40, 48)]
    [InlineData(500, 40, 48)]
    public void The_category_decides_how_many_moves_a_block_brings(int level, int blocks, int moves)
    {
        using var game = GameHost.Start(new());
        Assert.Equal(moves, MovesOnTheMainTrackService.CalculateMoves(level, blocks));
    }

    [Fact]
    public void The_limit_is_explained_once_when_it_begins_and_never_over_the_menu()
    {
        // Level 13 has no limit yet, so wasting moves fails nothing and no counter is found.
        // Clearing it leads to the first limited level, where the tutorial has to wait until the
        // menu is left.
        using var game = GameHost.Start(Limited(13, isExplained: false)).Play();
        game.Waste(MovesLeft);
        game.Seconds(2);
        Assert.Equal((false, false, null), (Game.isLevelFailed, ModalService.HasAnyModalUi, GameHost.Find("MoveCount")));

        game.TakeOut();
        game.Await("ContinueButton");
        game.Restart();
        Assert.Null(GameHost.Find<MovesOnMainTrackTutorial>());
        game.Play().PressAtRest("CloseButton");
        game.Seconds(2);
        // Reading and closing the tutorial must cost no move: the counter still stands at the full
        // 1.5 times the blocks.
        Assert.Equal((int)Math.Round(GameHost.Blocks.Length * 1.5), Shown);
        game.Restart();
        game.Play();
        Assert.False(ModalService.HasAnyModalUi);
    }

    [Fact]
    public void A_video_lets_the_same_blocks_go_on_also_after_a_quit()
    {
        using var game = RunOut(out var blocks, out var budget);
        game.Watch("RetryButton");
        game.Seconds(1);
        Assert.Equal((false, blocks, 10), (Game.isLevelFailed, GameHost.Blocks.Length, Shown));
        // The report from the failure counts just the 3 blocks taken out as used, not the wasted
        // moves, and its moves_left carries the number of blocks still on the board.
        Assert.Contains($"move_goal={budget} moves_left={blocks} moves_used=3 extra_moves_request=0", Assert.Single(game.Reports("level_end")));

        game.Kill();
        game.Play();
        Assert.Equal((blocks, 10, 1), (GameHost.Blocks.Length, MovesLeft, MovesOnTheMainTrackService.GetCountOfExtraMovesRequestedForRank(0)));
        // The used moves run on over both the video and the quit: 3 before and 8 now make the 11
        // in the last report. Eight also fits within the 10 moves granted.
        game.TakeOut(8);
        Game.isLevelComplete = true;
        game.Frames(2);
        Assert.Contains("moves_used=11 extra_moves_request=1", game.Reports("level_end")[^1]);
    }

    [Fact]
    public void One_ad_at_a_time_and_one_that_is_given_up_changes_nothing()
    {
        using var game = RunOut(out var blocks, out var budget);
        game.PressAtRest("RetryButton");
        // Calls the button's handler directly while the ad from RetryButton is still open, so the
        // popup itself has to ignore a second choice.
        GameHost.Find<DravikLevelFailWithMovesPopupView>()!.ContinueButton.InvokeButtonClick();
        game.Await("GiveUpButton");
        game.Click("GiveUpButton");
        game.Seconds(1);
        Assert.Equal((true, 0, 0), (Game.isLevelFailed, MovesLeft, Game.currentLevelMetaData.Data.Retries));

        game.PressAtRest("ContinueButton");
        game.Seconds(3);
        // RunOut took 3 blocks before it failed, so blocks + 3 is the whole level again. The retry
        // is counted only here, not when the ad was given up.
        Assert.Equal((blocks + 3, budget, 1), (GameHost.Blocks.Length, Shown, Game.currentLevelMetaData.Data.Retries));
    }

    [Fact]
    public void A_keyhole_as_the_very_last_move_wins()
    {
        using var game = GameHost.Start(Limited()).Play();
        var blocks = Shapes.Begin(game, Shapes.At(0, 0, 0, BlockType.KeyBlock1x1), Shapes.At(0, 2, 0, BlockType.KeyholeBlock1x1));
        game.Tap(blocks[0]);
        game.Seconds(2);
        // With one move left, the tap on the keyhole spends the last move and clears the board
        // together. The win has to take precedence, or Fails would not stay 0.
        Game.ReplaceChallengeRemainingMoves(1);
        game.Tap(blocks[1]);
        game.Seconds(3);
        Assert.Equal((0, true, 0), (MovesLeft, Game.isLevelComplete, Game.currentLevelMetaData.Data.Fails));
    }

    [Fact]
    public void A_challenge_keeps_its_own_limit_and_the_track_gets_its_moves_back()
    {
        using var game = GameHost.Start(Limited(25)).Play();
        game.TakeOut(4);
        game.Frames(3);
        var left = MovesLeft;
        game.Enter(0).TakeOut(2);
        // The challenge entered has index 0, like the first level of the track, so its two moves
        // must not be booked under that level.
        Assert.Equal(0, MovesOnTheMainTrackService.GetCountOfMovesUsedForLevel(0));
        LevelService.StartCurrentLevel();
        game.Seconds(3);
        Assert.Equal(left, Shown);
    }

    [Fact]
    public void A_rank_adds_moves_which_last_over_a_quit_until_the_level_is_begun_anew()
    {
        using var game = GameHost.Start(WithRanks(progress: 0.99f)).Play();
        game.TakeOut(1);
        game.Await("MovesReward");
        game.PressAtRest("ClaimRewardButton");
        game.Seconds(2);
        // One block lifts the progress of 0.99 over the edge of the rank: 100 less that move is
        // 99, and the award of 70 makes 169. Two wasted moves then leave the 167 expected after
        // the quit.
        Assert.Equal(100 - 1 + 70, Shown);
        game.Waste(2);
        game.Kill();
        game.Play();
        Assert.Equal(167, MovesLeft);
        game.PressAtRest("RestartButton");
        game.Seconds(2);
        Assert.Equal(100, Shown);
    }

    /// <summary>
    /// A rank bar that is half full is completed by the win, while an empty one stays at rank 0.
    /// Neither adds the 70 moves, so the count stays at 100.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(0, 0)]
    public void A_win_completes_a_begun_rank_without_popup_or_moves(float progress, int ranks)
    {
        using var game = GameHost.Start(WithRanks(progress)).Play();
        Game.isLevelComplete = true;
        game.Await("ContinueButton");
        Assert.Equal((ranks, 0, 100), (Game.userLevelBar.Value, Game.currentUserLevelBarProgress.Value, MovesLeft));
        Assert.Equal(ranks, game.Reports("currency_receive").Count(line => line.Contains("normal_level_up")));
        Assert.True(PopupQueue.IsEmpty);
    }

    [Fact]
    public void The_hint_about_ranks_comes_once_and_its_time_stands_under_the_menu()
    {
        using var game = GameHost.Start(WithRanks(0));
        Assert.Null(GameHost.Find<MovesOnRankUpTutorialPopupView>());
        game.Play().PressAtRest("PauseButton");
        game.Seconds(20);
        game.Play();
        // The hint is gone after 8 seconds of play, so finding it after 20 seconds in the menu
        // proves that its clock stood still. Counting the entities also shows that no second one
        // was made.
        Assert.Single(Game.GetGroup(GameMatcher.View), entity => entity.view.Value is MovesOnRankUpTutorialPopupView);
        Assert.False(MovesOnRankUpService.TutorialSeen);
        game.Seconds(8);
        Assert.Null(GameHost.Find<MovesOnRankUpTutorialPopupView>());
        game.Restart();
        game.Play();
        Assert.Null(GameHost.Find<MovesOnRankUpTutorialPopupView>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_video_for_moves_the_power_ups_work_again_and_spend_none(bool byRank)
    {
        var setup = Limited(28) with { With = ["Powerups"], Coins = 1000 };
        setup.Config["MovesOnRankUp.MovesOnRankUpEnabled"] = byRank;
        // Both lessons are marked as seen, so that neither opens over the board and takes the
        // clicks meant for the power-ups.
        setup.Stored[MovesOnRankUpService.TutorialSeenKey] = setup.Stored["Dravik.GameMechanics.TutorialSeen.linked_blocks"] = 1;
        using var game = GameHost.Start(setup).Resume();
        game.Waste(MovesLeft);
        Assert.False(Game.isPowerUpsAvailable);
        game.Watch("RetryButton");
        var (moves, blocks) = (MovesLeft, GameHost.Blocks.Length);

        game.Ask(PowerupType.Shuffle);
        game.Finish();
        game.Ask(PowerupType.Drill);
        game.Click(PowerupPlay.OnScreen(GameHost.Blocks[blocks / 2].orientation.Position));
        game.Finish();
        game.Ask(PowerupType.Bomb);
        game.Click(PowerupPlay.BombPlace);
        game.Finish();
        Assert.Equal(3, game.Reports("power_up_used").Length);
        // At least two blocks must have gone, and at least two must remain so that the level is
        // not cleared before the counts are compared.
        Assert.InRange(GameHost.Blocks.Length, 2, blocks - 2);
        // Used moves are kept by an index from zero, so level 28 is asked for as 27.
        Assert.Equal((moves, 0), (Shown, MovesOnTheMainTrackService.GetCountOfMovesUsedForLevel(27)));

        game.Kill();
        Assert.Equal(moves, MovesLeft);
    }

    static GameSetup Limited(int level = 14, bool isExplained = true) => new()
    {
        Level = level,
        Config = { ["Dravik.MainMovesEnabled"] = true },
        Stored = { [ShowMovesTutorialSystem.IsTutorialShownKey] = isExplained ? 1 : 0, ["Dravik.GameMechanics.TutorialSeen.rotate_blocks"] = 1 },
    };

    /// <summary>
    /// The progress is the filled share of the rank bar, from 0 to below 1. The fixed start of 100
    /// moves replaces the budget by blocks, so the expected counts do not depend on the size of the
    /// level.
    /// </summary>
    static GameSetup WithRanks(float progress)
    {
        var setup = Limited() with { With = ["Rank"] };
        setup.Stored["Game.LevelUpBar.CurrentProgress"] = progress;
        setup.Config["MovesOnRankUp.MovesOnRankUpEnabled"] = true;
        setup.Config["MovesOnRankUp.NumberOfStartMoves"] = 100;
        setup.Config["MovesOnRankUp.NumberOfMovesAwardedOnRankUp"] = 70;
        return setup;
    }

    /// <summary>
    /// The caller owns the running host and must dispose it. The budget is read before the first
    /// move and the blocks after the last, so the level began with blocks + 3.
    /// </summary>
    static GameHost RunOut(out int blocks, out int budget)
    {
        var game = GameHost.Start(Limited()).Play();
        budget = MovesLeft;
        game.TakeOut(3);
        game.Frames();
        game.Waste(MovesLeft);
        blocks = GameHost.Blocks.Length;
        return game;
    }
}
