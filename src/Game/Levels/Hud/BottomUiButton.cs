/*
 * Runs a help button from click to reward. Its listener entity lives from creation to destruction
 * and refreshes the button on level changes, whereas clicks are heard only between OnEnabled and
 * OnDisabled. A click on an unsolved level of the main track shows the video, and Help follows it.
 */
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Monetization.Ads;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Hud;

/// <summary>A help with the running level that costs a rewarded video.</summary>
public abstract class BottomUiButton : Component, IAnyCurrentLevelListener, IAnyLevelFailedListener, IAnyLevelFailedRemovedListener
{
    public UiBottomUiButton Button;

    GameEntity listener;

    protected static GameContext Game => Contexts.sharedInstance.game;

    protected abstract string AdLocation { get; }

    /// <summary>
    /// An override that reads more state must also listen for its changes and call UpdateVisible,
    /// as nothing polls this.
    /// </summary>
    protected virtual bool IsOffered => !Game.isLevelFailed;

    public void SetEnabled(bool isEnabled) => Button.UiElement.IsEnabled = Button.IsInteractable = isEnabled;

    public void OnAnyCurrentLevel(GameEntity entity, int value) => UpdateVisible();
    public void OnAnyLevelFailed(GameEntity entity) => UpdateVisible();
    public void OnAnyLevelFailedRemoved(GameEntity entity) => UpdateVisible();

    /// <summary>The video was seen, and the level is still the same.</summary>
    protected abstract void Help();

    /// <summary>
    /// Overrides must call the base, or the button misses new levels and failures.
    /// </summary>
    protected virtual void Setup(GameEntity listener)
    {
        listener.AddAnyCurrentLevelListener(this);
        listener.AddAnyLevelFailedListener(this);
        listener.AddAnyLevelFailedRemovedListener(this);
    }

    protected void UpdateVisible() => SetEnabled(IsOffered);

    protected override void OnCreated() => Setup(listener = Game.CreateListenerEntity(this));

    protected override void OnEnabled()
    {
        Button.AddClickListener(OnClick);
        UpdateVisible();
    }

    protected override void OnDisabled() => Button.RemoveClickListener(OnClick);

    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);

    void OnClick(UiButtonBase button)
    {
        // ForThisStart is called at the click and so holds that start's token: a video that ends
        // after a restart, or once the level is over, gives no help.
        if (LevelService.IsOnMainTrack && !LevelService.IsSolved) button.ShowRewardedVideo(new("level", AdLocation), LevelService.ForThisStart(Help));
    }
}
