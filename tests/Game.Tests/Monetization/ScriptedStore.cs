/*
 * Takes the place of the real store and leaves the outcome of each purchase to the test. Once
 * installed, it receives the game's listener in Initialize and notes the calls made to it. A test
 * then reports purchases through that listener, which is null until the game has started the
 * store.
 */
using Dravik.Composition;
using Dravik.Engine.Timing;
using Dravik.Monetization.Store;

namespace Dravik.Tests.Monetization;

/// <summary>A store in euros whose outcomes the test reports.</summary>
sealed class ScriptedStore : IStore
{
    public static readonly StoreProduct NoAds = new("game.dravik.RemoveAds", 0.5m, "EUR", "0,50 €");

    /// <summary>
    /// Both entries share one store id, and the game passes them to Initialize as a single product.
    /// "old" is an earlier id under which the same product is still recognised.
    /// </summary>
    public static object[] Listed =>
    [
        new { Kind = "NoAds", ProductName = "No Ads", StoreId = NoAds.Id, LegacyIds = new[] { "old" } },
        new { Kind = "NoAds", ProductName = "remove_ads", StoreId = NoAds.Id },
    ];

    public bool NeedsNetwork => true;
    /// <summary>
    /// A silent store never reports that it is initialized, so whoever waits for it must give up by
    /// itself.
    /// </summary>
    public bool IsSilent { get; set; }
    public IReadOnlyList<StoreProduct> Products { get; set; } = [NoAds];
    public IStoreListener Listener { get; private set; } = null!;
    public List<string> Calls { get; } = [];

    /// <summary>
    /// Keeps the changes of an earlier Outside, so it can be wrapped around other setups.
    /// </summary>
    public StartOptions Install(StartOptions options) => options with { Outside = local => options.Outside(local) with { Store = this } };

    public void Initialize(IStoreListener listener, IReadOnlyList<ScriptableIapProduct> products)
    {
        Listener = listener;
        Calls.Add($"start with {products.Count}");
        if (!IsSilent) MainThread.Post(listener.OnInitialized);
    }

    public void InitiatePurchase(StoreProduct product) => Calls.Add("buy");
    public void ConfirmPendingPurchase(StoreProduct purchase) => Calls.Add($"confirm {purchase.TransactionId}");
    public void RestoreTransactions(Action<bool> onDone) => MainThread.Post(() => onDone(true));
}
