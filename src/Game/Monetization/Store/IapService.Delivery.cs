using Dravik.App.Platform;
using Dravik.Engine.Storage;

namespace Dravik.Monetization.Store;

// A purchase is granted exactly once, whenever the game is killed: the grant and its transaction reach the progress
// together, and only then does the store hear of it. What it reports a second time is confirmed without a grant.
public partial class IapService
{
    const int RememberedTransactions = 32;

    static readonly Stored<string[]> granted = new("Rovudez.Iap.GrantedTransactions", []);

    readonly Queue<StoreProduct> purchases = [], unconfirmed = [];

    /// <summary>Once a frame, while there is a game to grant things in.</summary>
    internal void DeliverPurchases()
    {
        if (unconfirmed.Count > 0) ConfirmPurchases();
        while (IsInitialized && purchases.TryDequeue(out var purchase)) ProcessPurchase(purchase);
    }

    protected static void SetBoughtProductValue(double value) =>
        App.ReplacePendingProcessIap(value + (App.hasPendingProcessIap ? App.pendingProcessIap.Value : 0));

    void ProcessPurchase(StoreProduct purchase)
    {
        Logger.Debug($"ProcessPurchase: Processing Product: '{purchase.Id}'");
        if (granted.Value.Contains(purchase.TransactionId))
        {
            unconfirmed.Enqueue(purchase);
            return;
        }

        var isAskedFor = App.isPurchasing && buying?.MatchesAnyId(purchase.Id) == true;
        if (isAskedFor) SetPurchasingComplete();
        var product = Array.Find(products, listed => listed.MatchesAnyId(purchase.Id));
        if (product?.OnSuccess() != true)
        {
            Logger.Warn($"ProcessPurchase: '{purchase.Id}' can't be granted now and stays pending");
            End(product, success: false);
            return;
        }

        if (purchase.TransactionId != "") granted.Value = [.. granted.Value.TakeLast(RememberedTransactions - 1), purchase.TransactionId];
        unconfirmed.Enqueue(purchase);
        SetBoughtProductValue((double)purchase.LocalizedPrice);
        IapTracking.TrackPurchaseComplete(Describe(purchase) with { Result = isAskedFor ? IapTrackingEvents.Success : IapTrackingEvents.RestorePurchase });
        End(product, success: true);
    }

    /// <summary>If the progress can't be written, or is a copy that is thrown away, they stay pending, and are granted at the next start.</summary>
    void ConfirmPurchases()
    {
        PreferenceStore.Current.Flush();
        if (PlayerPrefs.IsFailing || DataFolder.Path == null) unconfirmed.Clear();
        while (unconfirmed.TryDequeue(out var purchase)) Store.ConfirmPendingPurchase(purchase);
    }
}
