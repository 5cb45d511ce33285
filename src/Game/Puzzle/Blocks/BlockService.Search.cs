using Dravik.Engine.Physics;

namespace Dravik.Puzzle.Blocks;

public static partial class BlockService
{
    /// <summary>
    /// A random plain block that the player can see, for features that turn one into something special. It looks
    /// through a grid of points on the screen, which grows finer with each attempt: the more of a block is seen, the likelier it is.
    /// </summary>
    /// <param name="precision">The grid has twice as many steps on each axis.</param>
    public static GameEntity? FindBlockToReplace(
        Contexts contexts, int precision, int maxAttempts, IReadOnlyCollection<GameEntity>? excludeBlocks = null)
    {
        if (!contexts.game.hasCamera) return null;
        var camera = contexts.game.camera.Value;
        for (var steps = Math.Max(1, precision) * 2; maxAttempts > 0; maxAttempts--, steps += 2)
        {
            var seen = new List<GameEntity>();
            for (var x = 0; x <= steps; x++)
                for (var y = 0; y <= steps; y++)
                    if (Collisions.Raycast(camera.ViewportPointToRay(new Vector2(x, y) / steps), out var hit)
                        && FindBlock(hit) is { } block && block.IsPlainBlock()
                        && excludeBlocks?.Contains(block) != true)
                        seen.Add(block);
            if (seen.Count > 0) return RandomService.View.Element(seen);
        }
        return null;
    }

    /// <summary>For when none is to be seen.</summary>
    public static GameEntity? FindAnyPlainBlock(Contexts contexts) => contexts.game.GetGroup(BlockMatcher).FirstOrDefault(IsPlainBlock);
}
