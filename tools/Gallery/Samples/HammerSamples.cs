/*
 * Scripts the endless mode until a hammer block lies at the front, then pictures the hammer mini
 * game at chosen moments. Nearly all samples are copies of HammerBlock that replace Then, Seconds
 * or Config, so a change to its Before reaches all of those. The scripts build on each other: Take
 * clicks the block, Begin takes it and waits for the game to start, and Strike begins the game and
 * swings at a given aim. HammerBars alone skips the game and draws the two bars straight onto the
 * game canvas.
 */
using Dravik.Engine.Drawing;
using Dravik.Meta.MiniGames.Hammer;
using Dravik.Meta.Modes;

namespace Dravik.Tools.Gallery;

static class HammerSamples
{
    static Sample HammerBlock => new()
    {
        Level = 16,
        With = ["Endless", "Powerups"],
        Config = { ["MiniGames.HammerGameLayerStart"] = 0 },
        Before = visit =>
        {
            EndlessService.StartEndlessMode();
            visit.Until(() => visit.Game.isHammerGameBlock);
            visit.Seconds(4);
            BringToFront(visit);
        },
    };

    static Sample HammerLeftBehind => HammerBlock with { Then = visit => visit.Game.hammerGameBlockEntity!.ReplaceEndlessLayer(-2) };
    static Sample HammerIconPop => HammerBlock with { Then = Take, Seconds = 0.7f };
    static Sample HammerIconFlight => HammerBlock with { Then = Take, Seconds = 1.3f };
    static Sample HammerIcon => HammerBlock with { Then = Take };
    static Sample HammerIntro => HammerBlock with { Then = Begin, Seconds = 1.1f };
    static Sample HammerGamePopUpView => HammerBlock with { Then = Begin, Seconds = 5 };
    /// <summary>
    /// Strikes 1 to 6 show one and the same swing, aimed at 0, from 0.4 to 3.1 seconds after the
    /// click.
    /// </summary>
    static Sample HammerStrike1 => Strike(0, 0.4f);
    static Sample HammerStrike2 => Strike(0, 0.48f);
    static Sample HammerStrike3 => Strike(0, 0.62f);
    static Sample HammerStrike4 => Strike(0, 1.1f);
    static Sample HammerStrike5 => Strike(0, 1.9f);
    static Sample HammerStrike6 => Strike(0, 3.1f);
    static Sample HammerPrize => Strike(0.5f, 8);
    static Sample HammerMiss => Strike(1.1f, 0.7f);
    /// <summary>
    /// A Config given in a with expression replaces the whole dictionary, so HammerBlock's entries
    /// are copied first; without the copy the layer start of 0 would be lost.
    /// </summary>
    static Sample HammerLost => Strike(-1.1f, 6) with { Config = new(HammerBlock.Config) { ["MiniGames.HammerGameRvRetries"] = 0 } };

    static Sample HammerSkin => Strike(0.1f, 5) with
    {
        Config = new(HammerBlock.Config)
        {
            ["MiniGames.HammerGameRewards"] = new object[] { new { CoinAmount = 5 }, new { CoinAmount = 20 }, new { CoinAmount = 50 }, new { CoinAmount = 150 }, new { CoinAmount = 60, SkinTypes = (string[])["Chest"] } },
        },
    };

    static Sample HammerBars => new() { Then = ShowBars, Seconds = 0.7f };

    static Sample Strike(float aim, float seconds) => HammerBlock with
    {
        Then = visit =>
        {
            Begin(visit);
            var hammer = visit.Game.hammerGameEntity!;
            visit.Until(() => hammer.isAiming);
            visit.Seconds(1);
            // The aim keeps changing, so the click waits until it is less than 0.025 from the
            // target: for 0.5 that means between 0.475 and 0.525. A target outside the range of
            // the aim would never be met.
            visit.Until(() => Math.Abs(hammer.currentAim.Value - aim) < 0.025f);
            Click(visit, visit.Find<HammerSwing>().Button);
        },
        Seconds = seconds,
    };

    /// <summary>It changes places with a block that faces the player.</summary>
    static void BringToFront(Visit visit)
    {
        var (hammer, front) = (visit.Game.hammerGameBlockEntity!, new Vector3Int(3, 3, 0));
        // The block at the front place is closed, not moved to where the hammer block was; if none
        // is there, nothing is closed. This has to come before the hammer block takes over that
        // position and layer, or the search could find the hammer block itself.
        visit.Game.GetGroup(EndlessService.LayeredBlocksMatcher).FirstOrDefault(block => block.endlessLayer.Value == 0 && block.orientation.Position == front)?.Close();
        hammer.ReplacePosition3(front);
        hammer.ReplaceEndlessLayer(0);
        visit.Seconds(1.5);
    }

    static void Take(Visit visit) => Click(visit, visit.Find<HammerGameBlockView>().Transform);

    static void Begin(Visit visit)
    {
        // The order matters: the block is taken, three seconds pass, and only then is the endless
        // progress replaced and the start of the mini game awaited.
        Take(visit);
        visit.Seconds(3);
        visit.Game.ReplaceEndlessLevelProgress(1);
        visit.Until(() => visit.Game.hammerGameEntity!.isMiniGameStarted);
    }

    static void Click(Visit visit, Transform part) => visit.Click(Camera.Main!.WorldToScreenPoint(part.Position).AsVector2());

    static void ShowBars(Visit visit)
    {
        var canvas = new Box(visit.Game.gameCanvasEntity!.view.Value.sceneObject, Surface.Scene);
        // The strength bar also passes as a HammerAimUiView, so one loop can set up and begin
        // both.
        HammerAimUiView[] bars =
        [
            canvas.HammerBar<HammerAimUiView>(isHorizontal: true, Palette.Red, Palette.Yellow, Palette.Green, Palette.Yellow, Palette.Red).At(0.5f, 0, 0, 320),
            canvas.HammerBar<HammerStrengthUiView>(isHorizontal: false, Palette.Red, Palette.Yellow, Palette.Green).At(0, 0.5f, 48),
        ];
        foreach (var bar in bars)
        {
            bar.Setup(visit.Contexts, null);
            bar.Begin();
        }
    }
}
