/*
 * Finds the nodes around a root by a breadth-first search over neighbours that the caller
 * supplies, as a flat list or grouped by distance.
 */
namespace Dravik.Util.Collections;

public readonly record struct DepthDistanceElement<TElement>(TElement Element, int Distance);

public static class GraphTraversalCalculator
{
    /// <summary>What can be reached in at most so many steps, the nearest first, each with its shortest distance.</summary>
    public static List<DepthDistanceElement<T>> GetNodesWithinDistance<T>(T root, int maxDistance, Func<T, IEnumerable<T>> neighboursOf, bool includeRoot)
    {
        if (maxDistance < 0) return [];
        // Result and work queue in one: the loop reads on while neighbours are added at the end.
        // Distances never fall along the list, so the loop can stop at the first node at the
        // limit.
        List<DepthDistanceElement<T>> reached = [new(root, 0)];
        HashSet<T> seen = [root];
        for (var i = 0; i < reached.Count && reached[i].Distance < maxDistance; i++)
            foreach (var neighbour in neighboursOf(reached[i].Element))
                if (seen.Add(neighbour)) reached.Add(new(neighbour, reached[i].Distance + 1));
        if (!includeRoot) reached.RemoveAt(0);
        return reached;
    }

    /// <summary>
    /// GroupBy keeps the order of first appearance, so the nearest group comes first; without the
    /// root that is distance 1.
    /// </summary>
    public static IEnumerable<IEnumerable<T>> GetNodesWithinDistanceEnumeratedByDistance<T>(
        T root, int maxDistance, Func<T, IEnumerable<T>> neighboursOf, bool includeRoot) =>
        GetNodesWithinDistance(root, maxDistance, neighboursOf, includeRoot).GroupBy(node => node.Distance, node => node.Element);
}
