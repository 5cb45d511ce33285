using System.Diagnostics.CodeAnalysis;
using Dravik.Util.Values;

namespace Dravik.Util.Visitors;

/// <summary>
/// Makes something of an object according to its type. A handler for its exact type comes first, else the one added
/// first for a base class or an interface. Null has no handler.
/// </summary>
public sealed class FuncDynamicVisitor<TObj, TArg, TResult> where TObj : notnull
{
    readonly ByAssignableTypeStore<Func<TObj, TArg, TResult>> handlers = new();

    public void Add<TConcrete>(Func<TConcrete, TArg, TResult> handler) where TConcrete : TObj =>
        handlers[typeof(TConcrete)] = (obj, arg) => handler((TConcrete)obj, arg);

    public bool TryExecute(TObj? obj, TArg arg, [MaybeNullWhen(false)] out TResult result)
    {
        result = default;
        if (obj == null || !handlers.TryGetAction(obj.GetType(), out var handler)) return false;
        result = handler(obj, arg);
        return true;
    }

    public TResult Execute(TObj obj, TArg arg) =>
        TryExecute(obj, arg, out var result) ? result : throw new InvalidOperationException($"Nothing handles {obj?.GetType().Name ?? "null"}.");
}

/// <inheritdoc cref="FuncDynamicVisitor{TObj, TArg, TResult}"/>
public sealed class FuncDynamicVisitor<TObj, TResult> where TObj : notnull
{
    readonly FuncDynamicVisitor<TObj, Nothing, TResult> visitor = new();

    public void Add<TConcrete>(Func<TConcrete, TResult> handler) where TConcrete : TObj => visitor.Add<TConcrete>((obj, _) => handler(obj));
    public bool TryExecute(TObj? obj, [MaybeNullWhen(false)] out TResult result) => visitor.TryExecute(obj, Nothing.Instance, out result);
    public TResult Execute(TObj obj) => visitor.Execute(obj, Nothing.Instance);
}

/// <summary>Does something with an object according to its type, by the same rule.</summary>
public sealed class ActionDynamicVisitor<TObj, TArg> where TObj : notnull
{
    readonly FuncDynamicVisitor<TObj, TArg, Nothing> visitor = new();

    public void Add<TConcrete>(Action<TConcrete, TArg> handler) where TConcrete : TObj => visitor.Add<TConcrete>((obj, arg) =>
    {
        handler(obj, arg);
        return Nothing.Instance;
    });

    public bool TryExecute(TObj? obj, TArg arg) => visitor.TryExecute(obj, arg, out _);
    public void Execute(TObj obj, TArg arg) => visitor.Execute(obj, arg);
}

/// <inheritdoc cref="ActionDynamicVisitor{TObj, TArg}"/>
public sealed class ActionDynamicVisitor<TObj> where TObj : notnull
{
    readonly ActionDynamicVisitor<TObj, Nothing> visitor = new();

    public void Add<TConcrete>(Action<TConcrete> handler) where TConcrete : TObj => visitor.Add<TConcrete>((obj, _) => handler(obj));
    public bool TryExecute(TObj? obj) => visitor.TryExecute(obj, Nothing.Instance);
    public void Execute(TObj obj) => visitor.Execute(obj, Nothing.Instance);
}
