/*
 * Pictures ads, the practice store and the popup choices. The rewarded ad is shown at three
 * moments of the same run, and the samples for banner, interstitial and store share the settings
 * from WithAds.
 */
using Dravik.Monetization.Ads;
using Dravik.Monetization.Store;
using Dravik.Util.Tasks;

namespace Dravik.Tools.Gallery;

static class MonetizationSamples
{
    static readonly AdCallParameters reason = new("gallery", null);

    /// <summary>
    /// A new dictionary on each read, so samples can't change each other's settings.
    /// </summary>
    static Dictionary<string, object?> WithAds => new()
    {
        ["Service.AndroidInterstitialAdUnitId"] = "practice",
        ["Service.AndroidBannerAdUnitId"] = "practice",
        ["IAP.EnableGameIAP"] = true,
        ["IAP.EnableRestorePurchases"] = true,
        ["App.ScriptableProducts"] = new[] { new { Kind = "NoAds", ProductName = "No Ads", StoreId = "remove_ads" } },
    };

    static Sample Break => new() { Before = _ => AdService.Instance.ShowRewardedVideo(reason), Seconds = 1.2f };
    static Sample BreakHalfway => Break with { Seconds = 2.3f };
    static Sample BreakAtItsEnd => Break with { Seconds = 4.6f };
    static Sample Interstitial => new() { Config = WithAds, Before = _ => AdService.Instance.ForceShowInterstitial(reason), Seconds = 1.2f };
    static Sample Banner => new() { Level = 12, Config = WithAds };
    static Sample MenuWithAds => Banner with { Before = visit => visit.Click("PauseButton") };
    /// <summary>
    /// The name must equal the ProductName in WithAds. The purchase isn't awaited, because it stays
    /// open until the store is answered; waiting for it here would keep Bought from ever reaching
    /// its click.
    /// </summary>
    static Sample PracticeStore => new() { Config = WithAds, Before = _ => IapService.Instance.BuyProduct("No Ads", "gallery").FireAndForget() };
    static Sample Bought => PracticeStore with { Then = visit => visit.Click("GetButton"), Seconds = 0.7f };

    static Sample VipPanel => new("NormalLevelUpPopup")
    {
        Level = 12,
        With = ["PopupChoice"],
        Then = visit => visit.Click("ClaimRewardButton"),
    };

    static Sample VipSettings => new("SettingsScreen")
    {
        Level = 12,
        With = ["PopupChoice"],
        Stored = { ["Game.VIP.Popup.RankUp"] = 1, ["Game.VIP.Popup.SpecialBlock"] = 0 },
    };
}
