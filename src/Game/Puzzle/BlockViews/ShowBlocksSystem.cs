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

    public void Execute()
    {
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
        }
    }

    void Sort()
    {
        var middle = contexts.game.hasLevelBounds ? contexts.game.levelBounds.Value.Center : default;
        foreach (var block in waiting.OrderByDescending(block => Vector3.DistanceSquared(block.orientation.Position, middle))) order.Push(block);
    }
}
