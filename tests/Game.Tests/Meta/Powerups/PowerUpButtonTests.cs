/*
 * Checks the buttons that hand out bomb, drill and shuffle: when they are locked, what they cost,
 * when they rest, and where an unused power-up goes. A press is answered from the stock first,
 * then by coins or a video, and what it brings is in use at once, so the stock shows one less than
 * was received. The helpers Ask, ButtonOf, IsAnyActive and Coins come from PowerupPlay, and most
 * tests compare them before and after a restart, a kill or a new level.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Meta.Powerups;
using Dravik.Meta.Rewards;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Xunit;
using static Dravik.Tests.Meta.Powerups.PowerupPlay;
using static Dravik.Tests.Puzzle.Shapes;

namespace Dravik.Tests.Meta.Powerups;

public sealed class PowerUpButtonTests
{
    static GameContext Game => PowerupPlay.Game;

    /// <summary>
    /// Each row holds the level that unlocks the type and its price. The test begins one level
    /// earlier, so the bomb of level 13 is first met locked on level 12.
    /// </summary>
    [Theory]
    [InlineData(PowerupType.Bomb, 13, 60)]
    [InlineData(PowerupType.Drill, 19, 80)]
    [InlineData(PowerupType.Shuffle, 26, 200)]
    public void A_power_up_is_locked_until_its_level_and_is_then_sold_for_coins(PowerupType type, int level, int price)
    {
        using var game = Start(level - 1);
        game.Ask(type);
        Assert.True(ButtonOf(type).LevelUnlockObject.ActiveInHierarchy);
        Assert.Equal($"Clear level {level - 1}", ButtonOf(type).ReachLevelXText.Text);
        Assert.Equal((false, 1000), (IsAnyActive, Coins));

        game.TakeOut();
        game.Until(() => Game.isLevelComplete);
        game.Frames(3);
        LevelService.StartNextLevel();
        game.Resume().Seconds(1);
        // Read again here, as finishing a level may have changed the 1000 from the start.
        var coins = Coins;
        // Moves the pointer away first, so that the next move really enters the button and calls
        // up the tooltip.
        game.Host.MovePointer(default);
        game.Frames(2);
        game.Host.MovePointer(GameHost.Middle(ButtonOf(type).SceneObject));
        game.Seconds(1);
        Assert.Equal((1, coins), (GameHost.Find<Tooltip>()!.Group.Alpha, Coins));
        game.Ask(type);

        // The amount is 0 because the one bought is already in use.
        Assert.Equal((true, coins - price, 0), (IsAnyActive, Coins, PowerupService.GetAmount(type)));
        Assert.Contains($"buy_{type.GetTrackingName()}", Assert.Single(game.Reports("currency_spend")));
        Assert.Single(game.Reports($"currency_receive currency_type={type} level=Normal_easy amount=1"));
        // While one power-up is active the buttons of all types must rest, not only its own.
        Assert.All(Enum.GetValues<PowerupType>(), any => Assert.False(ButtonOf(any).Button.RespondsToInteraction));
    }

    [Fact]
    public void Without_coins_a_video_brings_two_bombs_and_one_that_is_given_up_none()
    {
        // One coin short of the bomb's price of 60, so that the video is offered in its place.
        using var game = Start(13, coins: 59);
        Assert.Equal("+2", ButtonOf(PowerupType.Bomb).RvObject.Label.Text);
        game.Click("BombButton");
        game.Await("GiveUpButton");
        game.Click("GiveUpButton");
        game.Seconds(1);
        Assert.Equal((false, 0), (IsAnyActive, PowerupService.GetAmount(PowerupType.Bomb)));

        game.Click("BombButton");
        game.Until(() => IsAnyActive, seconds: 30);
        game.Seconds(1);
        game.Click(BombPlace);
        game.Finish();
        Assert.Contains("unlock_type=ads", Assert.Single(game.Reports("power_up_used")));

        game.Restart();
        // The video brought two and one was thrown, which leaves 1. The coins are still 59, as the
        // video took none.
        Assert.Equal((1, 59), (PowerupService.GetAmount(PowerupType.Bomb), Coins));
    }

    [Fact]
    public void A_video_that_outlasts_its_level_fills_the_stock()
    {
        using var game = Start(13, coins: 0);
        game.Click("BombButton");
        game.Await("GiveUpButton");
        // Starts the level anew while the video still runs. The reward then finds its request
        // gone, so both bombs go to the stock and none is put to use.
        LevelService.StartCurrentLevel();
        game.Until(() => PowerupService.GetAmount(PowerupType.Bomb) > 0, seconds: 30);
        game.Seconds(1);
        Assert.Equal((false, 2), (IsAnyActive, PowerupService.GetAmount(PowerupType.Bomb)));
    }

    /// <summary>
    /// Way 0 offers neither price nor video even with 1000 coins, way 1 shows the price even when
    /// 59 coins are too few, and way 2 shows the video even to a player who could pay.
    /// </summary>
    [Theory]
    [InlineData(0, 1000, false, false)]
    [InlineData(1, 59, true, false)]
    [InlineData(2, 1000, false, true)]
    public void The_way_of_buying_decides_what_is_offered(int way, int coins, bool showsPrice, bool showsVideo)
    {
        using var game = Start(13, coins, new() { ["Dravik.PowerupsPurchaseBehaviour"] = way });
        var button = ButtonOf(PowerupType.Bomb);
        Assert.Equal((showsPrice, showsVideo), (button.CostLabel.IsActiveAndEnabled, button.RvObject.IsActiveAndEnabled));
        game.Click("BombButton");
        // A second press right after the first must do no harm to the colour of the button. With a
        // video this is left out, since the first press has already opened it.
        if (!showsVideo) game.Click("BombButton");
        Assert.Equal(showsVideo, button.Button.Plate.Color == Palette.White);
        // By now the plate must be white again after a refused press, and the coins are untouched
        // in all three ways.
        game.Seconds(1.6);
        Assert.Equal((showsVideo, coins, Palette.White), (ModalService.HasAnyModalUi, Coins, button.Button.Plate.Color));
    }

    /// <summary>
    /// A recharge of its own lasts 15 seconds and the shared one 30, in which case the button of
    /// the shuffle fills as well.
    /// </summary>
    [Theory]
    [InlineData(false, 15)]
    [InlineData(true, 30)]
    public void A_recharge_outlasts_the_game_and_bears_a_clock_that_is_set_back(bool isShared, int seconds)
    {
        using var game = Start(28, config: new() { ["Dravik.PowerupsUseGeneralCooldown"] = isShared });
        game.Ask(PowerupType.Bomb);
        game.Kill();
        game.Resume().Ask(PowerupType.Bomb);
        Assert.False(IsAnyActive);
        Assert.Equal(isShared, ButtonOf(PowerupType.Shuffle).RechargeFillImage.IsActiveAndEnabled);
        Assert.StartsWith("-", Dravik.Util.Preferences.PlayerPrefs.GetString("Game.Bomb.LastUsed"));

        // Sets the clock back by an hour, which must not lengthen the wait.
        game.ShiftClock(TimeSpan.FromHours(-1));
        game.Seconds(seconds - 1);
        // One second is left, which is 1/15 or about 0.07 of the fill image, or 1/30 or about 0.03
        // when shared. Both lie within the range, and the 1.1 seconds that follow end the
        // recharge.
        Assert.InRange(ButtonOf(PowerupType.Bomb).RechargeFillImage.FillAmount, 0.01, 0.1);
        game.Seconds(1.1);
        game.Ask(PowerupType.Bomb);
        Assert.True(IsAnyActive);
    }

    [Fact]
    public void The_buttons_rest_while_the_level_is_lost_or_solved_and_wake_when_it_is_given_back()
    {
        using var game = Start(13);
        LevelService.Fail();
        game.Frames(2);
        Assert.False(Game.isPowerUpsAvailable);
        // Clearing the flag stands for the level being given back, and the buttons must wake
        // without a restart.
        Game.isLevelFailed = false;
        game.Frames(2);
        Assert.True(ButtonOf(PowerupType.Bomb).Button.RespondsToInteraction);

        // Keeps the emptied level from completing, so that the state between solved and complete
        // can be seen: not complete yet, but already without power-ups.
        Game.CreateEntity().isLevelCompleteBlocker = true;
        game.TakeOut();
        game.Frames(2);
        Assert.False(Game.isLevelComplete || Game.isPowerUpsAvailable);
    }

    /// <summary>
    /// With one key and one keyhole the tap opens the last block, so nothing may be bought any
    /// more. With two keyholes one block remains, and the bomb is sold as usual.
    /// </summary>
    [Theory]
    [InlineData(PowerupType.Bomb, 1, false)]
    [InlineData(PowerupType.Drill, 1, false)]
    [InlineData(PowerupType.Shuffle, 1, false)]
    [InlineData(PowerupType.Bomb, 2, true)]
    public void None_is_had_while_the_last_keyhole_opens(PowerupType type, int keyholes, bool isHad)
    {
        using var game = Start(28);
        var blocks = Begin(game, [.. Enumerable.Range(0, keyholes).Select(place => At(2 * place, 0, 0, BlockType.KeyholeBlock1x1))]);
        Game.ReplaceBlockKeyCount(1);
        game.Tap(blocks[0]);
        Assert.True(blocks[0].hasLockedBlockUnlock);
        game.Click($"{type}Button");
        game.Frames(2);
        // Both values must agree, so a press that is refused takes no coins.
        Assert.Equal((isHad, isHad), (IsAnyActive, Coins < 1000));
    }

    [Theory]
    [InlineData(PowerupType.Bomb)]
    [InlineData(PowerupType.Drill)]
    [InlineData(PowerupType.Shuffle)]
    public void A_reward_is_used_before_coins_and_goes_back_to_the_stock_if_the_window_closes_first(PowerupType type)
    {
        using var game = Start(28);
        // Taken before any use, to show at the end that a power-up returned to the stock has not
        // cost a block.
        var blocks = LevelStateSaveService.GetRemainingBlocks(GameHost.Contexts);
        RewardService.Owe(new PowerupReward(type, 2), new("battle_pass"));
        game.Kill();
        game.Resume().Ask(type);
        // Two were owed and one is in use, so 1 is left and the 1000 coins are not touched.
        Assert.Equal((true, 1, 1000), (IsAnyActive, PowerupService.GetAmount(type), Coins));

        game.Restart();
        Assert.Equal(2, PowerupService.GetAmount(type));

        // Skips the recharge that the first use may have begun, which would otherwise refuse the
        // second press.
        game.ShiftClock(TimeSpan.FromHours(1));
        game.Resume().Ask(type);
        Assert.True(IsAnyActive);
        game.Kill();
        // A killed game gives the unused one back just as the restart above did.
        Assert.Equal(2, PowerupService.GetAmount(type));
        Assert.Equal(blocks, LevelStateSaveService.GetRemainingBlocks(GameHost.Contexts));
    }

    [Theory]
    [InlineData(PowerupType.Bomb)]
    [InlineData(PowerupType.Drill)]
    public void What_still_waits_goes_with_its_level_and_is_reported_once(PowerupType type)
    {
        using var game = Start(28);
        game.Ask(type);
        // Starting the level anew drops the waiting power-up. It is still reported, once and with
        // is_used=0.
        LevelService.StartCurrentLevel();
        game.Resume();
        Assert.False(IsAnyActive);
        Assert.Null(GameHost.Find<FloatingPowerUpView>());
        Assert.EndsWith("is_used=0", Assert.Single(game.Reports("power_up_used")));
    }

    [Fact]
    public void The_single_bomb_button_takes_its_coins_only_with_the_video()
    {
        using var game = Start(13, config: new() { ["Dravik BombConfig.RequireRv"] = true });
        // Brings up the button's own view by hand, and the frames that follow give it time to
        // appear before the click.
        Game.CreateGameCanvasView("BlockBombButtonView");
        game.Frames(3);
        game.Click("BombButton");
        game.Await("GiveUpButton");
        game.Click("GiveUpButton");
        game.Seconds(1);
        // Giving up the video must leave the coins alone. Only the one watched to its end takes
        // the price, 1000 - 60 = 940.
        Assert.Equal(1000, Coins);

        game.Click("BombButton");
        game.Until(() => IsAnyActive, seconds: 30);
        Assert.Contains("buy_blockBomb", Assert.Single(game.Reports("currency_spend")));
        Assert.Equal(940, Coins);
    }
}
