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

    static void Skip(UiButtonBase button) => button.ShowRewardedVideo(levelSkip, LevelService.ForThisStart(() =>
    {
        LevelService.ChangeMetaData(data => data.Skipped = true);
        Game.ReplaceLevelEndResult("skip");
        Game.isLevelComplete = true;
    }));
}
