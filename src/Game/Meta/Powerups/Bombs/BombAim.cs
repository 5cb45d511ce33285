using Dravik.Engine.Drawing;
using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.Powerups.Bombs;

/// <summary>The curves on which a bomb flies from where it is held.</summary>
sealed class BombAim(Contexts contexts, Vector3 start)
{
    /// <summary>How far a flick goes that has no block to hit.</summary>
    const float Reach = 20;

    readonly DravikBombConfig config = contexts.config.dravikBomb;
    readonly Camera camera = contexts.game.camera.Value;
    readonly Vector3[] blocks = [.. contexts.game.GetGroup(BlockService.BlockMatcher).Select(block => BlockService.GetWorldPosition(contexts.game, block))];

    public ThrowData AtAnyBlock()
    {
        var target = blocks.Length == 0 ? contexts.game.levelBounds.Value.Center : RandomService.Game.Element(blocks);
        var curve = config.ThrowCurvePositionFactor;
        var bend = Vector3.Lerp(start, target, Math.Clamp(curve.X, 0, 1)) + camera.Transform.Up * curve.Y * Vector3.Distance(start, target);
        return new(start, bend, target, config.ThrowDuration);
    }

    /// <summary>At the block that lies nearest to where a flick between two points of the screen leads.</summary>
    public ThrowData Along(Vector2 from, Vector2 to)
    {
        var ray = camera.ScreenPointToRay(from + (to - from) * (config.ThrowIntensity + 1));
        var target = blocks.Length == 0
            ? camera.ScreenPointToRay(from).At(Reach)
            : blocks.MinBy(block => Vector3.Cross(ray.Direction, block - ray.Origin).Length());
        return new(start, ray.At(config.ThrowCurvePositionFactor.X * Vector3.Distance(camera.Transform.Position, target)), target, config.ThrowDuration);
    }
}
