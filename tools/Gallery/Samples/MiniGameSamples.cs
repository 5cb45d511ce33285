/*
 * Plays the wheel, the slot machine and the higher or lower dice up to a chosen moment. The wheel
 * and the slot machine follow once Clear has collected the level's blocks, and Spin or Decline
 * then presses a button in the popup. The dice need a challenge to be won first, which
 * WinChallenge does before BetHigher places the bet. Press holds these scripts together by waiting
 * until a button can be used. The level end samples open their popups directly.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.MiniGames.Slots;
using Dravik.Meta.MiniGames.Wheel;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;

namespace Dravik.Tools.Gallery;

static class MiniGameSamples
{
    static Sample WheelInLevel => new() { Level = 17, With = ["Wheel"] };
    /// <summary>
    /// The next four samples share the setup and differ in script and time: the same Clear gives
    /// the flight at 0.55 seconds and the open popup at 6.
    /// </summary>
    static Sample WheelFlight => WheelInLevel with { Then = Clear, Seconds = 0.55f };
    static Sample WheelSpinPopUpView => WheelInLevel with { Then = Clear, Seconds = 6 };
    static Sample WheelSpinning => WheelInLevel with { Then = Spin, Seconds = 3.1f };
    static Sample WheelPrize => WheelInLevel with { Then = Spin, Seconds = 5.1f };
    static Sample WheelLeaving => WheelInLevel with { Then = Decline, Seconds = 0.6f };
    static Sample WheelSkin => WheelInLevel with { Config = new() { ["MiniGames.WheelSpinSkinGuarantee"] = true }, Then = Spin, Seconds = 10 };

    static Sample SlotMachineInLevel => new() { Level = 22, With = ["SlotMachine"] };
    static Sample SlotMachinePopUpView => SlotMachineInLevel with { Then = Clear, Seconds = 6 };
    static Sample SlotMachineLever => SlotMachineInLevel with { Then = Spin, Seconds = 0.35f };
    static Sample SlotMachineStopping => SlotMachineInLevel with { Then = Spin, Seconds = 3.46f };
    static Sample SlotMachinePrize => SlotMachineInLevel with { Then = Spin, Seconds = 10 };

    public static Sample LevelEndWheel => new(WheelSpinGame.LevelEndPopup) { Config = { ["MiniGames.WheelFirstSpinFree"] = false } };
    static Sample LevelEndWheelAndSkin => new(WheelSpinGame.LevelEndSkinPopup) { Seconds = 6, Stored = { ["Dravik.Skin.Progress"] = 60 } };
    static Sample LevelEndSlotMachine => new(SlotMachineGame.LevelEndPopup) { Then = visit => Press(visit, "SpinButton"), Seconds = 7 };
    public static Sample LevelEndSlotMachineAndSkin => new(SlotMachineGame.LevelEndSkinPopup) { Seconds = 6, Stored = { ["Dravik.Skin.Progress"] = 60 } };

    static Sample HigherLowerPopUpView => new() { With = ["Dice"], Then = WinChallenge, Seconds = 10 };
    static Sample DiceTumbling => HigherLowerPopUpView with { Then = BetHigher, Seconds = 1.55f };
    static Sample DiceWon => HigherLowerPopUpView with { Then = BetHigher, Seconds = 4.3f };

    /// <summary>
    /// With the maximum set to 1, the first successful roll is also the last.
    /// </summary>
    static Sample DiceLastWin => DiceWon with { Config = new() { ["MiniGames.HigherLowerMaxSuccessfulRolls"] = 1 }, Seconds = 8 };

    static Sample DiceLost => DiceWon with
    {
        Config = new() { ["MiniGames.HigherLowerMinSuccessfulRolls"] = 0, ["MiniGames.HigherLowerMaxSuccessfulRolls"] = 0 },
        Options = options => options with { Seed = 1 },
        Seconds = 10,
    };

    /// <summary>
    /// Takes over the limits and the seed of DiceLost, so the bet loses here too before the button
    /// for giving up the reward is pressed.
    /// </summary>
    static Sample DiceTookAll => DiceLost with
    {
        Then = visit =>
        {
            BetHigher(visit);
            Press(visit, "LoseRewardButton");
        },
        Seconds = 7,
    };

    static void Clear(Visit visit)
    {
        // The array is a copy, as collecting can change the group during the loop.
        foreach (var block in visit.Game.GetGroup(BlockService.BlockMatcher).ToArray()) BlockService.Collect(block);
    }

    static void Spin(Visit visit)
    {
        Clear(visit);
        Press(visit, "SpinButton");
    }

    static void Decline(Visit visit)
    {
        Clear(visit);
        Press(visit, "ContinueButton");
    }

    static void WinChallenge(Visit visit)
    {
        LevelService.Enter(new ListedChallenge(2, ChallengeDifficulty.Normal));
        // The dice must be in the level before the blocks are collected, and popups that opened in
        // the meantime are closed first.
        visit.Until(() => visit.Game.isHigherLowerDice);
        visit.Seconds(3);
        ModalService.CloseAllPopups();
        Clear(visit);
    }

    static void BetHigher(Visit visit)
    {
        WinChallenge(visit);
        Press(visit, "HigherButton");
    }

    static void Press(Visit visit, string name)
    {
        // A popup's button may be missing or not yet respond while the popup comes in, so a click
        // straight away could be lost. The wait ends as soon as a button of that name in any root
        // takes input; a wrong name never ends it.
        visit.Until(() => World.Roots.SelectMany(root => root.SceneObject.GetAllInChildren<UiButton>()).Any(button => button.SceneObject.Name == name && button.RespondsToInteraction));
        visit.Click(name);
    }
}
