using System.Text.Json.Serialization;
using Dravik.Util.Serialization;

namespace Dravik.Monetization.Store;

public enum ProductType { Consumable, NonConsumable, Subscription }

/// <summary>
/// Something that the store offers, as the app's configuration lists it:
/// <c>{ "Kind": "NoAds", "ProductName": "No Ads", "StoreId": "remove_ads" }</c>. A feature adds a kind by deriving a
/// class in its own folder; the kind is its name without "Scriptable" and "IapProduct".
/// </summary>
[JsonConverter(typeof(Converter))]
public abstract class ScriptableIapProduct
{
    /// <summary>By which features buy it.</summary>
    public required string ProductName { get; init; }

    public required string StoreId { get; init; }
    public string AppleId { get; init; } = "";

    /// <summary>What the store called it earlier.</summary>
    public string[] LegacyIds { get; init; } = [];

    public ProductType ProductType { get; init; } = ProductType.NonConsumable;

    /// <summary>The key of its name in the store's dialog.</summary>
    public abstract string TitleKey { get; }

    /// <summary>The key of what the popup says after a purchase. None: the grant opens a popup of its own.</summary>
    public abstract string? SuccessMessageKey { get; }

    /// <summary>The picture that stands for it, shown white on a coloured disc if it has no colours of its own.</summary>
    public virtual string Icon => "Cart";

    public bool MatchesAnyId(string id) => StoreId == id || (AppleId != "" && AppleId == id) || LegacyIds.Contains(id);

    /// <summary>Gives the player what it sells. False: that can't be done now, and the store reports the purchase again at the next start.</summary>
    public abstract bool GrantProduct(Contexts contexts);

    sealed class Converter() : KindConverter<ScriptableIapProduct>("Scriptable", "IapProduct");
}

/// <summary>The menu buys it as "No Ads" and the top bar of the kits as "remove_ads": list both with one store id.</summary>
public sealed class NoAdsScriptableIapProduct : ScriptableIapProduct
{
    public override string TitleKey => "NoAdsIap.Title";
    public override string SuccessMessageKey => "NoAdsIap.Success";
    public override string Icon => "NoAds";

    public override bool GrantProduct(Contexts contexts) => contexts.app.areAdsDisabled = true;
}
