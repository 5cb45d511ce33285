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
