/*
 * Runs the cycle of loading, showing and reporting that interstitials and rewarded videos share.
 * Initialize must come first: until the provider listens, Load does nothing and Show answers null.
 * Handle takes the mediation's events as well as the failures made up by Ask and by the display
 * timer, so a show that goes wrong ends on the same path as one that reports its end. End answers
 * the caller and then loads again, at once or through Retry.
 */
using Dravik.Engine.Tweening;
using Dravik.Monetization.Ads;
using Dravik.Monetization.Bidding;
using Dravik.Monetization.Reports;
using Dravik.Services.Analytics;

namespace Dravik.Monetization.Providers;

/// <summary>Keeps one ad of a format that fills the screen loaded: at once after each show, and after failures with growing pauses.</summary>
public abstract class MaxVideoProvider(IAdMediation mediation, AdUnit unit, MaxAmazonVideoAdapter? bidding) : MediatedProvider(mediation, unit)
{
    const float DisplayPatience = 10, LongestRetryInterval = 30;

    /// <summary>Hears whether the ad was seen as far as it had to be, or nothing if it failed.</summary>
    Action<bool?>? onEnd;
    Tween? retry, displayLimit;
    int retryCount;
    bool isListening, isRewarded;

    /// <summary>
    /// Also false for a unit without an id, which never starts to listen, and when the mediation
    /// throws.
    /// </summary>
    protected bool IsReady => isListening && Ask(() => Mediation.IsReady(Unit), otherwise: false);

    protected void Initialize()
    {
        if (Unit.IsOff || isListening) return;
        Logger.Debug($"Initialize{Unit.Format}Ads");
        isListening = true;
        Listen();
    }

    protected void Load()
    {
        if (!isListening) return;
        Logger.Debug($"Load{Unit.Format}");
        // A load asked for directly replaces the waiting retry, which would otherwise load a
        // second time.
        retry?.Kill();
        DrawFunnel();
        SetAvailable(false);
        Ask(unit =>
        {
            // The bid is asked for before the ad, and a throw from either counts as a failed load
            // and leads to a retry.
            bidding?.Load(unit);
            Mediation.Load(unit);
        }, AdEventKind.LoadFailed);
    }

    protected void Show(AdCallParameters parameters, Action<bool?> onShowEnd)
    {
        Logger.Debug(IsReady ? $"Show{Unit.Format}" : $"Show{Unit.Format} - not loaded yet");
        if (!IsReady)
        {
            onShowEnd(null);
            return;
        }
        Parameters = parameters;
        ShowTime = TimeService.Instance.UtcNow;
        onEnd = onShowEnd;
        isRewarded = false;
        // Catches a mediation that accepts the show and then stays silent; Displayed stops the
        // timer. It and onEnd are set before the request, because a throw from Show is handled at
        // once and End needs both.
        displayLimit = Tweens.After(DisplayPatience, () => Handle(new(Unit, AdEventKind.DisplayFailed, Error: new("DisplayTimedOut")))).Unscaled();
        Ask(Mediation.Show, AdEventKind.DisplayFailed);
    }

    protected virtual void SetAvailable(bool isAvailable)
    {
    }

    protected override void Handle(AdEvent heard)
    {
        base.Handle(heard);
        switch (heard.Kind)
        {
            case AdEventKind.Loaded:
                retryCount = 0;
                retry?.Kill();
                SetAvailable(true);
                break;
            case AdEventKind.Displayed:
                displayLimit?.Kill();
                Tracking.Instance.TrackAdShow(Facts(heard));
                break;
            case AdEventKind.ReceivedReward:
                isRewarded = true;
                break;
            case AdEventKind.Hidden:
                // A rewarded video is complete only if ReceivedReward came before Hidden; closed
                // without it, the outcome is false. An interstitial is complete as soon as it is
                // hidden.
                var isComplete = isRewarded || Unit.Format == AdFormat.Interstitial;
                if (isComplete) Tracking.Instance.TrackAdComplete(Facts(heard));
                End(isComplete, then: Load);
                break;
            case AdEventKind.LoadFailed:
                Tracking.Instance.TrackAdFail(Facts(heard));
                Retry();
                break;
            case AdEventKind.DisplayFailed:
                Tracking.Instance.TrackAdFail(Facts(heard));
                End(null, then: Retry);
                break;
        }
    }

    /// <summary>A mediation that throws has failed like one that says so: nobody waits for it in vain.</summary>
    void Ask(Action<AdUnit> request, AdEventKind failure)
    {
        try
        {
            request(Unit);
        }
        catch (Exception error)
        {
            Log.Error($"The mediation of the {Unit.Format} ad broke down", error);
            Handle(new(Unit, failure, Error: new(error.GetType().Name, error.Message)));
        }
    }

    /// <summary>Whatever the caller makes of its answer, there will be a next ad.</summary>
    void End(bool? outcome, Action then)
    {
        displayLimit?.Kill();
        // Cleared before the call, so that a callback that starts another show doesn't have its
        // new handler wiped.
        var answer = onEnd;
        onEnd = null;
        try
        {
            answer?.Invoke(outcome);
        }
        finally
        {
            then();
        }
    }

    void Retry()
    {
        // Waits 4, 8 and 16 seconds, then 30, as 32 is over the limit. While a retry is pending,
        // another failure neither adds a timer nor raises the count. Failed loads and failed shows
        // share the count, which Loaded sets back to 0.
        if (retry is not { IsActive: true }) retry = Tweens.After(Math.Min(LongestRetryInterval, MathF.Pow(2, retryCount++ + 2)), Load).Unscaled();
    }
}

public sealed class MaxInterstitialProvider(IAdMediation mediation, string adUnitId, MaxAmazonVideoAdapter? bidding)
    : MaxVideoProvider(mediation, new(AdFormat.Interstitial, adUnitId), bidding), IVideoInterstitialAdProvider
{
    public bool IsInterstitialReady => IsReady;

    public void InitializeInterstitialAds() => Initialize();

    public void LoadInterstitial() => Load();

    /// <summary>
    /// Null becomes false here, so false means that the ad wasn't ready or failed.
    /// </summary>
    public void ShowInterstitial(AdCallParameters parameters, Action<bool>? onComplete) => Show(parameters, outcome => onComplete?.Invoke(outcome == true));
}

public sealed class MaxRewardedAdProvider(IAdMediation mediation, string adUnitId, MaxAmazonVideoAdapter? bidding)
    : MaxVideoProvider(mediation, new(AdFormat.Rewarded, adUnitId), bidding), IRewardedAdProvider
{
    public bool IsRewardedVideoReady => IsReady;

    public void InitializeRewardedAds() => Initialize();

    public void LoadRewardedAd() => Load();

    public void ShowRewardedVideo(AdCallParameters parameters, Action<bool>? onRewardedVideo, Action? onRewardedVideoFailed) => Show(parameters, outcome =>
    {
        // A video closed too early still counts as an answer and passes false; only null goes to
        // the failure callback.
        if (outcome is { } isRewarded) onRewardedVideo?.Invoke(isRewarded);
        else onRewardedVideoFailed?.Invoke();
    });

    protected override void SetAvailable(bool isAvailable) => App.isRewardedVideoAvailable = isAvailable;
}
