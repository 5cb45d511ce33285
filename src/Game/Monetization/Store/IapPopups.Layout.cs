/*
 * Builds the popups for a purchase that went well or failed, and the menu's button for removing
 * ads. The blueprints are registered under the asset names of their views, by which IapProduct
 * opens them. The button only starts the purchase; the outcome reaches the player through those
 * popups.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Store;

public static class IapPopupsLayout
{
    [Blueprint(IapSuccessView.Asset)]
    static SceneObject Success()
    {
        var popup = Build.Popup(out IapSuccessView view);
        popup.RaysBehind(popup.IconEmblem("Check", Palette.Green));
        popup.Title("Iap.Success.Title");
        view.MessageLabel = popup.Text();
        popup.Space(8);
        view.OkButton = popup.Button("Iap.OkButton");
        view.Confetti = popup.PaperBurst().At(0.5f, 1);
        return popup;
    }

    [Blueprint(IapFailedView.Asset)]
    static SceneObject Failed() => NoticeLayout.Regret<IapFailedView>("Cart", Palette.Red, "Iap.Fail.Title", "Iap.Fail.Message", "Iap.OkButton");

    /// <summary>The menu's offer. It is there while there are ads to remove and the store sells that.</summary>
    public static UiImageButton NoAdsButton(this Box box, float size)
    {
        // Compared exactly with ProductName, not with the store id, so it must match the product's
        // asset.
        const string Product = "No Ads";
        var button = box.IconButton("NoAds", size).Named("NoAdsButton");
        button.AddClickListener(_ => IapService.Instance.BuyProduct(Product, "main_menu").FireAndForget());
        // The contexts are tested first, so IapService.Instance, which throws before
        // CreateInstance, isn't read while they rule the offer out.
        return button.ShownWhile(() =>
            Contexts.sharedInstance is { config: { hasDravikIAPConfig: true, dravikIAP.EnableGameIAP: true }, app.areAdsDisabled: false }
            && IapService.Instance.Offers(Product));
    }
}
