using System.Runtime.InteropServices;

namespace Dravik.Engine.Scene;

/// <summary>
/// The active components of one kind, without an order. They enter in their enabled hook and leave in the disabled
/// one. A component can stand in one such list.
/// </summary>
sealed class ActiveList<T> where T : Component
{
    readonly List<T> items = [];

    public ReadOnlySpan<T> Items => CollectionsMarshal.AsSpan(items);
    public int Count => items.Count;

    public void Add(T item)
    {
        if (item.ListIndex >= 0) return;
        item.ListIndex = items.Count;
        items.Add(item);
    }

    public void Remove(T item)
    {
        if (item.ListIndex < 0) return;
        var last = items[^1];
        items[item.ListIndex] = last;
        last.ListIndex = item.ListIndex;
        items.RemoveAt(items.Count - 1);
        item.ListIndex = -1;
    }
}
