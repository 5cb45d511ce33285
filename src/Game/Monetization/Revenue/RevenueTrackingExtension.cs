/*
 * Turns revenue and interstitial milestones into log lines and events for the outside trackers.
 * Each public method hands Tracking a set of steps, which take their tokens from the service
 * config of the tracker they are given. TrackAggregatedRevenue is called when a channel reaches
 * its threshold, before its sums are reset, so it gets the full amounts.
 */
using System.Globalization;
using Dravik.App.Config;
using Dravik.Services.Analytics;

namespace Dravik.Monetization.Revenue;

/// <summary>
/// The order is a contract: sums and thresholds are matched to channels by index. The names are
/// part of the keys under which the sums are stored, so renaming one loses its stored values.
/// </summary>
public enum RevenueChannel { Facebook, TikTok, Snapchat }

public static class RevenueTrackingExtension
{
    public static void TrackAggregatedRevenue(
        this Tracking tracking, RevenueChannel channel, float adRevenue, float iapRevenue,
        AggregatedRevenueChannelThresholdData threshold, int eventNumber, string source)
    {
        // Both parts are sent as well as their sum: 3 from ads and 2.5 from purchases give a
        // revenue of 5.5.
        var revenue = adRevenue + iapRevenue;
        // The log and the attribution event are for every channel. Only Facebook adds a purchase
        // event at the social network; the others pass null in that place.
        tracking.Track(
            tracker => tracker.Logger.Debug(string.Create(CultureInfo.InvariantCulture,
                $"TrackAggregatedRevenue{channel}, revenue({revenue}), adRevenue({adRevenue}), iapRevenue({iapRevenue}), "
                + $"percentileInitialThreshold({threshold.Percentile}), thresholdInitial({threshold.MinRevenueEventThreshold}), "
                + $"thresholdRepeat({threshold.RevenueEventIntervalThreshold}), eventNumber({eventNumber}), thresholdSource({source})")),
            channel == RevenueChannel.Facebook ? tracker => tracker.Social.LogAppEvent("fb_mobile_purchase", revenue, [("fb_currency", "USD")]) : null,
            tracker => tracker.Attribution.TrackEvent(new(TokenOf(channel, tracker.TrackingServiceConfig))
            {
                CallbackParameters =
                [
                    ("currency", "USD"), ("revenue", revenue.ToText()), ("ad_revenue", adRevenue.ToText()), ("iap_revenue", iapRevenue.ToText()),
                    ("perc_initial_threshold", threshold.Percentile.ToText()), ("threshold_initial", threshold.MinRevenueEventThreshold.ToText()),
                    ("threshold_repeat", threshold.RevenueEventIntervalThreshold.ToText()),
                    ("event_number", eventNumber.ToText()), ("threshold_source", source),
                ],
                PartnerParameters = [("currency", "USD"), ("revenue", revenue.ToText())],
            }));
    }

    public static void TrackAggregatedAdsWatchedFacebook(this Tracking tracking) => tracking.Track(
        tracker => tracker.Logger.Debug("TrackAggregatedAdsWatchedFacebook"),
        tracker => tracker.Social.LogAppEvent("aggregated_ads_watched_fb"));

    /// <summary>
    /// Only the three top tiers have names. NotAffected and Affected make NamesOf throw, so callers
    /// must filter them out first.
    /// </summary>
    public static void TrackTopInterstitial(this Tracking tracking, InterstitialTier tier) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackTopInterstitial {tier}"),
        tracker => tracker.Attribution.TrackEvent(new(NamesOf(tier, tracker.TrackingServiceConfig).Token)),
        tracker => tracker.LogFirebaseEvent(1, NamesOf(tier, tracker.TrackingServiceConfig).Event));

    /// <summary>
    /// Snapchat is the default arm, so a new channel needs an arm of its own or its events go out
    /// under Snapchat's token.
    /// </summary>
    static string TokenOf(RevenueChannel channel, ServiceConfig config) => channel switch
    {
        RevenueChannel.Facebook => config.AdjustAggregatedRevenueFacebook,
        RevenueChannel.TikTok => config.AdjustAggregatedRevenueTikTok,
        _ => config.AdjustAggregatedRevenueSnapchat,
    };

    /// <summary>
    /// The event name is for Firebase and the token for attribution; both come from one arm so that
    /// they can't drift apart.
    /// </summary>
    static (string Event, string Token) NamesOf(InterstitialTier tier, ServiceConfig config) => tier switch
    {
        InterstitialTier.Top30PercentInterstitial => ("top30perc_interstitial", config.Top30PercentInterstitial),
        InterstitialTier.Top20PercentInterstitial => ("top20perc_interstitial", config.Top20PercentInterstitial),
        InterstitialTier.Top10PercentInterstitial => ("top10perc_interstitial", config.Top10PercentInterstitial),
        _ => throw new ArgumentOutOfRangeException(nameof(tier)),
    };
}
