using Dravik.Monetization.Ads;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Dravik.UiKits.Links;
using Dravik.Util.Injection;

namespace Dravik.UiKits.TopButtons;

/// <summary>Asks the store for a product. The store itself deals with what comes of it.</summary>
public delegate Task PurchaseRequest(string product, string trigger);

public static class SharedTopButtonsUiInstaller
{
    /// <summary>Wires the two buttons of a top bar while the container lives. Needs a <see cref="PurchaseRequest"/>.</summary>
    public static void InstallSharedTopButtonsUi(this DiContainerBuilder builder, UiButtonBase noAdsButton, UiButtonBase settingsButton) =>
        builder.Bind<TopButtons>().FromFunction(container => new(noAdsButton, container))
            .WhenInit(buttons => buttons.FollowAds)
            .LinkDisposable()
            .LinkButton(noAdsButton, buttons => buttons.BuyNoAds)
            .LinkButton(settingsButton, _ => () => Contexts.sharedInstance.game.CreateGameScreen("SettingsScreen"));

    sealed class TopButtons(UiButtonBase noAdsButton, IDiResolveContainer container) : IAnyAdsDisabledListener, IDisposable
    {
        AppEntity? listener;

        public void FollowAds()
        {
            var app = Contexts.sharedInstance.app;
            listener = app.CreateListenerEntity(this);
            listener.AddAnyAdsDisabledListener(this);
            noAdsButton.SceneObject.SetActive(!app.areAdsDisabled);
        }

        public void OnAnyAdsDisabled(AppEntity entity) => noAdsButton.SceneObject.SetActive(false);

        public void BuyNoAds() => container.Resolve<PurchaseRequest>()("remove_ads", "open_world_map").FireAndForget();

        public void Dispose() => listener?.DestroyListenerEntity(this);
    }
}
