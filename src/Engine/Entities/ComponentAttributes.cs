namespace Dravik.Engine.Entities;

/// <summary>Base of the attributes that name the context of a component.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface)]
public abstract class ContextAttribute : Attribute;

/// <summary>At most one entity of the context carries the component; the context has members for it.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface)]
public sealed class SingleInstanceAttribute : Attribute;

/// <summary>The flag reads <c>areAdsBlocked</c>, not <c>isAdsBlocked</c>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FlagPrefixAttribute(string prefix) : Attribute
{
    public string Prefix { get; } = prefix;
}

/// <summary>
/// On a class or interface that is no component: the generator makes the component of this name
/// (<c>"SceneConfig"</c>) around it, with one field <c>value</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface)]
public sealed class ComponentNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

public enum Change
{
    Added,
    Removed,
}

/// <summary>Listeners on the entity itself hear of the change: <c>IMoveListener.OnMove</c>.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface, AllowMultiple = true)]
public sealed class SelfEventAttribute(Change change = Change.Added, int priority = 0) : Attribute
{
    public Change Change { get; } = change;
    public int Priority { get; } = priority;
}

/// <summary>Every listener of the context hears of the change: <c>IAnyMoveListener.OnAnyMove</c>.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface, AllowMultiple = true)]
public sealed class AnyEventAttribute(Change change = Change.Added, int priority = 0) : Attribute
{
    public Change Change { get; } = change;
    public int Priority { get; } = priority;
}

/// <summary>The frame's cleanup destroys every entity that carries the component.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DestroyAfterFrameAttribute : Attribute;

/// <summary>The frame's cleanup takes the component off every entity that carries it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RemoveAfterFrameAttribute : Attribute;

/// <summary>The context looks entities up by this field. Unique: one entity for a key, else a set.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class IndexedAttribute : Attribute
{
    public bool Unique { get; init; }
}
