using System.Runtime;

namespace Dravik.Puzzle.BlockViews;

/// <summary>
/// Blocks get their views when they are to fly in: those of a large level over several frames, from the middle outwards.
/// </summary>
public sealed class ShowBlocksSystem(Contexts contexts) : IExecuteSystem
{
    const int BlocksPerFrame = 128;

    readonly Group<GameEntity> waiting = contexts.game.GetGroup(
        GameMatcher.BlockType.AllOf(GameMatcher.Orientation, GameMatcher.FadingIn).NoneOf(GameMatcher.Asset, GameMatcher.Destroyed));

    /// <summary>The waiting blocks, the next one on top.</summary>
    readonly Stack<GameEntity> order = new();
    bool hasShown;

    public void Execute()
    {
        if (hasShown) TidyMemory();
        hasShown = false;
        if (waiting.Count == 0)
        {
            order.Clear();
            return;
        }
        if (order.Count == 0) Sort();
        for (var shown = 0; shown < BlocksPerFrame && order.TryPop(out var block);)
        {
            // A level may have been left while it was shown.
            if (!waiting.Contains(block)) continue;
            block.AddAsset("BlockView");
            shown++;
            hasShown = true;
        }
    }

    void Sort()
    {
        var middle = contexts.game.levelBounds.Value.Center;
        foreach (var block in waiting.OrderByDescending(block => Vector3.DistanceSquared(block.orientation.Position, middle))) order.Push(block);
    }

    /// <summary>
    /// What was just built stays for the whole level. Left to the runtime, all of it moves to the old objects at once, in
    /// the middle of the play.
    /// </summary>
    static void TidyMemory()
    {
        var usual = GCSettings.LatencyMode;
        // Else the runtime may begin to go through all old objects beside the game, and the next frame would wait for that.
        GCSettings.LatencyMode = GCLatencyMode.LowLatency;
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);
        GCSettings.LatencyMode = usual;
    }
}
