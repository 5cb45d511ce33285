/*
 * Sets up the store, keeps the exchange rate and answers questions about products and prices.
 * CreateInstance comes first, then InitializeAsync with the product list; later calls join a
 * running attempt, retry a failed one or return the finished one. Once the store is ready, the
 * rate is fetched in the background and waiting purchase revenue is triggered. What the store
 * reports as bought is only queued here, and granted later by DeliverPurchases.
 */
using Dravik.App.Boot;
using Dravik.App.Network;
using Dravik.Services.Analytics;
using Dravik.Services.Outside;
using Dravik.Ui.Loading;
using Dravik.Ui.Views;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Store;

/// <summary>The one way to the store. The outcome of a purchase goes to its product and to <see cref="PurchaseCompleted"/>, never to the caller.</summary>
public partial class IapService
{
    const float EnginePurchasingInitializationTimeoutInSeconds = 10;

    static readonly PerRun<IapService?> instance = new(() => null);
    /// <summary>
    /// Kept between runs, so prices can be converted before this run's fetch has answered.
    /// </summary>
    static readonly Stored<float> exchangeRate = new("fetched_exchange_rate");

    readonly EngineStoreAdapter adapter;
    IapProduct[] products = [];
    /// <summary>
    /// The latest attempt, running or finished. Parallel callers share it.
    /// </summary>
    Task<bool>? initialization;

    /// <summary>The player waits for the store, and is told when there is no internet.</summary>
    bool isAwaited;

    /// <summary>
    /// Purchases go into a queue because the store may report them before there is a game to grant
    /// them in. The queue is a field initializer, so it exists before this body runs.
    /// </summary>
    public IapService(IStore store)
    {
        (Store, adapter) = (store, new(store, purchases.Enqueue));
        adapter.StoreInitialized += OnStoreInitialized;
        adapter.StoreInitializeFailed += reason => Logger.Error($"Initialize IAP: fail, error: {reason}");
        adapter.PurchaseFailed += OnPurchaseFailed;
    }

    public static IapService Instance => instance.Value ?? throw new InvalidOperationException(
        "IapService Singleton instance has not been initialized. Make sure to call 'Create Instance' method before requesting the Instance.");

    /// <summary>US dollars for one unit of the local currency. 0: not known.</summary>
    public float CurrentIapExchangeRate { get; private set; }

    /// <summary>
    /// Also holds back DeliverPurchases, which leaves queued purchases alone until this is true.
    /// </summary>
    public bool IsInitialized { get; private set; }

    protected static ILogger Logger { get; } = new NamedLoggerAdapter(nameof(IapService));
    protected static AppContext App => Contexts.sharedInstance.app;
    protected IStore Store { get; }
    /// <summary>
    /// Built together with the service, so Tracking and the service config must be there before
    /// CreateInstance is called.
    /// </summary>
    protected IapTracking IapTracking { get; } = new(Tracking.Instance, Contexts.sharedInstance.config.service);

    /// <summary>
    /// Works only while there is no instance; a second one would be a second listener with queues
    /// of its own.
    /// </summary>
    public static IapService CreateInstance(OutsideServices outside) => instance.Value == null
        ? instance.Value = outside.IapServiceFactory(outside.Store)
        : throw new InvalidOperationException("Tried to create an instance of IapService when one already existed.");

    /// <summary>What isn't listed has no button and no offer. Cheap enough to ask in every frame.</summary>
    public bool Offers(string productName) => Named(productName) != null;

    /// <summary>The run at the app's start, of which the player notices nothing however it ends.</summary>
    public Task<bool> InitializeAsync(IapProduct[] listed)
    {
        products = listed;
        return Initialize(isAsyncLoading: false);
    }

    public Task<bool> InitializeAsync(bool isAsyncLoading)
    {
        // Set before joining, so that a silent run from the app's start that is still going also
        // tells the player about missing internet.
        isAwaited = true;
        return Initialize(isAsyncLoading);
    }

    /// <summary>For a label. Ask only for what the store <see cref="Offers"/>.</summary>
    public string GetProductPrice(string productId)
    {
        // The id is the store's id here, not the ProductName that Offers and BuyProduct take.
        if (InStore(productId) is { } product) return product.LocalizedPriceString;

        Logger.Error(Store.Products.Count == 0 && !IsInitialized
            ? "GetProductPrice: _storeController is null"
            : $"GetProductPrice: cannot find product with Id: {productId}");
        return "$???";
    }

    /// <summary>
    /// Needs at least one product from the store, so callers check the count first. The first
    /// product's currency stands for all.
    /// </summary>
    public virtual string GetLocalCurrencyCode() => Store.Products[0].IsoCurrencyCode;

    public double GetProductPriceInUsDollars(string isoCurrencyCode, decimal localizedPrice) => IsInitialized
        ? ToUsDollars(isoCurrencyCode, localizedPrice)
        : throw new InvalidOperationException("Tried to perform currency conversion without having initialized the currency data first.");

    public virtual Task RestoreApplePurchases(CurrentPlatformData platform) => Task.FromException(new NotSupportedException(
        "Tried to restore purchases for iOS while using the base IapService. Please use IosIapService that implements this method."));

    /// <summary>
    /// At a rate of 0.25, a price of 8 is 2 dollars. Dollar prices need no rate; others come out as
    /// 0 while it isn't known.
    /// </summary>
    protected double ToUsDollars(string isoCurrencyCode, decimal localizedPrice) =>
        (double)localizedPrice * (isoCurrencyCode == "USD" ? 1 : CurrentIapExchangeRate);

    /// <summary>
    /// A plain loop, without a delegate or an enumerator to allocate, because buttons may ask in
    /// every frame.
    /// </summary>
    protected IapProduct? Named(string productName)
    {
        foreach (var product in products)
            if (product.ProductName == productName) return product;
        return null;
    }

    StoreProduct? InStore(string productId) => Store.Products.FirstOrDefault(product => product.Id == productId);

    Task<bool> Initialize(bool isAsyncLoading)
    {
        // Only a running or successful attempt is reused. After a failure the finished task is
        // replaced, so the next call tries again.
        if (IsInitialized) Logger.Debug("Initialize IAP: (Skip - is already initialized)");
        else if (initialization is { IsCompleted: false }) Logger.Debug("Initialize IAP: Tried to call Initialize in parallel. The cached task was returned.");
        else initialization = RunInitialization(isAsyncLoading);
        // Not null even in the first case, since IsInitialized is set only within a run that
        // Initialize has started.
        return initialization!;
    }

    async Task<bool> RunInitialization(bool isAsyncLoading)
    {
        Logger.Debug("Initialize IAP...");
        if (isAsyncLoading) LoadingOverlay.Hold(adapter);
        try
        {
            // The last stored rate serves until the fetch ends; it is 0 if none was ever stored.
            CurrentIapExchangeRate = exchangeRate.Value;
            if (Store.NeedsNetwork && !await ReachabilityService.Instance.IsOnline())
            {
                Logger.Warn("Initialize IAP: fail (No internet)");
                // Read after the wait for the network check, so a player who joined meanwhile is
                // told as well.
                if (isAwaited) Contexts.sharedInstance.game.CreateModalPopup(NoInternetPopupView.Asset);
                return false;
            }

            Logger.Debug("Initialize IAP: start");
            // Must come before the store starts, which gets just the registered products. A retry
            // registers them again without effect.
            adapter.RegisterProducts(products);
            // Set after OnStoreInitialized has run, so that handler can't rely on IsInitialized.
            IsInitialized = await adapter.InitializeEnginePurchasingWithTimeoutAsync(EnginePurchasingInitializationTimeoutInSeconds);
            if (!IsInitialized) Logger.Warn("Initialize IAP: Initialization did not complete correctly");
            return IsInitialized;
        }
        finally
        {
            LoadingOverlay.Release(adapter);
        }
    }

    void OnStoreInitialized()
    {
        Logger.Info("Initialize IAP: success");
        // Without a product there is no currency to ask for. Initialization doesn't wait for the
        // rate.
        if (Store.Products.Count > 0) RequestAndSetCurrencyExchangeRate().FireAndForget();
    }

    async Task RequestAndSetCurrencyExchangeRate()
    {
        var (address, code) = (Contexts.sharedInstance.config.service.ExchangeRateRequestUrl, GetLocalCurrencyCode());
        // Without an address or a code the stored rate stays in use and no trigger is set.
        if (string.IsNullOrWhiteSpace(address) || string.IsNullOrWhiteSpace(code)) return;

        Logger.Info($"Local Currency Code: {code}");
        exchangeRate.Value = CurrentIapExchangeRate = await new ExchangeRateService().GetToUsdExchangeRateAsync(address, code);
        // Comes after the rate, so that ProcessAggregatedIapRevenueSystem finds it when this wakes
        // it. If the fetch gave 0, the system leaves the amount pending.
        App.isTriggerProcessIapRevenue = true;
    }
}
