using Dravik.Util.Logging;

namespace Dravik.Monetization.Store;

/// <summary>Starts the store with the products of the app's configuration. Nobody waits for it, and the player hears nothing of it.</summary>
public sealed class LocalPurchasing(IReadOnlyList<ScriptableIapProduct> products)
{
    static readonly NamedLoggerAdapter logger = new(nameof(LocalPurchasing));

    public Task InitStoreItemsAsync(IapService store)
    {
        foreach (var product in products) logger.Info($"Found {product.ProductName}");
        Start(store).FireAndForget();
        return Task.CompletedTask;
    }

    async Task Start(IapService store)
    {
        try
        {
            await store.InitializeAsync([.. products.Select(product => new IapProduct(product))]);
        }
        catch (Exception error)
        {
            Log.Error($"Exception in Initialization of IapService. {error.Message}", error);
        }
    }
}
