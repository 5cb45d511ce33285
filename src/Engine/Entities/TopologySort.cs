/*
 * Orders elements by a depth-first walk: Visit goes down into what an element depends on and
 * appends the element only afterwards, while a cycle ends the walk with an exception that prints
 * the path.
 */
namespace Dravik.Engine.Entities;

public static class TopologySort
{
    /// <summary>
    /// Puts dependencies first. An element moves ahead of its place only when an earlier one depends on it;
    /// all others keep their order.
    /// </summary>
    public static T[] GetOrder<T>(IReadOnlyCollection<T> collection, Func<T, IEnumerable<T>?> dependencySelector, bool includeDependencies = true)
        where T : notnull
    {
        var stack = new Stack<T>();
        var finished = new HashSet<T>();
        var wanted = includeDependencies ? null : new HashSet<T>(collection);
        var order = new List<T>();
        foreach (var element in collection)
            Visit(element);
        return [.. order];

        void Visit(T element)
        {
            if (finished.Contains(element))
                return;
            // The stack holds just the path from the starting element to here, so a second meeting
            // is a cycle: with A needing B and B needing A, the second visit of A throws.
            if (stack.Contains(element))
                throw RecursiveDependencyException.Create(element, stack);
            stack.Push(element);
            foreach (var dependency in dependencySelector(element) ?? [])
                Visit(dependency);
            stack.Pop();
            finished.Add(element);
            // Dependencies from outside the collection are walked all the same, so that the order
            // through them holds, but they are left out here.
            if (wanted?.Contains(element) ?? true)
                order.Add(element);
        }
    }
}

public sealed class RecursiveDependencyException(string message) : Exception(message)
{
    internal static RecursiveDependencyException Create<T>(T element, IEnumerable<T> stack) where T : notnull
    {
        var lines = stack.Select((entry, i) => $"\n{new string(' ', i)} ↳ {entry}{(entry.Equals(element) ? " <<<" : "")}");
        return new($"Dependency Recursion found: {element} \n\nStack:\n{element} <<< {string.Concat(lines)}");
    }
}
