namespace Dravik.Util.Conditions;

/// <summary>A question asked anew each time.</summary>
public interface ICondition
{
    bool IsMet();
}

public interface ICondition<in T>
{
    bool IsMet(T arg);
}

public sealed class AlwaysMetCondition : ICondition
{
    public static readonly AlwaysMetCondition Instance = new();

    public bool IsMet() => true;
}

/// <summary>Met when all are, asked in order up to the first that isn't. Conditions added to the list later count.</summary>
public sealed class AndCondition<T>(IReadOnlyCollection<ICondition<T>> conditions) : ICondition<T>
{
    public bool IsMet(T arg) => conditions.All(condition => condition.IsMet(arg));
}

/// <inheritdoc cref="AndCondition{T}"/>
public sealed class AndCondition(IReadOnlyCollection<ICondition> conditions) : ICondition
{
    public bool IsMet() => conditions.All(condition => condition.IsMet());
}

/// <summary>Met when one is, asked in order up to that one.</summary>
public sealed class OrCondition(IReadOnlyCollection<ICondition> conditions) : ICondition
{
    public bool IsMet() => conditions.Any(condition => condition.IsMet());
}

public sealed class InvertCondition(ICondition condition) : ICondition
{
    public bool IsMet() => !condition.IsMet();
}

public sealed class CallbackCondition(Func<bool> callback) : ICondition
{
    public bool IsMet() => callback();
}
