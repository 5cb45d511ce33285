/*
 * Offers two ways to more lives and keeps its buttons in step with the count. Link registers for
 * life changes, paints the present state and hides the store button when the product isn't on
 * offer. The clicks don't redraw anything themselves: once the count has changed, OnAnyLife does.
 */
using Dravik.Monetization.Ads;
using Dravik.Monetization.Store;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Lives;

/// <summary>One life for a video, or all of them from the store.</summary>
public sealed class LifeStorePopupView : ModalUiPopup, IModalDelegate, IAnyLifeListener
{
    public UiButton GetButton;
    public UiButton FillButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyLifeListener(this);
        // Called by hand once, because the listener tells of changes and the popup may open
        // without one.
        OnAnyLife(entity, LifeService.Lives);
        var isSold = IapService.Instance.Offers(LifeScriptableIapProduct.Name);
        FillButton.SceneObject.SetActive(isSold);
        if (!isSold) return;
        FillButton.Label.Localize(texts => $"{texts["Life.Store.Product.Title"]} · {IapService.Instance.GetProductPrice(LifeScriptableIapProduct.Name)}");
    }

    public void AddListeners()
    {
        GetButton.AddClickListener(Get);
        FillButton.AddClickListener(Fill);
    }

    public void RemoveListeners()
    {
        GetButton.RemoveClickListener(Get);
        FillButton.RemoveClickListener(Fill);
    }

    public void OnAnyLife(GameEntity entity, int value)
    {
        GetButton.UiElement.IsEnabled = FillButton.UiElement.IsEnabled = !LifeService.AreFull;
        GetButton.Icon!.SceneObject.SetActive(!LifeService.AreFull);
        GetButton.LocalizeTextKey = LifeService.AreFull ? "Life.Store.GetButton.Title.Full" : "Life.Store.GetButton.Title.Get";
    }

    /// <summary>
    /// The life is added in the callback that is handed to the video, not by the click itself.
    /// </summary>
    static void Get(UiButtonBase button) => button.ShowRewardedVideo(new("life", "get_life"), () => LifeService.Add(1));

    static void Fill(UiButtonBase button) => IapService.Instance.BuyProduct(LifeScriptableIapProduct.Name, "life_store").FireAndForget();
}
