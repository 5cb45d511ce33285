/*
 * Shows a rewarded video and makes sure the caller hears how it went. A ready video is presented
 * and finishes in End, with or without a reward; one that isn't ready or breaks off goes to Fail,
 * which opens a notice. Only a rewarded video is counted.
 */
using Dravik.Monetization.Providers;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Ads;

/// <summary>Videos are the player's own wish: neither blockers nor the removal of ads hold them back.</summary>
public sealed class RewardedVideoAdsService(Contexts contexts, IRewardedAdProvider provider, AdsUiActions ui)
{
    static readonly NamedLoggerAdapter logger = new(nameof(RewardedVideoAdsService));

    readonly AppContext app = contexts.app;

    public void ShowRewardedVideo(AdCallParameters parameters, Action<bool> onRewardedVideo, Action onRewardedVideoFailed)
    {
        // With videos disabled the reward is granted at once, without an ad and without counting.
        if (app.areRewardedVideosDisabled) onRewardedVideo(true);
        else if (!provider.IsRewardedVideoReady) Fail("not ready");
        else
        {
            logger.Debug("ShowRewardedVideo");
            ui.Present(() => provider.ShowRewardedVideo(parameters, End, () => Fail("fail")));
        }

        void End(bool isRewarded)
        {
            logger.Debug($"OnRewardedVideo - {isRewarded}");
            if (isRewarded) Count();
            ui.SetLoadingAdComplete();
            onRewardedVideo(isRewarded);
        }

        void Fail(string reason)
        {
            logger.Debug($"ShowRewardedVideo - {reason}");
            // Also runs when the video wasn't ready and nothing was presented.
            ui.SetLoadingAdComplete();
            NoticeView.Open(NoAdsAvailablePopupView.Asset);
            onRewardedVideoFailed();
        }
    }

    /// <summary>A video buys as much peace as an interstitial does.</summary>
    void Count()
    {
        var now = TimeService.Instance.UtcNow;
        app.ReplaceRewardedVideo(now);
        // InterstitialVideoAdsService reads this time and the skip count below for its ad-free
        // check, so both are reset together.
        app.ReplaceLastInterstitial(now);
        app.ReplaceSkippedInterstitial(0);
        app.ReplaceTotalRewardedVideos(app.totalRewardedVideos.Value + 1);
        // Raises a counter of its own, where the interstitials copy their total.
        if (app.isFirstSession) app.ReplaceTotalRewardedVideosFirstSession(app.totalRewardedVideosFirstSession.Value + 1);
    }
}
