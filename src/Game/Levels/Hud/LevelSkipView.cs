using Dravik.App.Listeners;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Monetization.Ads;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Hud;

/// <summary>Leaves a level out, for a rewarded video.</summary>
public sealed class LevelSkipView : Component, IAnyCurrentLevelListener, IAnyLevelFailedListener
{
    static readonly AdCallParameters levelSkip = new("level", "level_skip");

    public UiButtonBase Button;

    GameEntity listener;

    static GameContext Game => Contexts.sharedInstance.game;

    public void OnAnyCurrentLevel(GameEntity entity, int value) => UpdateEnabled();
    public void OnAnyLevelFailed(GameEntity entity) => UpdateEnabled();

    protected override void OnCreated()
    {
        listener = Game.CreateListenerEntity(this);
        listener.AddAnyCurrentLevelListener(this);
        listener.AddAnyLevelFailedListener(this);
    }

    protected override void OnEnabled()
    {
        Button.AddClickListener(Skip);
        UpdateEnabled();
    }

    protected override void OnDisabled() => Button.RemoveClickListener(Skip);
    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);

    void UpdateEnabled() => Button.UiElement.IsEnabled = !Game.isLevelFailed;

    /// <summary>The reward is for the start of the level that was being played.</summary>
    void Skip(UiButtonBase button)
    {
        var start = Game.totalLevels.Value;
        button.ShowRewardedVideo(levelSkip, () =>
        {
            if (Game.isLevelComplete || Game.isLevelFailed || LevelService.IsStarting || Game.totalLevels.Value != start) return;
            LevelService.ChangeMetaData(data => data.Skipped = true);
            Game.ReplaceLevelEndResult("skip");
            Game.isLevelComplete = true;
        });
    }
}
