using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Monetization.Ads;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Hud;

/// <summary>Begins the level anew.</summary>
public sealed class RestartButton : Component
{
    static readonly AdCallParameters levelRetry = new("level", "level_retry");

    public UiButtonBase Button;

    static GameContext Game => Contexts.sharedInstance.game;
    static bool IsOver => Game.isLevelComplete || Game.isLevelFailed;

    protected override void OnEnabled() => Button.AddClickListener(Restart);
    protected override void OnDisabled() => Button.RemoveClickListener(Restart);

    /// <summary>What happens while the ad runs counts: only the start that the click was meant for is taken back.</summary>
    static void Restart(UiButtonBase button)
    {
        if (IsOver) return;
        var start = Game.totalLevels.Value;
        LevelService.ChangeMetaData(data => data.Retries++);
        Game.ReplaceLevelEndResult("retry");
        button.ShowInterstitial(levelRetry, _ =>
        {
            if (IsOver || LevelService.IsStarting || Game.totalLevels.Value != start) return;
            LevelStateSaveService.Reset(LevelService.CompletedLevels);
            LevelService.StartCurrentLevel();
        });
    }
}

public static class RestartButtonLayout
{
    public static RestartButton RestartButton(this Box box)
    {
        var button = box.IconButton("Retry", 120).Named("RestartButton");
        var restart = button.SceneObject.Add<RestartButton>();
        restart.Button = button;
        return restart;
    }
}
