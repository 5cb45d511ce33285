using Dravik.Monetization.Ads;

namespace Dravik.Monetization.Providers;

/// <summary>For a build that wants no banner.</summary>
public sealed class DummyBannerAdProvider : IBannerAdProvider
{
    public void InitializeBannerAds() => Log.Debug("Initialize Banner Ads");

    public void ShowBanner() => Log.Debug("Show Banner");

    public void SetBannerBackgroundColor(Color color) => Log.Debug($"Set banner background color to {color}");

    public void DestroyBanner() => Log.Debug("Destroy Banner");
}

/// <summary>It never answers, so no service may stand on it.</summary>
public sealed class DummyVideoInterstitialProvider : IVideoInterstitialAdProvider
{
    public bool IsInterstitialReady => true;

    public void InitializeInterstitialAds() => Log.Debug("Initialized Interstitial Ads");

    public void LoadInterstitial() => Log.Debug("Load Interstitial");

    public void ShowInterstitial(AdCallParameters parameters, Action<bool>? onComplete) => Log.Debug("Show Interstitial");
}

/// <inheritdoc cref="DummyVideoInterstitialProvider"/>
public sealed class DummyRewardedAdsProvider : IRewardedAdProvider
{
    public bool IsRewardedVideoReady => true;

    public void InitializeRewardedAds() => Log.Debug("Initialize Rewarded Ads");

    public void LoadRewardedAd() => Log.Debug("Load Rewarded Ad");

    public void ShowRewardedVideo(AdCallParameters parameters, Action<bool>? onRewardedVideo, Action? onRewardedVideoFailed) => Log.Debug("Show Rewarded Video");
}
