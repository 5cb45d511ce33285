using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Services.ConsentAlert;
using Dravik.Services.Privacy;
using Dravik.Ui.Loading;

namespace Dravik.Monetization.Ads;

/// <summary>What stands around every ad: the question about tracking where that is due, the overlay, and a game whose time stands still.</summary>
public sealed class AdsUiActions(Contexts contexts)
{
    readonly AppContext app = contexts.app;

    /// <summary>The ad begins when the overlay has faded in.</summary>
    public void Present(Action showAd) => AssertConsentAlert(() =>
    {
        SetLoadingAd();
        if (contexts.config.theme.AsyncLoadingFadeInDuration is > 0 and var fade) Tweens.After(fade, showAd).Unscaled();
        else showAd();
    });

    /// <summary>The flag lasts to the frame's end: a return from an ad is no new session.</summary>
    public void SetLoadingAdComplete()
    {
        LoadingOverlay.Release(this);
        Clock.Release(this);
        app.showingAdEntity?.isDestroyed = true;
    }

    void SetLoadingAd()
    {
        LoadingOverlay.Hold(this, fadesIn: true);
        Clock.Hold(this);
        app.isShowingAd = true;
        app.showingAdEntity!.isDestroyed = false;
    }

    void AssertConsentAlert(Action onComplete)
    {
        var isDue = app.currentPlatformData.Value.isIos && contexts.config.app.ConsentAlertShowBeforeAd && !app.hasShowConsentAlert
            && PrivacyService.Instance.GetTrackingAuthorizationStatus() == TrackingAuthorizationStatus.NotDetermined;
        if (isDue) app.SetShowConsentAlert(ConsentAlertTrackingEvents.Ad, _ => onComplete());
        else onComplete();
    }
}
