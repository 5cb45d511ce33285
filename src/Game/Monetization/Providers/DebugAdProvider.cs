/*
 * Plays out interstitials and rewarded videos without an ad network: both go through one Show,
 * which tracks a displayed event, waits on a timer, adds revenue and answers true. The other ad
 * calls do little more than log. The three provider properties hold dummy objects and not this
 * one, so a show asked for through them only writes a log line.
 */
using Dravik.Engine.Tweening;
using Dravik.Monetization.Ads;
using Dravik.Monetization.Reports;
using Dravik.Monetization.Revenue;
using Dravik.Services.Analytics;
using Dravik.Services.Outside;
using Dravik.Ui.Canvases;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Providers;

/// <summary>For work on the game: every ad is a second's wait that pays a small fixed revenue.</summary>
public sealed class DebugAdProvider : IAdProvider, IBannerAdProvider, IVideoInterstitialAdProvider, IRewardedAdProvider
{
    const float Duration = 1, Reload = 3, InterstitialRevenue = 0.01f, VideoRevenue = 0.1f;
    const string Name = "debug";

    static readonly NamedLoggerAdapter logger = new(nameof(DebugAdProvider));

    readonly AppContext app;

    /// <summary>
    /// Videos count as available from construction on, as nothing has to load first.
    /// </summary>
    public DebugAdProvider(AppContext app) => (this.app, app.isRewardedVideoAvailable) = (app, true);

    public IBannerAdProvider BannerProvider { get; } = new DummyBannerAdProvider();
    public IVideoInterstitialAdProvider VideoInterstitialProvider { get; } = new DummyVideoInterstitialProvider();
    public IRewardedAdProvider RewardedAdProvider { get; } = new DummyRewardedAdsProvider();
    public bool IsInterstitialReady => true;
    public bool IsRewardedVideoReady => true;

    public Task SetConsent(bool consent)
    {
        logger.Info($"DebugAdProvider has consent: {consent}");
        return Task.CompletedTask;
    }

    public void PreloadAds() => logger.Info(nameof(PreloadAds));

    public void OnAppPause(bool pauseStatus) => logger.Debug($"{nameof(OnAppPause)}: {pauseStatus}");

    public void InitializeBannerAds() => logger.Debug(nameof(InitializeBannerAds));

    public void ShowBanner() => logger.Debug(nameof(ShowBanner));

    public void SetBannerBackgroundColor(Color color)
    {
        logger.Debug($"{nameof(SetBannerBackgroundColor)} {color}");
        // The colour goes to the game's own banner widget, if there is a current one.
        UiBanner.Current?.SetBannerBackgroundColor(color);
    }

    public void DestroyBanner() => logger.Debug(nameof(DestroyBanner));

    public void InitializeInterstitialAds() => logger.Debug(nameof(InitializeInterstitialAds));

    public void LoadInterstitial() => logger.Debug(nameof(LoadInterstitial));

    public void ShowInterstitial(AdCallParameters parameters, Action<bool>? onComplete)
    {
        logger.Debug($"{nameof(ShowInterstitial)} parameters: {parameters}");
        Show(AdFormat.Interstitial, parameters, InterstitialRevenue, onComplete);
    }

    public void InitializeRewardedAds() => logger.Debug(nameof(InitializeRewardedAds));

    public void LoadRewardedAd() => logger.Debug(nameof(LoadRewardedAd));

    public void ShowRewardedVideo(AdCallParameters parameters, Action<bool>? onRewardedVideo, Action? onRewardedVideoFailed)
    {
        logger.Debug($"{nameof(ShowRewardedVideo)} {parameters}");
        Show(AdFormat.Rewarded, parameters, VideoRevenue, onRewardedVideo);
        // Show only schedules its answer, so the flag is already down when the caller hears of the
        // reward. The pause runs from the start of the show: the answer comes after 1 second, the
        // next video 2 seconds after that.
        app.isRewardedVideoAvailable = false;
        Tweens.After(Reload, () => app.isRewardedVideoAvailable = true).Unscaled();
    }

    /// <summary>
    /// Takes interstitials and rewarded videos only, because AdsTrackingEvents has no parameter
    /// list for the show of a banner.
    /// </summary>
    void Show(AdFormat format, AdCallParameters parameters, float revenue, Action<bool>? onComplete)
    {
        var shown = new AdEvent(new(format, "test"), AdEventKind.Displayed, Network: Name);
        Tracking.Instance.TrackAdShow(new(shown, parameters, Funnel: Name, PlayerRegion.Current.Region, Platform: Name, StartTime: null));
        Tweens.After(Duration, () =>
        {
            // Revenue comes before the answer, so it is booked even if the callback throws.
            app.AddAdRevenue(revenue);
            onComplete?.Invoke(true);
        }).Unscaled();
    }
}
