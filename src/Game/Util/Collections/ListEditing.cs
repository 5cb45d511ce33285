using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.Collections;

public static class ListEditing
{
    public static void AddIfDoesNotContain<T>(this List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }

    public static void AddRangeIfDoesNotContain<T>(this List<T> list, IEnumerable<T> items)
    {
        foreach (var item in items) list.AddIfDoesNotContain(item);
    }

    /// <summary>Puts an element before the first one that it should come before, else at the end, and says where.</summary>
    public static int InsertByFunc<T>(this List<T> list, T element, Func<T, T, bool> comesBefore)
    {
        var place = list.FindIndex(other => comesBefore(element, other));
        if (place < 0) place = list.Count;
        list.Insert(place, element);
        return place;
    }

    /// <summary>Takes out the first element.</summary>
    public static bool TryPop<T>(this List<T> list, [MaybeNullWhen(false)] out T value)
    {
        if (!list.TryGet(0, out value)) return false;
        list.RemoveAt(0);
        return true;
    }

    /// <summary>A new array without the first equal element; the same array if there is none.</summary>
    public static T[] Remove<T>(this T[] source, T element) =>
        Array.IndexOf(source, element) is >= 0 and var place ? [.. source[..place], .. source[(place + 1)..]] : source;
}
