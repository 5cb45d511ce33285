/*
 * Starts the social service and hands it the player's choices as one consent record. Initialize is
 * awaited only if it hasn't been done, but Consent is replaced on each call, so a later call with
 * other answers still takes effect.
 */
using Dravik.Services.Consent;
using Dravik.Services.Outside;
using Dravik.Services.Privacy;
using Dravik.Util.Logging;

namespace Dravik.Services.Social;

/// <summary>Starts the social network's service as far as the player allows it.</summary>
public static class InitFacebookLoader
{
    const string LimitedDataUse = "LDU";

    static readonly NamedLoggerAdapter logger = new(typeof(InitFacebookLoader).FullName!);

    public static async Task Start(GdprStatus analytics, GdprStatus advertising)
    {
        logger.Info("Initialize Facebook");
        var social = OutsideServices.Current.Social;
        if (!social.IsInitialized) await social.Initialize();
        // Without advertising consent the options are ["LDU"], with it they are empty.
        social.Consent = new(
            AdvertiserIdCollection: analytics.IsConsent(),
            AutoLogAppEvents: analytics.IsConsent(),
            AdvertiserTracking: !PrivacyService.Instance.GetTrackingAuthorizationStatus().IsRefusal(),
            DataProcessingOptions: advertising.IsConsent() ? [] : [LimitedDataUse]);
    }
}
