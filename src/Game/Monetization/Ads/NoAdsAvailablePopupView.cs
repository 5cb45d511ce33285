/*
 * Defines the popup that RewardedVideoAdsService opens when a video isn't ready or fails;
 * NoticeLayout builds it and NoticeView closes it.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;

namespace Dravik.Monetization.Ads;

public sealed class NoAdsAvailablePopupView : NoticeView
{
    public const string Asset = "NoAdsAvailablePopup";

    [Blueprint(Asset)]
    static SceneObject Popup() => NoticeLayout.Regret<NoAdsAvailablePopupView>(
        "Video", Palette.Orange, "NoAdsAvailable.Title", "NoAdsAvailable.Subtitle", "NoAdsAvailable.ContinueButton");
}
