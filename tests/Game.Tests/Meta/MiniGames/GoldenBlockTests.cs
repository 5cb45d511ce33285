/*
 * Checks golden blocks from the move that creates them to the coins they pay, through the
 * multiplier popup or without it. Start fixes the worth of a block at 14 coins, so sums can be
 * stated outright, and lets a test override other multiplier settings. Some tests play by taking
 * out blocks and clicking; others build a small shape with Shapes.Begin, open the popup directly
 * or set a flag on a block. Several end the program or close the popup midway to show that found
 * coins are neither lost nor paid twice.
 */
using System.Text.Json;
using Dravik.App.Platform;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Engine.Storage;
using Dravik.Levels.Saves;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Puzzle.Blocks;
using Dravik.Services.RemoteConfig;
using Dravik.Tests.Meta.Modes;
using Dravik.Tests.Puzzle;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Meta.MiniGames;

public sealed class GoldenBlockTests
{
    /// <summary>
    /// Used as both the least and the greatest worth, which takes chance out of the amount.
    /// </summary>
    const int Worth = 14;

    static GameContext Game => GameHost.Contexts.game;
    static List<GameEntity> Golden => BlockService.GetBlocks(GameHost.Contexts, BlockType.GoldenBlock1x1);
    static InteractiveCoinMultiplierView Multiplier => GameHost.Find<InteractiveCoinMultiplierView>()!;

    [Fact]
    public void A_given_up_video_restarts_the_needle_and_a_watched_one_pays_the_lit_piece()
    {
        using var game = Start();
        // The block turns golden with the 24th move: none is there after 23, and exactly one after
        // the next.
        game.TakeOut(23);
        game.Frames(2);
        Assert.Empty(Golden);
        game.TakeOut(1);
        game.Seconds(2);
        game.Click(Prizes.PointOn(Assert.Single(Golden)));
        game.Seconds(1.3);
        game.Click("MultiplyButton");
        game.SitThroughVideo(givesUp: true);
        Assert.Equal(0, Coins);

        // Waiting for x3 before x5 proves that the needle runs again, as a needle resting on x5
        // would never pass the first wait.
        game.Until(() => Multiplier.Gauge.Lit!.Text.Text == "x3");
        game.Until(() => Multiplier.Gauge.Lit!.Text.Text == "x5");
        game.Click("MultiplyButton");
        game.SitThroughVideo();
        // A late click on the other button must not add the single amount to the 5 * 14 = 70
        // already paid.
        game.Click("DeclineButton");
        Assert.Equal((70, "+70"), (Coins, GameHost.Find<InteractiveCoinMultiplierPopupView>()!.CurrencyUiText.Text));
        game.Seconds(2);
        Assert.False(ModalService.HasAnyModalUi);
        Assert.Equal(70, Coins);
        Assert.Contains("location=Normal_coin_multiplier amount=70 balance=70 details=level_mid currency_type=SoftCurrency multiplier=5", Assert.Single(game.Reports("currency_receive")));
        Assert.Contains("location=golden_block_popup result=accept level=15 currency_types=Coins multiplier=5", Assert.Single(game.Reports("coin_multiplier_end")));
    }

    [Fact]
    public void Whenever_the_needle_is_stopped_the_piece_and_the_button_show_what_is_paid()
    {
        using var game = Start();
        // The fixed seed makes the worths and the moments of the clicks the same in each run.
        var (random, seen) = (new Random(4), new HashSet<string>());
        for (var round = 0; round < 14; round++)
        {
            var (before, worth) = (Coins, random.Next(1, 90));
            InteractiveCoinMultiplierService.OpenRewardPopup(GoldenBlockService.Popup, worth, 1);
            // Stops the needle after 80 to 169 frames, so that different pieces are hit.
            game.Frames(80 + random.Next(90));
            game.Click("MultiplyButton");
            game.Frames(3);
            var (piece, promised) = (Multiplier.Gauge.Lit!.Text.Text, int.Parse(Multiplier.Multiply.Coins.Text));
            game.SitThroughVideo();
            game.Until(() => !ModalService.HasAnyModalUi);
            // Integer division recovers the multiplier from the payment: 70 coins for a worth of
            // 14 give x5. The comparison with promised catches any remainder.
            Assert.Equal((promised, piece), (Coins - before, $"x{(Coins - before) / worth}"));
            seen.Add(piece);
        }
        // Shows that the 14 rounds met all three multipliers, so none went unchecked.
        Assert.Equal(["x2", "x3", "x5"], seen.Order());
    }

    [Fact]
    public void As_the_last_blocks_they_come_together_and_hold_the_level_until_their_popup_closes()
    {
        using var game = Start();
        var blocks = Shapes.Begin(game, Shapes.At(0, 0, 0, BlockType.GoldenBlock1x1), Shapes.At(0, 2, 0, BlockType.GoldenBlock1x1));
        // One tap collects both blocks.
        game.Tap(blocks[0]);
        game.Seconds(1);
        // Neither this early click nor the Escape may settle the reward. Five seconds later
        // nothing has been paid, and the level still waits.
        game.Click("DeclineButton");
        game.Host.PressKey(Key.Escape);
        game.Seconds(5);
        Assert.Equal((0, false), (Coins, Game.isLevelComplete));
        Assert.EndsWith("2 golden blocks", GameHost.Find<InteractiveCoinMultiplierPopupView>()!.Subtitle.Text);

        game.Click("DeclineButton");
        game.Seconds(1);
        // The level doesn't end in the moment of the payment but within the following second.
        Assert.Equal((2 * Worth, false), (Coins, Game.isLevelComplete));
        game.Seconds(1);
        Assert.True(Game.isLevelComplete);
        Assert.DoesNotContain("multiplier=", Assert.Single(game.Reports("coin_multiplier_end")));
    }

    [Fact]
    public void Coins_that_were_found_survive_the_end_of_the_program_and_the_block_stays_gone()
    {
        using var game = Start();
        game.TakeOut(24);
        game.Seconds(2);
        game.Click(Prizes.PointOn(Golden[0]));
        // Kills the game shortly after the click, before anyone has answered the popup. The coins
        // must then arrive once, at the single worth.
        game.Seconds(0.3);
        game.Kill();
        game.Play();
        Assert.Equal((Worth, 0), (Coins, Golden.Count));
    }

    [Fact]
    public void No_file_holds_the_coins_beside_the_block_that_they_were_in()
    {
        using var game = Start();
        game.TakeOut(24);
        game.Seconds(2);
        // Counted before the tap: the saved level must later hold one block fewer than now.
        var (left, path) = (GameHost.Blocks.Length - 1, Path.Combine(DataFolder.Path!, "progress.json"));

        // A store that hasn't written for a while does so in the very frame of a change.
        PreferenceStore.Current.Flush();
        PreferenceStore.Current = new(path);
        // Sets the flag that marks the block as tapped, so the change falls into a known frame
        // without any pointer input.
        Golden[0].isRewardTapped = true;
        game.Frames(3);
        PreferenceStore file = null!;
        // Opens the file afresh on each try, for up to ten seconds, and keeps the first version
        // that holds the owed coins. The block has to be gone from that same version; otherwise a
        // stop at this point would give the coins and the block.
        Assert.True(SpinWait.SpinUntil(() => (file = new(path)).GetString("Dravik.Rewards.Owed").Contains("Coin"), 10_000));
        // The save of level 15 is kept under index 14.
        Assert.Equal(left, JsonSerializer.Deserialize<LevelStateSave>(file.GetString("Dravik.LevelStateSave.Level_14"))!.RemainingBlocks.Length);
    }

    [Fact]
    public void A_popup_that_is_closed_during_the_video_still_pays_the_whole_product()
    {
        using var game = Start();
        var popup = InteractiveCoinMultiplierService.OpenRewardPopup(GoldenBlockService.Popup, 10, 1);
        game.Seconds(1.3);
        game.Click("MultiplyButton");
        // Read before the popup closes, since the view goes with it.
        var promised = int.Parse(Multiplier.Multiply.Coins.Text);
        game.Until(() => GameHost.Contexts.app.isShowingAd);
        popup.Close();
        game.SitThroughVideo();
        Assert.Equal(promised, Coins);
    }

    /// <summary>
    /// With one block for every two moves, ten moves could make five, but the cap stops at 2. A cap
    /// of 0 allows none, level 14 comes too early, and level 16 gets none although it is later. The
    /// empty frequency list leaves the pace to the number of moved blocks.
    /// </summary>
    [Theory]
    [InlineData(15, 2, 2)]
    [InlineData(15, 0, 0)]
    [InlineData(14, 2, 0)]
    [InlineData(16, 2, 0)]
    public void Blocks_turn_from_their_level_on_in_large_enough_shapes_up_to_the_cap(int level, int cap, int golden)
    {
        using var game = Start(level, ("GoldenBlockInLevelCap", cap), ("NumberOfMovedBlocksToSpawnGoldenBlock", 2), ("GoldenBlockExplicitFrequency", """{"FrequencyPerLevel":[]}"""));
        for (var move = 0; move < 10; move++)
        {
            BlockService.Collect(GameHost.Blocks.First(block => block.hasMoveDirections));
            game.Frames(2);
        }
        Assert.Equal(golden, Golden.Count);
    }

    /// <summary>
    /// The same three moves are made under both limits. With 40 they make no golden block yet; with
    /// 100000 the third one does.
    /// </summary>
    [Theory]
    [InlineData("40", 0)]
    [InlineData("100000", 1)]
    public void From_outside_too_a_large_shape_has_one_at_its_middle_unless_it_is_allowed_more(string limit, int golden)
    {
        var remote = new Dictionary<string, RemoteConfigEntry>
        {
            ["InteractiveCoinMultiplier_NumberOfBlocksForSingleGoldenBlock"] = new(limit),
            ["InteractiveCoinMultiplier_NumberOfMovedBlocksToSpawnGoldenBlock"] = new("3"),
        };
        using var game = GameHost.Start(new()
        {
            Level = 15,
            With = ["Golden"],
            Config = { ["CoinMultiplier.GoldenBlockExplicitFrequency"] = """{"FrequencyPerLevel":[]}""" },
            Options = options => options with { RemoteValues = remote },
        }).Play();
        game.TakeOut(3);
        game.Frames(2);
        Assert.Equal(golden, Golden.Count);
    }

    [Fact]
    public void The_endless_mode_has_them_however_small_the_level_of_the_main_track_is()
    {
        // Level 16 gets no golden block on the main track, so one that appears here is due to the
        // endless mode.
        using var game = Start(16, ("NumberOfMovedBlocksToSpawnGoldenBlock", 3)).EnterEndless();
        game.TakeOut(3);
        game.Seconds(2);
        game.Click(Prizes.PointOn(Assert.Single(Golden)));
        game.Await("DeclineButton");
    }

    [Fact]
    public void Only_a_plain_block_that_no_drill_is_bound_for_turns_golden()
    {
        using var game = Start();
        var blocks = Shapes.Begin(game, Shapes.At(0, 0, 0, BlockType.KeyBlock1x1), Shapes.At(0, 2, 0, BlockType.KeyholeBlock1x1),
            Shapes.At(0, 4, 0, BlockType.RotateBlock1x1), Shapes.At(0, 6, 0));
        // Single confirms that one of the four blocks is plain. Marking it as in a tunnel rules
        // out the last candidate.
        blocks.Single(BlockService.IsPlainBlock).isInTunnel = true;
        Assert.False(GoldenBlockService.TrySpawn());
    }

    [Fact]
    public void A_VIP_who_has_removed_the_popup_is_paid_on_the_spot()
    {
        // Without this setting the first tap would collect both golden blocks, and none would be
        // left to try after the removal.
        using var game = Start(15, ("GoldenBlockCollectAllEnabled", false));
        GameHost.Contexts.app.ReplaceVipGroup(3);
        var blocks = Shapes.Begin(game, Shapes.At(0, 0, 0, BlockType.GoldenBlock1x1), Shapes.At(0, 2, 0, BlockType.GoldenBlock1x1), Shapes.At(0, 4, 0));
        game.Tap(blocks[0]);
        game.Seconds(2);
        game.Click("DeclineButton");
        game.Seconds(3);
        // The button is offered after a popup has been answered, so the first block is paid in the
        // usual way.
        game.Click("RemoveButton");
        game.Seconds(1);
        game.Tap(blocks[1]);
        game.Seconds(2);
        Assert.False(ModalService.HasAnyModalUi);
        // Takes off the 14 coins of the first block, which leaves what the second one paid without
        // a popup.
        Assert.InRange(Coins - Worth, 8, 15);
        Assert.Single(Game.GetEntitiesWithTargetFlyingParticles(FlyingParticleTypeCollection.Currency));
    }

    /// <summary>
    /// Applies the given values after its own, so a test can replace them. Popups of the start are
    /// closed before the second Play, so that they don't stand in the way of clicks.
    /// </summary>
    static GameHost Start(int level = 15, params (string Name, object Value)[] values)
    {
        var setup = new GameSetup { Level = level, With = ["Golden"], Config = { ["CoinMultiplier.MinCoinsGoldenBlock"] = Worth, ["CoinMultiplier.MaxCoinsGoldenBlock"] = Worth } };
        foreach (var (name, value) in values) setup.Config["CoinMultiplier." + name] = value;
        var game = GameHost.Start(setup).Play();
        ModalService.CloseAllPopups();
        return game.Play();
    }
}
