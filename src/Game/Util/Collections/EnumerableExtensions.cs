/*
 * Extends sequences with selection that may fail, lookups that report an empty source instead of
 * throwing, and walks over ranges and pairs. The methods written with yield do their work only
 * while the caller enumerates; those that return a bool or a single value run at once. TryGetMin
 * and TryGetMax share TryReduce, which tells an empty source from a default result.
 */
using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.Collections;

/// <summary>
/// Has the shape of a dictionary's TryGetValue, so such a method can be passed as it is.
/// </summary>
public delegate bool TrySelectDelegate<in TValue, TResult>(TValue value, [MaybeNullWhen(false)] out TResult result);

public static class EnumerableExtensions
{
    /// <summary>The results of the elements that have one.</summary>
    public static IEnumerable<TResult> SelectValid<TValue, TResult>(this IEnumerable<TValue> source, TrySelectDelegate<TValue, TResult> trySelect)
    {
        foreach (var value in source)
            if (trySelect(value, out var result)) yield return result;
    }

    /// <summary>The results of all elements, or none: it stops at the first that has no result.</summary>
    public static bool TrySelectAll<TValue, TResult>(
        this IEnumerable<TValue> source, TrySelectDelegate<TValue, TResult> trySelect, [NotNullWhen(true)] out List<TResult>? results)
    {
        // Stays null until every element has succeeded, so a failure never shows a partial list.
        // An empty source succeeds with an empty list.
        results = null;
        List<TResult> found = [];
        foreach (var value in source)
        {
            if (!trySelect(value, out var result)) return false;
            found.Add(result);
        }
        results = found;
        return true;
    }

    /// <summary>
    /// Reads one element ahead to know which is the last: for a, b it fetches b before it yields
    /// (a, false), then yields (b, true). An empty source yields nothing.
    /// </summary>
    public static IEnumerable<(T Value, bool IsLast)> ZipIsLast<T>(this IEnumerable<T> source)
    {
        using var walk = source.GetEnumerator();
        for (var hasMore = walk.MoveNext(); hasMore;)
        {
            // Must be read before the next MoveNext, which moves Current on.
            var value = walk.Current;
            hasMore = walk.MoveNext();
            yield return (value, !hasMore);
        }
    }

    /// <summary>The last of the smallest, where <c>Min</c> gives the first.</summary>
    public static T? MinObject<T>(this IEnumerable<T> source, IComparer<T> comparer) => source.MinObject(element => element, comparer);

    /// <summary>The last of the smallest, where <c>MinBy</c> gives the first.</summary>
    public static T? MinObject<T, TKey>(this IEnumerable<T> source, Func<T, TKey> keyOf, IComparer<TKey> comparer) => source
        .Select(element => (Element: element, Key: keyOf(element)))
        .DefaultIfEmpty()
        .Aggregate((least, next) => comparer.Compare(least.Key, next.Key) < 0 ? least : next).Element;

    /// <summary>Copies only what isn't one already.</summary>
    public static IReadOnlyCollection<T> ToReadOnlyCollection<T>(this IEnumerable<T> source) => source as IReadOnlyCollection<T> ?? source.ToArray();

    /// <summary>Copies only what isn't one already.</summary>
    public static IReadOnlyList<T> ToReadOnlyList<T>(this IEnumerable<T> source) => source as IReadOnlyList<T> ?? source.ToArray();

    /// <summary>
    /// An empty source is replaced by a single default value, so no ints give 0 where Min alone
    /// would throw.
    /// </summary>
    public static T? MinOrDefault<T>(this IEnumerable<T> source) => source.DefaultIfEmpty().Min();
    public static T? MaxOrDefault<T>(this IEnumerable<T> source) => source.DefaultIfEmpty().Max();
    /// <summary>
    /// Separates two cases that MinOrDefault can't: no ints give false and 0, while a lone 0 gives
    /// true and 0.
    /// </summary>
    public static bool TryGetMin<T>(this IEnumerable<T> source, out T? value) => source.TryReduce(MinOrDefault, out value);
    public static bool TryGetMax<T>(this IEnumerable<T> source, out T? value) => source.TryReduce(MaxOrDefault, out value);

    public static bool TryGetFirst<T>(this IEnumerable<T> source, [MaybeNullWhen(false)] out T element)
    {
        using var walk = source.GetEnumerator();
        // Takes a single step, so the rest of a lazy source isn't evaluated.
        var found = walk.MoveNext();
        element = found ? walk.Current : default;
        return found;
    }

    /// <summary>
    /// The predicate runs only up to the first match.
    /// </summary>
    public static bool TryGetFirst<T>(this IEnumerable<T> source, Func<T, bool> predicate, [MaybeNullWhen(false)] out T element) =>
        source.Where(predicate).TryGetFirst(out element);

    /// <summary>Empty when the end isn't beyond the start.</summary>
    public static IEnumerable<int> RangeStartEnd(int fromIncluding, int toExcluding)
    {
        for (var i = fromIncluding; i < toExcluding; i++) yield return i;
    }

    /// <summary>Each walk goes on where the last one stopped.</summary>
    public static IEnumerable<T> ToEnumerable<T>(this IEnumerator<T> walk)
    {
        while (walk.MoveNext()) yield return walk.Current;
    }

    /// <summary>Every two elements once, in the order (0, 1), (0, 2) … (1, 2) …</summary>
    public static IEnumerable<(T First, T Second)> TraverseAllElementPairs<T>(this IEnumerable<T> source)
    {
        // The inner loop needs access by index, and a lazy source is walked just once this way.
        // Pairs go by position, so equal elements are paired too; 4 elements give 3 + 2 + 1 = 6
        // pairs.
        var list = source.ToReadOnlyList();
        for (var i = 0; i < list.Count; i++)
            for (var j = i + 1; j < list.Count; j++)
                yield return (list[i], list[j]);
    }

    static bool TryReduce<T>(this IEnumerable<T> source, Func<IEnumerable<T>, T?> reduce, out T? value)
    {
        // Made a collection first, so that the reduction and the count see the same elements and a
        // lazy source runs once.
        var all = source.ToReadOnlyCollection();
        value = reduce(all);
        return all.Count > 0;
    }
}
