/*
 * Two versions of the store service that differ in how they use the store. One asks it to report
 * earlier purchases again and holds the loading overlay until the callback comes. The other
 * replaces the purchase itself: it reports a start, waits a second, reports success at a fixed
 * price and hands the product's own result to End, without a call to the store.
 */
using Dravik.App.Boot;
using Dravik.Ui.Loading;

namespace Dravik.Monetization.Store;

/// <summary>For a store that restores earlier purchases when it is asked to.</summary>
public sealed class IosIapService(IStore store) : IapService(store)
{
    /// <summary>
    /// The returned task is complete at once, so awaiting it does not mean that the store has
    /// answered.
    /// </summary>
    public override Task RestoreApplePurchases(CurrentPlatformData platform)
    {
        if (!IsInitialized) Logger.Warn("RestorePurchases: Initialization failed.");
        else if (!platform.isIos) Logger.Error($"RestorePurchases: Failed. Not supported on this platform. Current = {platform}");
        else Restore();
        return Task.CompletedTask;
    }

    void Restore()
    {
        // Hold comes before the request, so that even an immediate callback finds something to
        // release. Both calls must pass the same Store.
        LoadingOverlay.Hold(Store, isCancelable: true);
        Store.RestoreTransactions(isContinuing =>
        {
            Logger.Debug($"RestorePurchases: continuing: {isContinuing}. If no further messages, no purchases available to restore.");
            LoadingOverlay.Release(Store);
        });
    }
}

/// <summary>Goes through a purchase without any store, at a price that nobody can take for a real one.</summary>
public sealed class NonProductionIapService(IStore store) : IapService(store)
{
    const decimal Price = 1234567.89m;
    const string Currency = "EUR";

    public override string GetLocalCurrencyCode() => Currency;

    protected override async Task Buy(IapProduct product, string place)
    {
        var data = new PurchaseTrackingData(product.ProductName, FunnelId, Trigger: null) { Price = Price.ToText(), Currency = Currency };
        IapTracking.TrackPurchaseStart(data);
        SetPurchasing();
        await UnscaledEngineTimer.Await(TimeSpan.FromSeconds(1));

        IapTracking.TrackPurchaseComplete(data with { TransactionId = "123456", PriceInUsd = ToUsDollars(Currency, Price), Result = "successful" });
        SetPurchasingComplete();
        SetBoughtProductValue((double)Price);
        End(product, product.OnSuccess());
    }
}
