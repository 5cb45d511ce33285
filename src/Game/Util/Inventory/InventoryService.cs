/*
 * Holds an amount for each item and tells listeners of changes. Add and TryRemove check their
 * input and work out the new amount, then leave storing and notifying to Set.
 */
namespace Dravik.Util.Inventory;

public sealed class InventoryService : IInventoryService
{
    /// <summary>
    /// Holds no zero amounts: an item that runs out is removed, and a missing one counts as 0.
    /// </summary>
    readonly OrderedDictionary<InventoryItemId, int> items = [];
    readonly Dictionary<InventoryItemId, List<InventoryItemAmountChangedDelegate>> listeners = [];

    public InventoryService(params IEnumerable<InventoryEntry> entries)
    {
        foreach (var (item, amount) in entries) Add(item, amount);
    }

    public event Action? OnChanged;

    public IEnumerable<InventoryEntry> InventoryEntries => items.Select(item => new InventoryEntry(item.Key, item.Value));

    public int AmountOf(InventoryItemId item) => items.GetValueOrDefault(item);

    public void Add(InventoryItemId item, int amount)
    {
        amount.ThrowIfNegative();
        // Adding 0 notifies nobody. The sum is made in long so that it can't wrap: 2147483000 +
        // 1000 reaches Set as 2147484000 and is stored as int.MaxValue, 2147483647.
        if (amount > 0) Set(item, (long)AmountOf(item) + amount);
    }

    public bool TryRemove(InventoryItemId item, int amount)
    {
        if (amount == 0) return true;
        if (!items.TryGetValue(item, out var held) || held < amount) return false;
        Set(item, (long)held - amount);
        return true;
    }

    public void AddInventoryItemAmountChangedListener(InventoryItemId item, InventoryItemAmountChangedDelegate listener)
    {
        // A listener added twice is called twice and has to be removed twice.
        if (!listeners.TryAdd(item, [listener])) listeners[item].Add(listener);
    }

    public void RemoveInventoryItemAmountChangedListener(InventoryItemId item, InventoryItemAmountChangedDelegate listener)
    {
        if (!listeners.TryGetValue(item, out var ofItem) || !ofItem.Remove(listener))
            throw new InvalidOperationException("inventory item listener was not available");
        if (ofItem.Count == 0) listeners.Remove(item);
    }

    void Set(InventoryItemId item, long wanted)
    {
        var amount = int.CreateSaturating(wanted);
        if (amount == 0) items.Remove(item);
        else items[item] = amount;
        // The amount is already stored, so listeners read the new one from AmountOf. They are
        // called from a copy, which lets a listener remove itself while it runs.
        foreach (var listener in listeners.GetValueOrDefault(item)?.ToArray() ?? []) listener(item, amount);
        OnChanged?.Invoke();
    }
}
