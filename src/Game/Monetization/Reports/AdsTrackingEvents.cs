/*
 * Maps an event name and an ad format to the event's version and to its parameter names, written
 * as one string. AdsTrackingExtension hands that string to AdFacts.Read, so a name that
 * AdFacts.ValueOf doesn't know makes the report throw.
 */
using Dravik.Monetization.Providers;

namespace Dravik.Monetization.Reports;

/// <summary>The forms of the analytics events about ads: which parameters each has, in their order.</summary>
public static class AdsTrackingEvents
{
    public const string Show = "ad_show", Clicked = "ad_clicked", Complete = "ad_complete", Fail = "ad_fail";
    public const string RevenuePaid = "ad_revenue_paid", Impression = "ad_impression";

    /// <summary>
    /// Groups that the lists below share. They need single blanks inside and none at the ends: Read
    /// splits at each blank, and an empty name throws.
    /// </summary>
    const string AdFree = "ad_free_seconds ad_free_skips trigger", Source = "country network adUnitId", Times = "ad_start_ts ad_seconds";
    const string Error = "ad_fail_reason ad_fail_message ad_network_error_code ad_network_error_message";

    public static int VersionOf(string name, AdFormat format) => (name, format) == (Fail, AdFormat.Interstitial) ? 2 : 1;

    /// <summary>
    /// Order matters for clicks: the rewarded case, which adds details, must stand before the
    /// general one. Banners have lists for clicks, revenue and impressions only, so a show,
    /// completion or failure of a banner throws.
    /// </summary>
    public static string ParametersOf(string name, AdFormat format) => (name, format) switch
    {
        (Show, AdFormat.Interstitial) => $"ad_type feature ad_location ad_funnel {Source} {AdFree}",
        (Show, AdFormat.Rewarded) => $"ad_type ad_funnel feature ad_location details {AdFree}",
        (Clicked, AdFormat.Rewarded) => $"ad_type ad_funnel feature ad_location details {Times} network {AdFree}",
        (Clicked, _) => $"ad_type ad_funnel feature ad_location {Times} network {AdFree}",
        (Complete, AdFormat.Interstitial) => $"ad_type ad_funnel feature ad_location ad_start_ts details {Source} {AdFree}",
        (Complete, AdFormat.Rewarded) => $"ad_type ad_funnel feature ad_location details {Source} {Times} {AdFree}",
        (Fail, AdFormat.Interstitial) => $"ad_type ad_funnel {Error} feature {Times} ad_location",
        (Fail, AdFormat.Rewarded) => $"ad_type ad_funnel feature ad_location {Error} {Times} details",
        (RevenuePaid, AdFormat.Banner) => $"ad_type revenue {Source} creative_id ad_start_ts ad_funnel ad_seconds {AdFree}",
        (RevenuePaid, AdFormat.Interstitial) => $"ad_type feature ad_location ad_funnel revenue {Source} creative_id {Times} {AdFree}",
        (RevenuePaid, AdFormat.Rewarded) => $"ad_type ad_funnel feature ad_location details revenue {Source} creative_id {Times} {AdFree}",
        (Impression, _) => "ad_format ad_platform currency ad_source ad_unit_name value",
        _ => throw new ArgumentException($"There is no {name} of the format {format}."),
    };
}
