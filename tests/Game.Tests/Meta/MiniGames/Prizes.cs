using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tests.Meta.MiniGames;

/// <summary>What a player does to get at the prizes among the blocks.</summary>
static class Prizes
{
    /// <summary>A point of the screen at which nothing hides the block or object.</summary>
    public static Vector2 PointOn(GameEntity thing)
    {
        var shown = thing.view.Value.sceneObject;
        float[] steps = [0, -0.25f, 0.25f, -0.48f, 0.48f];
        return (from x in steps from y in steps from z in steps select Camera.Main!.WorldToScreenPoint(shown.Transform.Position + new Vector3(x, y, z)).AsVector2())
            .First(point => BlockService.Raycast(GameHost.Contexts, point)?.SceneObject == shown);
    }
}
