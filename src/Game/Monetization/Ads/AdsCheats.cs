/*
 * Offers debug commands that switch ads on and off, request them through AdService like any other
 * caller, and open the mediation debugger.
 */
using Dravik.Services.Outside;

namespace Dravik.Monetization.Ads;

[Category("Ads")]
public sealed class AdsCheats : IRovudezDebugOption
{
    static readonly AdCallParameters cheat = new("ads", "cheat");

    static AppContext App => Contexts.sharedInstance.app;

    public void EnableAds() => App.areAdsDisabled = App.areRewardedVideosDisabled = false;

    /// <summary>
    /// AdService listens for the first flag and destroys the banner when it is set; AdsFeature
    /// registers both flags as stored values.
    /// </summary>
    public void DisableAds() => App.areAdsDisabled = App.areRewardedVideosDisabled = true;

    public void ShowInterstitial() => AdService.Instance.ShowInterstitial(cheat, result => Log.Info($"ShowInterstitial: success={result.Success}"));

    public void ShowRewardedVideo() => AdService.Instance.ShowRewardedVideo(cheat);

    public void PrintAdId() => Log.Info(AdService.Instance.AdvertisingId ?? "");
}

[Category("Ads")]
public sealed class MaxCheats : IRovudezDebugOption
{
    public void ShowMediationDebugger() => OutsideServices.Current.AdMediation.ShowMediationDebugger();
}
