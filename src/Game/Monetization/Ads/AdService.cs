/*
 * Gives the game one entrance to banners, interstitials and rewarded videos, and hands each kind
 * to its own service. The constructor subscribes to app and config events and holds a pending
 * initialization until the advertising id is read. Interstitials and videos pass through Serve,
 * where isBusy lets one run at a time; banner calls go straight to their service. Event handlers
 * run through React, which logs the handler's name first.
 */
using Dravik.Engine.Timing;
using Dravik.Monetization.Providers;
using Dravik.Services.Consent;
using Dravik.Services.Outside;
using Dravik.Ui.Themes;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Ads;

/// <summary>
/// Every ad goes through here. Whoever asks is answered exactly once, in a later frame. While one ad runs, the request
/// for another fails without a word.
/// </summary>
public sealed class AdService : IAnyAppInitializedListener, IAnyAppPausedListener, IAnyAppPausedRemovedListener,
    IAnyAdsDisabledListener, IAnyAdsDisabledRemovedListener, IAnyGameReadyListener, IAnyThemeConfigListener
{
    static readonly PerRun<AdService> instance = new();
    static readonly NamedLoggerAdapter logger = new(nameof(AdService));

    /// <summary>
    /// Compared by reference, so Unblock needs the very object that was given to Block. The same
    /// object added twice counts once, and a single Unblock lets it go.
    /// </summary>
    readonly HashSet<object> blockers = new(ReferenceEqualityComparer.Instance);
    readonly Contexts contexts;
    readonly IAdProvider provider;
    readonly BannerAdsService banner;
    readonly InterstitialVideoAdsService interstitials;
    readonly RewardedVideoAdsService videos;
    bool isBusy;

    public AdService(
        Contexts contexts, IAdProvider provider, BannerAdsService banner, InterstitialVideoAdsService interstitials, RewardedVideoAdsService videos)
    {
        this.contexts = contexts;
        this.provider = provider;
        this.banner = banner;
        this.interstitials = interstitials;
        this.videos = videos;
        var listener = contexts.app.CreateListenerEntity(this);
        listener.AddAnyAppInitializedListener(this);
        listener.AddAnyAppPausedListener(this);
        listener.AddAnyAppPausedRemovedListener(this);
        listener.AddAnyAdsDisabledListener(this);
        listener.AddAnyAdsDisabledRemovedListener(this);
        listener.AddAnyGameReadyListener(this);
        contexts.config.CreateEntity().AddAnyThemeConfigListener(this);

        var pending = contexts.app.CreateEntity();
        pending.AddPendingInitialization(this);
        // AdvertisingId is null until this runs. It is set before the entity goes, so whoever
        // waits for that finds the id in place.
        MainThread.Post(() =>
        {
            AdvertisingId = InstallationIds.Advertising;
            pending.Destroy();
        });
    }

    public static AdService Instance { get => instance.Value; set => instance.Value = value; }

    /// <summary>It is known before the app counts as initialized.</summary>
    public string? AdvertisingId { get; private set; }

    public Task SetConsent(GdprStatus advertising) => provider.SetConsent(advertising.IsConsent());

    public void ShowBanner() => banner.ShowBanner();

    public void SetBannerBackgroundColor(Color color) => banner.SetBannerBackgroundColor(color);

    public void DestroyBanner() => banner.DestroyBanner();

    /// <summary>Holds interstitials back until the same blocker lets go, and every other one too.</summary>
    public void Block(object blocker)
    {
        blockers.Add(blocker);
        contexts.app.areAdsBlocked = true;
    }

    public void Unblock(object blocker)
    {
        // With two blockers, removing the first leaves a count of 1 and the flag stays; removing
        // the second clears it. An unknown blocker changes nothing.
        blockers.Remove(blocker);
        contexts.app.areAdsBlocked = blockers.Count > 0;
    }

    public void ShowInterstitial(AdCallParameters parameters, Action<AdInterstitialResult>? onComplete = null) =>
        Serve(answer => interstitials.ShowInterstitial(parameters, answer), refusal: new AdInterstitialResult(Success: false), onComplete);

    /// <summary>Whatever the time without ads and the blockers say.</summary>
    public void ForceShowInterstitial(AdCallParameters parameters, Action<AdInterstitialResult>? onComplete = null) =>
        Serve(answer => interstitials.ForceShowInterstitial(parameters, answer), refusal: new AdInterstitialResult(Success: false), onComplete);

    /// <summary>Tells whether the reward was earned, or that there was nothing to see.</summary>
    public void ShowRewardedVideo(AdCallParameters parameters, Action<bool>? onRewardedVideo = null, Action? onRewardedVideoFailed = null) =>
        Serve<bool?>(answer => videos.ShowRewardedVideo(parameters, isRewarded => answer(isRewarded), () => answer(null)), refusal: null, outcome =>
        {
            // True means the reward was earned and false that it wasn't; null stands for a failed
            // video as well as for a request refused because another ad runs.
            if (outcome is { } isRewarded) onRewardedVideo?.Invoke(isRewarded);
            else onRewardedVideoFailed?.Invoke();
        });

    /// <summary>The first session begins with a longer time without interstitials.</summary>
    public void OnAnyAppInitialized(AppEntity entity) => React(() =>
    {
        var config = contexts.config.app;
        // The usual wait is taken off because it still follows: with 120 seconds for the first
        // session and 30 otherwise, the grace is 90, the wait counts from 90 seconds ahead, and
        // interstitials are held back for 120 in all. Later sessions get 0, and so does a first
        // value below the usual one.
        var grace = contexts.app.isFirstSession ? Math.Max(0, config.FirstAdFreeSeconds - config.AdFreeSeconds) : 0;
        contexts.app.ReplaceLastInterstitial(TimeService.Instance.UtcNow.AddSeconds(grace));
        contexts.app.ReplaceSkippedInterstitial(0);
        provider.PreloadAds();
    });

    public void OnAnyAppPaused(AppEntity entity) => React(() => provider.OnAppPause(true));

    public void OnAnyAppPausedRemoved(AppEntity entity) => React(() => provider.OnAppPause(false));

    public void OnAnyGameReady(AppEntity entity) => React(ShowBanner);

    public void OnAnyThemeConfig(ConfigEntity entity, ThemeConfig value) => React(() => SetBannerBackgroundColor(value.BannerBackgroundColor));

    public void OnAnyAdsDisabled(AppEntity entity) => React(DestroyBanner);

    public void OnAnyAdsDisabledRemoved(AppEntity entity) => React(ShowBanner);

    /// <summary>
    /// Lets a request through if no other is running and passes its outcome to the caller. The
    /// request has to call its answer in every case, since only that clears isBusy; until then all
    /// others get the refusal.
    /// </summary>
    void Serve<T>(Action<Action<T>> request, T refusal, Action<T>? onAnswer)
    {
        var askedIn = Clock.Frame;
        if (isBusy)
        {
            // isBusy is left alone here, as it belongs to the ad that is running.
            Answer(refusal);
            return;
        }
        isBusy = true;
        request(outcome =>
        {
            // Cleared before the caller hears of it, so that its callback can ask for the next ad
            // without being refused.
            isBusy = false;
            Answer(outcome);
        });

        void Answer(T outcome)
        {
            // An answer in the frame of the request is posted, so the callback doesn't run inside
            // the caller's own call. Asked and refused in frame 100, it is posted; an ad that ends
            // in frame 400 answers directly.
            if (Clock.Frame == askedIn) MainThread.Post(() => onAnswer?.Invoke(outcome));
            else onAnswer?.Invoke(outcome);
        }
    }

    /// <summary>
    /// The compiler fills in the calling method's name, such as OnAnyGameReady, so handlers pass
    /// only their reaction.
    /// </summary>
    static void React(Action reaction, [System.Runtime.CompilerServices.CallerMemberName] string handler = "")
    {
        logger.Debug(handler);
        reaction();
    }
}
