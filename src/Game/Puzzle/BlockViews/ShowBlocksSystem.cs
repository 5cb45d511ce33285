using System.Runtime;

namespace Dravik.Puzzle.BlockViews;

/// <summary>
/// Gives blocks their views, many of them over several frames, from the middle outwards. Those of a new level wait for the
/// camera and fly in; those that are added in play grow in their places.
/// </summary>
public sealed class ShowBlocksSystem(Contexts contexts) : IExecuteSystem
{
    const int BlocksPerFrame = 128;

    readonly Group<GameEntity> waiting = contexts.game.GetGroup(
        GameMatcher.BlockType.AllOf(GameMatcher.Orientation).NoneOf(GameMatcher.Asset, GameMatcher.View, GameMatcher.MovedOut, GameMatcher.Destroyed));

    /// <summary>The waiting blocks, the next one on top.</summary>
    readonly Stack<GameEntity> order = new();
    bool hasShown;

    public void Execute()
    {
        if (hasShown) TidyMemory();
        hasShown = false;
        if (waiting.Count == 0 || contexts.game.isCameraReset)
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
            hasShown |= block.isFadingIn;
        }
    }

    void Sort()
    {
        var middle = contexts.game.hasLevelBounds ? contexts.game.levelBounds.Value.Center : default;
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
