namespace Dravik.Monetization.Store;

/// <summary>The platform's store. It calls its listener on the main thread, never from within a call.</summary>
public interface IStore
{
    bool NeedsNetwork { get; }

    /// <summary>In the store's order. None before it is initialized.</summary>
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>Once it is initialized it reports every purchase that was never confirmed.</summary>
    void Initialize(IStoreListener listener, IReadOnlyList<ScriptableIapProduct> products);

    void InitiatePurchase(StoreProduct product);

    void ConfirmPendingPurchase(StoreProduct purchase);

    /// <summary>Reports what the player owns for good as purchases once more, and tells whether that worked.</summary>
    void RestoreTransactions(Action<bool> onDone);
}

public interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(InitializationFailureReason reason);

    /// <summary>It stays pending until it is confirmed.</summary>
    void ProcessPurchase(StoreProduct purchase);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);
}

public sealed record StoreProduct(string Id, decimal LocalizedPrice, string IsoCurrencyCode, string LocalizedPriceString)
{
    public bool AvailableToPurchase { get; init; } = true;

    /// <summary>Tells one purchase of it from all others.</summary>
    public string TransactionId { get; init; } = "";
}

public enum InitializationFailureReason { PurchasingUnavailable, NoProductsAvailable, AppNotKnown }

public enum PurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}
