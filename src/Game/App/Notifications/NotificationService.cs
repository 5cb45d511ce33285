using Dravik.App.Platform;

namespace Dravik.App.Notifications;

/// <summary>Where features schedule and cancel their notifications. Each feature keeps its own ids and rules.</summary>
public sealed class NotificationService : Singleton<NotificationService>
{
    public const string ChannelName = "Game Channel", ChannelDescription = "Game Notifications";
    public const string ChannelId = AppInfo.Identifier + ".channel";

    public NotificationService()
    {
        Manager = new(Contexts.sharedInstance, new(ChannelId, ChannelName, ChannelDescription));
        Manager.Delivered += notification => LocalNotificationDelivered?.Invoke(notification);
        Manager.Expired += notification => LocalNotificationExpired?.Invoke(notification);
    }

    public NotificationManager Manager { get; }

    public event Action<GameNotification>? LocalNotificationDelivered;

    /// <summary>Its time passed while nobody could see it.</summary>
    public event Action<GameNotification>? LocalNotificationExpired;

    /// <summary>The caller gives it id, texts and time, and schedules it.</summary>
    public GameNotification CreateNotification(string trackingId) => new() { SmallIcon = "small", LargeIcon = "large", Data = $"ln_{trackingId}" };

    /// <summary>Takes the place of a scheduled one with the same id.</summary>
    public void ScheduleNotification(GameNotification notification) => Manager.Schedule(notification);

    /// <summary>One that is on screen already stays there.</summary>
    public void CancelNotification(int notificationId) => Manager.Cancel(id => id == notificationId);

    public void CancelAllNotifications() => Manager.Cancel(_ => true);

    public void DismissNotification(int notificationId) => Manager.Dismiss(id => id == notificationId);

    public void DismissAllNotifications() => Manager.Dismiss(_ => true);

    /// <summary>The whole data of the notification that opened the app.</summary>
    public bool TryGetLastNotificationTrackingId(out string notificationData)
    {
        notificationData = Manager.LastNotification?.Data ?? "";
        return Manager.LastNotification != null;
    }

    public void CheckPermission(Action<bool> callback) => callback(GetNotificationStatus());

    public bool GetNotificationStatus() => Manager.IsAllowed;
}
