/*
 * Stores items in an array in order of entry, with a dictionary from each item to its slot.
 * Removal leaves a null gap, which stays until a new item finds the array full or the set runs
 * empty. An enumerator remembers the array and the end it started with, and readers counts the
 * open ones, so that no slot they may still read is reused.
 */
using System.Collections;

namespace Dravik.Engine.Entities;

/// <summary>
/// A set that keeps the order of entry. It may change while it is enumerated: what was removed is passed over,
/// what was added comes with the next enumeration.
/// </summary>
public sealed class OrderedSet<T> : IReadOnlyCollection<T> where T : class
{
    readonly Dictionary<T, int> places = [];
    T?[] items = new T?[4];
    int end;
    int readers;

    public int Count => places.Count;

    public bool Contains(T item) => places.ContainsKey(item);

    public bool Add(T item)
    {
        // Room is made before TryAdd, because MakeRoom moves end and TryAdd stores it. An item
        // already present needs no room.
        if (end == items.Length && !Contains(item))
            MakeRoom();
        if (!places.TryAdd(item, end))
            return false;
        items[end++] = item;
        return true;
    }

    public bool Remove(T item)
    {
        if (!places.Remove(item, out var place))
            return false;
        items[place] = null;
        // With an enumeration open, end must stay: a new item in a low slot would show up in that
        // enumeration.
        if (places.Count == 0 && readers == 0)
            end = 0;
        return true;
    }

    public void Clear()
    {
        places.Clear();
        Array.Clear(items, 0, end);
        if (readers == 0)
            end = 0;
    }

    public T? First()
    {
        for (var i = 0; i < end; i++)
        {
            if (items[i] is { } item)
                return item;
        }
        return null;
    }

    public void AddTo(List<T> list)
    {
        for (var i = 0; i < end; i++)
        {
            if (items[i] is { } item)
                list.Add(item);
        }
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Closes the gaps. A running enumeration keeps the old array.</summary>
    void MakeRoom()
    {
        if (Count == end)
        {
            Array.Resize(ref items, end * 2);
            return;
        }
        // With 8 slots and no reader, 3 items move down in the same array and end becomes 3. With
        // 5 items, or 3 and a reader, a new array of 10 or 6 slots is filled instead.
        var target = Count > items.Length / 2 || readers > 0 ? new T?[Math.Max(4, Count * 2)] : items;
        var kept = 0;
        for (var i = 0; i < end; i++)
        {
            if (items[i] is not { } item)
                continue;
            target[kept] = item;
            places[item] = kept++;
        }
        Array.Clear(target, kept, target.Length - kept);
        items = target;
        end = kept;
    }

    public struct Enumerator : IEnumerator<T>
    {
        readonly OrderedSet<T> set;
        readonly T?[] items;
        readonly int end;
        int next;
        T? current;

        internal Enumerator(OrderedSet<T> set)
        {
            this.set = set;
            items = set.items;
            end = set.end;
            set.readers++;
        }

        public readonly T Current => current!;

        readonly object IEnumerator.Current => current!;

        public bool MoveNext()
        {
            while (next < end)
            {
                current = items[next++];
                // In the current array a removed item is null; an old array may still hold it, so
                // the set is asked.
                if (current != null && (items == set.items || set.Contains(current)))
                    return true;
            }
            return false;
        }

        public void Reset() => next = 0;

        /// <summary>
        /// Must run once per enumerator, as foreach does; a missed call keeps readers above zero,
        /// and end is no longer reset.
        /// </summary>
        public readonly void Dispose() => set.readers--;
    }
}
