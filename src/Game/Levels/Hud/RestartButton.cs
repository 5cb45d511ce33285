using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Monetization.Ads;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Hud;

/// <summary>Begins the level anew. Where that would cost the player some work, it takes a second click.</summary>
public sealed class RestartButton : Component, IPointerDown, IPointerExit
{
    /// <summary>Fewer blocks are soon taken out again.</summary>
    const int BlocksWorthAsking = 5;

    static readonly AdCallParameters levelRetry = new("level", "level_retry");

    double? askedAt;
    bool isAnswer;

    public UiButtonBase Button;

    /// <summary>Says that it takes two clicks, and is shown after the first.</summary>
    public Explanation Question;

    /// <summary>Runs right before the level starts again.</summary>
    public Action? OnInterstitialComplete { get; set; }

    /// <summary>Runs right after the new start was asked for.</summary>
    public Action? OnRestart { get; set; }

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>The second press of a double click answers nothing.</summary>
    void IPointerDown.OnPointerDown(PointerEvent e) =>
        isAnswer = Clock.UnscaledTime - askedAt is >= PointerDispatcher.DoubleClickTime and < Explanation.Duration;

    void IPointerExit.OnPointerExit(PointerEvent e) => Forget();

    protected override void OnCreated() => Question.Watch(() => Question.Enabled = !LevelService.IsOver && LevelService.BlocksGone >= BlocksWorthAsking);

    protected override void OnEnabled() => Button.AddClickListener(Restart);

    protected override void OnDisabled()
    {
        Button.RemoveClickListener(Restart);
        Forget();
    }

    void Restart(UiButtonBase button)
    {
        if (LevelService.IsOver || !LevelService.IsOnMainTrack || Asks()) return;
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

    /// <summary>The first click only shows the question.</summary>
    bool Asks()
    {
        if (isAnswer || !Question.Enabled) return false;
        if (Clock.UnscaledTime - askedAt is not < Explanation.Duration) askedAt = Clock.UnscaledTime;
        Question.Show();
        return true;
    }

    /// <summary>The question went with the pointer.</summary>
    void Forget() => (askedAt, isAnswer) = (null, false);
}

public static class RestartButtonLayout
{
    public static RestartButton RestartButton(this Box box, Action? onRestart = null)
    {
        var button = box.IconButton("Retry", 120).Named("RestartButton");
        var restart = button.SceneObject.Add<RestartButton>();
        (restart.Button, restart.OnRestart, restart.Question) = (button, onRestart, button.Explained("GameMenu.Restart.Description"));
        return restart;
    }
}
