using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.Visitors;

/// <summary>
/// Does something with an object according to its type. A handler for its exact type comes first, else the one added
/// first for a base class or an interface.
/// </summary>
public sealed class ActionDynamicVisitor<TObj, TArg> where TObj : notnull
{
    readonly HandlersByType<Action<TObj, TArg>> handlers = new();

    public void Add<TConcrete>(Action<TConcrete, TArg> handler) where TConcrete : TObj =>
        handlers.Set(typeof(TConcrete), (obj, arg) => handler((TConcrete)obj, arg));

    public bool TryExecute(TObj obj, TArg arg)
    {
        if (handlers.Find(obj.GetType()) is not { } handler) return false;
        handler(obj, arg);
        return true;
    }
}

/// <summary>Makes something of an object according to its type, by the same rule.</summary>
public sealed class FuncDynamicVisitor<TObj, TResult> where TObj : notnull
{
    readonly HandlersByType<Func<TObj, TResult>> handlers = new();

    public void Add<TConcrete>(Func<TConcrete, TResult> handler) where TConcrete : TObj =>
        handlers.Set(typeof(TConcrete), obj => handler((TConcrete)obj));

    public bool TryExecute(TObj obj, [MaybeNullWhen(false)] out TResult result)
    {
        var handler = handlers.Find(obj.GetType());
        result = handler == null ? default : handler(obj);
        return handler != null;
    }
}

sealed class HandlersByType<T> where T : Delegate
{
    readonly OrderedDictionary<Type, T> handlers = [];

    /// <summary>A second handler for a type takes the place of the first.</summary>
    public void Set(Type type, T handler) => handlers[type] = handler;

    public T? Find(Type type) =>
        handlers.GetValueOrDefault(type) ?? handlers.FirstOrDefault(pair => pair.Key.IsAssignableFrom(type)).Value;
}
