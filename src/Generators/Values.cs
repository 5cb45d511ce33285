using System.Collections;

namespace Dravik.Generators;

/// <summary>A list that equals another one with equal elements, so that unchanged declarations are not generated again.</summary>
internal sealed class Values<T>(IEnumerable<T> items) : IReadOnlyList<T>, IEquatable<Values<T>>
{
    private readonly T[] _items = [.. items];

    public int Count => _items.Length;

    public T this[int index] => _items[index];

    public bool Equals(Values<T>? other) => other != null && _items.SequenceEqual(other._items);

    public override bool Equals(object? other) => Equals(other as Values<T>);

    public override int GetHashCode() => _items.Aggregate(_items.Length, (hash, item) => hash * 31 + item!.GetHashCode());

    public IEnumerator<T> GetEnumerator() => ((IEnumerable<T>)_items).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
