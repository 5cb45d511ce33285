/*
 * Reports the start and end of a session through Tracking. Both ways to start end in TrackStart,
 * which logs, activates the social network's app and sends one login event that says how the
 * player came in. A resume first waits for resumeDelay, because TrackSessionLogin reads a flag
 * that a late push message may not have set yet.
 */
using System.Runtime.CompilerServices;
using Dravik.App.Notifications;
using Dravik.Services.Analytics;

namespace Dravik.Services.Sessions;

public static class SessionTrackingExtension
{
    /// <summary>Time for the message that has brought the player back to arrive.</summary>
    static readonly TimeSpan resumeDelay = TimeSpan.FromMilliseconds(100);

    public static void TrackSessionStart(this Tracking tracking) => tracking.TrackStart();

    public static async Task TrackSessionStartFromAppResume(this Tracking tracking)
    {
        await UnscaledEngineTimer.Await(resumeDelay);
        tracking.TrackStart();
    }

    public static void TrackSessionEnd(this Tracking tracking, int duration) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackSessionEnd - duration: {duration}"),
        tracker => tracker.LogFirebaseEvent(1, "session_end", ("value", duration)));

    /// <summary>
    /// The compiler fills line with the name of the calling method, so the log tells a plain start
    /// from a resume.
    /// </summary>
    static void TrackStart(this Tracking tracking, [CallerMemberName] string line = "") => tracking.Track(
        tracker => tracker.Logger.Debug(line),
        tracker => tracker.Social.ActivateApp(),
        TrackSessionLogin);

    static void TrackSessionLogin(Tracking tracker)
    {
        var app = tracker.Contexts.app;
        if (app.hasFirebaseMessagingReceivedMessage)
        {
            // Cleared once used, or the next resume would count as a push login again. A push
            // message wins over a local notification.
            app.hasFirebaseMessagingReceivedMessage = false;
            tracker.Logger.Info("User tapped on push notification to open the app.");
            tracker.LogFirebaseEvent(1, "login", ("method", "push_notification"));
        }
        else if (NotificationService.Instance.TryGetLastNotificationTrackingId(out var data))
        {
            tracker.Logger.Info($"User tapped on local notification ({data}) to open the app.");
            tracker.LogFirebaseEvent(1, "login", ("method", "local_notification"), ("notification_id", data));
        }
        else
        {
            tracker.Logger.Info("User did not tap on a notification to open the app.");
            tracker.LogFirebaseEvent(1, "login", ("method", "icon_launch"));
        }
    }
}
