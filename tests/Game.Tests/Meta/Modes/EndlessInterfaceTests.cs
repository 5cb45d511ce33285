/*
 * Tests the endless mode as the player meets it: its tile in the menu, the button that sweeps a
 * layer, and the change between the mode and challenges or the main track. A test starts a host
 * with the config values it needs, goes in through the tile or EnterEndless, and reads the outcome
 * from Score, ClearedLayers and the reports. A sweep is a request that is worked off while the
 * game runs, so time has to pass before the counters are read. The last test follows no fixed
 * steps but lets an automatic player act until it has seen enough.
 */
using System.Numerics;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Currency;
using Dravik.Meta.Modes;
using Dravik.Meta.Modes.Endless;
using Dravik.Meta.Modes.Endless.Hud;
using Dravik.Meta.Powerups;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Play;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;
using Xunit;

using static Dravik.Tests.Meta.Modes.EndlessPlay;

namespace Dravik.Tests.Meta.Modes;

public sealed class EndlessInterfaceTests
{
    static void OpenMenu(GameHost game)
    {
        game.Host.PressKey(Key.Escape);
        game.Await("PlayButton");
    }

    [Theory]
    [InlineData(15, true, false)]
    [InlineData(16, false, false)]
    [InlineData(16, true, true)]
    public void The_tile_comes_with_its_level(int level, bool isEnabled, bool isShown)
    {
        // Both conditions are needed: level 15 with the switch on shows no tile, nor does level 16
        // with it off.
        using var game = GameHost.Start(Setup(("EndlessEnabled", isEnabled)) with { Level = level });
        Assert.Equal(isShown, GameHost.Find("EndlessButton") != null);
    }

    [Fact]
    public void The_tile_starts_the_mode_once_is_marked_until_it_is_played_and_leads_back_to_the_running_game()
    {
        using var game = GameHost.Start(Setup());
        var tile = GameHost.Find("EndlessButton")!.Get<TileButton>()!;
        Assert.True(tile.Mark.Active);
        tile.InvokeButtonClick();
        // The second click comes before any game time has passed and must not add a second set of
        // layers.
        tile.InvokeButtonClick();
        game.Seconds(4);
        Assert.Equal([Shell, Shell, Shell], LayerSizes);
        Assert.Equal(2, game.Reports("level_start").Count(line => line.Contains("Endless")));

        game.Clear(Layer(0).Take(7));
        Assert.Equal(7, GameHost.Find<ChallengeEndlessView>()!.ClearedBlocks.Value);
        var blocks = GameHost.Blocks;
        OpenMenu(game);
        Assert.False(GameHost.Find("EndlessButton")!.Get<TileButton>()!.Mark.Active);
        game.Click("EndlessButton");
        game.Seconds(1);

        Assert.False(GameHost.Contexts.gameState.isPause || ModalService.HasAnyModalUi);
        // The entities themselves are compared, so the running game was resumed and not rebuilt.
        Assert.Equal(blocks, GameHost.Blocks);
    }

    [Fact]
    public void The_mode_takes_the_place_of_a_challenge_and_gives_way_to_one()
    {
        using var game = GameHost.Start(Setup()).Play();
        LevelService.Enter(new ListedChallenge(0, ChallengeDifficulty.Normal));
        game.Seconds(3);
        OpenMenu(game);
        game.Click("EndlessButton");
        game.Seconds(3);
        game.TakeOut(60);
        Assert.Equal((60, false), (Score, LevelService.IsOver));

        // The sweep has had two frames when the challenge starts, and its request must not survive
        // into the new level.
        EndlessService.RequestLayerClear(Game);
        game.Frames(2);
        LevelService.Start(new ListedChallenge(0, ChallengeDifficulty.Normal));
        game.Seconds(3);
        Assert.Null(GameHost.Find<ChallengeEndlessView>());
        Assert.False(Game.isChallengeEndless || Game.isEndlessLayerClearRequested);
        // Read after the change of level, to show that the blocks of a challenge add nothing to
        // it.
        var score = Score;
        game.TakeOut();
        game.Until(() => Game.isLevelComplete);
        Assert.Equal(score, Score);
    }

    [Theory]
    [InlineData(16, 1)]
    [InlineData(15, 2)]
    public void A_full_bar_sweeps_once_however_often_it_is_clicked(int outside, int layers)
    {
        using var game = GameHost.Start(Setup(("PowerUpProgressSpeed", 0.5))).EnterEndless();
        game.Clear(Layer(0).Take(1));
        game.Click("LayerClearButton");
        game.Seconds(1);
        // One block doesn't fill the bar, so the click requests nothing and brings up a tooltip
        // instead.
        Assert.Equal((false, 1), (Game.isEndlessLayerClearRequested, GameHost.Find<Tooltip>()!.Group.Alpha));
        // One of 98 blocks is gone, so skipping 16 of the other 97 clears 81 and leaves 16 to the
        // sweep. With 15 left the sweep takes the next layer as well, and the score becomes 2 * 98
        // = 196.
        game.Clear(Layer(0).Skip(outside));

        for (var click = 0; click < 40; click++) game.Click("LayerClearButton");
        game.Seconds(2);

        Assert.Equal((layers, layers * Shell, 1), (ClearedLayers, Score, Game.powerUpsUsed.Value));
        Assert.Contains("unlock_type=progression", Assert.Single(game.Reports("power_up_used")));
        Assert.Equal(0, GameHost.Find<LayerClearProgressBarView>()!.ProgressFill.FillAmount);
    }

    [Theory]
    [InlineData(EndlessLayerClearType.Rewarded, 0, 1, 0)]
    [InlineData(EndlessLayerClearType.Currency, 250, 1, 150)]
    [InlineData(EndlessLayerClearType.Currency, 99, 0, 99)]
    public void A_video_or_coins_buy_one_sweep(EndlessLayerClearType type, int coins, int layers, int coinsLeft)
    {
        using var game = GameHost.Start(Setup(("PowerUpType", (int)type)) with { Coins = coins }).EnterEndless();
        // Both clicks go to a place read beforehand, so the second lands there whatever the first
        // has changed. They buy one sweep for 100 coins: 250 become 150, and 99 are too few.
        var place = GameHost.Find("LayerClearButton")!.Transform.Position.AsVector2();
        game.Click(place);
        game.Click(place);
        game.Until(() => !GameHost.Contexts.app.isShowingAd, seconds: 60);
        game.Seconds(3);
        Assert.Equal((layers, coinsLeft), (ClearedLayers, CurrencyService.GetGoldCurrencyBalance()));
    }

    [Fact]
    public void A_sweep_pays_coin_blocks_and_leaves_alone_what_the_player_took_meanwhile()
    {
        using var game = GameHost.Start(Setup(("CoinBlockSpawnLayerInterval", 1), ("PowerUpType", -1))).EnterEndless();
        Assert.Null(GameHost.Find("LayerClearButton"));
        var coinBlocks = Layer(0).Count(BlockService.IsCoinBlock);
        EndlessService.RequestLayerClear(Game);
        game.Frames(3);
        // This block is collected while the sweep is under way. The sweep must not set it moving
        // nor count it again, so the score stays at 98.
        var taken = Layer(0)[^1];
        game.Clear([taken]);
        game.Seconds(1);

        Assert.False(taken.hasMove);
        Assert.Equal((1, Shell), (ClearedLayers, Score));
        Assert.Equal(coinBlocks, game.Reports().Count(line => line.Contains("coin_block")));
    }

    [Fact]
    public void What_a_bomb_blasts_counts_as_cleared()
    {
        using var game = GameHost.Start(Setup() with { With = ["Endless", "Powerups"] }).EnterEndless();
        PowerupService.AddAmount(PowerupType.Bomb, 1);
        var blocks = GameHost.Blocks;
        game.Seconds(1);
        game.Click("BombButton");
        game.Seconds(2);
        game.Tap(Game.GetGroup(GameMatcher.BlockBomb).Single());
        game.Seconds(4);
        Assert.InRange(Score, 2, blocks.Length);
        // Except finds the blocks that are gone, and the score has to equal their number.
        Assert.Equal(blocks.Except(GameHost.Blocks).Count(), Score);
    }

    [Fact]
    public void A_careless_player_enters_clears_layers_rises_in_rank_and_leaves()
    {
        using var game = GameHost.Start(new() { Level = 16, With = FeatureSwitches.All });
        var player = new AutoPlayer(game, new(1));
        game.Click("EndlessButton");
        for (var acts = 0; !HasSeenAll() || !LevelService.IsOnMainTrack; acts++)
        {
            Assert.True(acts < 5000, string.Join("\n", player.Memory));
            // A player who leaves too early is sent back in. The loop ends on the main track, or
            // fails after 5000 acts with the player's memory as the message.
            if (!HasSeenAll() && LevelService.IsOnMainTrack) EndlessService.StartEndlessMode();
            player.Act();
        }

        static bool HasSeenAll() => ClearedLayers >= 3 && Game.endlessMilestoneProgress.Value > 0;
    }
}
