namespace Dravik.Engine.Scene;

/// <summary>
/// Components that want a call in every frame, in the order they became active. One that went drops out at the next
/// run; one that came during a run waits for the next.
/// </summary>
sealed class UpdateList<T>(string hook, Action<T> call) where T : class
{
    readonly List<T> items = [];
    readonly HashSet<T> listed = [];

    public void Add(T item)
    {
        if (listed.Add(item)) items.Add(item);
    }

    public void Run()
    {
        var count = items.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var item = items[i];
            var component = (Component)(object)item;
            if (!component.IsActiveAndEnabled)
            {
                listed.Remove(item);
                continue;
            }
            items[kept++] = item;
            try { call(item); } catch (Exception error) { component.Report(hook, error); }
        }
        items.RemoveRange(kept, count - kept);
    }

    public void Clear()
    {
        items.Clear();
        listed.Clear();
    }
}
