/*
 * Turns the facts about an ad into reports of its show, click, completion, failure or revenue. The
 * public methods build small actions with the private helpers and hand them to Tracking.Track in
 * one call, with null where a format has no such report. Parameters are read when an action runs,
 * not when it is built, so elapsed seconds are those of that moment.
 */
using Dravik.Monetization.Providers;
using Dravik.Services.Analytics;

namespace Dravik.Monetization.Reports;

public static class AdsTrackingExtension
{
    /// <summary>
    /// AdFacts resolves the first two names to the ad location and the feature.
    /// </summary>
    const string SocialParameters = "fb_content_type fb_description ad_funnel";

    /// <summary>The social network knows only events of its own, so these stand for so many interstitials.</summary>
    static readonly Dictionary<int, (string Event, string Parameter)> milestones = new()
    {
        [10] = ("fb_mobile_level_achieved", "fb_level"),
        [25] = ("fb_mobile_achievement_unlocked", "fb_description"),
        [50] = ("fb_mobile_search", "fb_description"),
        [75] = ("fb_mobile_spent_credits", "fb_description"),
        [100] = ("fb_mobile_complete_registration", "fb_description"),
    };

    public static void TrackAdShow(this Tracking tracking, AdFacts ad)
    {
        if (ad.Format == AdFormat.Rewarded)
        {
            // Rewarded videos leave here, so they touch neither the interstitial total nor the
            // milestones.
            tracking.Track(Line(ad, $"Show - parameters: {ad.Parameters}"),
                Social(ad, "AdImpression", 0.02f, $"{SocialParameters} details"), Analytics(ad, AdsTrackingEvents.Show));
            return;
        }

        // The total is only read here, and the 1 added stands for this ad: with 9 stored, this is
        // number 10 and sends fb_level as "10_inters". Were the total raised before this call,
        // each milestone would come one ad early.
        var number = tracking.Contexts.app.totalInterstitials.Value + 1;
        if (milestones.TryGetValue(number, out var milestone))
            tracking.Track(
                tracker => tracker.Logger.Debug($"TrackInterstitials{number}"),
                tracker => tracker.Social.LogAppEvent(milestone.Event, parameters: [(milestone.Parameter, $"{number}_inters")]));
        tracking.Track(
            Line(ad, $"Show - parameters: {ad.Parameters}"),
            Social(ad, "AdImpression", null, $"{SocialParameters} country network adUnitId"),
            Property("total_interstitials", number),
            Analytics(ad, AdsTrackingEvents.Show));
    }

    /// <summary>
    /// Banners skip the social report, because Social labels every format but rewarded as "inters".
    /// </summary>
    public static void TrackAdClick(this Tracking tracking, AdFacts ad) => tracking.Track(
        Line(ad, "Click"),
        ad.Format == AdFormat.Banner ? null : Social(ad, "AdClick", 0.1f, ad.Format == AdFormat.Rewarded ? $"{SocialParameters} details" : SocialParameters),
        Analytics(ad, AdsTrackingEvents.Clicked));

    /// <summary>
    /// The rewarded total is reported on completion, whereas the interstitial total is reported on
    /// show.
    /// </summary>
    public static void TrackAdComplete(this Tracking tracking, AdFacts ad) => tracking.Track(
        Line(ad, "Complete"),
        ad.Format == AdFormat.Rewarded ? Property("total_rewarded", tracking.Contexts.app.totalRewardedVideos.Value + 1) : null,
        Analytics(ad, AdsTrackingEvents.Complete));

    public static void TrackAdFail(this Tracking tracking, AdFacts ad) => tracking.Track(
        Line(ad, $"Fail - parameters: {ad.Parameters}, errorCode: {ad.Event.Error?.Code}, errorMessage: {ad.Event.Error?.Message}, "
            + $"adNetworkErrorCode: {ad.Event.Error?.NetworkCode}, adNetworkErrorMessage: {ad.Event.Error?.NetworkMessage}, funnel: {ad.Funnel}"),
        Analytics(ad, AdsTrackingEvents.Fail));

    /// <summary>
    /// One payment goes out as two events, with the same amount under "revenue" in the first and
    /// "value" in the second.
    /// </summary>
    public static void TrackAdRevenue(this Tracking tracking, AdFacts ad) => tracking.Track(
        Line(ad, ad.Format == AdFormat.Interstitial ? $"Revenue - parameters: {ad.Parameters}" : "Revenue"),
        Analytics(ad, AdsTrackingEvents.RevenuePaid),
        Analytics(ad, AdsTrackingEvents.Impression));

    static Action<Tracking> Line(AdFacts ad, string text) =>
        tracker => tracker.Logger.Debug($"Track{(ad.Format == AdFormat.Rewarded ? "RewardedVideo" : ad.Format)}{text}");

    static Action<Tracking> Property(string name, int value) => tracker => tracker.SetFirebaseUserProperty(name, value.ToText());

    /// <summary>
    /// A name and format without a parameter list throw only once the action runs.
    /// </summary>
    static Action<Tracking> Analytics(AdFacts ad, string name) =>
        tracker => tracker.LogFirebaseEvent(AdsTrackingEvents.VersionOf(name, ad.Format), name, ad.Read(AdsTrackingEvents.ParametersOf(name, ad.Format)));

    /// <summary>
    /// The ad type is put in by hand, since AdFacts would say "rewarded" or "interstitial"; the
    /// names passed in must therefore leave out ad_type, or it would be sent twice.
    /// </summary>
    static Action<Tracking> Social(AdFacts ad, string name, float? sum, string parameters) =>
        tracker => tracker.Social.LogAppEvent(name, sum, [("ad_type", ad.Format == AdFormat.Rewarded ? "rewarded_video" : "inters"), .. ad.Read(parameters)]);
}
