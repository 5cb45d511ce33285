/*
 * Decides whether an interstitial is shown, passed over or refused, and keeps the counts behind
 * that choice. ShowInterstitial respects the ad-free spell and the block on ads, while
 * ForceShowInterstitial goes past both. Both end in DisplayInterstitial, which presents the ad and
 * counts it only if it succeeds. Each path reports through onComplete.
 */
using Dravik.Monetization.Providers;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Ads;

/// <summary>After an ad the player is left alone for a while, or until so many chances were passed over.</summary>
public sealed class InterstitialVideoAdsService(Contexts contexts, IVideoInterstitialAdProvider provider, AdsUiActions ui)
{
    static readonly NamedLoggerAdapter logger = new(nameof(InterstitialVideoAdsService));

    readonly AppContext app = contexts.app;

    public bool ShouldShowInterstitial => !app.areAdsDisabled && provider.IsInterstitialReady;

    /// <summary>
    /// Both limits must still hold. With AdFreeSkips at 3, counts 0, 1 and 2 are passed over and
    /// the fourth chance is shown, or an earlier one once AdFreeSeconds have gone by.
    /// </summary>
    bool IsAdFree => app.skippedInterstitial.Value < contexts.config.app.AdFreeSkips
        && (TimeService.Instance.UtcNow - app.lastInterstitial.Value).TotalSeconds < contexts.config.app.AdFreeSeconds;

    public void ShowInterstitial(AdCallParameters parameters, Action<AdInterstitialResult> onComplete)
    {
        // Only a chance at which an ad could have been shown counts as skipped. Otherwise
        // DisplayInterstitial answers with failure and leaves the count alone.
        if (ShouldShowInterstitial && (IsAdFree || app.areAdsBlocked))
        {
            logger.Debug($"ShowInterstitial - skip {app.skippedInterstitial.Value}");
            app.ReplaceSkippedInterstitial(app.skippedInterstitial.Value + 1);
            onComplete(new(Success: false));
        }
        else DisplayInterstitial(parameters, onComplete, replaceSkipped: true);
    }

    /// <summary>
    /// Leaves the skip count as it is, but a shown ad still restarts the ad-free time.
    /// </summary>
    public void ForceShowInterstitial(AdCallParameters parameters, Action<AdInterstitialResult> onComplete) =>
        DisplayInterstitial(parameters, onComplete, replaceSkipped: false);

    void DisplayInterstitial(AdCallParameters parameters, Action<AdInterstitialResult> onComplete, bool replaceSkipped)
    {
        if (!ShouldShowInterstitial)
        {
            onComplete(new(Success: false));
            return;
        }
        logger.Debug("ShowInterstitial");
        ui.Present(() => provider.ShowInterstitial(parameters, success =>
        {
            logger.Debug("ShowInterstitial - onComplete");
            if (success) Count(replaceSkipped);
            ui.SetLoadingAdComplete();
            onComplete(new(success));
        }));
    }

    void Count(bool replaceSkipped)
    {
        app.ReplaceLastInterstitial(TimeService.Instance.UtcNow);
        if (replaceSkipped) app.ReplaceSkippedInterstitial(0);
        app.ReplaceTotalInterstitials(app.totalInterstitials.Value + 1);
        // Copies the total just raised above, so it has to come after that line.
        if (app.isFirstSession) app.ReplaceTotalInterstitialsFirstSession(app.totalInterstitials.Value);
    }
}
