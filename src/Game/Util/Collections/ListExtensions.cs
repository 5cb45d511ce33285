using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.Collections;

public static class ListExtensions
{
    /// <summary>The element at an index that goes round: -1 is the last one. An empty list gives the empty value.</summary>
    public static T? GetAtIndexWrapped<T>(this IReadOnlyList<T> list, int index) =>
        list.Count == 0 ? default : list[index.Mod(list.Count)];

    /// <summary>The element at an index that stops at both ends. An empty list gives the empty value.</summary>
    public static T? GetAtIndexClamped<T>(this IReadOnlyList<T> list, int index) =>
        list.Count == 0 ? default : list[Math.Clamp(index, 0, list.Count - 1)];

    public static bool TryGet<T>(this IReadOnlyList<T> list, int index, [MaybeNullWhen(false)] out T item)
    {
        var found = index >= 0 && index < list.Count;
        item = found ? list[index] : default;
        return found;
    }

    /// <summary>The nearest index that the list has. An empty list has none to give.</summary>
    public static int ClampIndex<T>(this IReadOnlyList<T> list, int index) => index < 0 ? 0 : Math.Min(index, list.Count - 1);

    public static bool TryGetClamped<T>(this IReadOnlyList<T> list, int index, [MaybeNullWhen(false)] out T item) =>
        list.TryGet(list.ClampIndex(index), out item);

    public static bool TryGetItemIndex<T>(this IReadOnlyList<T> list, T item, out int index)
    {
        for (index = 0; index < list.Count; index++)
            if (EqualityComparer<T>.Default.Equals(list[index], item)) return true;
        index = 0;
        return false;
    }

    /// <summary>Reorders the list in place. The same seed gives the same order, on every machine.</summary>
    public static void Shuffle<T>(this IList<T> list, RandomService? randomService = null)
    {
        randomService ??= RandomService.Game;
        for (var open = list.Count; open > 1;)
        {
            var drawn = randomService.Int(open--);
            (list[drawn], list[open]) = (list[open], list[drawn]);
        }
    }
}
