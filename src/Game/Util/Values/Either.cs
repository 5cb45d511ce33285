/*
 * Keeps a reference of one of two types in two fields, and a null check on each tells which side
 * is held. A constructor fills one field and leaves the other null, so both are never set.
 */
using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.Values;

/// <summary>One of two things. Made of null it is neither.</summary>
public readonly struct Either<TFirst, TSecond> where TFirst : class where TSecond : class
{
    readonly TFirst? first;
    readonly TSecond? second;

    public Either(TFirst? first) => this.first = first;
    public Either(TSecond? second) => this.second = second;

    public bool HasFirst => first != null;
    public bool HasSecond => second != null;

    public static Either<TFirst, TSecond> Of(TFirst? first) => new(first);
    public static Either<TFirst, TSecond> Of(TSecond? second) => new(second);

    public static implicit operator Either<TFirst, TSecond>(TFirst? first) => new(first);
    public static implicit operator Either<TFirst, TSecond>(TSecond? second) => new(second);

    /// <summary>
    /// On false the out value is null, also when the other side is held.
    /// </summary>
    public bool TryGetFirst([NotNullWhen(true)] out TFirst? value) => (value = first) != null;
    public bool TryGetSecond([NotNullWhen(true)] out TSecond? value) => (value = second) != null;

    /// <summary>
    /// Throws if this side is null, even though the other may be held, so check HasFirst or
    /// TryGetFirst before.
    /// </summary>
    public TFirst UnsafeGetFirst() => first ?? throw Missing("first");
    public TSecond UnsafeGetSecond() => second ?? throw Missing("second");

    static InvalidOperationException Missing(string side) => new($"Tried to get {side} value from Either, but there was no value");
}
