using Dravik.Util.Inventory;

namespace Dravik.Meta.InventoryCoins;

/// <summary>Coins kept as an item of the inventory. They have nothing to do with the wallet.</summary>
public interface ICoinsService
{
    IListenEvent<int> OnCoinAmountChanged { get; }

    int GetCoinAmount();

    /// <summary>Pays at once, then shows it from the middle of the screen. Cancelling ends only the show.</summary>
    Task AwardCoins(int amount, CancellationToken cancellation = default);
    Task AwardCoins(int amount, Vector2 screenPosition, CancellationToken cancellation = default);
}

public static class CoinConstants
{
    public static readonly InventoryItemId CoinInventoryItemId = new(new Guid("F15796E8-9D9A-4F8A-B0B3-C71863A18EF6"));
}
