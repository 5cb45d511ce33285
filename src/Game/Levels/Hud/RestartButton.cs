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

    /// <summary>Runs right before the level starts again.</summary>
    public Action? OnInterstitialComplete { get; set; }

    /// <summary>Runs right after the new start was asked for.</summary>
    public Action? OnRestart { get; set; }

    static GameContext Game => Contexts.sharedInstance.game;

    protected override void OnEnabled() => Button.AddClickListener(Restart);
    protected override void OnDisabled() => Button.RemoveClickListener(Restart);

    void Restart(UiButtonBase button)
    {
        if (LevelService.IsOver || !LevelService.IsOnMainTrack) return;
        LevelService.ChangeMetaData(data => data.Retries++);
        Game.ReplaceLevelEndResult("retry");
        var begin = LevelService.ForThisStart(() =>
        {
            LevelStateSaveService.Reset(LevelService.CompletedLevels);
            OnInterstitialComplete?.Invoke();
            LevelService.StartCurrentLevel();
            OnRestart?.Invoke();
        });
        button.ShowInterstitial(levelRetry, _ => begin());
    }
}

public static class RestartButtonLayout
{
    public static RestartButton RestartButton(this Box box, Action? onRestart = null)
    {
        var button = box.IconButton("Retry", 120).Named("RestartButton");
        var restart = button.SceneObject.Add<RestartButton>();
        (restart.Button, restart.OnRestart) = (button, onRestart);
        return restart;
    }
}
