using Dravik.Ecs;
using Dravik.Levels.Hud;
using Dravik.Meta.Currency;
using Dravik.Ui.Views;

namespace Dravik.Tools.Gallery;

static class LevelSamples
{
    static Sample Level => new() { Level = 50 };

    static Sample LevelRetried => new() { Level = 31, Before = visit => visit.Click("RestartButton") };

    static Sample LevelWithHint => new()
    {
        Level = 31,
        Before = visit =>
        {
            visit.Game.GetGroup(GameMatcher.View).First(entity => entity.view.Value is BottomUiView).Close();
            visit.Game.CreateGameCanvasView("Dravik BottomUiSkipAndHint");
            visit.Game.ReplaceLevelHint(30);
        },
        Then = visit => visit.Click("RestartButton"),
    };

    static Sample Fade => new("ChallengeFadeScreen") { Level = 50, Seconds = 0.15f };

    static Sample LevelCompleteWithoutCoins => new("LevelCompletePopup") { Level = 4 };

    static Sample LevelComplete => new("Dravik LevelCompletePopup") { Level = 4, Before = _ => LevelEndCoins.Owe(25) };

    static Sample LevelCompleteWithSkin => LevelComplete with { View = "Dravik LevelCompleteSkinPopup", Level = 5 };
}
