/*
 * Puts together the systems around ads and builds the services behind AdService.Instance.
 * AdsFeature registers the set-up, the stored flags and counters, and the revenue and banner
 * systems. When initialized, InitAdsSystem takes a debug provider in the engine editor and the
 * mediation's providers elsewhere; both ways end in Publish, which wraps them in the services.
 */
using Dravik.Monetization.Bidding;
using Dravik.Monetization.Providers;
using Dravik.Monetization.Revenue;
using Dravik.Monetization.Store;
using Dravik.Services.Outside;

namespace Dravik.Monetization.Ads;

public sealed class AdsFeature : Feature
{
    public AdsFeature(Contexts contexts)
    {
        Add(new InitAdsSystem(contexts));
        Add(new Stored<bool>("Rovudez.Ads.AreAdsDisabled", format: StoredFormats.OnlyOne).In<AdsDisabledComponent>(contexts));
        Add(new Stored<bool>("Rovudez.Ads.AreRewardedVideosDisabled", format: StoredFormats.OnlyOne).In<RewardedVideosDisabledComponent>(contexts));
        Add(Count("TotalInterstitials").In<TotalInterstitialsComponent>(contexts));
        Add(Count("TotalInterstitialsFirstSession").In<TotalInterstitialsFirstSessionComponent>(contexts));
        Add(Count("TotalRewardedVideos").In<TotalRewardedVideosComponent>(contexts));
        Add(Count("TotalRewardedVideosFirstSession").In<TotalRewardedVideosFirstSessionComponent>(contexts));
        Add(new ProcessAggregatedIapRevenueSystem(contexts));
        Add(new StoredPendingIap().In<PendingProcessIapComponent>(contexts));
        Add(new AggregatedRevenueUserDataSystem(contexts));
        Add(Count("AggregatedInterstitials.Facebook").In<AggregatedInterstitialsIntervalComponent>(contexts));
        Add(new EnableBannerSystem(contexts));
        Add(new TrackAggregatedInterstitialSystem(contexts));
        Add(new TrackAggregatedRevenueSystem(contexts));
    }

    /// <summary>
    /// The name becomes part of the storage key, as in "Rovudez.Ads.TotalInterstitials", so
    /// renaming one leaves its stored count behind. Zero and above pass as sound, negative counts
    /// don't.
    /// </summary>
    static Stored<int> Count(string name) => new($"Rovudez.Ads.{name}", isSound: count => count >= 0);
}

/// <summary>Chooses who provides the ads, and builds the services over that.</summary>
public sealed class InitAdsSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        if (contexts.app.currentPlatformData.Value.isEngineEditor)
        {
            // One object plays all four roles, and the return keeps the editor away from the
            // mediation and its ad unit ids.
            var debug = new DebugAdProvider(contexts.app);
            Publish(debug, debug, debug, debug);
            return;
        }

        var (mediation, config, platform) = (OutsideServices.Current.AdMediation, contexts.config.service, contexts.app.currentPlatformData.Value);
        var (bannerId, interstitialId, videoId) = platform.isIos
            ? (config.IosBannerAdUnitId, config.IosInterstitialAdUnitId, config.IosRewardedAdUnitId)
            : (config.AndroidBannerAdUnitId, config.AndroidInterstitialAdUnitId, config.AndroidRewardedAdUnitId);
        // This may be null; the providers below are then built with null in place of their bidding
        // adapters.
        var bidding = CustomMaxAdapters.For(contexts.config.amazon, platform, OutsideServices.Current.HeaderBidding, mediation);
        var banner = new MaxBannerAdProvider(mediation, bannerId, config.BannerPosition, bidding?.BannerAdsProvider);
        var interstitials = new MaxInterstitialProvider(mediation, interstitialId, bidding?.VideoInterstitialAdAdapter);
        var videos = new MaxRewardedAdProvider(mediation, videoId, bidding?.RewardedAdAdapter);
        // The overall provider gets the same three objects as the services, so both sides work on
        // the same instances.
        Publish(new MaxAdProvider(mediation, config.MaxSdkKey, banner, interstitials, videos, bidding?.MaxAdsAdapter), banner, interstitials, videos);
    }

    void Publish(IAdProvider provider, IBannerAdProvider banner, IVideoInterstitialAdProvider interstitials, IRewardedAdProvider videos)
    {
        // Interstitials and videos share this object because the overlay and the clock are held
        // and released under it as the key. The banner gets none, as it doesn't stop the game.
        var ui = new AdsUiActions(contexts);
        AdService.Instance = new(contexts, provider, new(contexts, banner), new(contexts, interstitials, ui), new(contexts, videos, ui));
    }
}
