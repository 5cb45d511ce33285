namespace Dravik.Monetization.Store;

public enum ProductType { Consumable, NonConsumable, Subscription }

/// <summary>Something that the store offers, as the app's configuration lists it.</summary>
public abstract class ScriptableIapProduct
{
    public required string ProductName { get; init; }

    public required string StoreId { get; init; }

    public string AppleId { get; init; } = "";

    /// <summary>What the store called it earlier.</summary>
    public string[] LegacyIds { get; init; } = [];

    public ProductType ProductType { get; init; } = ProductType.NonConsumable;

    public bool MatchesAnyId(string id) => StoreId == id || AppleId == id || LegacyIds.Contains(id);
}
