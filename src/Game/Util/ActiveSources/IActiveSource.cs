namespace Dravik.Util.ActiveSources;

/// <summary>Things that any number of owners may switch off. Each is active only while no owner holds it off.</summary>
public interface IActiveSource
{
    void SetActiveAll(object owner, bool active);
}

public interface ISingleActiveSource : IActiveSource
{
    event Action<bool>? OnActiveChanged;

    bool IsActive();
    void SetActive(object owner, bool active);
}

public interface IActiveSource<T> : IActiveSource
{
    event Action<T, bool>? OnActiveChanged;

    bool IsActive(T item);
    void SetActive(object owner, T item, bool active);
}

/// <summary>Its items come and go. Only changes of those that are tracked are told.</summary>
public interface IIdActiveSource<T> : IActiveSource<T>
{
    void Track(T id);
    void Untrack(T id);
}

public static class ActiveSourceExtensions
{
    public static void DeactivateAll(this IActiveSource source, object owner) => source.SetActiveAll(owner, false);
    public static void ActivateAll(this IActiveSource source, object owner) => source.SetActiveAll(owner, true);
}
