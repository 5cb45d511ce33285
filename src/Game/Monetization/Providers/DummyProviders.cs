/*
 * Three ad providers, for banners, interstitials and rewarded videos, that only write to the debug
 * log. They keep no state, so their calls may come in any order. DebugAdProvider hands out one of
 * each through its provider properties.
 */
using Dravik.Monetization.Ads;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Providers;

/// <summary>For a build that wants no banner.</summary>
public sealed class DummyBannerAdProvider : IBannerAdProvider
{
    static readonly NamedLoggerAdapter logger = new(nameof(DummyBannerAdProvider));

    public void InitializeBannerAds() => logger.Debug("Initialize Banner Ads");

    public void ShowBanner() => logger.Debug("Show Banner");

    public void SetBannerBackgroundColor(Color color) => logger.Debug($"Set banner background color to {color}");

    public void DestroyBanner() => logger.Debug("Destroy Banner");
}

/// <summary>It never answers, so no service may stand on it.</summary>
public sealed class DummyVideoInterstitialProvider : IVideoInterstitialAdProvider
{
    static readonly NamedLoggerAdapter logger = new(nameof(DummyVideoInterstitialProvider));

    /// <summary>
    /// True although nothing was loaded, so a caller that checks this first goes on to a show that
    /// never calls onComplete.
    /// </summary>
    public bool IsInterstitialReady => true;

    public void InitializeInterstitialAds() => logger.Debug("Initialized Interstitial Ads");

    public void LoadInterstitial() => logger.Debug("Load Interstitial");

    public void ShowInterstitial(AdCallParameters parameters, Action<bool>? onComplete) => logger.Debug("Show Interstitial");
}

/// <inheritdoc cref="DummyVideoInterstitialProvider"/>
public sealed class DummyRewardedAdsProvider : IRewardedAdProvider
{
    static readonly NamedLoggerAdapter logger = new(nameof(DummyRewardedAdsProvider));

    public bool IsRewardedVideoReady => true;

    public void InitializeRewardedAds() => logger.Debug("Initialize Rewarded Ads");

    public void LoadRewardedAd() => logger.Debug("Load Rewarded Ad");

    /// <summary>
    /// Neither callback is invoked, so the caller learns of no reward and of no failure.
    /// </summary>
    public void ShowRewardedVideo(AdCallParameters parameters, Action<bool>? onRewardedVideo, Action? onRewardedVideoFailed) =>
        logger.Debug("Show Rewarded Video");
}
