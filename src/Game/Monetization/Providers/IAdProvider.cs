using Dravik.Monetization.Ads;

namespace Dravik.Monetization.Providers;

// All of these are called on the main thread, and answer on it.

public interface IAdProvider
{
    /// <summary>Starts the provider. Called once a run.</summary>
    Task SetConsent(bool consent);

    void PreloadAds();

    void OnAppPause(bool pauseStatus);
}

public interface IBannerAdProvider
{
    void InitializeBannerAds();

    void ShowBanner();

    void SetBannerBackgroundColor(Color color);

    void DestroyBanner();
}

public interface IVideoInterstitialAdProvider
{
    bool IsInterstitialReady { get; }

    void InitializeInterstitialAds();

    void LoadInterstitial();

    void ShowInterstitial(AdCallParameters parameters, Action<bool>? onComplete);
}

public interface IRewardedAdProvider
{
    bool IsRewardedVideoReady { get; }

    void InitializeRewardedAds();

    void LoadRewardedAd();

    void ShowRewardedVideo(AdCallParameters parameters, Action<bool>? onRewardedVideo, Action? onRewardedVideoFailed);
}
