using Dravik.Ui.Loading;

namespace Dravik.Monetization.Store;

// From the wish to buy to the store's dialog, and all ways in which that fails.
public partial class IapService
{
    /// <summary>What is being bought, from the first call to the outcome.</summary>
    IapProduct? buying;
    string? funnelId, trigger;

    /// <summary>After each outcome, also a cancelled purchase. No product: the store doesn't know it.</summary>
    public event EventHandler<(IapProduct? Product, bool Success)>? PurchaseCompleted;

    protected string? FunnelId => funnelId;

    /// <summary>While one purchase runs, another is ignored.</summary>
    /// <param name="trigger">The place in the game, as reports name it.</param>
    public async Task BuyProduct(string productName, string trigger)
    {
        Logger.Debug($"BuyProduct: Attempting to buy product: {productName}");
        if (buying != null) return;
        if (Named(productName) is not { } product)
        {
            Logger.Error($"BuyProduct: no product is called {productName}");
            End(null, success: false);
            return;
        }

        buying = product;
        try
        {
            await Buy(product, trigger);
        }
        catch (Exception error)
        {
            Log.Error($"\"{productName}\" couldn't be bought", error);
            Fail(product);
        }
    }

    protected virtual async Task Buy(IapProduct product, string place)
    {
        if (!await InitializeAsync(isAsyncLoading: false))
        {
            Logger.Warn("BuyProduct: IapService Initialization failed or not complete.");
            Fail(product);
            return;
        }

        SetPurchasing();
        (funnelId, trigger) = (RandomService.App.String(16), place);
        var id = product.StoreId;
        if (adapter.GetIapProduct(id) == null)
        {
            Logger.Error($"BuyProduct: invalid product id: {id}");
            IapTracking.TrackPurchaseFailed(new(id, funnelId, trigger) { Result = IapTrackingEvents.InvalidProduct });
            Fail(null);
            return;
        }

        Logger.Debug($"BuyProduct: Valid product ID: {id}");
        if (InStore(id) is not { AvailableToPurchase: true } offered)
        {
            Logger.Warn($"BuyProduct: product not available: {id}");
            Fail(product);
            return;
        }

        Logger.Debug($"BuyProduct: Start purchase: {id}");
        IapTracking.TrackPurchaseStart(Describe(offered));
        Store.InitiatePurchase(offered);
    }

    protected void SetPurchasing()
    {
        LoadingOverlay.Hold(this, isCancelable: true);
        App.isPurchasing = true;
        App.purchasingEntity!.isDestroyed = false;
    }

    /// <summary>The flag lasts to the frame's end: a return from the store's dialog is no new session.</summary>
    protected void SetPurchasingComplete()
    {
        buying = null;
        LoadingOverlay.Release(this);
        App.purchasingEntity?.isDestroyed = true;
    }

    protected void End(IapProduct? product, bool success) => PurchaseCompleted?.Invoke(this, (product, success));

    void Fail(IapProduct? product)
    {
        SetPurchasingComplete();
        product?.OnFailed();
        End(product, success: false);
    }

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        var line = $"PurchaseFailed: Product: '{product.Id}', Reason: {reason}";
        if (reason == PurchaseFailureReason.UserCancelled) Logger.Info(line);
        else Logger.Error(line);
        IapTracking.TrackPurchaseFailed(Describe(product) with { Result = reason.ToString().CamelCaseToUnderscoreCase() });
        Fail(adapter.GetIapProduct(product.Id));
    }

    PurchaseTrackingData Describe(StoreProduct product) => new(product.Id, funnelId, trigger)
    {
        TransactionId = product.TransactionId,
        Price = product.LocalizedPrice.ToText(),
        PriceInUsd = ToUsDollars(product.IsoCurrencyCode, product.LocalizedPrice),
        Value = (double)product.LocalizedPrice,
        Currency = product.IsoCurrencyCode,
    };
}
