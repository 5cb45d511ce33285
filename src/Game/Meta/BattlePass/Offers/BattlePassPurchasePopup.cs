/*
 * Carries the purchase flow that the pass popups share. Link binds the season, then hides the
 * button if the store doesn't offer the product, or else puts the price on it. A click locks the
 * button, subscribes to the store and starts buying; OnCompleted undoes all of that. Subclasses
 * supply only the product and the place of purchase.
 */
using Dravik.Meta.BattlePass.Views;
using Dravik.Monetization.Store;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Offers;

/// <summary>Sells one product of a pass. Its button rests while the purchase runs, and wakes however that ends.</summary>
public abstract class BattlePassPurchasePopup : ModalUiPopup, IModalDelegate
{
    /// <summary>
    /// Not null while a purchase runs. It blocks a second click and keeps the very service that
    /// OnCompleted must unsubscribe from.
    /// </summary>
    IapService? waitsFor;

    public BattlePassBinding Season;
    public UiButton PurchaseButton;

    /// <summary>As errors name the view.</summary>
    protected abstract string ViewName { get; }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        if (Season.Bind(entity, ViewName) is not { } pass) return;
        var (name, storeId) = ProductOf(pass.Config.Theme);
        PurchaseButton.SceneObject.SetActive(IapService.Instance.Offers(name));
        if (PurchaseButton.SceneObject.ActiveSelf) PurchaseButton.Text = IapService.Instance.GetProductPrice(storeId);
    }

    public void AddListeners() => PurchaseButton.AddClickListener(OnClickOnPurchase);

    public void RemoveListeners() => PurchaseButton.RemoveClickListener(OnClickOnPurchase);

    /// <summary>
    /// The name is what the store offers and buys by; the store id is what the price is looked up
    /// by.
    /// </summary>
    protected abstract (string Name, string StoreId) ProductOf(BattlePassThemeConfiguration theme);

    /// <summary>Tells the place of the purchase, as reports name it.</summary>
    protected abstract string BeginPurchase(BattlePassEntity pass);

    void OnClickOnPurchase(UiButtonBase button)
    {
        if (Season.Pass is not { } pass || waitsFor != null) return;
        // Locking and subscribing come before BuyProduct, so that even a purchase that completes
        // at once is heard.
        PurchaseButton.IsInteractable = false;
        (waitsFor = IapService.Instance).PurchaseCompleted += OnCompleted;
        waitsFor.BuyProduct(ProductOf(pass.Config.Theme).Name, BeginPurchase(pass)).FireAndForget();
    }

    void OnCompleted(object? store, (IapProduct? Product, bool Success) outcome)
    {
        waitsFor!.PurchaseCompleted -= OnCompleted;
        waitsFor = null;
        PurchaseButton.IsInteractable = true;
        // A purchase that failed must not leave the flag set for a later grant.
        Season.Pass?.isDisplayBattlePassIapPopup = false;
    }
}
