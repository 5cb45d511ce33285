/*
 * Moves the inventory between its stored form, a list of guids and amounts, and a live
 * InventoryService. CreateService fills a service from the stored list and subscribes to it; from
 * then on each change writes the whole list back and starts a save.
 */
using Dravik.Util.Loading;
using Dravik.Util.Persistence;

namespace Dravik.Util.Inventory;

/// <summary>The inventory as it is kept in the preferences.</summary>
public sealed class InventoryPersistanceDatas : ILoadable
{
    public const string Key = "Brindle.Utils.Inventory";

    public ISerializableData<SerializableInventoryData> SerializableInventoryData { get; init; } =
        new SerializableData<SerializableInventoryData>(PlayerPrefsStorageMethod.Instance, Key);

    public Task Load(CancellationToken cancellationToken = default) => SerializableInventoryData.Load(cancellationToken);

    /// <summary>The stored inventory, which is saved again after each change.</summary>
    public InventoryService CreateService()
    {
        var inventory = new InventoryService(SerializableInventoryData.LoadedData().ToInventoryEntries());
        // Subscribed only after the constructor has added the stored entries, so filling the
        // service doesn't cause a save for each of them.
        inventory.OnChanged += () =>
        {
            // The list is replaced as a whole, so items that are used up disappear from it too.
            // The namespace prefix is needed because the property of the same name hides the type
            // here.
            SerializableInventoryData.Data.SerializableInventoryItemDatas =
                Inventory.SerializableInventoryData.FromInventoryEntries(inventory.InventoryEntries);
            SerializableInventoryData.SaveAsync();
        };
        return inventory;
    }
}

public readonly record struct SerializableInventoryItemData(Guid Guid, int Amount);

public sealed class SerializableInventoryData
{
    public List<SerializableInventoryItemData> SerializableInventoryItemDatas { get; set; } = [];

    /// <summary>
    /// Copies at once into a list of its own, since the entries given are a lazy view of the live
    /// inventory.
    /// </summary>
    public static List<SerializableInventoryItemData> FromInventoryEntries(IEnumerable<InventoryEntry> entries) =>
        [.. entries.Select(entry => new SerializableInventoryItemData(entry.InventoryItemId.Guid, entry.Amount))];

    /// <summary>One damaged amount doesn't cost the others.</summary>
    public List<InventoryEntry> ToInventoryEntries()
    {
        List<InventoryEntry> entries = [];
        foreach (var (guid, amount) in SerializableInventoryItemDatas)
        {
            // InventoryService.Add throws on a negative amount, so a stored -3 would otherwise
            // stop the whole inventory from being created.
            if (amount > 0) entries.Add(new(new(guid), amount));
            else Log.Warn($"The stored amount {amount} of the item {guid} is left out");
        }
        return entries;
    }
}
