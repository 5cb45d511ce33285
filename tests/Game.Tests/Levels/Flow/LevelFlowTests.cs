/*
 * Drives the course of levels: starting, completing, failing, resuming, replaying and reporting
 * them. Most tests start a host, change block or game flags directly and let a few frames pass for
 * the systems to react, then compare Place, the blocks or the reports sent. Resuming is tested
 * with two hosts one after the other on the same folder, where the second is started without a
 * level and has to find its place in the stored progress. Level indices count from 0, and the
 * reports count from 1.
 */
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Storage;
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Levels.Reports;
using Dravik.Levels.Sets;
using Dravik.Meta.Currency;
using Dravik.Puzzle.Blocks;
using Dravik.Services.Analytics;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;
using Xunit;

namespace Dravik.Tests.Levels.Flow;

public sealed class LevelFlowTests : LevelTests
{
    /// <summary>
    /// Stands in for the shipped track, so that a test can name levels that don't exist. An index
    /// outside the names throws.
    /// </summary>
    sealed class ShortSet(params string[] levels) : ILevelSet
    {
        public string Name => "Short";
        public int LevelCount => levels.Length;
        public int ShuffleFrom => -1;
        public string GetLevelName(int levelIndex) => levels[levelIndex];
    }

    /// <summary>
    /// The order is completed, current, highest. The first two part when the levels run out and old
    /// ones are played again.
    /// </summary>
    static (int, int, int) Place => (LevelService.CompletedLevels, LevelService.CurrentLevel, LevelService.HighestLevel);

    [Fact]
    public void Level_after_level_from_the_first_start()
    {
        using var game = Start();
        for (var level = 0; level < 3; level++)
        {
            Assert.Equal((level, level, level), Place);
            Clear(game);
            // Called twice in one frame and once more on the new level, which isn't won yet: Place
            // may still move on by one only.
            LevelService.StartNextLevel();
            LevelService.StartNextLevel();
            game.Frames(2);
            LevelService.StartNextLevel();
            game.Frames(2);
        }
        Assert.True(LevelService.IsLevelComplete(2));
        Assert.False(LevelService.IsLevelComplete(3));
        // Four starts stand against three wins, as the level after the last win has begun too.
        Assert.Equal((4, 3), (Game.totalLevels.Value, GameHost.Contexts.gameState.totalLevelCompletes.Value));
    }

    [Fact]
    public void The_first_level_is_won_with_one_tap()
    {
        using var game = Start();
        // A tap during the fade-in would be ignored, so the input has to be open first.
        game.Until(() => !BlockService.IsInputBlocked(GameHost.Contexts, Game.GetGroup(GameMatcher.FadingIn).Count));
        // Single also demands that the first level has exactly one block.
        game.Tap(Blocks.Single());
        game.Until(() => Game.isLevelComplete, seconds: 2);
    }

    [Fact]
    public void A_half_played_level_comes_back_with_its_keys()
    {
        var locked = FirstLevelWith(BlockType.KeyBlock1x1);
        BlockData[] left;
        using (var game = Start(locked))
        {
            var (key, other) = (Blocks.First(block => block.IsKeyBlock()), Blocks.First(block => block.blockType.Value == BlockType.Fwd1X1));
            key.isMovedOut = other.isMovedOut = true;
            game.Frames(2);
            Assert.Equal(1, Game.blockKeyCount.Value);
            left = Sorted();
        }
        using (Start())
        {
            Assert.Equal((locked, locked, locked), Place);
            Assert.Equal(left, Sorted());
            Assert.Equal(1, Game.blockKeyCount.Value);
            // The maximum is that of the whole level, so the two blocks that left before the
            // restart still count.
            Assert.Equal(left.Length + 2, Game.currentLevelMaximumNumberOfBlocks.Value);
        }
    }

    [Fact]
    public void A_turned_block_stays_turned()
    {
        BlockData[] left;
        using (var game = Start(FirstLevelWith(BlockType.RotateBlock1x1)))
        {
            var before = Sorted();
            // The flag asks for the turn, and the systems carry it out in the frames that follow.
            // The comparison with the blocks before makes sure that something turned, or the
            // second start would prove nothing.
            Blocks.First(block => block.IsRotateBlock()).isRotateBlockTriggered = true;
            game.Frames(3);
            left = Sorted();
            Assert.NotEqual(before, left);
        }
        using (Start()) Assert.Equal(left, Sorted());
    }

    [Fact]
    public void A_level_that_is_over_or_begun_anew_starts_with_all_its_blocks()
    {
        using var game = Start(level: 4);
        var all = Blocks.Count();
        Blocks.First().isMovedOut = true;
        game.Frames(2);
        LevelService.StartCurrentLevel();
        game.Frames(2);
        // Starting the current level without an end result resumes it, so the block that has left
        // stays away.
        Assert.Equal(all - 1, Blocks.Count());

        // A block that leaves in the frame of the restart doesn't bring the old state back.
        Blocks.First().isMovedOut = true;
        // The result marks the attempt as over and has to be set before the start, which then
        // brings all blocks back.
        Game.ReplaceLevelEndResult("retry");
        LevelService.StartCurrentLevel();
        game.Frames(2);
        Assert.Equal(all, Blocks.Count());

        Blocks.First().isMovedOut = true;
        game.Frames(2);
        Game.isLevelFailed = true;
        game.Frames(2);
        Assert.Equal(("fail", 1), (Game.levelEndResult.Value, Game.currentLevelMetaData.Data.Fails));
        // One block left before the failure, so all - 1 moves remain; Single also rules out a
        // second report.
        Assert.Matches($"result=fail .* moves_left={all - 1} ", Assert.Single(game.Reports("level_end")));
        LevelService.StartCurrentLevel();
        game.Frames(2);
        // The restart clears the failed flag but keeps the count of failures.
        Assert.Equal((all, false, 1), (Blocks.Count(), Game.isLevelFailed, Game.currentLevelMetaData.Data.Fails));
    }

    [Fact]
    public void Whoever_quits_on_the_completed_level_goes_on_with_the_next()
    {
        using (var game = Start(level: 4))
        {
            Clear(game);
            // One frame after the win is enough for both numbers to be stored.
            game.Frames(1);
            Assert.Equal((5, 5), (PreferenceStore.Current.GetInt("Dravik.CompletedLevels"), PreferenceStore.Current.GetInt("Dravik.HighestLevel")));
        }
        using (Start()) Assert.Equal((5, 5, 5), Place);
    }

    [Fact]
    public void A_window_that_closes_in_the_frame_of_a_win_leaves_the_level_marked_and_paid()
    {
        using var game = GameHost.Start(new() { Level = 9 }).Play();
        game.TakeOut();
        // Stops in the first frame that shows the win, before the level has been counted, so the
        // closing itself has to finish the work.
        game.Until(() => GameHost.Contexts.game.isLevelComplete);
        game.Restart();

        // Level 9 has the index 8, and winning it makes 9 completed levels.
        Assert.Equal((9, true), (LevelService.CompletedLevels, LevelService.IsLevelComplete(8)));
        Assert.True(CurrencyService.GetGoldCurrencyBalance() > 0);
    }

    [Fact]
    public void After_the_last_level_the_set_is_played_again()
    {
        // The index of the last shipped level. Winning it makes last + 1 completed levels, an
        // index that the track no longer has.
        var last = ShippedLevelTests.Content.Track.Count - 1;
        ((int Number, int Index, int Highest) Place, int Blocks) left;
        using (var game = Start(last))
        {
            Clear(game);
            LevelService.StartNextLevel();
            game.Frames(2);
            Blocks.First().isMovedOut = true;
            game.Frames(2);
            left = (Place, Blocks.Count());
            Assert.Equal((last + 1, last, true), (left.Place.Number, left.Place.Highest, Game.isLevelReused));
            // The replayed level is picked from the track, without the lower levels that are left
            // out. The bounds are checked and not one index, since the choice isn't fixed here.
            Assert.InRange(left.Place.Index, LevelService.RemovedLowerLevels, last);
            Assert.Equal(left.Blocks + 1, Game.currentLevelMaximumNumberOfBlocks.Value);
        }
        // The same index has to come back after the restart: with another choice the stored blocks
        // would belong to the wrong level.
        using (Start()) Assert.Equal(left, (Place, Blocks.Count()));
    }

    [Fact]
    public void Progress_under_older_keys_is_taken_over()
    {
        Store(store => { store.SetInt("Game.CompletedLevels", 7); store.SetInt("Game.HighestLevel", 7); });
        using (Start()) Assert.Equal((7, 7, 7), Place);
        // The second start finds the progress again after it has been taken over, and must not
        // change or add to it.
        using (Start()) Assert.Equal((7, 7, 7), Place);
    }

    /// <summary>
    /// The saves fail at different depths: text that isn't JSON, an object without blocks, a block
    /// type that doesn't exist, and a position at the upper end of int.
    /// </summary>
    [Theory]
    [InlineData("nonsense")]
    [InlineData("{}")]
    [InlineData("""{"RemainingBlocks":[{"Position":{},"SnappedEulerRotation":{},"BlockType":9999}],"MovesRemaining":-1}""")]
    [InlineData("""{"RemainingBlocks":[{"Position":{"X":2147483647},"SnappedEulerRotation":{},"BlockType":201}],"MovesRemaining":-1}""")]
    public void A_damaged_save_costs_nothing_but_itself(string save)
    {
        Store(store => store.SetString("Dravik.LevelStateSave.Level_0", save));
        using var game = new GameHost(new() { DataFolder = Folder }) { ExpectsErrors = true };
        Run(game);
        Assert.NotEmpty(Blocks);
        Assert.Contains(game.Errors, error => error.StartsWith("Error loading level 0: ", StringComparison.Ordinal));
        // The bad save is removed, or the same error would come back at the next start.
        Assert.False(PreferenceStore.Current.HasKey("Dravik.LevelStateSave.Level_0"));
    }

    [Fact]
    public void A_level_that_is_missing_never_leaves_the_player_without_one()
    {
        using var game = Start(expectsErrors: true);
        var track = Content.Text("levels/Track")!.Split('\n');
        // Only the middle level is missing, so the step from 0 has to pass over 1 and land on 2.
        Use(new ShortSet(track[0], "Track/Missing", track[2]));
        Clear(game);
        LevelService.StartNextLevel();
        game.Frames(2);
        Assert.Equal(2, LevelService.CurrentLevel);
        Assert.NotEmpty(Blocks);

        Use(new ShortSet("Track/Missing", "Track/Missing too"));
        // Copied before the start, to compare the very same entities afterwards: if no level can
        // be loaded, the old one stays on the board.
        var before = Blocks.ToArray();
        LevelService.StartCurrentLevel();
        game.Frames(2);
        Assert.Equal(before, Blocks);
    }

    [Fact]
    public void Blockers_take_turns_before_the_level_completes()
    {
        using var game = Start();
        var (first, second) = (Game.CreateEntity(), Game.CreateEntity());
        first.isLevelCompleteBlocker = true;
        second.isLevelCompleteBlocker = true;
        Game.isLevelCompleteRequested = true;
        game.Frames(2);
        // Only one blocker has its turn at a time, and the level isn't complete while any is left.
        Assert.Equal((true, false, false), (first.isBlockingLevelComplete, second.isBlockingLevelComplete, Game.isLevelComplete));
        first.isLevelCompleteBlocker = false;
        game.Frames(2);
        Assert.Equal((false, true, false), (first.isBlockingLevelComplete, second.isBlockingLevelComplete, Game.isLevelComplete));
        // A blocker gives up its turn in two ways: the first lost its flag, this one is destroyed.
        second.isDestroyed = true;
        game.Frames(2);
        Assert.True(Game.isLevelComplete);
    }

    [Fact]
    public void Play_time_stands_still_while_the_player_cant_play()
    {
        using var game = Start();
        var state = GameHost.Contexts.gameState;
        Count(2, expected: 2);
        state.isPause = true;
        Count(2, expected: 0);
        state.isPause = false;
        var popup = Game.CreateGamePopup("GenericPopup");
        Count(2, expected: 0);
        popup.Close();
        // The closed popup needs frames to go away, and time counts again only after that.
        game.Frames(2);
        LevelService.StartCurrentLevel();
        Count(2, expected: 2);
        Clear(game);
        Count(1, expected: 0);
        LevelService.StartNextLevel();
        game.Frames(2);
        // The next level begins with a duration of its own, near zero after two frames.
        Assert.InRange(Game.currentLevelMetaData.Data.Duration, 0, 0.1f);

        // Measures how much the duration grows while the given seconds pass, with 0.1 to spare on
        // both sides for the length of frames.
        void Count(float seconds, float expected)
        {
            var before = Game.currentLevelMetaData.Data.Duration;
            game.Seconds(seconds);
            Assert.InRange(Game.currentLevelMetaData.Data.Duration - before, expected - 0.1f, expected + 0.1f);
        }
    }

    [Fact]
    public void Damaged_figures_of_a_level_leave_its_end_as_it_is()
    {
        // The number is valid JSON but beyond the range of a float, which ends near 3.4e38.
        Store(store => store.SetString("Dravik.Level.Normal.MetaData", """{"Level":0,"Type":"Normal","Data":{"Duration":1e39}}"""));
        using var game = Start();
        game.TakeOut();
        game.Await("ContinueButton");
    }

    [Fact]
    public void Starts_and_ends_are_reported()
    {
        using var game = Start();
        var reports = new Reports();
        // Put in place after the start, so the report of the first level's start is not in the
        // list.
        Tracking.Instance = new(reports);
        Tracking.Instance.SetGdprConsent(true);

        // With a retry counted, the end is reported as retry, although the next start names
        // complete as the previous result.
        LevelService.ChangeMetaData(data => data.Retries++);
        Clear(game);
        LevelService.StartNextLevel();
        game.Frames(2);
        Assert.Equal([
            "level_end level=1 result=retry",
            "level_start level=2 previous_result=complete location=main_ui",
            "temp_event",
            "currency_receive location=level_end",
        ], reports.Sent);
    }

    [Fact]
    public void Reports_carry_the_figures_of_the_features_and_the_type_of_their_level()
    {
        using var game = Start(level: 4);
        var reports = new Reports { Shown = ["progression", "has_gift_box", "unlock_type", "move_goal", "moves_left", "meta_data2", "ranks_complete", "max_combo"] };
        Tracking.Instance = new(reports);
        Tracking.Instance.SetGdprConsent(true);
        // The callback runs for each report and can tell them apart by level, type and moment.
        // That is why only the challenge has the coin type and only the completed level has
        // max_combo.
        LevelFigures.Contribute(figures =>
        {
            (figures.RanksComplete, figures.MovesLeft, figures.HasGiftBox) = (2, 3, figures.Level.Level == 4);
            if (figures.Level.Type == LevelType.Challenge) figures.UnlockType = "coin";
            if (figures.Moment == LevelMoment.Complete) figures.Extra.Add(("max_combo", 9));
        });
        Game.ReplaceLevelTrackingMetaData2(5);
        var level = LevelService.Kind!.Report;

        Tracking.Instance.TrackGameLevelStart(level, "menu");
        // A level made up by hand: index 0 fails the test for 4, so it has no gift box, and its
        // type brings the coin.
        Tracking.Instance.TrackGameLevelStart(new(0, 0, false, LevelType.Challenge), "menu");
        Tracking.Instance.TrackGameLevelComplete(level, new());
        Tracking.Instance.TrackGameLevelFail(level, new());

        Assert.Equal([
            "level_start progression=Normal has_gift_box=1 unlock_type=progression",
            "temp_event",
            "level_start progression=Challenge has_gift_box=0 unlock_type=coin",
            "level_end progression=Normal meta_data2=5 max_combo=9 ranks_complete=2 move_goal=0",
            "level_end progression=Normal meta_data2=5 ranks_complete=2 move_goal=0 moves_left=3",
        ], reports.Sent);
    }

    sealed class Reports : IAnalytics
    {
        public string[] Shown { get; init; } = ["level", "result", "previous_result", "location"];
        public List<string> Sent { get; } = [];

        /// <summary>
        /// Keeps the name and the parameters listed in Shown, in the order in which they were sent.
        /// An event without any of them leaves its bare name, as temp_event does.
        /// </summary>
        public void LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters) =>
            Sent.Add(name + string.Concat(parameters
                .Where(parameter => Shown.Contains(parameter.Name))
                .Select(parameter => $" {parameter.Name}={parameter.Value}")));

        public void SetUserProperty(string name, string value) { }
    }

    [Fact]
    public void Nothing_of_a_levels_end_shows_up_over_the_next_level()
    {
        using var game = Start();
        Clear(game);
        // Moves on before the popup of the won level has opened; the four seconds give a late one
        // time to appear.
        LevelService.StartNextLevel();
        game.Seconds(4);
        Assert.Equal((1, 1, 1), Place);
        Assert.False(ModalService.HasAnyModalUi);
    }

    /// <summary>
    /// Reads the shipped levels in track order up to the first match and returns its index, or -1
    /// if no level has such a block.
    /// </summary>
    static int FirstLevelWith(BlockType type)
    {
        var levels = ShippedLevelTests.Content;
        return levels.Track.ToList().FindIndex(name => levels.Read(name).Blocks.Any(block => block.BlockType == type));
    }

    /// <summary>
    /// Sorted by position, because a resumed level may create its blocks in another order and the
    /// arrays are compared element by element.
    /// </summary>
    static BlockData[] Sorted() =>
    [
        .. Blocks.Select(block => new BlockData { Position = block.orientation.Position, Rotation = block.orientation.Rotation, BlockType = block.blockType.Value })
            .OrderBy(block => (block.Position.X, block.Position.Y, block.Position.Z)),
    ];

    static void Use(ILevelSet set)
    {
        GameHost.Contexts.config.dravik.LevelSets[0] = set;
        // The provider has to be initialized again to take up the exchanged set.
        Game.levelProvider.Value.Initialize();
    }
}
