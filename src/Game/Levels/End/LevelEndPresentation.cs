using Dravik.Levels.Flow;
using Dravik.Ui.Views;

namespace Dravik.Levels.End;

/// <summary>What the player sees once the blocks are gone or the moves are spent. It ends with its level.</summary>
public static class LevelEndPresentation
{
    public static async Task Complete(Contexts contexts, CancellationToken level)
    {
        var config = contexts.config.levelConfig.value;
        await ScaledEngineTimer.Await(TimeSpan.FromSeconds(config.WinAnimationDuration), level);
        if (level.IsCancellationRequested) return;
        if (Assets.Find("Dravik LevelCompleteSkinPopup") is { } popup) contexts.game.CreateGamePopup(popup);
        else LevelService.StartNextLevel();
    }

    public static async Task Fail(Contexts contexts, CancellationToken level)
    {
        var config = contexts.config.levelConfig.value;
        await ScaledEngineTimer.Await(TimeSpan.FromSeconds(config.FailAnimationDuration), level);
        if (level.IsCancellationRequested) return;
        if (Assets.Find("Dravik LevelFailPopup") is { } popup) contexts.game.CreateGamePopup(popup);
        else LevelService.StartCurrentLevel();
    }
}
