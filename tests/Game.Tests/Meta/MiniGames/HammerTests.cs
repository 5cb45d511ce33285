/*
 * Checks the hammer mini game of the endless mode: finding its block, aiming, the slots a strike
 * pays, retries for a video and what a stopped program keeps. A block or the flag
 * isHammerGameRequested asks for a game, and a full rank, forced by setting the endless progress
 * to 1, starts it. Begin takes the short way through the flag, while TakeBlock turns the shape and
 * clicks the block. HammerPlay supplies Strike and the reading of the tower. Coins are compared
 * before and after kills, since a reward has to come exactly once.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Meta.MiniGames.Hammer;
using Dravik.Meta.Modes.Endless;
using Dravik.Meta.Skins;
using Dravik.Tests.Meta.Modes;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Themes;
using Xunit;

namespace Dravik.Tests.Meta.MiniGames;

public sealed class HammerTests
{
    static GameContext Game => GameHost.Contexts.game;
    /// <summary>
    /// Adds the cleared layers to the block's present one, so the number stays the same while the
    /// tower moves down. Null when there is no hammer block.
    /// </summary>
    static int? HammerLayer => Game.hammerGameBlockEntity?.endlessLayer.Value + EndlessPlay.ClearedLayers;
    static HammerGamePopUpView Popup => GameHost.Find<HammerGamePopUpView>()!;

    [Fact]
    public void The_hammer_flies_to_its_icon_a_centre_hit_pays_all_before_the_rank_and_a_given_up_video_leaves_a_way_out()
    {
        using var game = Start(("HammerGameLayerStart", 0));
        var place = TakeBlock(game);
        var icon = GameHost.Find<HammerGameUiIcon>()!;
        game.Seconds(0.3);
        // Soon after the click the icon is still within 60 pixels of the block; later it has to
        // rest at its anchor.
        Assert.InRange(Vector2.Distance(icon.HammerGameIcon.Position.AsVector2(), place), 0, 60);
        game.Seconds(2.5);
        Assert.InRange(icon.HammerGameIcon.AnchoredPosition.Length(), 0, 0.1f);
        Assert.False(Game.isHammerGameBlock || ModalService.HasAnyModalUi);

        Game.ReplaceEndlessLevelProgress(1);
        game.Strike(0);
        // Escape must not close the window while another strike is on offer.
        game.Type("", Key.Escape);
        game.Press("PlayAgainButton");
        // A centre hit lights all four slots: 10 + 15 + 25 + 50 = 100. The endless level is still
        // 0, so the coins come before the rank.
        Assert.Equal((100, 100, "100 Coins", 0), (Coins, HammerPlay.LitCoins, Popup.Prize.Label.Text, Game.endlessLevel.Value));

        game.SitThroughVideo(givesUp: true);
        game.Press("DeclineButton");
        game.Until(() => GameHost.Find<EndlessLevelUpPopupView>() != null);
        game.Until(() => !Game.isHammerGame);

        Assert.Equal((100, 1), (Coins, Game.endlessLevel.Value));
        // One receipt for each slot, not one for the sum.
        Assert.Equal(4, game.Reports("currency_receive location=minigame_slam").Length);
        Assert.Collection(game.Reports("minigame_"),
            line => Assert.EndsWith("game_name=slam level=1 progression=endless unlock_type=free location=pre_level_end details=reward_x1", line),
            line => Assert.EndsWith("unlock_type=free result=win location=pre_level_end details=reward_x1 reward_type=coin,coin,coin,coin reward_amount=10,15,25,50", line),
            line => Assert.EndsWith("unlock_type=rewarded location=pre_level_end details=reward_x2", line),
            line => Assert.Contains("unlock_type=rewarded result=decline location=pre_level_end details=reward_x2", line));
    }

    /// <summary>
    /// Slots add up from the bottom: 10, then 25, 50 and 100. An aim beyond 1 on either side pays
    /// nothing.
    /// </summary>
    [Fact]
    public void Each_strike_pays_the_slots_that_are_lit_and_the_last_one_offers_no_other()
    {
        (float Aim, int Coins)[] strikes = [(-1.12f, 0), (-0.9f, 10), (-0.6f, 25), (-0.3f, 50), (0.12f, 100), (0.26f, 50), (0.95f, 10), (1.06f, 0)];
        // The first strike is free, so seven retries allow the eight strikes.
        using var game = Start(("HammerGameRvRetries", strikes.Length - 1));
        Begin(game);
        foreach (var (index, (aim, coins)) in strikes.Index())
        {
            var (before, isLast) = (Coins, index == strikes.Length - 1);
            game.Strike(aim);
            // A second click during the strike must have no effect, which the exact sums below
            // confirm.
            game.Click(HammerPlay.ButtonPlace);
            game.Until(() => CanPress(isLast ? "ContinueButton" : "PlayAgainButton"));

            Assert.Equal((coins, coins, coins == 0), (Coins - before, HammerPlay.LitCoins, Popup.Failure.SceneObject.ActiveSelf));
            if (coins > 0) Assert.Equal($"{coins} Coins", Popup.Prize.Label.Text);
            if (isLast) break;
            game.Click("PlayAgainButton");
            game.SitThroughVideo();
        }

        game.Seconds(3);
        Assert.False(CanPress("PlayAgainButton") || CanPress("DeclineButton"));
        // The two strikes outside the range, -1.12 and 1.06, are the lost ones.
        Assert.Equal(2, game.Reports("minigame_reward_claim").Count(line => line.Contains("result=lost")));
    }

    /// <summary>
    /// Height 3 is the top slot. Inside the middle zone of 0.2 it falls by one, so 0.1 gives 2.5;
    /// from there it falls evenly to 0 at the edge, so 0.6 gives 2 * 0.4 / 0.8 = 1. Beyond the edge
    /// it is -1, and the sign of the aim doesn't matter.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(-0.1, 2.5)]
    [InlineData(0.2, 2)]
    [InlineData(0.6, 1)]
    [InlineData(-0.9, 0.25)]
    [InlineData(1, 0)]
    [InlineData(-1.01, -1)]
    public void The_nearer_the_middle_the_higher_the_pointer(float aim, float height) => Assert.Equal(height, new HammerAim(1, 0.2f).ToRewardValue(aim, 3), 1e-5f);

    [Fact]
    public void A_window_closed_in_mid_strike_still_brings_coins_and_skin_once()
    {
        // The second slot has both coins and a skin type. While a skin is still locked the skin is
        // given in place of the 60 coins, so 7 coins are expected.
        using var game = Start(("HammerGameRewards", new object[] { new { CoinAmount = 7 }, new { CoinAmount = 60, SkinTypes = (string[])["Chest"] } }));
        var locked = SkinService.GetLockedSkins(SkinUnlockType.Chest).Length;
        Begin(game);
        game.Strike(0);
        Assert.Equal(0, Coins);

        game.Kill();
        // The second kill would show a reward that is paid again on loading.
        game.Kill();

        Assert.Equal((7, locked - 1), (Coins, SkinService.GetLockedSkins(SkinUnlockType.Chest).Length));
        Assert.False(Game.isHammerGame);
    }

    [Fact]
    public void A_strike_that_a_video_has_paid_for_waits_for_the_player()
    {
        using var game = Start();
        Begin(game);
        // Misses on purpose, so that any coins at the end come from the strike that the video paid
        // for.
        game.Strike(1.06f);
        game.SeeVideo("PlayAgainButton");
        game.Kill();

        game.EnterEndless();
        // Fills the rank after the restart, and the strike already paid for can then be made
        // without another video.
        Game.ReplaceEndlessLevelProgress(1);
        game.Strike(0);
        game.Kill();
        Assert.Equal((100, false), (Coins, Game.isHammerGame));
    }

    [Fact]
    public void One_hammer_at_a_time_comes_in_its_layers_and_a_taken_one_never_again()
    {
        using var game = Start(("HammerGameLayerStart", 0), ("HammerGameLayerInterval", 2));
        TakeBlock(game);
        game.Kill();
        game.EnterEndless();
        DeclineAtTheNextRank();
        game.Clear(EndlessPlay.Layer(0));
        Assert.Equal(2, HammerLayer);

        // Four more clears leave the same hammer at layer 2, so no second one joins it.
        for (var layer = 0; layer < 4; layer++) game.Clear(EndlessPlay.Layer(0));
        Assert.Equal(2, HammerLayer);
        TakeBlock(game);
        game.Clear(EndlessPlay.Layer(0));
        // The taken hammer is noted as the last one, and no new block comes while its game is
        // still waiting to be played.
        Assert.Equal((5, null), (Game.lastHammerGameLayer.Value, HammerLayer));

        DeclineAtTheNextRank();
        game.Clear(EndlessPlay.Layer(0));
        Assert.Equal(8, HammerLayer);
        game.Kill();
        Assert.False(Game.isHammerGame);

        // Plays out the waiting game without a strike. The next block can appear after that, and
        // the popups of the new rank are closed so that they don't cover the shape.
        void DeclineAtTheNextRank()
        {
            Game.ReplaceEndlessLevelProgress(1);
            game.Press("DeclineButton");
            game.Until(() => !Game.isHammerGame);
            game.Seconds(2);
            ModalService.CloseAllPopups();
        }
    }

    [Fact]
    public void A_last_hammer_beyond_all_layers_holds_up_no_other()
    {
        // The stored last layer, 77, lies far above the tower. It must not keep the first hammer
        // from coming at layer 1.
        var setup = EndlessPlay.Setup() with { With = ["Endless", "Hammer"] };
        (setup.Config["MiniGames.HammerGameLayerStart"], setup.Stored["Dravik.MiniGame.Hammer.LastLayer"]) = (1, 77);
        using var game = GameHost.Start(setup).EnterEndless();
        Assert.Equal(1, HammerLayer);
    }

    [Fact]
    public void A_game_that_was_left_waiting_comes_at_the_end_of_the_next_level()
    {
        using var game = Start();
        Game.isHammerGameRequested = true;
        // The pointer stays down while the rank fills and the level is left, and the requested
        // game is still unstarted on the main track afterwards.
        game.Host.Press();
        Game.ReplaceEndlessLevelProgress(1);
        game.Until(() => Game.isBlockingLevelComplete);
        LevelService.StartCurrentLevel();
        game.Until(() => LevelService.IsOnMainTrack);
        game.Host.Release();
        game.Seconds(4);
        ModalService.CloseAllPopups();
        game.Seconds(2);
        Assert.False(Game.hammerGameEntity!.isMiniGameStarted);

        game.TakeOut();
        game.Until(() => CanPress("DeclineButton"));
        // The mini game holds back the end of the level until it has been declined.
        Assert.False(Game.isLevelComplete);
        game.Click("DeclineButton");
        game.Until(() => Game.isLevelComplete && !Game.isHammerGame);
        Assert.Contains("unlock_type=free result=decline location=pre_level_end details=reward_x1", Assert.Single(game.Reports("minigame_reward_claim")));
    }

    [Fact]
    public void The_bar_sweeps_between_its_ends_until_it_is_confirmed()
    {
        using var game = Start(("HammerGameAimSpeed", 1));
        var bar = new Box(Game.gameCanvasEntity!.view.Value.sceneObject, Surface.Scene).HammerBar<HammerAimUiView>(isHorizontal: true, Palette.Red, Palette.Green);
        bar.Setup(GameHost.Contexts, null);
        bar.Begin();
        // One sweep takes 60 frames here, and one more brings the marker to its far end. Another
        // 45 frames cover three quarters of the way back, which leaves it at 0.25.
        game.Frames(61);
        Assert.Equal(bar.MaxPos.X, bar.Current.Position.X, 1f);
        game.Frames(45);
        bar.Confirm();
        // A second of waiting shows that the confirmed marker no longer moves.
        game.Seconds(1);
        Assert.Equal(float.Lerp(bar.MinPos.X, bar.MaxPos.X, 0.25f), bar.Current.Position.X, 1f);
    }

    /// <summary>
    /// Setting names are given without their "MiniGames." prefix, and the host is returned in the
    /// endless mode.
    /// </summary>
    static GameHost Start(params (string Name, object Value)[] values)
    {
        var setup = EndlessPlay.Setup() with { With = ["Endless", "Hammer"] };
        foreach (var (name, value) in values) setup.Config["MiniGames." + name] = value;
        return GameHost.Start(setup).EnterEndless();
    }

    /// <summary>
    /// Requests a game without a block and fills the rank to start it. The single frame lets the
    /// game react before the test goes on.
    /// </summary>
    static void Begin(GameHost game)
    {
        Game.isHammerGameRequested = true;
        Game.ReplaceEndlessLevelProgress(1);
        game.Frames();
    }

    /// <summary>Turns the shape until the hammer is seen, and tells where its middle was.</summary>
    static Vector2 TakeBlock(GameHost game)
    {
        game.Seconds(3);
        // Turns up once and then left twice, in a cycle, for up to 40 turns. After each turn the
        // shape gets 1.5 seconds to come to rest before the block is looked for again.
        for (var turn = 0; HammerPlay.BlockPlace == null && turn < 40; turn++)
        {
            var arrow = turn % 3 == 0 ? Key.Up : Key.Left;
            game.Host.HoldKey(arrow);
            game.Frames(30);
            game.Host.ReleaseKey(arrow);
            game.Seconds(1.5);
        }

        // Measured before the click, which removes the block and its view. If no turn has
        // uncovered the block, the next line throws.
        var middle = HammerPlay.OnScreen(GameHost.Find<HammerGameBlockView>()!.Transform);
        game.Click(HammerPlay.BlockPlace!.Value);
        return middle;
    }
}
