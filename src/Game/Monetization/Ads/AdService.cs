using Dravik.Engine.Timing;
using Dravik.Services.Consent;
using Dravik.Ui.Views;

namespace Dravik.Monetization.Ads;

/// <summary>
/// Every ad goes through here. On a desktop there are none: a rewarded video is a short break that pays at its end.
/// Whoever asks is answered exactly once, in a later frame.
/// </summary>
public sealed class AdService : Singleton<AdService>
{
    readonly HashSet<object> blockers = [];

    /// <summary>Somebody holds interstitials back.</summary>
    public bool IsBlocked => blockers.Count > 0;

    /// <summary>Ads may be chosen by what is known of the player.</summary>
    public bool HasUserConsent { get; private set; }

    public Task SetConsent(GdprStatus advertising)
    {
        HasUserConsent = advertising.IsConsent();
        return Task.CompletedTask;
    }

    /// <summary>No screen has asked for the banner to go.</summary>
    public bool IsBannerWanted { get; private set; } = true;

    public void ShowBanner() => IsBannerWanted = true;

    public void DestroyBanner() => IsBannerWanted = false;

    public void Block(object blocker) => blockers.Add(blocker);
    public void Unblock(object blocker) => blockers.Remove(blocker);

    public void ShowInterstitial(AdCallParameters parameters, Action<AdInterstitialResult>? onComplete = null) =>
        MainThread.Post(() => onComplete?.Invoke(new(Success: false)));

    /// <summary>Tells whether the reward was earned, or that there was nothing to see.</summary>
    public void ShowRewardedVideo(AdCallParameters parameters, Action<bool>? onRewardedVideo = null, Action? onRewardedVideoFailed = null)
    {
        if (Contexts.sharedInstance.app.isShowingAd) MainThread.Post(() => onRewardedVideoFailed?.Invoke());
        else ShowBreak(onRewardedVideo).FireAndForget();
    }

    static async Task ShowBreak(Action<bool>? onRewardedVideo)
    {
        var contexts = Contexts.sharedInstance;
        contexts.app.isShowingAd = true;
        var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        contexts.game.CreateAsyncModalPopup("RewardedBreakPopup", isPooled: false, answer);
        Clock.Hold(answer);
        var isRewarded = await answer.Task;
        Clock.Release(answer);
        contexts.app.isShowingAd = false;
        onRewardedVideo?.Invoke(isRewarded);
    }
}
