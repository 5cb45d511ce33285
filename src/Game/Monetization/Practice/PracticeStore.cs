/*
 * Sells products for nothing, but with the steps of a real store. Sell asks in a dialog, Book
 * writes a receipt to the pending list and Report passes it to the listener. A receipt stays
 * pending until ConfirmPendingPurchase removes it, and Initialize reports those left over.
 * Initialize has to come first, as listener and products are set only there.
 */
using Dravik.Engine.Storage;
using Dravik.Engine.Timing;
using Dravik.Monetization.Store;
using Dravik.Ui.Loading;
using Dravik.Ui.Popups;

namespace Dravik.Monetization.Practice;

/// <summary>A store on this machine that charges nothing and says so. Its books are part of the progress.</summary>
public sealed class PracticeStore : IStore
{
    sealed record Receipt(string ProductId, string TransactionId);

    /// <summary>
    /// The check turns down a list with a null entry, as the code below reads each receipt's
    /// members.
    /// </summary>
    static readonly Stored<Receipt[]> pending = new("Rovudez.PracticeStore.Pending", [], receipts => !receipts.Contains(null));
    static readonly Stored<string[]> owned = new("Rovudez.PracticeStore.Owned", []);

    IReadOnlyList<ScriptableIapProduct> listed = [];
    IStoreListener listener = null!;

    public bool NeedsNetwork => false;

    public IReadOnlyList<StoreProduct> Products => [.. listed.Select(product => Priced(product.StoreId))];

    public void Initialize(IStoreListener storeListener, IReadOnlyList<ScriptableIapProduct> products) => MainThread.Post(() =>
    {
        (listener, listed) = (storeListener, products);
        listener.OnInitialized();
        foreach (var receipt in pending.Value) Report(receipt);
    });

    public void InitiatePurchase(StoreProduct product) => Sell(product).FireAndForget();

    /// <summary>
    /// Matches the transaction, not the product, so two pending purchases of one consumable are
    /// settled separately.
    /// </summary>
    public void ConfirmPendingPurchase(StoreProduct purchase) =>
        pending.Value = [.. pending.Value.Where(receipt => receipt.TransactionId != purchase.TransactionId)];

    public void RestoreTransactions(Action<bool> onDone) => MainThread.Post(() =>
    {
        // Each owned product gets a new receipt and so takes the same way to the listener as a
        // purchase.
        foreach (var id in owned.Value) Book(id);
        onDone(true);
    });

    async Task Sell(StoreProduct product)
    {
        // Throws if the product isn't among those given to Initialize.
        var asset = listed.First(known => known.StoreId == product.Id);
        // The clock is held until the dialog is answered, and the release below must name the same
        // holder.
        Clock.Hold(this);
        await AsyncExtensions.WaitForFrame();
        var dialog = Contexts.sharedInstance.game.CreatePopupOverOverlay(PracticeStoreView.Asset);
        dialog.AddOfferedProduct(asset);
        var isWanted = await dialog.WaitForAnswer();
        Clock.Release(this);

        if (!isWanted)
        {
            listener.OnPurchaseFailed(product, PurchaseFailureReason.UserCancelled);
            return;
        }
        // Consumables aren't kept, so they can't be restored. Union avoids a second entry for a
        // product bought again. Book comes after, so its flush follows both changes.
        if (asset.ProductType != ProductType.Consumable) owned.Value = [.. owned.Value.Union([product.Id])];
        Book(product.Id);
    }

    /// <summary>As with any store, the purchase stands from here on, whatever becomes of the game.</summary>
    void Book(string productId)
    {
        var receipt = new Receipt(productId, Guid.NewGuid().ToString("N"));
        pending.Value = [.. pending.Value, receipt];
        // Flushed before the report: if the game ends in between, the next Initialize finds the
        // receipt and reports it.
        PreferenceStore.Current.Flush();
        MainThread.Post(() => Report(receipt));
    }

    /// <summary>
    /// The transaction's id goes along because ConfirmPendingPurchase finds the receipt by it.
    /// </summary>
    void Report(Receipt receipt) => listener.ProcessPurchase(Priced(receipt.ProductId) with { TransactionId = receipt.TransactionId });

    static StoreProduct Priced(string id) => new(id, 0, "USD", Contexts.sharedInstance.app.localization.value["PracticeStore.Price"]);
}
