namespace Dravik.Util.Collections;

/// <summary>
/// Hands out the object returned last, or a new one. The reset hears of every object that leaves (true) or returns
/// (false).
/// </summary>
public sealed class ObjectPool<T>(Func<T> create, Action<T, bool>? reset = null)
{
    readonly Stack<T> free = new();

    public T Get()
    {
        var item = free.TryPop(out var returned) ? returned : create();
        reset?.Invoke(item, true);
        return item;
    }

    public void Push(T item)
    {
        free.Push(item);
        reset?.Invoke(item, false);
    }

    /// <summary>Empties the pool.</summary>
    public T[] Drain()
    {
        var items = free.ToArray();
        free.Clear();
        return items;
    }
}
