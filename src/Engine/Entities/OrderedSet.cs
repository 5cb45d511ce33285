using System.Collections;

namespace Dravik.Engine.Entities;

/// <summary>
/// A set that keeps the order of entry. It may change while it is enumerated: what was removed is passed over,
/// what was added comes with the next enumeration.
/// </summary>
public sealed class OrderedSet<T> : IReadOnlyCollection<T> where T : class
{
    public static readonly OrderedSet<T> Empty = [];

    private readonly Dictionary<T, int> _places = [];
    private T?[] _items = new T?[4];
    private int _end;
    private int _readers;

    public int Count => _places.Count;

    public bool Contains(T item) => _places.ContainsKey(item);

    public bool Add(T item)
    {
        if (_places.ContainsKey(item))
            return false;
        if (_end == _items.Length)
            MakeRoom();
        _places.Add(item, _end);
        _items[_end++] = item;
        return true;
    }

    public bool Remove(T item)
    {
        if (!_places.Remove(item, out var place))
            return false;
        _items[place] = null;
        if (_places.Count == 0 && _readers == 0)
            _end = 0;
        return true;
    }

    public void Clear()
    {
        _places.Clear();
        Array.Clear(_items, 0, _end);
        if (_readers == 0)
            _end = 0;
    }

    public T? First()
    {
        for (var i = 0; i < _end; i++)
        {
            if (_items[i] is { } item)
                return item;
        }
        return null;
    }

    public void AddTo(List<T> list)
    {
        for (var i = 0; i < _end; i++)
        {
            if (_items[i] is { } item)
                list.Add(item);
        }
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Closes the gaps. A running enumeration keeps the old array.</summary>
    private void MakeRoom()
    {
        if (Count == _end)
        {
            Array.Resize(ref _items, _end * 2);
            return;
        }
        var target = Count > _items.Length / 2 || _readers > 0 ? new T?[Math.Max(4, Count * 2)] : _items;
        var end = 0;
        for (var i = 0; i < _end; i++)
        {
            if (_items[i] is not { } item)
                continue;
            target[end] = item;
            _places[item] = end++;
        }
        Array.Clear(target, end, target.Length - end);
        _items = target;
        _end = end;
    }

    public struct Enumerator : IEnumerator<T>
    {
        private readonly OrderedSet<T> _set;
        private readonly T?[] _items;
        private readonly int _end;
        private int _next;
        private T? _current;

        internal Enumerator(OrderedSet<T> set)
        {
            _set = set;
            _items = set._items;
            _end = set._end;
            set._readers++;
        }

        public readonly T Current => _current!;

        readonly object IEnumerator.Current => _current!;

        public bool MoveNext()
        {
            while (_next < _end)
            {
                _current = _items[_next++];
                if (_current != null && (_items == _set._items || _set.Contains(_current)))
                    return true;
            }
            return false;
        }

        public void Reset() => _next = 0;

        public readonly void Dispose() => _set._readers--;
    }
}
