using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.Visitors;

/// <summary>Values by type. The exact type comes first, else the base class or interface that was added first.</summary>
public sealed class ByAssignableTypeStore<T>
{
    readonly OrderedDictionary<Type, T> values = [];

    /// <summary>Exactly this type. A second value takes the place of the first.</summary>
    public T this[Type key] { get => values[key]; set => values[key] = value; }

    public bool TryGetAction(Type type, [MaybeNullWhen(false)] out T value) =>
        values.TryGetValue(type, out value) || TryGetAssignableKeyType(type, out var key) && values.TryGetValue(key, out value);

    public bool TryGetAssignableKeyType(Type type, [MaybeNullWhen(false)] out Type key) => values.Keys.TryGetFirst(type.IsAssignableTo, out key);
}
