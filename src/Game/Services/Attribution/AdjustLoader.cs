/*
 * Hands the player's two consents and the configured keys to the attribution service, then starts
 * it. Start writes both switches before it calls the service's own Start, and passes later
 * campaign news to Tracking, where TrackAdjustCampaign turns it into an analytics event.
 * Initialize only records on the app context whether the player's region is one with limited
 * tracking.
 */
using Dravik.App.Config;
using Dravik.Services.Analytics;
using Dravik.Services.Consent;
using Dravik.Services.Outside;
using Dravik.Util.Logging;

namespace Dravik.Services.Attribution;

/// <summary>Starts the attribution service as far as the player allows it.</summary>
public static class AdjustLoader
{
    const string Environment = "Production";

    static readonly NamedLoggerAdapter logger = new(typeof(AdjustLoader).FullName!);
    static readonly string[] adjustCountryCodes = ["US"];

    /// <summary>
    /// Limited is the rule and the list the exception: US gives false, while DE, or us in small
    /// letters, gives true.
    /// </summary>
    public static bool IsLimitedAdjustTracking(this PlayerRegion region) => !adjustCountryCodes.Contains(region.Region);

    public static void Initialize(Contexts contexts, PlayerRegion region) =>
        contexts.app.isUserAffectedByLimitedAdjustTracking = region.IsLimitedAdjustTracking();

    public static void Start(ServiceConfig service, GdprStatus analytics, GdprStatus advertising)
    {
        logger.Info("Initialize Adjust");
        logger.Info($"AdjustEnvironment: {Environment}");
        var attribution = OutsideServices.Current.Attribution;
        // NotAffected counts as consent just as OptIn does; only OptOut turns the service off.
        attribution.IsEnabled = analytics.IsConsent();
        // Sharing is only switched off here. With consent the service keeps the value it had.
        if (!advertising.IsConsent()) attribution.SharesWithThirdParties = false;
        attribution.Start(new()
        {
            AppToken = service.AdjustAppToken,
            Environment = Environment,
            AppSecret = [service.AdjustSecretId, service.AdjustSecretInfo1, service.AdjustSecretInfo2, service.AdjustSecretInfo3, service.AdjustSecretInfo4],
            DelayStart = TimeSpan.FromSeconds(10),
            LogLevel = service.AdjustLogLevel,
            WriteLog = line => logger.Debug(line),
            OnAttributionChanged = changed => Tracking.Instance.TrackAdjustCampaign(changed),
        });
    }
}

public static class AdjustTrackingExtension
{
    public static void TrackAdjustCampaign(this Tracking tracking, AdjustAttribution attribution) => tracking.Track(
        tracker => tracker.Logger.Debug("TrackAdjustCampaign"),
        tracker => tracker.LogFirebaseEvent(1, "campaign_details",
            ("campaign", attribution.Campaign), ("medium", attribution.AdGroup), ("source", attribution.Network)));
}
