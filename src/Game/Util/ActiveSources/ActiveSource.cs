/*
 * Lets owners switch things off and on, for a single thing, for each item of a list, or for
 * several sources at once. The state is stored inverted, as an OwnedBool that says whether the
 * thing is blocked, so SetActive passes !active together with the owner. Listeners are called only
 * when Set returns true.
 */
using Dravik.Util.Values;

namespace Dravik.Util.ActiveSources;

public sealed class SingleActiveSource : ISingleActiveSource
{
    readonly OwnedBool isBlocked = new();

    public event Action<bool>? OnActiveChanged;

    public bool IsActive() => !isBlocked.Value;
    public void SetActiveAll(object owner, bool active) => SetActive(owner, active);

    public void SetActive(object owner, bool active)
    {
        if (isBlocked.Set(!active, owner)) OnActiveChanged?.Invoke(active);
    }
}

/// <summary>Over a fixed list of items.</summary>
public class ActiveSource<T>(IEnumerable<T> items) : IActiveSource<T> where T : notnull
{
    readonly Dictionary<T, OwnedBool> blocked = [];

    public event Action<T, bool>? OnActiveChanged;

    /// <summary>
    /// An item that was never set has no entry and counts as active.
    /// </summary>
    public bool IsActive(T item) => blocked.GetValueOrDefault(item) is not { Value: true };

    public void SetActive(object owner, T item, bool active)
    {
        if (!blocked.TryGetValue(item, out var isBlocked)) blocked[item] = isBlocked = new();
        if (isBlocked.Set(!active, owner)) OnActiveChanged?.Invoke(item, active);
    }

    /// <summary>
    /// Goes through SetActive item by item, so listeners hear of each changed item separately,
    /// while later ones are still to be set.
    /// </summary>
    public void SetActiveAll(object owner, bool active)
    {
        foreach (var item in items) SetActive(owner, item, active);
    }
}

/// <summary>From 0 up to and including the largest index.</summary>
public sealed class IndexActiveSource(int maxIndex) : ActiveSource<int>(EnumerableExtensions.RangeStartEnd(0, maxIndex + 1));

public sealed class EnumActiveSource<T>() : ActiveSource<T>(EnumInfo<T>.Values) where T : struct, Enum;

public sealed class GuidActiveSource(IReadOnlyList<Guid> allGuids) : ActiveSource<Guid>(allGuids);

public sealed class CompositeActiveSource(params IEnumerable<IActiveSource> activeSources) : IActiveSource
{
    public IEnumerable<IActiveSource> ActiveSources => activeSources;

    public void SetActiveAll(object owner, bool active)
    {
        foreach (var source in activeSources) source.SetActiveAll(owner, active);
    }
}
