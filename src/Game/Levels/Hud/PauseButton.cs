/*
 * Opens the menu over the running level from a click or the back key, both of which end in Pause.
 * The badge follows the game's pause notification through a listener entity that lives from
 * OnCreated to OnDestroyed, while the click and back handlers are held only between OnEnabled and
 * OnDisabled.
 */
using Dravik.App.MainMenu;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Hud;

/// <summary>Brings the main menu back, and so does the back key where nothing else wants it.</summary>
public sealed class PauseButton : Component, IAnyPauseNotificationListener, IAnyPauseNotificationRemovedListener
{
    public UiButtonBase Button;
    public UiAnimation Notification;

    GameEntity listener;

    static Contexts Contexts => Contexts.sharedInstance;

    public void OnAnyPauseNotification(GameEntity entity) => Notification.Play();
    public void OnAnyPauseNotificationRemoved(GameEntity entity) => Notification.Stop();

    protected override void OnCreated()
    {
        listener = Contexts.game.CreateListenerEntity(this);
        listener.AddAnyPauseNotificationListener(this);
        listener.AddAnyPauseNotificationRemovedListener(this);
    }

    protected override void OnEnabled()
    {
        Button.AddClickListener(OnClick);
        // Goes in at the front, while a cover such as ChallengeFadeView appends its handler behind
        // it.
        Contexts.app.goBackActions.Value.Insert(0, Pause);
        // The flag may have been set before this listener existed, so the badge takes its state
        // from the flag, not from an event.
        Notification.Toggle(Contexts.game.hasPauseNotification);
    }

    protected override void OnDisabled()
    {
        Button.RemoveClickListener(OnClick);
        Contexts.app.goBackActions.Value.Remove(Pause);
    }

    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);

    void OnClick(UiButtonBase button) => Pause();

    /// <summary>A level that is over leads to its popup, not to the menu.</summary>
    void Pause()
    {
        if (LevelService.IsOver) return;
        // Opening the menu uses the notification up; its removal event stops the badge.
        Contexts.game.hasPauseNotification = false;
        MainMenuService.Open(Contexts, LevelService.Kind?.Menu);
    }
}

public static class PauseButtonLayout
{
    public static PauseButton PauseButton(this Box box)
    {
        var button = box.IconButton("Menu", 120).Named("PauseButton");
        var pause = button.SceneObject.Add<PauseButton>();
        pause.Button = button;
        pause.Notification = Box.On(button).Badge();
        return pause;
    }
}
