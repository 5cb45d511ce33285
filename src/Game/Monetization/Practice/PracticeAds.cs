/*
 * Plays the mediation's part with popups and a strip on the screen. Load marks a unit as ready and
 * reports it; Show starts Run, which opens a break, waits for its answer and reports each stage
 * through Reported. The banner's content is made and destroyed apart from its visibility, which is
 * a flag on UiBanner. Banner calls need a current UiBanner.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Monetization.Ads;
using Dravik.Monetization.Providers;
using Dravik.Services.Outside;
using Dravik.Ui.Canvases;
using Dravik.Ui.Loading;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Monetization.Practice;

/// <summary>Ads on this machine: a short break for a video, a shorter one for an interstitial, a plain strip for a banner. Nobody pays for them.</summary>
public sealed class PracticeAds : IAdMediation
{
    readonly HashSet<AdUnit> loaded = [];
    SceneObject? banner;

    public event Action<AdEvent>? Reported;

    public string Platform => "practice";
    public string CountryCode => PlayerRegion.Current.Region;

    /// <summary>None before the start.</summary>
    public AdConsent? Consent { get; private set; }

    public async Task Initialize(string sdkKey) => await AsyncExtensions.AwaitNextFrame();

    public void SetConsent(AdConsent consent) => Consent = consent;

    public void SetUserId(string id)
    {
    }

    public void SetLocalExtraParameter(AdUnit unit, string key, object value)
    {
    }

    public void Load(AdUnit unit)
    {
        loaded.Add(unit);
        // Posted, so that the caller isn't told of the load from within its own call.
        MainThread.Post(() => Report(unit, AdEventKind.Loaded));
    }

    /// <summary>A break isn't used up: one can follow right upon the other.</summary>
    public bool IsReady(AdUnit unit) => loaded.Contains(unit);

    public void Show(AdUnit unit) => Run(unit).FireAndForget();

    public void CreateBanner(AdUnit unit, MediatedBannerPosition position)
    {
        // Every position but BottomCenter counts as the top. The position changes even if the
        // strip already exists and is kept.
        UiBanner.Current!.IsAtTop = position != MediatedBannerPosition.BottomCenter;
        banner ??= PracticeBannerLayout.Create(UiBanner.Current.Strip);
    }

    public void ShowBanner(AdUnit unit) => UiBanner.Current!.HasBanner = true;

    public void SetBannerBackgroundColor(AdUnit unit, Color color) => UiBanner.Current!.SetBannerBackgroundColor(color);

    public void HideBanner(AdUnit unit) => UiBanner.Current!.HasBanner = false;

    public void DestroyBanner(AdUnit unit)
    {
        banner?.Destroy();
        // Lets the next CreateBanner build a new strip; otherwise ??= would keep the destroyed
        // one.
        banner = null;
    }

    public void ShowMediationDebugger() => Contexts.sharedInstance.game.CreateAppPopup("GenericDebugPopup")
        .AddGenericPopupData(new("Practice ads", string.Join('\n', [$"{Consent}", .. loaded.Select(unit => $"{unit.Format}: {unit.Id}")]), "OK", null));

    /// <summary>
    /// The order of events is Displayed, then ReceivedReward if earned, then Hidden.
    /// </summary>
    async Task Run(AdUnit unit)
    {
        await AsyncExtensions.AwaitNextFrame();
        var isVideo = unit.Format == AdFormat.Rewarded;
        // Any format but Rewarded gets the shorter break.
        var popup = Contexts.sharedInstance.game.CreatePopupOverOverlay(isVideo ? RewardedBreakView.Asset : RewardedBreakView.InterstitialAsset);
        Report(unit, AdEventKind.Displayed);
        // RewardedBreakView answers true when its countdown has run out.
        var hasRunOut = await popup.WaitForAnswer();

        // The answer may come from the midst of the frame's cleanup.
        await AsyncExtensions.AwaitNextFrame();
        // The reward goes out before Hidden, so a listener that closes the matter on Hidden
        // already knows of it. An interstitial never reports one.
        if (isVideo && hasRunOut) Report(unit, AdEventKind.ReceivedReward);
        Report(unit, AdEventKind.Hidden);
    }

    void Report(AdUnit unit, AdEventKind kind) => Reported?.Invoke(new(unit, kind, Network: Platform));
}
