/*
 * Logs cross-promotion views and clicks with the analytics trackers, and builds the attribution
 * link for a click. TrackXpromo logs the events first, then hands the link and the caller's
 * continuation to TrackAndRun. With an empty ClickTrackingUrl there is no link to request, so the
 * continuation runs at once; callers put their next step into it.
 */
using System.Runtime.InteropServices;
using Dravik.App.Config;
using Dravik.App.Platform;
using Dravik.Services.Analytics;
using Dravik.Services.Privacy;

namespace Dravik.App.CrossPromo;

public static class XpromoTrackingExtension
{
    static Contexts Contexts => Contexts.sharedInstance;

    public static void TrackCrossPromoImpression(this Tracking tracking) => tracking.Track(
        tracker => tracker.Logger.Debug("TrackCrossPromoImpression"),
        tracker => tracker.LogFirebaseEvent(1, "ad_impression", ("ad_type", "xpromo_mvp")));

    /// <summary>Goes on when the click has been counted, or could not be.</summary>
    public static void TrackXpromo(this Tracking tracking, XpromoEntry entry, Action onComplete)
    {
        tracking.Track(
            tracker => tracker.Logger.Debug($"TrackXpromo {entry.Name}"),
            tracker => tracker.Social.LogAppEvent("fb_mobile_add_to_wishlist", parameters: [("fb_content_id", "xpromo"), ("fb_content_type", entry.Name)]),
            tracker => tracker.LogFirebaseEvent(1, "add_to_wishlist", ("content_type", entry.Name)));
        if (Contexts.config.service.ClickTrackingUrl == "") onComplete();
        else tracking.TrackAndRun(BuildAttributedXpromoUrl(entry.Tracker), onComplete);
    }

    public static string BuildAttributedXpromoUrl(string tracker)
    {
        var level = PrivacyService.Instance.RetrieveValue(LtvParam.MaxLevel, -1).ToText();
        // A present, non-empty ad id goes into the link; in all other cases the link carries the
        // device type and the system description instead.
        var device = Contexts.app is { hasAdId: true, adId.Value: not "" and var id }
            ? $"gps_adid={Uri.EscapeDataString(id)}"
            : $"device_type=Desktop&os_name={Uri.EscapeDataString(RuntimeInformation.OSDescription)}";
        // Trimming avoids a double slash when the configured base ends in one. Escaping keeps the
        // tracker in one path segment: "a b" becomes "a%20b".
        return $"{Contexts.config.service.ClickTrackingUrl.TrimEnd('/')}/{Uri.EscapeDataString(tracker)}"
            + $"?campaign=xpromo&adgroup={AppInfo.Identifier}_{AppInfo.Version}&creative={level}&{device}";
    }
}
