/*
 * Binds a TopButtons object and links two buttons to actions. On init, FollowAds subscribes to the
 * ads-disabled event and sets whether the no-ads button shows; a click on it starts the purchase.
 * BuyNoAds doesn't hide the button itself: that happens in OnAnyAdsDisabled.
 */
using Dravik.Monetization.Store;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Dravik.UiKits.Links;
using Dravik.Util.Injection;

namespace Dravik.UiKits.TopButtons;

public static class SharedTopButtonsUiInstaller
{
    /// <summary>Wires the two buttons of a top bar while the container lives.</summary>
    public static void InstallSharedTopButtonsUi(this DiContainerBuilder builder, UiButtonBase noAdsButton, UiButtonBase settingsButton) =>
        builder.Bind<TopButtons>().FromFunction(_ => new(noAdsButton))
            .WhenInit(buttons => buttons.FollowAds)
            .LinkDisposable()
            .LinkButton(noAdsButton, buttons => buttons.BuyNoAds)
            .LinkButton(settingsButton, _ => () => Contexts.sharedInstance.game.CreateGameScreen("SettingsScreen"));

    sealed class TopButtons(UiButtonBase noAdsButton) : IAnyAdsDisabledListener, IDisposable
    {
        const string Product = "remove_ads";

        AppEntity? listener;

        public void FollowAds()
        {
            var app = Contexts.sharedInstance.app;
            // Kept so that Dispose can destroy it; it stays null if FollowAds never ran.
            listener = app.CreateListenerEntity(this);
            listener.AddAnyAdsDisabledListener(this);
            // The event only tells of later changes, so the present state is read here.
            noAdsButton.SceneObject.SetActive(!app.areAdsDisabled && IapService.Instance.Offers(Product));
        }

        public void OnAnyAdsDisabled(AppEntity entity) => noAdsButton.SceneObject.SetActive(false);

        public void BuyNoAds() => IapService.Instance.BuyProduct(Product, "open_world_map").FireAndForget();

        public void Dispose() => listener?.DestroyListenerEntity(this);
    }
}
