namespace Dravik.Util.ActiveSources;

/// <summary>An owner that has switched everything off also holds off the ids that come later.</summary>
public sealed class IdActiveSource<T>(params IEnumerable<T> ids) : IIdActiveSource<T> where T : notnull
{
    /// <summary>What the listeners last heard of each tracked id.</summary>
    readonly Dictionary<T, bool> told = ids.ToDictionary(id => id, _ => true);

    /// <summary>Of each owner: what it wants of all ids, and of which it wants the opposite.</summary>
    readonly Dictionary<object, (bool BlocksAll, HashSet<T> Exceptions)> owners = [];

    public event Action<T, bool>? OnActiveChanged;

    public bool IsActive(T id) => owners.Values.All(wish => wish.BlocksAll == wish.Exceptions.Contains(id));
    public void Track(T id) => told.Add(id, true);
    public void Untrack(T id) => told.Remove(id);

    public void SetActive(object owner, T id, bool active)
    {
        if (!owners.TryGetValue(owner, out var wish)) owners[owner] = wish = (false, []);
        if (active == wish.BlocksAll) wish.Exceptions.Add(id);
        else wish.Exceptions.Remove(id);
        if (wish is (false, { Count: 0 })) owners.Remove(owner);
        TellIfChanged(id);
    }

    public void SetActiveAll(object owner, bool active)
    {
        if (active) owners.Remove(owner);
        else owners[owner] = (true, []);
        foreach (var id in told.Keys.ToArray()) TellIfChanged(id);
    }

    void TellIfChanged(T id)
    {
        if (!told.TryGetValue(id, out var wasActive) || wasActive == IsActive(id)) return;
        told[id] = !wasActive;
        OnActiveChanged?.Invoke(id, !wasActive);
    }
}
