/*
 * Schedules a test notification five seconds ahead from the debug options.
 */
namespace Dravik.App.Notifications;

public sealed class NotificationsCheats : IRovudezDebugOption
{
    public void ScheduleNotification()
    {
        // It has no id, so repeated calls add notifications instead of replacing one.
        var notification = NotificationService.Instance.CreateNotification("test_notification");
        (notification.Title, notification.Subtitle, notification.Body) = ("Title", "Subtitle", "Body");
        notification.DeliveryTime = TimeService.Instance.Now.AddSeconds(5);
        NotificationService.Instance.ScheduleNotification(notification);
    }
}
