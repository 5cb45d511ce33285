using System.Collections;

namespace Dravik.Generators;

/// <summary>A list that equals another one with equal elements, so that unchanged declarations are not generated again.</summary>
sealed class Values<T>(IEnumerable<T> items) : IReadOnlyList<T>, IEquatable<Values<T>>
{
    readonly T[] items = [.. items];

    public int Count => items.Length;

    public T this[int index] => items[index];

    public bool Equals(Values<T>? other) => other != null && items.SequenceEqual(other.items);

    public override bool Equals(object? other) => Equals(other as Values<T>);

    public override int GetHashCode() => items.Aggregate(items.Length, (hash, item) => hash * 31 + item!.GetHashCode());

    public IEnumerator<T> GetEnumerator() => ((IEnumerable<T>)items).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
