/*
 * Reports the accepted policy and the player's consent choices to analytics through Tracking.
 */
using Dravik.Services.Analytics;

namespace Dravik.Services.Consent;

public static class GdprTrackingExtension
{
    public static void TrackGdprAndTosConsent(this Tracking tracking) => tracking.Track(
        tracker => tracker.Logger.Debug("TrackGdprAndTosConsent"),
        tracker => tracker.LogFirebaseEvent(1, "corvane_pp_accept"));

    /// <summary>
    /// True means consent, not refusal: the confirmation screen passes IsConsent, so refused ads
    /// arrive as advertising False.
    /// </summary>
    public static void TrackGdprOptOut(this Tracking tracking, bool advertising, bool analytics) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackGdprOptOut advertising: {advertising} analytics: {analytics}"),
        tracker => tracker.LogFirebaseEvent(1, "gdpr_optout", ("advertising", advertising.ToString()), ("analytics", analytics.ToString())));
}
