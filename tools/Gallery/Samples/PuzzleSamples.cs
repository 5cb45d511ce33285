using Dravik.Levels.Flow;
using Dravik.Meta.Modes;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Tools.Gallery;

static class PuzzleSamples
{
    static Sample FirstLesson => new() { Level = 1, Coins = 0 };

    static Sample SecondLesson => new() { Level = 2, Coins = 0 };

    static Sample ZoomHint => new() { Level = 8 };

    static Sample TapColors => new()
    {
        Level = 9,
        Config = { ["ColorizeBlockOnTap.BlockColoringEnabled"] = true, ["ColorizeBlockOnTap.ColorizeBumpChain"] = true },
        Before = TapTheNearest,
        Seconds = 0.15f,
    };

    static Sample RocketBlocks => new()
    {
        Level = 9,
        Before = visit =>
        {
            var rockets = new BlockModelContainer { Models = [new("Rocket", BlockType.Fwd1X1, Assets.Find("Rocket block")!)], ColorSets = PlainBlocks.Models.ColorSets };
            foreach (var block in visit.Game.GetGroup(BlockService.BlockMatcher))
                ((BlockView)block.view.Value).Visuals.UpdateModel(rockets, BlockType.Fwd1X1, new(0.7f), Quaternion.Identity, 0, 0);
            Assets.Find("Rocket glow")!.Instantiate();
            visit.Frames(2);
            TapTheNearest(visit);
        },
        Seconds = 0.2f,
    };

    /// <summary>Each layer is opened a little less than the one around it.</summary>
    static Sample Layers => new()
    {
        Before = visit =>
        {
            LevelService.CleanUp();
            visit.Game.ReplaceEndlessLevelSize(new(6, 6, 6));
            for (var layer = 0; layer < 3; layer++)
                foreach (var cell in EndlessService.GetVector3IntsLayerBlockPositions(new(6, 6, 6)).Where(cell => cell.Y - cell.Z < 1 + 2 * layer))
                    EndlessService.CreateEndlessBlock(visit.Game, new() { Position = cell, BlockType = BlockType.Fwd1X1 }, layer);
            EndlessService.ShowLayers(visit.Contexts);
        },
    };

    static void TapTheNearest(Visit visit)
    {
        var eye = visit.Game.camera.Value.Transform.Position;
        foreach (var block in visit.Game.GetGroup(BlockService.BlockMatcher).OrderBy(block => Vector3.Distance(block.orientation.Position, eye)).Take(5).ToArray())
            if (block.GetWorldMoveDirections().First() is var way && !BlockService.TryMove(visit.Contexts, block, way, bumpOnFail: true)) block.ReplaceInvalidMove(way);
    }
}
