/*
 * Reports each step of the tracking question, both to the debug log and as a Firebase event with
 * its trigger. The public methods only pick the event's name and leave the sending to TrackStep.
 * ShowConsentAlertSystem calls them as the question goes on.
 */
using System.Runtime.CompilerServices;
using Dravik.Services.Analytics;

namespace Dravik.Services.ConsentAlert;

/// <summary>What sets the question off.</summary>
public static class ConsentAlertTrackingEvents
{
    public const string Ad = "ad", AppStart = "app_start";
}

public static class ConsentAlertTrackingExtension
{
    public static void TrackPreConsentAlertShow(this Tracking tracking, string trigger) => tracking.TrackStep("ca_pre_show", trigger);

    public static void TrackPreConsentAlertOk(this Tracking tracking, string trigger) => tracking.TrackStep("ca_pre_ok", trigger);

    public static void TrackPreConsentAlertCancel(this Tracking tracking, string trigger) => tracking.TrackStep("ca_pre_cancel", trigger);

    public static void TrackPreConsentAlertLater(this Tracking tracking, string trigger) => tracking.TrackStep("ca_pre_later", trigger);

    public static void TrackConsentAlertShow(this Tracking tracking, string trigger) => tracking.TrackStep("ca_show", trigger);

    public static void TrackConsentAlertOk(this Tracking tracking, string trigger) => tracking.TrackStep("ca_ok", trigger);

    public static void TrackConsentAlertCancel(this Tracking tracking, string trigger) => tracking.TrackStep("ca_deny", trigger);

    /// <summary>
    /// Writes a debug line only; no event is sent.
    /// </summary>
    public static void TrackConsentAlertConfig(this Tracking tracking) => tracking.Track(tracker => tracker.Logger.Debug("TrackConsentAlertConfig"));

    /// <summary>
    /// Goes through the three methods and not straight to TrackStep, so that the debug line carries
    /// the name of the step. Whatever is neither Allow nor Deny counts as Later.
    /// </summary>
    internal static void TrackPreConsentAlertResult(this Tracking tracking, ConsentAlertPrePopupResult result, string trigger)
    {
        if (result == ConsentAlertPrePopupResult.Allow) tracking.TrackPreConsentAlertOk(trigger);
        else if (result == ConsentAlertPrePopupResult.Deny) tracking.TrackPreConsentAlertCancel(trigger);
        else tracking.TrackPreConsentAlertLater(trigger);
    }

    /// <summary>
    /// The compiler fills in line with the caller's name, so callers leave it out.
    /// TrackConsentAlertShow with "ad" logs "TrackConsentAlertShow: ad" and sends ca_show with the
    /// trigger ad. Renaming a method changes the log but not the event.
    /// </summary>
    static void TrackStep(this Tracking tracking, string report, string trigger, [CallerMemberName] string line = "") => tracking.Track(
        tracker => tracker.Logger.Debug($"{line}: {trigger}"),
        tracker => tracker.LogFirebaseEvent(1, report, ("trigger", trigger)));
}
