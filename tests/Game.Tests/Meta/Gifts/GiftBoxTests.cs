/*
 * Checks the two ways to a gift: the box that stands among the blocks of a level or of the endless
 * mode, and the meter that fills from level to level. A test empties the board or a layer, goes
 * through the popup with its video and clicks, and then looks at skins, coins and reports. Many
 * tests kill the game between earning and receiving, because a gift has to be paid once whatever
 * the moment. EarnEndlessBox and AssertNextBoxIsInLayer carry the endless tests, which go by the
 * count of cleared layers.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Engine.Maths;
using Dravik.Levels.Flow;
using Dravik.Meta.GiftBoxes;
using Dravik.Meta.GiftBoxes.Progress;
using Dravik.Meta.Skins;
using Dravik.Puzzle.CameraRig;
using Dravik.Services.RemoteConfig;
using Dravik.Tests.Meta.Modes;
using Dravik.Ui.Widgets;
using Dravik.Util.Preferences;
using Dravik.Util.Time;
using Xunit;

using static Dravik.Tests.Meta.Gifts.GiftSteps;

namespace Dravik.Tests.Meta.Gifts;

public sealed class GiftBoxTests
{
    static GameSetup At(int level) => new() { Level = level, With = ["GiftBoxes"] };

    [Fact]
    public void A_box_waits_for_the_last_block_and_opens_after_a_video_and_three_clicks()
    {
        using var game = GameHost.Start(At(10)).Play();
        var box = GiftInLevel!;
        var taps = 0;
        ((DravikGiftBoxView)box.view.Value).Tapped += () => taps++;
        game.TakeOut(GameHost.Blocks.Length - 1);
        game.Seconds(3);
        // One block is left, so the tap reaches the box but does not make it collectable.
        game.Tap(box);
        Assert.Equal((1, false), (taps, box.isGiftBoxToCollect));

        game.TakeOut();
        game.Await(GiftBoxService.Popup);
        game.Type("", Key.Escape);
        game.Press("BoxButton");
        game.SeeVideo("GetGiftButton");
        game.Press("BoxButton");
        // Neither Escape nor a click before the video may close or open anything, and one click
        // after it is not enough.
        game.Type("", Key.Escape);
        Assert.False(box.isOpened || Game.isLevelComplete || Owns("Twistel"));

        game.OpenEarnedBox();
        game.Await("ContinueButton");
        Assert.True(Owns("Twistel") && Game.isLevelComplete);
        Assert.Equal(["gift_box_vrk result=open progression=normal layer=0"], game.Reports("gift_box_vrk"));
        Assert.Contains("has_gift_box=1", game.Reports("level_start ")[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void A_broken_off_video_changes_nothing_and_a_declined_box_does_not_come_again()
    {
        using var game = GameHost.Start(At(20)).Play();
        var box = GiftInLevel!;
        game.TakeOut();
        game.Press("GetGiftButton");
        game.Press("GiveUpButton");
        game.Seconds(1);
        Assert.False(box.isOpenable);

        game.Press("LoseGiftButton");
        game.Until(() => Game.isLevelComplete && !box.isEnabled);
        Assert.Equal(["gift_box_vrk result=decline progression=normal layer=0"], game.Reports("gift_box_vrk"));
        Assert.False(Owns("Twistel"));

        game.Press("ContinueButton");
        game.Seconds(2);
        Assert.Null(GiftInLevel);
        // Levels are counted from 0 here, so 19 is level 20 again, the one whose box was declined.
        LevelService.StartLevel(19);
        game.Seconds(2);
        Assert.Null(GiftInLevel);
    }

    [Fact]
    public void A_level_that_is_left_with_its_box_open_brings_no_second_one()
    {
        using var game = GameHost.Start(At(10)).Play();
        game.TakeOut();
        game.SeeVideo("GetGiftButton");
        while (!GiftInLevel!.isOpened) game.Press("BoxButton");
        game.Until(() => Owns("Twistel"));
        // The skin is owned but the level is not completed yet, so it has to be played again, this
        // time without a box.
        game.Kill();
        game.Play();

        Assert.Equal((9, null), (LevelService.CompletedLevels, GiftInLevel));
    }

    /// <summary>
    /// The last case hides the video button, so the click on the box itself starts the video.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void With_all_its_skins_won_a_box_pays_coins_once(int taps, bool hidesButton)
    {
        var setup = At(10);
        (setup.Config["Dravik GiftBoxConfig.TapsToOpen"], setup.Config["Dravik GiftBoxConfig.HideAdButton"]) = (taps, hidesButton);
        using var game = GameHost.Start(setup).Play();
        // With no skin left for boxes, the gift turns into 60 to 120 coins.
        foreach (var skin in SkinService.GetLockedSkinEntities(SkinUnlockType.GiftBox)) skin.isSkinUnlocked = true;
        game.TakeOut();
        game.SeeVideo(hidesButton ? "BoxButton" : "GetGiftButton");
        game.OpenEarnedBox();
        Assert.InRange(Coins, 60, 120);
        Assert.Single(game.Reports("currency_receive"), report => report.Contains("gift_box", StringComparison.Ordinal));
        game.Until(() => Game.isLevelComplete);
    }

    [Fact]
    public void An_endless_box_is_clicked_out_of_its_layer_and_the_next_comes_four_layers_later()
    {
        using var game = EarnEndlessBox();
        var lens = Game.camera.Value.Transform;
        // The box has to be nearer to the camera than the nearest block, or blocks could cover it
        // in its popup.
        Assert.True(Distance(GiftInLevel!.view.Value.sceneObject.Transform.Position) < GameHost.Blocks.Min(block =>
            Distance(block.view.Value.sceneObject.Transform.Position)));
        Assert.Equal(GameHost.Contexts.config.dravikGiftBox.TapToCollectCameraOffset, lens.LocalPosition);

        var score = EndlessPlay.Score;
        game.OpenEarnedBox();
        game.Seconds(2);
        // Collecting counts as one point, does not end a level as it would on the main track, and
        // puts the camera back to its place.
        Assert.Equal((true, score + 1, false, Vector3.Zero), (Owns("Twistel"), EndlessPlay.Score, Game.isLevelCompleteRequested, lens.LocalPosition));
        Assert.Equal(["gift_box_vrk result=open progression=endless layer=1"], game.Reports("gift_box_vrk"));
        AssertNextBoxIsInLayer(game, 6);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_endless_box_that_was_earned_is_paid_and_not_there_again_after_the_game_ended_in_its_popup(bool isOpened)
    {
        using var game = EarnEndlessBox();
        while (isOpened && Game.giftBoxToCollectEntity is { isOpened: false }) game.Press("BoxButton");
        // An opened box gets 4 seconds to pay out; one that was only earned is cut off at once and
        // must be paid on the next start.
        game.Seconds(isOpened ? 4 : 0);
        game.Kill();
        game.EnterEndless();
        Assert.True(Owns("Twistel"));
        AssertNextBoxIsInLayer(game, 6);
    }

    /// <summary>
    /// Clears the lowest layer until the box lies in it, which has to take two clears; the limit of
    /// 3 ends the loop if no box turns up. The game is returned with the video seen and the popup
    /// open, but the box not yet opened, so the caller decides how it ends.
    /// </summary>
    static GameHost EarnEndlessBox()
    {
        var game = GameHost.Start(EndlessPlay.Setup() with { With = ["Endless", "GiftBoxes"] }).EnterEndless();
        while (GiftInLevel is not { endlessLayer.Value: 0 } && EndlessPlay.ClearedLayers < 3) game.Clear(EndlessPlay.Layer(0));
        var box = GiftInLevel!;
        Assert.Equal(2, EndlessPlay.ClearedLayers);

        CameraService.ExecuteZoom(GameHost.Contexts, 1.1f, Vector2.Zero);
        game.Seconds(3);

        // Its own cell may lie at the back.
        box.ReplacePosition3(EndlessPlay.Layer(0).MinBy(block => Distance(block.orientation.Position))!.orientation.Position + Vector3Int.Up);
        // The view is moved along with the position, because the tap goes by what is on the
        // screen.
        box.view.Value.sceneObject.Transform.Position = box.position3.Value;
        game.Frames(2);
        game.Tap(box);
        game.SeeVideo("GetGiftButton");
        return game;
    }

    /// <summary>
    /// A box knows its layer only relative to the lowest one, so the cleared layers are added: 4
    /// cleared and a box in layer 2 would make 6. The loop gives up once the expected layer has
    /// been passed.
    /// </summary>
    static void AssertNextBoxIsInLayer(GameHost game, int layer)
    {
        while (GiftInLevel == null && EndlessPlay.ClearedLayers <= layer) game.Clear(EndlessPlay.Layer(0));
        Assert.Equal(layer, EndlessPlay.ClearedLayers + GiftInLevel!.endlessLayer.Value);
    }

    static float Distance(Vector3 point) => Vector3.Distance(point, Game.camera.Value.Transform.Position);

    [Fact]
    public void A_meter_that_is_switched_on_from_outside_leads_on_however_its_gift_is_closed()
    {
        var remote = new Dictionary<string, RemoteConfigEntry> { ["GiftBox_Enabled"] = new("true") };
        using var game = Begin(new() { Level = 3, Stored = { ["GiftBox.Progress"] = 100 }, Options = options => options with { RemoteValues = remote } });
        game.TakeOut();
        game.Await(ProgressGift.Popup);
        GameHost.Find<ProgressGiftPopupView>()!.LinkedEntity.Close();
        game.Press("ContinueButton");
        // Closing the popup without an answer uses nothing up: the meter stays full at 100 and the
        // index does not move.
        Assert.Equal((0, 100), (Game.giftIndex.Value, Game.giftProgress.Value));
    }

    [Fact]
    public void An_earned_gift_of_the_meter_outlives_the_game()
    {
        using var game = Begin(new() { Level = 3, Config = { ["GiftBoxConfig.Enabled"] = true }, Stored = { ["GiftBox.Progress"] = 100 } });
        game.TakeOut();
        game.Press("GetGiftFreeButton");
        // Killed right after the click that accepts the gift, which must already be enough for the
        // skin, the next index and an empty meter.
        game.Kill();
        Assert.Equal((true, 1, 0), (Owns("PlasticToy"), Game.giftIndex.Value, Game.giftProgress.Value));
    }

    [Fact]
    public void The_key_for_the_meters_popup_opens_it()
    {
        using var game = Begin(new() { Level = 3 });
        // The test runs the debug system itself, handing its Execute to a button on the screen to
        // be called from there, so that the key press is noticed.
        GameHost.Find("RestartButton")!.Get<UiButtonBase>()!.Watch(new DebugGiftBoxPopupSystem(GameHost.Contexts).Execute);
        game.Type("", Key.G);
        game.Await("GetGiftFreeButton");
    }

    [Fact]
    public void The_meter_fills_over_four_levels_and_only_its_first_gift_is_free()
    {
        using var game = GameHost.Start(new()
        {
            Level = 3,
            Config = { ["GiftBoxConfig.Enabled"] = true, ["GiftBoxConfig.MinProgress"] = 25, ["GiftBoxConfig.MaxProgress"] = 26 },
        }).Play();
        // With these limits a level adds 25, so three levels leave the meter at 25, 50 and 75 and
        // the fourth fills it.
        for (var level = 1; level < 4; level++)
        {
            game.TakeOut();
            GoOn();
            Assert.Equal(25 * level, Game.giftProgress.Value);
        }
        game.TakeOut();
        game.Press("GetGiftFreeButton");
        Assert.Null(GameHost.Find("LoseGiftButton"));
        game.Until(() => Owns("PlasticToy"));
        // The default of -1 tells a value that was never stored from a stored 0.
        Assert.Equal((1, 0), (PlayerPrefs.GetInt("GiftBox.Index", -1), PlayerPrefs.GetInt("GiftBox.Progress", -1)));
        game.Press("BoxButton");
        GoOn();

        new SkinCheats().FillProgressionSkin();
        game.TakeOut();
        game.Press("LoseGiftButton");
        // The gift has just been declined, so this late click must not start a video or win it
        // back; the reports below show one decline and no second opening.
        game.Click("GetGiftButton");
        var coins = Coins;
        GoOn();
        // Declining empties the meter but keeps the index at 1, so the same place in the row of
        // gifts is filled again.
        Assert.Equal((1, 0, false, true), (Game.giftIndex.Value, Game.giftProgress.Value, Game.hasGiftBoxResult, Coins > coins));
        Assert.Equal(["result=open", "result=decline"], game.Reports("gift_box ").Select(report => report.Split(' ')[^1]));

        void GoOn()
        {
            game.Press("ContinueButton");
            game.Seconds(1);
            game.Play();
        }
    }
}
