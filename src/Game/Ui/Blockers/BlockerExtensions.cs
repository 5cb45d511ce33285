/*
 * Changes the sets of blockers in place and then replaces the component with the same set, which
 * is how listeners hear of it. The two game sets are replaced only if Change reports a difference.
 */
namespace Dravik.Ui.Blockers;

/// <summary>Each owner hides and shows for itself: what it blocks comes back when no owner is left.</summary>
public static class BlockerExtensions
{
    public static void BlockGameUi(this GameContext context, object owner, bool block)
    {
        var owners = context.gameUiBlockers.Value;
        if (Change(owners, owner, block)) context.ReplaceGameUiBlockers(owners);
    }

    public static void BlockDefaultGameUi(this GameContext context, object owner, bool block)
    {
        var owners = context.defaultGameUiBlockers.Value;
        if (Change(owners, owner, block)) context.ReplaceDefaultGameUiBlockers(owners);
    }

    public static void BlockSplashScreen(this AppContext context, SplashScreenBlockerReason reason, bool block)
    {
        var reasons = context.splashScreenBlockers.Value;
        Change(reasons, reason, block);
        context.ReplaceSplashScreenBlockers(reasons);
    }

    /// <summary>
    /// Hiding twice with one owner returns false the second time, and a single show then undoes
    /// both.
    /// </summary>
    static bool Change<T>(HashSet<T> set, T item, bool isIn) => isIn ? set.Add(item) : set.Remove(item);
}
