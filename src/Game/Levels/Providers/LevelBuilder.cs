using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.CameraRig;

namespace Dravik.Levels.Providers;

/// <summary>Puts the blocks of a level into the world.</summary>
public static class LevelBuilder
{
    public static void CreateLevelFromLevelData(Contexts contexts, IReadOnlyList<BlockData> blocks)
    {
        var game = contexts.game;
        var (min, max) = (new Vector3Int(int.MaxValue, int.MaxValue, int.MaxValue), new Vector3Int(int.MinValue, int.MinValue, int.MinValue));
        foreach (var block in blocks)
        {
            CreateBlock(contexts, block);
            (min, max) = (Vector3Int.Min(min, block.Position), Vector3Int.Max(max, block.Position));
        }
        CameraService.Reset(contexts);
        game.ReplacePowerUpsUsed(0);
        game.ReplaceLevelDimensions(min, max);
        game.ReplaceLevelMechanicsTrackingData(FindMechanics(blocks));
    }

    /// <summary>A stopped slide takes every block of a built level back, whatever its kind.</summary>
    public static GameEntity CreateBlock(Contexts contexts, BlockData data)
    {
        var block = BlockService.CreateBlock(contexts.game, data);
        block.isReturningToOrigin = true;
        return block;
    }

    static string FindMechanics(IReadOnlyList<BlockData> blocks) =>
        blocks.Any(block => block.BlockType.IsLinkedBlock()) ? "linked_blocks"
        : blocks.Any(block => block.BlockType == BlockType.RotateBlock1x1) ? "rotate_blocks"
        : blocks.Any(block => block.BlockType == BlockType.KeyBlock1x1) ? "locked_blocks"
        : "default";
}
