/*
 * Keeps the coin amount in the inventory, passes its changes on as an event and hands each award
 * to CoinAwards for show. Initialize starts the listening and Dispose ends it.
 */
using Dravik.Engine.Scene;
using Dravik.Util.Inventory;
using static Dravik.Meta.InventoryCoins.CoinConstants;

namespace Dravik.Meta.InventoryCoins;

sealed class CoinsService(IInventoryService inventory, CoinAwards awards) : ICoinsService, IDisposable
{
    readonly Event<int> changed = new();

    public IListenEvent<int> OnCoinAmountChanged => changed;

    public void Initialize()
    {
        awards.HideRoot();
        // Write changes only the label, so a display without a number still has none to count
        // from.
        foreach (var display in CoinDisplayView.ActiveInstances) display.Write(GetCoinAmount());
        inventory.AddInventoryItemAmountChangedListener(CoinInventoryItemId, Tell);
    }

    public void Dispose() => inventory.RemoveInventoryItemAmountChangedListener(CoinInventoryItemId, Tell);

    public int GetCoinAmount() => inventory.AmountOf(CoinInventoryItemId);

    public Task AwardCoins(int amount, CancellationToken cancellation = default) => AwardCoins(amount, Screen.Size / 2, cancellation);

    public Task AwardCoins(int amount, Vector2 screenPosition, CancellationToken cancellation = default)
    {
        // Read before the payment, because the display counts up from it.
        var before = GetCoinAmount();
        inventory.Add(CoinInventoryItemId, amount);
        // An amount of 0 has nothing to show and completes at once.
        return amount == 0 ? Task.CompletedTask : awards.Show(amount, before, GetCoinAmount(), screenPosition, cancellation);
    }

    void Tell(InventoryItemId item, int amount) => changed.Raise(amount);
}
