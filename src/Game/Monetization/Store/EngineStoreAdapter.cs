/*
 * Bridges the store's callbacks to a task and to events. Products must be registered before
 * initialization, which hands their assets to the store and waits for success, failure or the time
 * limit, whichever is first. Purchases go straight to the delegate from the constructor, failures
 * to an event.
 */
using Dravik.Engine.Tweening;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Store;

/// <summary>Starts the store within a time limit and passes on what it reports.</summary>
public sealed class EngineStoreAdapter(IStore store, Action<StoreProduct> processPurchase) : IStoreListener
{
    static readonly NamedLoggerAdapter logger = new(nameof(EngineStoreAdapter));

    /// <summary>
    /// Keyed by store id and kept in the order of registration, in which the store gets them.
    /// </summary>
    readonly OrderedDictionary<string, IapProduct> products = [];
    TaskCompletionSource<bool>? start;

    public event Action? StoreInitialized;
    public event Action<InitializationFailureReason>? StoreInitializeFailed;
    public event Action<StoreProduct, PurchaseFailureReason>? PurchaseFailed;

    /// <summary>Of several with one store id the first counts.</summary>
    public void RegisterProducts(IEnumerable<IapProduct> added)
    {
        foreach (var product in added) products.TryAdd(product.StoreId, product);
    }

    public IapProduct? GetIapProduct(string productId) => products.GetValueOrDefault(productId);

    public async Task<bool> InitializeEnginePurchasingWithTimeoutAsync(float timeoutInSeconds)
    {
        // The timer holds its own attempt's task, so it can't end a later attempt that has
        // replaced start.
        var answer = start = new();
        var limit = Tweens.After(timeoutInSeconds, () =>
        {
            logger.Warn("Engine Purchasing initialization timed-out.");
            answer.TrySetResult(false);
        }).Unscaled();
        try
        {
            foreach (var product in products.Values) logger.Debug($"Initialize: Registering iap product {product.ProductName}");
            store.Initialize(this, [.. products.Values.Select(product => product.Asset)]);
            return await answer.Task;
        }
        finally
        {
            // Stops the timer on each way out, also when the store throws, so no false time-out is
            // logged.
            limit.Kill();
        }
    }

    public void OnInitialized()
    {
        // Subscribers run before the waiting caller learns of success. An answer after the time
        // limit still raises the event, but TrySetResult then changes nothing.
        StoreInitialized?.Invoke();
        start?.TrySetResult(true);
    }

    public void OnInitializeFailed(InitializationFailureReason reason)
    {
        StoreInitializeFailed?.Invoke(reason);
        start?.TrySetResult(false);
    }

    public void ProcessPurchase(StoreProduct purchase) => processPurchase(purchase);

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason) => PurchaseFailed?.Invoke(product, reason);
}
