/*
 * Takes a snapshot of countable things as numbers by name. Leeway uses the same names as Take, so
 * that the growth between two snapshots can be held against it entry by entry; a count added to
 * one belongs in the other too.
 */
using Dravik.Engine.Entities;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Tests.Play;

/// <summary>Counts all that could pile up in a running game.</summary>
static class Census
{
    /// <summary>What a screen that is opened for the first time, or a larger level, may add for good.</summary>
    public static Dictionary<string, long> Leeway => new()
    {
        ["entities"] = 60,
        ["listeners"] = 600,
        ["scene objects"] = 4000,
        ["shown objects"] = 300,
        ["tweens"] = 10,
        ["routines"] = 2,
        ["kilobytes"] = 8000,
    };

    public static Dictionary<string, long> Take()
    {
        var contexts = GameHost.Contexts;
        // Block entities are left out, and with them their listeners, since both counts below use
        // this list.
        Entity[] entities =
        [
            .. contexts.game.GetEntities().Where(entity => !entity.hasBlockType), .. contexts.app.GetEntities(), .. contexts.audio.GetEntities(), .. contexts.input.GetEntities(),
            .. contexts.gameState.GetEntities(), .. contexts.config.GetEntities(), .. contexts.battlePass.GetEntities(),
        ];
        // For shown objects the walk stops at an inactive object and skips all below it. Memory is
        // measured after a forced collection, so garbage doesn't count; the shift turns 2097152
        // bytes into 2048.
        return new()
        {
            ["entities"] = entities.Length,
            ["listeners"] = entities.Sum(ListenersOf),
            ["scene objects"] = World.Roots.Sum(root => Count(root, withHidden: true)),
            ["shown objects"] = World.Roots.Sum(root => Count(root, withHidden: false)),
            ["tweens"] = Tweens.Count,
            ["routines"] = Routines.Count,
            ["kilobytes"] = GC.GetTotalMemory(forceFullCollection: true) >> 10,
        };
    }

    /// <summary>
    /// Recognised by reflection: the component's type name must end in ListenerComponent and its
    /// public field "value" must hold an array. An array of three adds 3, anything else 0.
    /// </summary>
    static int ListenersOf(Entity entity) => entity.GetComponents().Sum(component => component.GetType().GetField("value")?.GetValue(component) is Array listeners
        && component.GetType().Name.EndsWith("ListenerComponent", StringComparison.Ordinal) ? listeners.Length : 0);

    /// <summary>Without the blocks, whose number goes with the level.</summary>
    static int Count(Transform place, bool withHidden) => place.SceneObject.Get<BlockView>() != null || !(withHidden || place.SceneObject.ActiveSelf)
        ? 0
        : 1 + place.Children.Sum(child => Count(child, withHidden));
}
