namespace Dravik.Tools.Gallery;

static class LevelSamples
{
    static Sample Level => new() { Level = 50 };

    static Sample LevelRetried => new() { Level = 31, Before = visit => visit.Click("RestartButton") };

    static Sample LevelComplete => new("Dravik LevelCompletePopup") { Level = 4, Before = visit => visit.Game.ReplaceLevelEndCurrency(25) };

    static Sample LevelCompleteWithSkin => LevelComplete with { View = "Dravik LevelCompleteSkinPopup", Level = 5 };
}
