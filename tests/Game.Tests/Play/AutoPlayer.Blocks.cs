using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Engine.Maths;
using Dravik.Engine.Physics;
using Dravik.Engine.Ui;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Meta.Modes;
using Dravik.Ui.Views;
using Dravik.Util.Geometry;

namespace Dravik.Tests.Play;

// Which block can leave, and where on the screen it is touched.
sealed partial class AutoPlayer
{
    static readonly Key[] arrows = [Key.Left, Key.Right, Key.Up, Key.Down];

    /// <summary>A place on the screen where a tap or a swipe takes a block out, or at least changes something.</summary>
    (GameEntity Block, Vector2 Point, Vector2 Drag)? FindMove()
    {
        // Of nested layers the outermost is played: no other can be in its way.
        var occupied = Game.isChallengeEndless ? BlockService.GetOccupied(GameHost.Contexts, layer: 0) : BlockService.GetOccupied(GameHost.Contexts);
        var blocks = Game.GetGroup(BlockService.BlockMatcher).Where(block => block is not { hasEndlessLayer: true, endlessLayer.Value: > 0 }).ToArray();
        random.Shuffle(blocks);
        foreach (var block in Game.isColorModeActive && fruitless < 8 ? ColorPlay.Solution() : blocks)
        {
            if (WayOut(block, occupied) is { } way && FindPoint(block, way) is { } point)
                return (block, point, block.GetWorldMoveDirections().Count() > 1 ? OnScreen(way) * 60 : default);
        }
        return null;
    }

    /// <summary>The way on which the block leaves, if there is any. One that is collected needs none.</summary>
    public static Vector3Int? WayOut(GameEntity block, HashSet<Vector3Int> occupied)
    {
        if (block.hasMemoryStep && block.memoryStep.Value != Game.nextMemoryStep.Value) return null;
        if (block.IsKeyholeBlock()) return Game.blockKeyCount.Value > 0 ? default(Vector3Int) : null;
        if (block.IsKeyBlock() || block.IsCoinBlock() || block.IsGoldenBlock() || block.IsTokenBlock() || block.isCovered) return default(Vector3Int);
        var cells = block.GetWorldVolume().ToArray();
        var ways = block.IsRotateBlock()
            ? BlockService.GetPerpendicularAxes(Vector3Int.Round(block.orientation.Rotation.Rotate(Vector3.UnitX)))
            : block.GetWorldMoveDirections();
        foreach (var way in ways)
        {
            if (BlockService.GetMaximumMoveDistance(cells, way, BlockService.MoveOutThreshold, occupied) == BlockService.MoveOutThreshold) return way;
        }
        return null;
    }

    Vector2? FindPoint(GameEntity block, Vector3Int way)
    {
        var camera = Game.camera.Value;
        if (block.GetWorldMoveDirections().Count() > 1 && camera.Transform.Forward.AngleTo(way) is <= 30 or >= 150) return null;
        // Which side of a turning block is touched makes a difference.
        var sides = BlockService.Directions.ToArray();
        random.Shuffle(sides);
        foreach (var cell in block.GetWorldVolume())
            foreach (var side in sides)
            {
                var seen = camera.WorldToScreenPoint(cell + (Vector3)side * 0.45f);
                var point = new Vector2(seen.X, seen.Y);
                if (Interface.HitTest(point) == null && Collisions.Raycast(camera.ScreenPointToRay(point), out var hit)
                    && Touched(hit) == block && Vector3.Dot(hit.Normal, side) > 0.5f) return point;
            }
        return null;
    }

    /// <summary>A key for the chests is tapped in place of its block.</summary>
    static GameEntity? Touched(RayHit hit) =>
        hit.SceneObject.GetInParents<EngineView>()?.LinkedEntity is { hasCoveredBlock: true } key ? key.coveredBlock.Value : BlockService.FindBlock(hit);

    static Vector2 OnScreen(Vector3Int way)
    {
        var local = Game.camera.Value.Transform.DirectionToLocal(way);
        return Vector2.Normalize(new(local.X, local.Y));
    }

    void Tap(GameEntity block, Vector2 point, Vector2 drag)
    {
        if (drag == default) Note($"taps {block.blockType.Value}", () => game.Click(point));
        else Note($"swipes {block.blockType.Value}", () => Drag(point, point + drag, PointerButton.Left));
        game.Frames(random.Next(3));
        fruitless = 0;
    }

    void LookElsewhere()
    {
        var arrow = arrows[random.Next(arrows.Length)];
        Note($"turns with {arrow}", () =>
        {
            game.Host.HoldKey(arrow);
            game.Frames(random.Next(10, 60));
            game.Host.ReleaseKey(arrow);
            game.Frames();
        });
        if (++fruitless % 8 == 0) Note("zooms out", () => { game.Host.MovePointer(Middle); game.Host.Turn(-20); game.Frames(60); });
    }

    /// <summary>The blocks that are left, and which way they could go.</summary>
    public static string Describe()
    {
        var occupied = BlockService.GetOccupied(GameHost.Contexts);
        return string.Join("\n", Game.GetGroup(BlockService.BlockMatcher).Select(block =>
            $"{block.blockType.Value} at {block.orientation.Position} points {string.Join(" ", block.GetWorldMoveDirections())} leaves {WayOut(block, occupied)}"));
    }
}
