/*
 * Adds the reports of an opened link and an opened notification to Tracking, each as a debug line
 * and an event. The calling systems pass an empty id when the data has none.
 */
using Dravik.Services.Analytics;

namespace Dravik.Services.Messaging;

public static class FirebaseTrackingExtension
{
    public static void TrackDeeplinkOpen(this Tracking tracking, string linkId) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackDeeplinkOpen - linkId: {linkId}"),
        tracker => tracker.LogFirebaseEvent(1, "deeplink_open", ("id", linkId)));

    public static void TrackNotificationOpen(this Tracking tracking, string messageId) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackNotificationOpen - messageId: {messageId}"),
        tracker => tracker.LogFirebaseEvent(1, "notification_open", ("id", messageId)));
}
