/*
 * Pictures a plain level in its various states: retried, about to be restarted, faded, completed
 * or with a banner. Before prepares the state and Then performs the last click or touch, while
 * Seconds sets how long the result may play.
 */
using Dravik.Levels.Hud;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Canvases;

namespace Dravik.Tools.Gallery;

static class LevelSamples
{
    static Sample Level => new() { Level = 50 };

    static Sample LevelRetried => new() { Level = 31, Before = visit => visit.Click("RestartButton") };

    static Sample LevelRestartAsked => Level with
    {
        Before = visit =>
        {
            // Collecting a block can change the group, so the ten blocks are copied to an array
            // before the loop touches them.
            foreach (var block in visit.Game.GetGroup(BlockService.BlockMatcher).Take(10).ToArray()) BlockService.Collect(block);
        },
        Then = visit => visit.Click("RestartButton"),
        Seconds = 1,
    };

    static Sample LevelWithHint => new()
    {
        Level = 31,
        Before = visit =>
        {
            // The present bottom view is closed before the one with skip and hint is created, so
            // that the two don't lie on top of each other. First throws if the level has no such
            // view.
            visit.Game.GetGroup(GameMatcher.View).First(entity => entity.view.Value is BottomUiView).Close();
            visit.Game.CreateGameCanvasView("Dravik BottomUiSkipAndHint");
            visit.Game.ReplaceLevelHint(30);
        },
        Then = visit => visit.Click("RestartButton"),
    };

    /// <summary>
    /// The Before of LevelRetried is kept, so the level is restarted once before the skip button is
    /// touched.
    /// </summary>
    static Sample SkipExplained => LevelRetried with { Level = 30, With = ["GiftBoxes"], Then = visit => visit.Point("SkipButton"), Seconds = 1 };

    static Sample Fade => new("ChallengeFadeScreen") { Level = 50, Seconds = 0.15f };

    static Sample LevelCompleteWithoutCoins => new("LevelCompletePopup") { Level = 4 };

    public static Sample LevelComplete => new() { Level = 4, Before = visit => visit.Game.isLevelComplete = true, Seconds = 9 };

    /// <summary>
    /// The multiplier starts at level 4, the very level that LevelComplete plays; change the two
    /// together.
    /// </summary>
    static Sample LevelCompleteWithBonus => LevelComplete with { Config = new() { ["LevelCurrency.CurrencyMultiplierLevelStart"] = 4 } };

    static Sample LevelWithBanner => Level with { Before = _ => UiBanner.Current!.HasBanner = true };
}
