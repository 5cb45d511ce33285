namespace Dravik.Util.Inventory;

public sealed record InventoryItemId(Guid Guid)
{
    public static InventoryItemId FromGuid(Guid guid) => new(guid);

    public Guid ToGuid() => Guid;
}

public readonly record struct InventoryEntry(InventoryItemId InventoryItemId, int Amount);

/// <param name="amount">What is held now.</param>
public delegate void InventoryItemAmountChangedDelegate(InventoryItemId item, int amount);

/// <summary>Countable items. A change is told to the item's listeners, then through <see cref="OnChanged"/>.</summary>
public interface IInventoryService
{
    event Action? OnChanged;

    IEnumerable<InventoryEntry> InventoryEntries { get; }

    int AmountOf(InventoryItemId item);
    void Add(InventoryItemId item, int amount);

    /// <summary>Takes all of the amount or nothing.</summary>
    bool TryRemove(InventoryItemId item, int amount);
    void AddInventoryItemAmountChangedListener(InventoryItemId item, InventoryItemAmountChangedDelegate listener);
    void RemoveInventoryItemAmountChangedListener(InventoryItemId item, InventoryItemAmountChangedDelegate listener);
}
