/*
 * Shows a badge on a settings button while the SettingsNotification flag of the game context is
 * set. The layout method builds button and badge and wires them into the component. The component
 * listens for changes of the flag and clears it on a click, so the badge stops through the
 * listener and not through the click itself.
 */
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.App.Settings;

/// <summary>The mark on a button that leads to the settings. A click says that the player has seen it.</summary>
public sealed class SettingsButton : Component, IAnySettingsNotificationListener, IAnySettingsNotificationRemovedListener
{
    public UiButtonBase Button;
    public UiAnimation Notification;

    GameEntity listener;

    static GameContext Game => Contexts.sharedInstance.game;

    public void OnAnySettingsNotification(GameEntity entity) => Notification.Play();
    public void OnAnySettingsNotificationRemoved(GameEntity entity) => Notification.Stop();

    protected override void OnCreated()
    {
        listener = Game.CreateListenerEntity(this);
        listener.AddAnySettingsNotificationListener(this);
        listener.AddAnySettingsNotificationRemovedListener(this);
    }

    protected override void OnEnabled()
    {
        Button.AddClickListener(MarkSeen);
        // An event tells of a change, not of a state, so a flag that was set before the button
        // came on is read here.
        Notification.Toggle(Game.isSettingsNotification);
    }

    protected override void OnDisabled() => Button.RemoveClickListener(MarkSeen);
    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);

    static void MarkSeen(UiButtonBase button) => Game.isSettingsNotification = false;
}

public static class SettingsButtonLayout
{
    /// <summary>A disc with the mark. Whoever places it opens the screen.</summary>
    public static UiImageButton SettingsButton(this Box box, float size)
    {
        var button = box.IconButton("Settings", size);
        var settings = button.SceneObject.Add<SettingsButton>();
        settings.Button = button;
        settings.Notification = Box.On(button).Badge();
        return button;
    }
}
