/*
 * Runs whole games on GameHost to pin down how puzzle pieces are earned, stored and paid out. A
 * test builds its setup, mostly with At or Missing, usually gets past the opening popups with
 * Begin, then drives blocks, clicks and videos and lets game time pass before it compares counts,
 * coins and skins. The figures rest on nine puzzles of nine pieces, 81 in all, where filling the
 * first pack pays 150 coins and the Underwater skin. State is reached through static members, and
 * a started host is held in a using until its test ends.
 */
using System.Numerics;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Jigsaws;
using Dravik.Meta.Jigsaws.Level;
using Dravik.Meta.Jigsaws.Views;
using Dravik.Meta.Rank;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Tests.Meta.BattlePass;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Dravik.Util.Preferences;
using Xunit;

using static Dravik.Tests.Meta.Gifts.GiftSteps;

namespace Dravik.Tests.Meta.Gifts;

public sealed class JigsawTests
{
    static GameSetup At(int level) => new() { Level = level, With = ["Jigsaws"] };

    /// <summary>Only so many pieces of the very first puzzle are missing.</summary>
    static GameSetup Missing(int count, int level = 14)
    {
        var setup = At(level);
        // Writes the stored state of nine puzzles in three packs. With count 2 the first puzzle
        // gets items 0 to 6 and the other eight get 0 to 8, so 79 of 81 are found and packs 1 and
        // 2 are already complete.
        for (var i = 0; i < 9; i++)
            setup.Stored[$"Dravik.Puzzle.Pack{i / 3}.Puzzle{i % 3}.State"] = $"{{\"items\":[{string.Join(",", Enumerable.Range(0, i == 0 ? 9 - count : 9))}]}}";
        return setup;
    }

    [Fact]
    public void The_collection_does_not_open_between_the_last_block_and_the_end_of_the_level()
    {
        using var game = GameHost.Start(At(15)).Play();
        game.TakeOut();
        game.Click("PuzzleButton");
        game.Frames(5);
        Assert.Null(GameHost.Find<PuzzleScreenView>());
    }

    /// <summary>
    /// A pack is three puzzles of nine, 27 pieces. Forty even draws from 81 would hardly fill one,
    /// so the check also shows that the draw favours the first pack.
    /// </summary>
    [Fact]
    public void The_first_pack_is_done_long_before_all_pieces_are_found()
    {
        using var game = GameHost.Start(At(13));
        for (var i = 0; i < 40; i++) PuzzleService.TryRewardRandomPuzzlePieceInstantly("test", PuzzleService.Free, out _);
        Assert.Equal((40, true), (FoundPieces, PuzzleService.IsPackComplete(0)));
    }

    [Fact]
    public void A_clicked_piece_flies_to_its_button_and_a_video_adds_a_second_one()
    {
        var setup = At(14);
        setup.Config["Dravik.PieceFocus"] = 0;
        using var game = Begin(setup);
        game.TakeOut(GameHost.Blocks.Length - 1);
        game.Seconds(3);
        game.Tap(PieceInLevel!);
        game.Seconds(2);
        Assert.InRange(Vector3.Distance(GameHost.Find("FlyingPuzzlePiece")!.Transform.Position, GameHost.Find("PuzzleButton")!.Transform.Position), 0, 10);
        // Tapping only sends the piece on its way. It is not counted until the last block is out
        // and the level comes to its end.
        Assert.Equal(0, FoundPieces);

        game.TakeOut();
        game.SeeVideo("OpenButton");
        game.Press("ContinueButton");
        game.Until(() => Game.isLevelComplete);
        game.Restart();
        // Just one puzzle may hold pieces, so the free piece and the one from the video went into
        // the same picture, and both outlasted the restart.
        var puzzle = Assert.Single(PuzzleService.Puzzles, puzzle => puzzle.puzzleState.Value.Length > 0);
        Assert.Equal((2, PuzzleService.IndexOf(puzzle)), (FoundPieces, Game.lastClaimedPuzzle.Value));
        Assert.True(puzzle.puzzleIndex is { PackIndex: > 0, PuzzleIndex: > 0 });
        // Assert.Collection wants exactly two reports in this order, so a piece reported twice
        // fails here too.
        Assert.Collection(game.Reports("puzzle_unlock"),
            first => Assert.Contains("puzzle_collected=1 unlock_location=level_complete unlock_method=free", first, StringComparison.Ordinal),
            second => Assert.Contains("puzzle_collected=2 unlock_location=level_complete unlock_method=reward", second, StringComparison.Ordinal));
    }

    /// <summary>
    /// Starts at 80 of 81, so the level's own piece fills the first pack. The program is ended as
    /// soon as the count reaches 81, before any popup is answered, and the payment must be there
    /// all the same.
    /// </summary>
    [Fact]
    public void The_last_piece_of_a_pack_pays_coins_and_skin_though_the_game_ends_at_once()
    {
        using var game = Begin(Missing(1));
        Assert.False(Owns("Underwater"));
        game.TakeOut();
        game.Until(() => FoundPieces == 81);
        game.Kill();
        Assert.Equal((81, 150, true), (FoundPieces, Coins, Owns("Underwater")));
        Assert.Null(PieceInLevel);

        game.Press("PuzzleButton");
        game.Await("PuzzlesScreen");
        // Three packs, three icons: two packs were stored as complete and the first has just been
        // filled.
        Assert.Equal([1f, 1, 1], GameHost.Find("PuzzlesScreen")!.GetAllInChildren<PuzzleUiView>().Select(pack => pack.SkinClaimedIcon.Alpha));
        game.Press("PuzzleTile");
        game.Press("CloseButton");
        game.Seconds(1);
        game.Press("BackButton");
        game.Until(() => GameHost.Find("PuzzlesScreen") == null);
    }

    /// <summary>
    /// The frames are the moments at which the program ends: before any frame has run, after one,
    /// and after 200.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(200)]
    public void A_picture_that_a_box_finishes_pays_once_whenever_the_game_ends(int frames)
    {
        using var game = Begin(Missing(1, level: 9));
        MysteryBoxService.Instance.OpenMysteryBox(LevelUpRewardType.Puzzle, "rank", null, openMysteryBoxPopup: true);
        game.Frames(frames);
        // Ending the program twice tells a payment that is made up for on the next start from one
        // that is repeated on each: a second payment would show 300 coins.
        for (var start = 0; start < 2; start++)
        {
            game.Kill();
            game.Frames(5);
            Assert.Equal((81, 150), (FoundPieces, Coins));
        }
    }

    /// <summary>
    /// The piece is counted while its popup is still open. The level was never completed, so it is
    /// played again, and this second run must not pay another piece.
    /// </summary>
    [Fact]
    public void A_level_that_is_left_in_its_pieces_popup_brings_no_second_piece()
    {
        using var game = Begin(At(14));
        game.TakeOut();
        game.Until(() => FoundPieces == 1);
        game.Kill();
        game.Play().TakeOut();
        game.Until(() => Game.isLevelComplete);

        Assert.Equal(1, FoundPieces);
    }

    /// <summary>
    /// With 1, two pieces are missing: the rank brings the count to 80 and the pass to 81, which
    /// fills the pack for 150 coins. With 0 the count stays at 81 and both pay coins, the pass 50.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void A_rank_and_the_pass_each_pay_a_piece_or_coins_when_none_is_missing(int each)
    {
        using var game = PassSteps.Start(setup =>
        {
            // PassSteps.Start makes its own setup, so the stored puzzle states are copied over
            // into it.
            foreach (var (key, state) in Missing(2 * each).Stored) setup.Stored[key] = state;
            (setup.Config["LevelUp.NumberOfBlocksToLevelUp"], setup.Config["LevelUp.BlocksNeededToLevelUpSets"]) = (2, "");
            setup.Config["LevelUp.RewardsPerLevel"] = """{"Rewards":[{"Level":1,"RewardType":"Puzzle"}]}""";
            setup.Config[PassSteps.Xmas + "BattlePassSettingsConfiguration.BattlePassInstanceLevelConfigurations.0.Free"] = new { Kind = "Puzzle" };
        }, "Jigsaws", "Rank");
        ModalService.CloseAllPopups();

        game.Play().TakeOut(2);
        game.Press("ClaimRewardButton");
        game.Seconds(2);
        // With no piece missing the rank has already paid coins, so what the pass pays is measured
        // from here.
        var coins = Coins;
        Assert.Equal((81 - each, each == 0), (FoundPieces, coins > 0));

        game.Give(tokens: 10);
        game.OpenTrack();
        game.Seconds(3);
        game.Click("FreeReward1");
        game.Seconds(2);
        Assert.Equal((81, each == 0 ? 50 : 150, true), (FoundPieces, Coins - coins, Owns("Underwater")));
    }

    /// <summary>
    /// Builds both views by hand, without a level: a plain piece linked to an entity, and a widget
    /// that waits unseen at alpha 0 until a piece is collected.
    /// </summary>
    [Fact]
    public void A_plain_piece_goes_at_once_and_a_widget_shows_itself_to_catch_it()
    {
        using var game = Begin(At(14));
        var widget = new Box(GameHost.Find("PuzzleButton")!, Surface.Card).Area(100, 100);
        widget.SceneObject.SetActive(false);
        var flight = widget.SceneObject.Add<FlyingPuzzle>();
        (flight.CanvasGroup, flight.FlyingPuzzlePiece) = (widget.SceneObject.Add<CanvasGroup>(), widget.Picture("Piece", 100));
        // Turned on only after CanvasGroup and FlyingPuzzlePiece are set, so the view does not
        // become active with empty references.
        widget.SceneObject.SetActive(true);
        var plain = new SceneObject("Plain").Add<SimplePuzzlePieceView>();
        var piece = Game.CreateEntity();
        piece.isDravikPuzzlePiece = true;
        plain.Link(GameHost.Contexts, piece);
        piece.AddPosition3(Vector3.One);
        game.Frames(2);
        Assert.Equal((Vector3.One, 0), (plain.Transform.Position, flight.CanvasGroup.Alpha));

        piece.isDravikCollected = true;
        game.Seconds(0.5);
        Assert.Equal((false, true, 1), (plain.SceneObject.ActiveSelf, flight.FlyingPuzzlePiece.SceneObject.ActiveSelf, flight.CanvasGroup.Alpha));
        // Four seconds after the collection the flight is over: the piece is off, the widget has
        // faded again, and the piece stopped within one unit of the widget.
        game.Seconds(3.5);
        Assert.Equal((false, 0), (flight.FlyingPuzzlePiece.SceneObject.ActiveSelf, flight.CanvasGroup.Alpha));
        Assert.InRange(Vector3.Distance(flight.FlyingPuzzlePiece.Transform.Position, flight.Transform.Position), 0, 1);
    }

    /// <summary>
    /// The level's piece makes 80 and the one from the video 81, so the pack is filled while the
    /// level is still ending. At level 20 a gift box comes first and has to be turned down.
    /// </summary>
    [Theory]
    [InlineData(14)]
    [InlineData(20)]
    public void A_pack_that_the_video_finishes_is_celebrated_before_the_level_ends_also_where_that_has_a_gift(int level)
    {
        using var game = Begin(Missing(2, level) with { With = ["Jigsaws", "GiftBoxes"] });
        game.TakeOut();
        if (level == 20) game.Press("LoseGiftButton");
        game.SeeVideo("OpenButton");
        game.Press("ContinueButton");
        game.Await(PuzzleCollectionCompletePopupView.Asset);
        // The coins are paid by the time the popup shows, yet the level must wait until it is
        // closed.
        Assert.Equal((150, false), (Coins, Game.isLevelComplete));
        game.Press("ContinueButton");
        game.Until(() => Game.isLevelComplete);
    }

    /// <summary>
    /// The order checked is box, piece, level end. Turning the box down leaves the count at 0, the
    /// piece then has its own popup, and only closing that lets the level complete.
    /// </summary>
    [Fact]
    public void Box_and_piece_keep_apart_and_have_their_turns_before_one_level_end()
    {
        using var game = Begin(new() { Level = 20, With = ["Jigsaws", "GiftBoxes"], Config = { ["Dravik.PieceCollectStart"] = 20 } });
        Assert.NotEqual(GiftInLevel!.position3.Value, PieceInLevel!.position3.Value);
        game.TakeOut();
        game.Press("LoseGiftButton");
        Assert.Equal(0, FoundPieces);
        game.Await(PuzzleUiPopupView.Asset);
        Assert.False(Game.isLevelComplete);
        game.Press("ContinueButton");
        game.Await("Dravik LevelCompleteSkinPopup");
        // A count of 1 shows that two things holding up the end did not complete the level twice.
        Assert.Equal((1, 1), (FoundPieces, PlayerPrefs.GetInt(LevelService.TotalLevelCompletesKey, 0)));
    }

    [Fact]
    public void A_restart_after_the_last_block_brings_no_popup_and_a_skip_forfeits_the_piece()
    {
        using var game = Begin(At(14));
        game.TakeOut();
        // Waits for the moment when the piece holds up the level end, which is when a restart
        // could leave a popup or a flying piece behind.
        game.Until(() => PieceInLevel!.isBlockingLevelComplete);
        game.Click("RestartButton");
        game.Seconds(0.5);
        game.Click("RestartButton");
        game.Seconds(4);
        Assert.Equal((false, false, 0), (ModalService.HasAnyModalUi, PieceInLevel!.isDravikCollected, FoundPieces));
        Assert.Null(GameHost.Find("FlyingPuzzlePiece"));

        // Completes the level over the head of its piece. That counts as one skipped level, and
        // nothing is added to the collection.
        Game.isLevelComplete = true;
        game.Seconds(4);
        Assert.Equal((1, 0), (Game.puzzleSkippedLevelCount.Value, FoundPieces));
    }

    [Fact]
    public void A_piece_from_elsewhere_is_in_the_collection_at_once_and_opens_it()
    {
        using var game = Begin(At(9));
        Assert.Null(GameHost.Find("PuzzleButton"));
        MysteryBoxService.Instance.OpenMysteryBox(LevelUpRewardType.Puzzle, "rank", null, openMysteryBoxPopup: false);
        Assert.Equal(1, FoundPieces);

        // Both are owed the same piece.
        var piece = PuzzleReward.Draw(70, "pass_free");
        RewardService.Owe(piece, new("pass"));
        RewardService.Owe(piece, new("pass"));
        game.Kill();
        game.Play();
        // One piece came from the box and two were owed. The drawn piece can be given only once,
        // so the second debt is met with another missing piece and not with its 70 coins.
        Assert.Equal((3, 0), (FoundPieces, Coins));
        Assert.False(PuzzleService.IsMissing(((PuzzleReward)piece).Piece!.Value));
        // Level 9 had no button at the start; owning pieces is enough to bring it.
        Assert.NotNull(GameHost.Find("PuzzleButton"));
    }

    /// <summary>
    /// The pass takes the last missing piece while the level still has one of its own. From then on
    /// a puzzle reward pays its 70 coins, and the level must be able to end without waiting for a
    /// piece that has nowhere to go.
    /// </summary>
    [Fact]
    public void Once_all_pieces_are_found_coins_come_instead_and_the_piece_in_the_level_lets_go()
    {
        using var game = Begin(Missing(1));
        Assert.True(PuzzleService.TryRewardRandomPuzzlePieceInstantly("pass", "pass_free", out _));
        game.Frames(2);
        Assert.Equal((150, true), (Coins, Owns("Underwater")));
        RewardService.Give(new PuzzleReward(70), new("pass"));
        Assert.Equal((81, 150 + 70), (FoundPieces, Coins));
        game.TakeOut();
        game.Until(() => Game.isLevelComplete);
    }

    /// <summary>
    /// In the first row the second 3 is dropped as a repeat, and 9 and -1 lie outside 0 to 8, which
    /// leaves 3 and 8. Text that breaks off or has no items gives an empty puzzle, not a failed
    /// start.
    /// </summary>
    [Theory]
    [InlineData("{\"items\":[3,3,9,-1,8]}", new[] { 3, 8 })]
    [InlineData("{\"items\":[3,", new int[0])]
    [InlineData("{}", new int[0])]
    public void Only_sound_pieces_are_read(string stored, int[] pieces)
    {
        using var game = GameHost.Start(new() { With = ["Jigsaws"], Stored = { ["Dravik.Puzzle.Pack1.Puzzle2.State"] = stored }, ExpectsErrors = true });
        Assert.Equal(pieces, PuzzleService.Find(new(1, 2))!.puzzleState.Value);
    }

    /// <summary>
    /// With is left out, so the collection is off. Fox is stored as unlocked and stays as a skin of
    /// type Money, while Somber, not won, has no entity at all.
    /// </summary>
    [Fact]
    public void Without_the_collection_its_skins_are_gone_but_for_those_that_were_won()
    {
        using var game = Begin(new() { Level = 14, Stored = { ["Dravik.Skin.Unlocked"] = "Fox" } });
        Assert.Equal(SkinUnlockType.Money, Game.GetEntityWithSkinId("Fox")!.skinUnlockType.Value);
        Assert.Null(Game.GetEntityWithSkinId("Somber"));
        Assert.Null(PieceInLevel);
        game.Press("SkinButton");
        game.Seconds(1);
    }

    [Fact]
    public void A_sequence_names_the_next_puzzle_until_that_has_its_piece()
    {
        using var game = Begin(At(9));
        var system = new UpdateUnlockSequenceSystem(GameHost.Contexts);
        Assert.False(PuzzleService.TryGetRewardFromSequence(out _));
        Game.ReplacePuzzleUnlockSequence(["Owl", "Reef"]);
        // Owl stands for puzzle (1, 1) and Reef for (0, 1). Unlocking a piece does not shorten the
        // list by itself: the system's Execute drops the name, and without it the second round
        // would not move on to Reef.
        foreach (var expected in (PuzzleIndexData[])[new(1, 1), new(0, 1)])
        {
            Assert.True(PuzzleService.TryGetRewardFromSequence(out var piece));
            Assert.Equal(expected, piece!.Value.Puzzle);
            PuzzleService.UnlockPuzzlePiece(piece.Value, "test", PuzzleService.Free);
            system.Execute();
        }
        Assert.Empty(Game.puzzleUnlockSequence.Value);
    }

    [Fact]
    public void Box_piece_and_button_allocate_nothing_at_rest()
    {
        using var game = Begin(new() { Level = 20, With = ["Jigsaws", "GiftBoxes"], Config = { ["Dravik.PieceCollectStart"] = 20 } });
        game.Seconds(20);

        // The plain game does a little work every few seconds.
        Assert.Contains(0, (long[])[Allocated(), Allocated(), Allocated()]);

        // The counter covers only the calling thread and does not fall on a collection, so the
        // difference is what 30 frames allocated there. One clean run of three is enough.
        long Allocated()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Frames(30);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void Every_point_of_a_picture_lies_in_one_piece(int pattern)
    {
        // ToList cuts each outline once; without it they would be made anew for every point.
        var outlines = Enumerable.Range(0, PuzzleData.PieceCount).Select(piece => JigsawCut.Outline(pattern, piece)).ToList();
        var unclear = 0;
        // The steps give 70 by 71 points, 4970 in all. A point in no outline is a gap and a point
        // in two is an overlap; both count as unclear.
        for (var x = 6.37f; x < 294; x += 4.13f)
            for (var y = 6.19f; y < 294; y += 4.07f)
                if (outlines.Count(outline => outline.Contains(x, y)) != 1) unclear++;
        // Disposed of before the assertion, so a failed check does not leave them behind.
        outlines.ForEach(outline => outline.Dispose());

        // A point may fall right on a cut; a knob without its hole has some thirty.
        Assert.InRange(unclear, 0, 3);
    }
}
