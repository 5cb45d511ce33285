/*
 * Plays the wheel and the slot machine in a hosted game and checks their offers, payouts, timing
 * and reports. Most spins go through AssertPaysWhatItShows, which waits for a spin to start and
 * end, then compares what Shown reads off the screen with the change in coins and skins. Cleared
 * brings a level to the point where its blocks are out. The static properties read the contexts of
 * the running host, so they need a started game, and each test disposes of its own.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Input;
using Dravik.Engine.Maths;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames;
using Dravik.Meta.MiniGames.Slots;
using Dravik.Meta.MiniGames.Wheel;
using Dravik.Meta.Skins;
using Dravik.Puzzle.CameraRig;
using Dravik.Ui.Modals;
using Dravik.Util.Random;
using Xunit;

namespace Dravik.Tests.Meta.MiniGames;

public sealed class SpinGameTests
{
    static GameContext Game => GameHost.Contexts.game;
    static bool IsSpinning => Game.GetGroup(GameMatcher.Spinning).Count > 0;
    /// <summary>
    /// The icons stand for the skins here because Shown also reads a skin as a Picture, so the two
    /// can be compared directly.
    /// </summary>
    static Picture[] WonSkins => [.. SkinService.GetUnlockedSkins(SkinType.Blocks, SkinUnlockType.Chest).Select(skin => skin.Icon)];

    [Fact]
    public void The_wheel_comes_out_of_the_level_pays_two_spins_and_leads_to_the_usual_popup()
    {
        using var game = GameHost.Start(new() { Level = 17, With = ["Wheel"] }).Play();
        game.Seconds(3);
        var wheel = Game.wheelSpinEntity!.view.Value.sceneObject;
        var pivot = GameHost.Find<WheelSpinController>()!.WheelRotationPivot;
        var before = pivot.Rotation;
        // The pivot's rotation is noted before the camera turns, and a second later it must differ
        // while the wheel has its full size.
        CameraService.Rotate(GameHost.Contexts, new(130, 50));
        game.Seconds(1);
        Assert.NotEqual(before, pivot.Rotation);
        Assert.Equal(1, wheel.Transform.LocalScale.X, 0.01);

        game.TakeOut();
        game.Until(() => MiniGamesService.IsMiniGameRunning(Game));
        // Escape is pressed while the wheel is coming and again once its button is there. The spin
        // below needs the button, so neither press may close the game.
        game.Host.PressKey(Key.Escape);
        game.Await("SpinButton");
        game.Host.PressKey(Key.Escape);
        var camera = Camera.Main!;
        Assert.True(Vector3.Dot(wheel.Transform.Forward, camera.Transform.Forward) > 0.99f);
        // Half a unit to the right of the wheel's centre must land at 85 to 95 percent of the
        // screen's width, so the wheel nearly fills it without being cut off.
        Assert.InRange(camera.WorldToViewportPoint(wheel.Transform.ToWorld(new(0.5f, 0, 0))).X, 0.85f, 0.95f);

        game.Press("SpinButton");
        AssertPaysWhatItShows(game, () => [Shown.UnderPointer()]);
        game.Press("SpinAgainButton");
        // A video that is given up starts no spin, yet it must not use up the offer: the same
        // button is pressed again and then pays.
        game.SitThroughVideo(givesUp: true);
        Assert.False(IsSpinning);
        game.Press("SpinAgainButton");
        AssertPaysWhatItShows(game, () => [Shown.UnderPointer()]);

        game.Until(() => CanPress("ContinueButton"));
        // After the free spin and the one for a video there is no third. The level stays
        // incomplete until the click on ContinueButton.
        Assert.Null(GameHost.Find("SpinAgainButton"));
        Assert.False(Game.isLevelComplete);
        game.Click("ContinueButton");
        game.Until(() => GameHost.Find<LevelCompletePopupView>() != null);
        game.Seconds(1);
        Assert.False(Game.isWheelSpin);
        Assert.Null(GameHost.Find("Backdrop"));
        Assert.Equal(
            [
                "minigame_show game_name=wheel level=17 progression=normal unlock_type=free location=pre_level_end details=reward_x1",
                "minigame_show game_name=wheel level=17 progression=normal unlock_type=rewarded location=pre_level_end details=reward_x2",
            ],
            game.Reports("minigame_show"));
        // Counting the wins and then the whole list shows that the abandoned video left no claim
        // of its own.
        Assert.Equal(2, game.Reports("minigame_reward_claim").Count(line => line.Contains("result=win")));
        Assert.Equal(2, game.Reports("minigame_reward_claim").Length);
    }

    [Theory]
    [InlineData("Wheel", 17, 8)]
    [InlineData("Wheel", 27, 2)]
    [InlineData("Wheel", 17, 5)]
    [InlineData("SlotMachine", 22, 8)]
    public void Whatever_the_seed_what_is_shown_is_paid(string feature, int level, int segments)
    {
        // The respin settings have to allow 24 presses of SpinAgainButton after the first spin, or
        // the loop over the seeds would run out of turns.
        using var game = Cleared(new()
        {
            Level = level,
            With = [feature],
            Config = { ["MiniGames.WheelReSpins"] = -1, ["MiniGames.SlotMachineReSpins"] = -1, ["MiniGames.WheelSpinItemCount"] = segments },
        });
        HashSet<string> outcomes = [];
        // Both generators are replaced before the button is pressed, so each round draws from its
        // own seed.
        for (var seed = 0; seed < 25; seed++)
        {
            (RandomService.Game, RandomService.View) = (new(seed), new(seed));
            game.Press(seed == 0 ? "SpinButton" : "SpinAgainButton");
            outcomes.Add(string.Join(" ", AssertPaysWhatItShows(game, feature == "Wheel" ? () => [Shown.UnderPointer()] : Shown.OnReels)));
        }
        // Guards against a game that pays correctly but shows the same thing each time: 2 segments
        // must give 2 different outcomes, 8 must give at least 4.
        Assert.True(outcomes.Count >= Math.Min(segments, 4));
    }

    [Fact]
    public void The_wheel_slows_down_and_its_pointer_flicks_at_each_peg()
    {
        using var game = Cleared(new() { Level = 17, With = ["Wheel"] });
        game.Press("SpinButton");
        game.Seconds(1.5);
        var pointer = GameHost.Find<WheelSpinController>()!.PointerTransform;
        List<int> flicks = [];
        // Starting with wasBent true keeps a pointer that is already bent in the first frame from
        // counting as a flick. Only a change from straight to bent is noted, with its frame.
        for (var (frame, wasBent) = (0, true); IsSpinning; frame++)
        {
            game.Frames();
            // The turned unit vector must lean more than 0.3 to the negative X side, about 17
            // degrees for a turn around Z, so small tremors are ignored.
            var isBent = pointer.LocalRotation.Rotate(Vector3.UnitY).X < -0.3f;
            if (isBent && !wasBent) flicks.Add(frame);
            wasBent = isBent;
        }
        // The pattern needs at least four flicks. A longer gap between the last two than between
        // the first two means that the wheel slowed down.
        Assert.True(flicks is [var first, var second, .., var before, var last] && last - before > second - first, string.Join(" ", flicks));
        Assert.Equal(Quaternion.Identity, pointer.LocalRotation);
    }

    [Fact]
    public void At_the_level_end_three_reels_stop_in_turn_and_a_paid_spin_outlives_the_window()
    {
        // Three rewards fill the three reels: two pay coins only, and the third can also give a
        // Chest skin.
        using var game = Cleared(new()
        {
            Level = 22,
            With = ["SlotMachine"],
            Config =
            {
                ["MiniGames.SlotMachineOnLevelEnd"] = true,
                ["MiniGames.Rewards"] = new object[] { new { CoinAmount = 100 }, new { CoinAmount = 7 }, new { CoinAmount = 60, SkinTypes = new List<string> { "Chest" } } },
            },
        });
        // With the machine set to the level end, none may stand among the blocks.
        Assert.False(Game.isSlotMachine);
        game.Until(() => CanPress("ContinueButton") && CanPress("SpinButton"), seconds: 20);
        game.Click("SpinButton");
        var reels = GameHost.Find<SlotMachineController>()!.Wheels;
        var lastMoved = new int[reels.Length];
        // Each reel's rotation is compared across one frame, so lastMoved ends up with the last
        // frame in which that reel turned. Until the spin is over, nothing is paid and the window
        // cannot be left.
        for (var frame = 0; IsSpinning; frame++)
        {
            Assert.False(CanPress("ContinueButton"));
            Assert.Equal(0, Coins);
            var before = reels.Select(reel => reel.WheelRotationPivot.LocalRotation).ToArray();
            game.Frames();
            for (var i = 0; i < reels.Length; i++)
                if (reels[i].WheelRotationPivot.LocalRotation != before[i]) lastMoved[i] = frame;
        }
        // Each reel must stop more than 20 frames after the one before it.
        Assert.True(lastMoved[0] + 20 < lastMoved[1] && lastMoved[1] + 20 < lastMoved[2]);
        game.Frames(2);
        // 100 and 7 make 107. The third reel shows its skin, so its 60 coins are not paid.
        Assert.Equal(107, Coins);
        Assert.Equal(Assert.Single(WonSkins), Shown.OnReels().Single(prize => prize.Skin != null).Skin);
        Assert.True(CanPress("ContinueButton"));

        game.Press("SpinAgainButton");
        game.Until(() => IsSpinning);
        game.Seconds(1);
        // The level's coins are read before the game is killed, because the totals below include
        // them.
        var levelCoins = Game.levelEndCurrency.Value;
        game.Kill();
        // The game is killed in mid-spin, yet the second spin counts in full: twice 107 is 214,
        // with a second skin. The same totals after the restart show that they were saved and not
        // paid again.
        Assert.Equal((214 + levelCoins, 2), (Coins, WonSkins.Length));
        game.Restart();
        Assert.Equal((214 + levelCoins, 2), (Coins, WonSkins.Length));
    }

    [Fact]
    public void A_wheel_that_is_left_at_the_level_end_is_reported_and_the_level_still_pays()
    {
        // The first spin is not free here, so SpinButton leads to a video, and giving it up leaves
        // the wheel unspun.
        using var game = Cleared(new() { Level = 17, With = ["Wheel"], Config = { ["MiniGames.WheelSpinOnLevelEnd"] = true, ["MiniGames.WheelFirstSpinFree"] = false } });
        game.Press("SpinButton");
        game.SitThroughVideo(givesUp: true);
        var levelCoins = Game.levelEndCurrency.Value;
        game.Press("ContinueButton");
        game.Seconds(2);

        // The balance equals the level's own coins, so the declined wheel added nothing and the
        // level still counts as completed.
        Assert.Equal((17, levelCoins), (LevelService.CompletedLevels, Coins));
        Assert.Null(GameHost.Find<WheelSpinController>());
        Assert.Null(GameHost.Find("Backdrop"));
        Assert.Contains("level=17 progression=normal unlock_type=rewarded result=decline location=level_end details=reward_x1",
            Assert.Single(game.Reports("minigame_reward_claim")));
    }

    [Fact]
    public void The_goals_above_a_game_take_no_click_while_a_prize_stands_in_their_place()
    {
        using var game = Cleared(new() { Level = 27, With = ["Wheel", "Goals"], Config = { ["MiniGames.WheelSpinOnLevelEnd"] = true } });
        game.Press("SpinButton");
        game.Until(() => CanPress("SpinAgainButton"));
        // The click is aimed at the skip button while the prize is shown. No ad may be reported,
        // which is how the test knows that the click did not get through.
        game.Click("SkipGoalButton");
        game.Seconds(1);
        Assert.Empty(game.Reports("ad_show"));

        game.Click("SpinAgainButton");
        game.SitThroughVideo();
        game.Seconds(2);
        game.Click("SkipGoalButton");
        game.Seconds(1);
        // One ad belongs to the second spin and one to the skipped goal, which takes clicks again
        // by now.
        Assert.Equal(2, game.Reports("ad_show").Length);
    }

    /// <summary>
    /// Level 7 ends in the same digit as 17 and 37 but comes too early for the wheel, and 18 is
    /// just past its turn.
    /// </summary>
    [Theory]
    [InlineData(7, false, false)]
    [InlineData(17, true, false)]
    [InlineData(18, false, false)]
    [InlineData(22, false, true)]
    [InlineData(37, true, false)]
    public void Each_comes_in_every_tenth_level(int level, bool hasWheel, bool hasSlotMachine)
    {
        using var game = GameHost.Start(new() { Level = level, With = ["Wheel", "SlotMachine"] }).Play();
        game.Seconds(2);
        Assert.Equal((hasWheel, hasSlotMachine), (Game.isWheelSpin, Game.isSlotMachine));
    }

    /// <summary>
    /// The restart follows the press at once, so a spin must count from its start and not from its
    /// payout. The level itself stays uncompleted at 16 in both cases.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_level_that_is_played_again_brings_its_wheel_back_only_if_it_was_not_spun(bool isSpun)
    {
        using var game = Cleared(new() { Level = 17, With = ["Wheel"] });
        game.Await("SpinButton");
        if (isSpun) game.Press("SpinButton");
        game.Restart();
        game.Play().Seconds(2);
        Assert.Equal((16, !isSpun), (LevelService.CompletedLevels, Game.isWheelSpin));
    }

    [Fact]
    public void Two_games_in_one_level_have_their_own_cells_and_turns()
    {
        // The changed start level makes the slot machine fall on level 17 too, where the wheel
        // already comes.
        using var game = GameHost.Start(new() { Level = 17, With = ["Wheel", "SlotMachine"], Config = { ["MiniGames.SlotMachineLevelStart"] = 16 } }).Play();
        game.Seconds(2);
        Assert.NotEqual(Game.wheelSpinEntity!.position3.Value, Game.slotMachineEntity!.position3.Value);
        game.TakeOut();
        // Each ContinueButton declines one game. The level may be complete only after the second,
        // so the check comes before each press.
        for (var turn = 0; turn < 2; turn++)
        {
            Assert.False(Game.isLevelComplete);
            game.Press("ContinueButton");
            game.Seconds(1);
        }
        Assert.True(Game.isLevelComplete);
        Assert.Equal(2, game.Reports("minigame_reward_claim").Count(line => line.Contains("unlock_type=free result=decline")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_guaranteed_skin_is_won_unless_the_player_got_it_in_the_meantime(bool hasIt)
    {
        using var game = Cleared(new() { Level = 17, With = ["Wheel"], Config = { ["MiniGames.WheelSpinSkinGuarantee"] = true } });
        // The skin is won by other means after the level has been cleared but before the spin, so
        // the wheel must then show and pay a prize without a skin.
        if (hasIt) SkinService.Win(SkinService.GetLockedSkinEntities(SkinUnlockType.Chest)[0]);
        game.Press("SpinButton");
        Assert.Equal(hasIt, AssertPaysWhatItShows(game, () => [Shown.UnderPointer()])[0].Skin == null);
    }

    [Fact]
    public void A_set_rounds_halves_to_even_and_holds_no_skin_twice()
    {
        using var game = GameHost.Start(new());
        var skins = SkinService.GetLockedSkins(SkinUnlockType.Chest).Select(skin => skin.Id).ToArray();
        var withSkin = new MiniGameReward { CoinAmount = 25, SkinTypes = [SkinUnlockType.Chest] };
        // There is one more reward with a skin than there are locked Chest skins, so the last
        // finds none left and keeps only its coins.
        var set = MiniGamesService.GenerateRewards([new() { CoinAmount = 15 }, .. Enumerable.Repeat(withSkin, skins.Length + 1)], shuffle: false, 1.5f);
        // 15 times 1.5 is 22.5 and becomes 22, while 25 times 1.5 is 37.5 and becomes 38: a half
        // goes to the even neighbour.
        Assert.Equal([new(null, 22), .. skins.Select(id => new MiniGameRewardData(id, 38)), new(null, 38)], set);

        // Progress is named first, yet the first locked Chest skin is expected.
        var ofTwoKinds = MiniGamesService.GenerateRewards([withSkin with { SkinTypes = [SkinUnlockType.Progress, SkinUnlockType.Chest] }], shuffle: false, 1);
        Assert.Equal(skins[0], ofTwoKinds[0].SkinId);
    }

    /// <summary>
    /// Popups are closed before the blocks are taken out. The caller owns the returned host and has
    /// to dispose of it.
    /// </summary>
    static GameHost Cleared(GameSetup setup)
    {
        var game = GameHost.Start(setup).Play();
        game.Seconds(2);
        ModalService.CloseAllPopups();
        game.TakeOut();
        return game;
    }

    /// <summary>
    /// Call it right after the press that starts a spin. The prizes come as a function because they
    /// can be read only once the wheel or the reels have stopped.
    /// </summary>
    static Shown.Prize[] AssertPaysWhatItShows(GameHost game, Func<Shown.Prize[]> read)
    {
        // Without this wait, the wait for the end would pass at once if the spin had not begun
        // yet.
        game.Until(() => IsSpinning);
        var (coins, skins) = (Coins, WonSkins);
        game.Until(() => !IsSpinning);
        game.Frames(2);
        var shown = read();
        Assert.Equal(shown.Sum(prize => prize.Coins), Coins - coins);
        // Both sides are compared in order, and OfType drops the prizes without a skin.
        Assert.Equal(shown.Select(prize => prize.Skin).OfType<Picture>(), WonSkins.Except(skins));
        return shown;
    }
}
