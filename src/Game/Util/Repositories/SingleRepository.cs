/*
 * Keeps at most one value, in memory or as a text in the preferences, behind the same interfaces.
 * Contains builds on TryGet in both classes, so an empty repository contains nothing. The
 * preferences variant holds no copy: it goes to PlayerPrefs under its key at each call, so two
 * repositories with the same key share one text.
 */
using System.Diagnostics.CodeAnalysis;
using Dravik.Util.Values;

namespace Dravik.Util.Repositories;

public interface IReadOnlySingleRepository<TObject>
{
    bool HasValue { get; }

    bool Contains(TObject obj);
    bool TryGet([MaybeNullWhen(false)] out TObject obj);
    TObject Get();
}

public interface ISingleRepository<TObject> : IReadOnlySingleRepository<TObject>
{
    void Set(TObject obj);
    void Clear();
}

public sealed class SingleRepository<TObject> : ISingleRepository<TObject>
{
    Optional<TObject> item;

    public bool HasValue => item.HasValue;

    public bool Contains(TObject obj) => TryGet(out var held) && EqualityComparer<TObject>.Default.Equals(held, obj);
    public bool TryGet([MaybeNullWhen(false)] out TObject obj) => item.TryGet(out obj);
    /// <summary>
    /// Leaves the empty case to UnsafeGet; TryGet is the way to ask when there may be no value.
    /// </summary>
    public TObject Get() => item.UnsafeGet();
    public void Set(TObject obj) => item = new(obj);
    public void Clear() => item = default;
}

/// <summary>One text in the preferences.</summary>
public sealed class PlayerPrefsStringSingleRepository(string playerPrefsKey) : ISingleRepository<string>
{
    public string PlayerPrefsKey => playerPrefsKey;
    public bool HasValue => PlayerPrefs.HasKey(playerPrefsKey);

    public bool Contains(string obj) => TryGet(out var held) && held == obj;
    /// <summary>
    /// Asks for the key first, so a missing one gives null and false, whatever GetString would
    /// answer for it.
    /// </summary>
    public bool TryGet([MaybeNullWhen(false)] out string obj) => (obj = HasValue ? PlayerPrefs.GetString(playerPrefsKey) : null) != null;

    public string Get() =>
        TryGet(out var held) ? held : throw new InvalidOperationException($"Player prefs does not have anything on the key {playerPrefsKey}");

    public void Set(string obj) => PlayerPrefs.SetString(playerPrefsKey, obj);
    public void Clear() => PlayerPrefs.DeleteKey(playerPrefsKey);
}

public static class ReadOnlySingleRepositoryExtensions
{
    public static Optional<T> GetOptional<T>(this IReadOnlySingleRepository<T> repository) =>
        repository.TryGet(out var obj) ? Optional<T>.Some(obj) : Optional<T>.None;
}
