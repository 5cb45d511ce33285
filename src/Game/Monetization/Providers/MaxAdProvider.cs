/*
 * Brings up the ad mediation in a fixed order: the optional bidding adapter, the mediation itself,
 * the consent, then the ad formats. Rewarded videos start even when ads are disabled;
 * interstitials and banners don't. A separate reactive system passes the ad id on to the mediation
 * as its user id.
 */
using Dravik.Monetization.Bidding;
using Dravik.Services.Outside;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Providers;

/// <summary>Starts the mediation with the player's consent, and then each format that the player is to see.</summary>
public sealed class MaxAdProvider(
    IAdMediation mediation, string maxSdkKey, IBannerAdProvider banner, IVideoInterstitialAdProvider interstitials, IRewardedAdProvider videos,
    MaxAmazonAdsAdapter? customAdsAdapter) : IAdProvider
{
    static readonly NamedLoggerAdapter logger = new(nameof(MaxAdProvider));

    bool isInitialized, isPreloadDue;

    static AppContext App => Contexts.sharedInstance.app;

    public async Task SetConsent(bool consent)
    {
        logger.Info($"{nameof(MaxAdProvider)} has consent: {consent}");
        customAdsAdapter?.Initialize();
        await mediation.Initialize(maxSdkKey);

        logger.Debug("Initialize");
        // Consent goes in before the formats start, because starting the banner already creates
        // one. Where CCPA applies, a refusal gives DoNotSell true and an agreement false.
        mediation.SetConsent(new(IsAgeRestrictedUser: false, consent, DoNotSell: App.isUserAffectedByCcpa ? !consent : null));
        if (App.areAdsDisabled) logger.Debug("Initialize interstitials and banners - Ignore because ads are disabled");
        else
        {
            logger.Debug("Initialize interstitials");
            interstitials.InitializeInterstitialAds();
            logger.Debug("Initialize banners");
            banner.InitializeBannerAds();
        }
        logger.Debug("Initialize rewarded video");
        videos.InitializeRewardedAds();
        // If the mediation fails to initialize, this stays false and PreloadAds goes on merely
        // noting the wish.
        isInitialized = true;
        if (isPreloadDue) PreloadAds();
    }

    /// <summary>If the app has started without waiting for the mediation, the loads follow when that is up.</summary>
    public void PreloadAds()
    {
        // An early call sets the flag and leaves; the call at the end of SetConsent clears it and
        // loads.
        isPreloadDue = !isInitialized;
        if (isPreloadDue) return;
        if (!App.areAdsDisabled) interstitials.LoadInterstitial();
        videos.LoadRewardedAd();
    }

    public void OnAppPause(bool pauseStatus)
    {
    }
}

public sealed class SetMaxUserIdSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.AdId);

    protected override bool Filter(AppEntity entity) => entity.hasAdId;

    protected override void Execute(List<AppEntity> entities) => OutsideServices.Current.AdMediation.SetUserId(contexts.app.adId.Value);
}
