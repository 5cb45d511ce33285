using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.Values;

/// <summary>A value that may be missing. Null is a value like any other.</summary>
public readonly struct Optional<T>(T value, bool hasValue = true)
{
    public static Optional<T> None => default;

    public bool HasValue => hasValue;

    /// <summary>Whatever is held, without a look at <see cref="HasValue"/>.</summary>
    public T Value => value;

    public static Optional<T> Some(T value) => new(value);

    public static implicit operator Optional<T>(T value) => new(value);
    public static implicit operator bool(Optional<T> optional) => optional.HasValue;

    public bool TryGet([MaybeNullWhen(false)] out T found)
    {
        found = Get();
        return hasValue;
    }

    public T? Get() => hasValue ? value : default;
    public T Get(T defaultValue) => hasValue ? value : defaultValue;

    public T UnsafeGet() => hasValue ? value : throw new InvalidOperationException("Tried to get value from Optional, but there was no value");
}
