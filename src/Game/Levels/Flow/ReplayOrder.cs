namespace Dravik.Levels.Flow;

/// <summary>
/// Which level of the set is played once the player has been through it. The upper levels come back pass by pass, each
/// once a pass; the pass is the seed, so the order is the same on every machine and after every start.
/// </summary>
public static class ReplayOrder
{
    static readonly PerRun<Dictionary<(int Pass, int First, int Count, int Groups), int[]>> orders = new(() => []);

    /// <param name="removed">So many of the first levels don't come back.</param>
    /// <param name="groups">Into so many stretches a pass is cut; a level never leaves its own. 0 keeps the order of the set.</param>
    public static int GetLevelIndex(int level, int levelCount, int removed, int groups)
    {
        if (level < levelCount) return level;
        var repeating = levelCount - removed;
        var (pass, place) = Math.DivRem(level - levelCount, repeating);
        var key = (pass + 1, removed, repeating, groups);
        if (!orders.Value.TryGetValue(key, out var order)) orders.Value[key] = order = [.. Shuffle(pass + 1, removed, repeating, groups)];
        return order[place];
    }

    static IEnumerable<int> Shuffle(int pass, int first, int count, int groups)
    {
        var random = new RandomService(pass);
        foreach (var stretch in Enumerable.Range(first, count).Chunk(groups == 0 ? 1 : Math.Max(1, count / groups)))
        {
            stretch.Shuffle(random);
            foreach (var level in stretch) yield return level;
        }
    }
}
