/*
 * Restores the notification permission last seen, compares it with the current one at session
 * start, and drives the notification manager. The stored value has to be in the context before the
 * check, or a known permission would be reported as new.
 */
using Dravik.Services.Analytics;

namespace Dravik.App.Notifications;

public sealed class NotificationFeature : Feature
{
    /// <summary>
    /// Only 1 reads as granted, and null is written like false.
    /// </summary>
    static readonly StoredFormat<bool?> granted = new((key, _) => PlayerPrefs.GetInt(key) == 1, (key, value) => PlayerPrefs.SetBool(key, value == true));

    public NotificationFeature(Contexts contexts)
    {
        Add(new Stored<bool?>("Rovudez.Notification.Permission", format: granted).In<NotificationPermissionComponent>(contexts));
        Add(new CheckNotificationPermissionSystem(contexts));
        Add(new DeliverNotificationsSystem());
    }
}

/// <summary>Reports the permission in the first session, and whenever a session finds it changed.</summary>
public sealed class CheckNotificationPermissionSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.SessionStart);

    protected override void Execute(List<AppEntity> entities) => NotificationService.Instance.CheckPermission(granted =>
    {
        // Without a stored value the test fails and the permission is reported. A stored false
        // that is now true is replaced and reported too; an equal value ends here.
        if (contexts.app.hasNotificationPermission && contexts.app.notificationPermission.Value == granted) return;
        contexts.app.ReplaceNotificationPermission(granted);
        Tracking.Instance.TrackNotificationPermission(granted);
    });
}

public sealed class DeliverNotificationsSystem : IExecuteSystem
{
    /// <summary>
    /// The manager does nothing until the game is ready, then passes on what is due and opens at
    /// most one banner a call.
    /// </summary>
    public void Execute() => NotificationService.Instance.Manager.Update();
}

public static class NotificationsTrackingExtension
{
    public static void TrackNotificationPermission(this Tracking tracking, bool granted) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackNotificationPermission({granted})"),
        tracker => tracker.LogFirebaseEvent(1, "notification_permission", ("granted", granted.ToString())));
}
