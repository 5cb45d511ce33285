namespace Dravik.Util.Collections;

/// <summary>Keeps objects for use again, the last returned first. The reset hears of each that leaves (true) or returns (false).</summary>
public sealed class ResetableObjectPool<T>(Func<T> make, Action<T, bool> reset)
{
    readonly Stack<T> idle = [];

    public T Get()
    {
        var item = idle.TryPop(out var kept) ? kept : make();
        reset(item, true);
        return item;
    }

    public void Push(T item)
    {
        idle.Push(item);
        reset(item, false);
    }
}
