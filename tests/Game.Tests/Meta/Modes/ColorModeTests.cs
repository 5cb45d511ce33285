/*
 * Plays the colour mode in a hosted game: its tile, its lesson, the limit on moves, retries,
 * rewards, and the ways into and out of it. Most tests start from ColorPlay's Setup, enter with
 * EnterColors and win by passing Solution to MoveOut. They then check that the main level, its
 * skin and its counters are left as they were. The last tests go through the level list and the
 * palette.
 */
using System.Numerics;
using Dravik.Composition;
using Dravik.Engine.Maths;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Modes.Colors;
using Dravik.Meta.Modes.Colors.Views;
using Dravik.Tests.Meta.Challenges;
using Dravik.Tools.Levels;
using Dravik.Ui.Modals;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;
using Xunit;
using static Dravik.Tests.Meta.Modes.ColorPlay;

namespace Dravik.Tests.Meta.Modes;

public sealed class ColorModeTests
{
    /// <summary>
    /// 33 is the first level with the tile, which is why Setup starts there.
    /// </summary>
    [Theory]
    [InlineData(32, false)]
    [InlineData(33, true)]
    public void The_tile_comes_with_its_level(int level, bool isShown)
    {
        using var game = GameHost.Start(Setup() with { Level = level });

        Assert.Equal(isShown, GameHost.Find("ColorModeButton") != null);
    }

    [Fact]
    public void A_first_visit_teaches_the_last_move_wins_the_multiplier_pays_and_the_next_level_starts()
    {
        // Emptying Stored removes the mark that the lesson was seen, and the skin of the player's
        // own with it.
        using var game = GameHost.Start(Setup() with { Stored = [] });
        Assert.True(Game.isColorModeIconNotificationActive);
        game.EnterColors();
        var (lesson, limit, wanted) = (GameHost.Find<ColoredModeTutorialPopupView>()!, MovesLeft, Wanted);

        // The tap takes the lesson to its next step but must not cost a move.
        game.Tap(GameHost.Blocks[0]);
        Assert.Equal((true, limit), (lesson.Steps[1].ActiveInHierarchy, MovesLeft));
        game.Until(() => lesson.IsClosed, seconds: 8);

        var solution = Solution();
        // Spends the spare moves first, so that the solution ends exactly on the last move. With a
        // limit of 12 and a solution of 9 blocks, 3 are wasted.
        game.Waste(limit - solution.Length);
        game.MoveOut(solution[..^1]);
        Assert.Equal((1, 1, "1"), (MovesLeft, Wanted, GameHost.Find<ObjectiveColorUiElement>()!.CountText.Text));
        game.MoveOut(solution[^1..]);
        // Moves and goal reach zero together, and the win must take precedence over running out of
        // moves.
        Assert.Equal((true, false, 0), (Game.isLevelComplete, Game.isLevelFailed, MovesLeft));

        // The reward has to be read now, since the next level takes over as the running one below.
        var reward = ColorKind.Running!.Entity!.challengeReward.Value;
        game.Watch("MultiplyButton");
        game.AwaitColors();

        Assert.InRange(reward, 30, 50);
        // More than the reward and divisible by it means a whole multiplier of at least 2.
        Assert.True(Coins > reward && Coins % reward == 0, $"{Coins} for {reward}");
        Assert.Equal("Ridad Uvir 2", GameHost.Find("ChallengeTitle")!.Get<UiLabel>()!.Text);
        Assert.Null(GameHost.Find<ColoredModeTutorialPopupView>());
        Assert.EndsWith($"move_goal={limit} move_used={limit} color_object=1 color_complete=1", game.Reports("level_end").Single(line => line.Contains("progression=Color")));
        // A won colour level must count neither as a main level nor as a normal challenge.
        Assert.Equal((32, 0), (LevelService.CompletedLevels, ChallengesService.GetCompletedNormalChallengesCount()));
        game.Restart();
        Assert.False(Game.isColorModeIconNotificationActive);
    }

    [Fact]
    public void Out_of_moves_a_video_adds_some_and_a_retry_has_the_same_colours_while_the_main_level_waits()
    {
        using var game = GameHost.Start(Setup()).Play();
        game.TakeOut(3);
        // Three blocks are already out of the main level. The count is kept to show later that the
        // level waited in that state.
        var mainBlocks = GameHost.Blocks.Length;
        game.EnterColors();
        var (colors, limit, refill) = (BlockColors, MovesLeft, ColoredModeService.CurrentLevelData.MovementRefillAmount);

        game.Waste(limit);
        game.Await("RetryButton");
        // Escape must not take away the offer, as the next line still needs its button.
        game.Escape();
        game.Watch("RetryButton");
        // The video behind RetryButton lifts the failure and adds moves. Starting over is what
        // ContinueButton does further down.
        Assert.Equal((false, refill), (Game.isLevelFailed, MovesLeft));
        Assert.Equal(1, GameHost.Find<ColoredModeOverlayScreenView>()!.CanvasGroup.Alpha);

        game.MoveOut(Solution()[..1]);
        // One right move and refill - 1 wasted ones use up the added moves, so the level fails a
        // second time.
        game.Waste(refill - 1);
        game.Await("RetryButton");
        game.Seconds(3);
        game.PressAtRest("ContinueButton");
        game.AwaitColors();
        Assert.Equal(colors, BlockColors);
        Assert.Equal(limit, MovesLeft);
        // The report covers both rounds: the first limit plus the refill, all of it used.
        Assert.Contains($"move_goal={limit + refill} move_used={limit + refill}", game.Reports("level_end").Single(line => line.Contains("result=retry")));

        game.PressAtRest("GiveUpButton");
        game.PressAtRest("QuitButton");
        game.Seconds(1);
        Assert.Equal((true, 32, mainBlocks, OwnSkin), (LevelService.IsOnMainTrack, LevelService.CompletedLevels, GameHost.Blocks.Length, WornSkin));
        // Running out of moves twice and retrying in the colour mode must not show up in the main
        // level's counters.
        Assert.Equal((0, 0), (Game.currentLevelMetaData.Data.Fails, Game.currentLevelMetaData.Data.Retries));
    }

    [Fact]
    public void A_slide_that_is_stopped_costs_one_move()
    {
        using var game = GameHost.Start(Setup()).EnterColors();
        var (block, limit) = (GameHost.Blocks[0], MovesLeft);

        // The components are set by hand: first a move by one cell, then the stop. Together they
        // must cost one move, not none or two.
        block.ReplaceMove(block.orientation.Position + Vector3Int.Up);
        block.ReplaceInvalidMove(Vector3.UnitY);
        game.Seconds(2);

        Assert.Equal(limit - 1, MovesLeft);
    }

    [Theory]
    [InlineData("endless")]
    [InlineData("challenge")]
    [InlineData("main")]
    public void Any_other_level_ends_the_mode_and_plays_as_ever(string other)
    {
        using var game = GameHost.Start(Setup()).EnterColors();
        // The mode puts the Default skin on the blocks, so finding OwnSkin again below proves that
        // it was given back.
        Assert.Equal("Default", WornSkin);

        game.Escape();
        if (other == "endless") game.PressAtRest("EndlessButton");
        else if (other == "challenge") LevelService.Enter(new ListedChallenge(0, ChallengeDifficulty.Normal));
        else LevelService.StartLevel(3);
        game.Until(() => !Game.isColorModeActive);
        game.Play();

        Assert.Equal(OwnSkin, WornSkin);
        Assert.Null(GameHost.Find<ColoredModeOverlayScreenView>());
        Assert.Single(game.Reports("level_end"), line => line.Contains("progression=Color") && line.Contains("result=skip"));
        // The endless level is not expected to complete, so 30 blocks are enough there. The others
        // are emptied and must be won.
        game.TakeOut(other == "endless" ? 30 : int.MaxValue);
        game.Seconds(1);
        // An index of 0 shows that the skipped colour level was not counted as won.
        Assert.Equal((other != "endless", false, 0), (Game.isLevelComplete, Game.isLevelFailed, ColoredModeService.LevelIndex.Value));
    }

    [Fact]
    public void Within_the_mode_its_tile_only_closes_the_menu()
    {
        using var game = GameHost.Start(Setup()).EnterColors();
        game.MoveOut(Solution()[..2]);
        var before = (MovesLeft, Wanted, GameHost.Blocks.Length);

        // EnterColors opens the menu and presses the tile although the mode is already running.
        // Moves, goal and blocks must stay the same, and neither pause nor window may remain.
        game.EnterColors();

        Assert.Equal(before, (MovesLeft, Wanted, GameHost.Blocks.Length));
        Assert.False(GameHost.Contexts.gameState.isPause || ModalService.HasAnyModalUi);
    }

    [Fact]
    public void A_game_that_is_killed_at_the_win_starts_on_the_main_track_in_the_own_skin_with_level_and_coins()
    {
        using var game = GameHost.Start(Setup()).EnterColors();
        var reward = ColorKind.Running!.Entity!.challengeReward.Value;
        game.MoveOut(Solution());

        // Nothing is awaited between the winning move and the kill, so coins and progress must be
        // stored at the win itself and not when the popup is closed.
        game.Kill();

        Assert.Equal((true, OwnSkin, reward, 1), (LevelService.IsOnMainTrack, WornSkin, Coins, Game.currentColorModeLevelData.LevelIndex));
    }

    [Fact]
    public void Closing_the_window_reports_the_level_as_it_stood()
    {
        // The level is neither won nor lost, yet its end must be reported once, with the two moves
        // made so far.
        using var game = GameHost.Start(Setup()).EnterColors();
        game.MoveOut(Solution()[..2]);
        game.Restart();
        Assert.EndsWith("move_used=2 color_object=1 color_complete=0", Assert.Single(game.Reports("level_end")));
    }

    [Fact]
    public void Every_level_is_won_within_its_moves_and_not_by_taking_all_blocks()
    {
        // All features are on, so the check on the goals below shows that the mode keeps them out.
        using var game = GameHost.Start(Setup() with { With = FeatureSwitches.All }).Play();
        var levels = ColoredModeService.Config.ColorModeLevelDataList;
        Assert.Equal(30, levels.Count);
        foreach (var level in levels)
        {
            ColoredModeService.StartNextColorModeLevel();
            game.AwaitColors();
            // The same object in the same place proves that the levels are played in the order of
            // the list.
            Assert.Same(level, ColorKind.Running!.Data);
            Assert.True(MovesLeft <= ColorLevels.MostMoves * GameHost.Blocks.Length && !Game.isGoalsUnlocked, level.DravikAssetLevel);

            game.MoveOut(Solution());

            Assert.True(Game.isLevelComplete, level.DravikAssetLevel);
        }
        // After the last of the 30 levels the mode goes on with one from the list, at an index
        // from 6 to 13.
        Assert.InRange(levels.IndexOf(ColoredModeService.CurrentLevelData), 6, 13);
    }

    [Fact]
    public void Saved_colours_stand_in_for_the_seed_only_if_there_is_one_for_each_block()
    {
        using var game = GameHost.Start(Setup());
        var (config, level) = (ColoredModeService.Config, ColoredModeService.CurrentLevelData);
        // The 20 saved colours are all alike, so it is easy to tell whether they were used.
        var saved = level with { SavedLevelColorConfig = [.. Enumerable.Repeat("Sky", 20)] };

        Assert.All(config.GetBlockColors(saved, 20), color => Assert.Equal("Sky", color.Name));
        // 21 blocks do not match 20 saved colours, so the result must equal that of the level
        // without them.
        Assert.Equal(config.GetBlockColors(level, 21), config.GetBlockColors(saved, 21));
    }

    /// <summary>To an eye without red or without green cones, a colour is so much yellow and so much blue.</summary>
    [Theory]
    [InlineData(0.11f)]
    [InlineData(0.29f)]
    public void The_colours_differ_for_whoever_sees_no_red_and_green_also_in_the_shade(float shareOfRed)
    {
        using var game = GameHost.Start(Setup());
        var palette = ColoredModeService.Config.AllObjectiveColors;

        // Each pair is visited both ways round, so each colour is also compared in its shaded form
        // with all the others.
        foreach (var lit in palette)
            foreach (var other in palette.Except([lit]))
                Assert.True(Math.Min(Apart(lit.Color, other.Color), Apart(lit.Color, other.Color.Shaded())) > 0.15f, $"{lit.Name} and {other.Name}");

        float Apart(Color a, Color b) => Vector2.Distance(Seen(a), Seen(b));

        // Red and green are squared, mixed by the share and brought back by the root, while blue
        // stays as it is. At a share of 0.11, pure red gives about 0.33 and pure green about 0.94.
        Vector2 Seen(Color color) => new(MathF.Sqrt(float.Lerp(color.G * color.G, color.R * color.R, shareOfRed)), color.B);
    }
}
