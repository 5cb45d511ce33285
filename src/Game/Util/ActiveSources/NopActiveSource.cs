/*
 * Implements the active source interfaces without state: queries answer true, and switching or
 * tracking does nothing. Code that needs a source can take one of these instead of checking for
 * null. With no state to mix up, one Instance can be shared by all users.
 */
namespace Dravik.Util.ActiveSources;

/// <summary>Always active.</summary>
public sealed class NopSingleActiveSource : ISingleActiveSource
{
    public static readonly NopSingleActiveSource Instance = new();

    /// <summary>
    /// Handlers are dropped rather than stored, so subscribing keeps no listener alive.
    /// </summary>
    public event Action<bool>? OnActiveChanged { add { } remove { } }

    public bool IsActive() => true;
    public void SetActive(object owner, bool active) { }
    public void SetActiveAll(object owner, bool active) { }
}

/// <summary>Always active, for indices, members, GUIDs and ids alike.</summary>
public sealed class NopActiveSource<T> : IIdActiveSource<T>
{
    public static readonly NopActiveSource<T> Instance = new();

    public event Action<T, bool>? OnActiveChanged { add { } remove { } }

    public bool IsActive(T item) => true;
    public void SetActive(object owner, T item, bool active) { }
    public void SetActiveAll(object owner, bool active) { }
    public void SetBlocked(T item, bool blocked) { }
    public void Track(T id) { }
    public void Untrack(T id) { }
}
