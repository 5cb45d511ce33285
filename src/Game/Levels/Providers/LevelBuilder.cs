using Dravik.Levels.Saves;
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
            // A stopped slide takes every block of a built level back, whatever its kind.
            CreateBlock(contexts, block).isReturningToOrigin = true;
            (min, max) = (Vector3Int.Min(min, block.Position), Vector3Int.Max(max, block.Position));
        }
        CameraService.Reset(contexts);
        game.ReplacePowerUpsUsed(0);
        game.ReplaceLevelDimensions(min, max);
        game.ReplaceLevelMechanicsTrackingData(FindMechanics(blocks));
    }

    public static void CreateLevelFromSavedState(Contexts contexts, LevelStateSave save) => CreateLevelFromLevelData(contexts, save.RemainingBlocks);

    /// <summary>Also for a running level, where it grows in its place.</summary>
    public static GameEntity CreateBlock(Contexts contexts, BlockData data) => BlockService.CreateBlock(contexts.game, data);

    static string FindMechanics(IReadOnlyList<BlockData> blocks) =>
        blocks.Any(block => block.BlockType.IsLinkedBlock()) ? "linked_blocks"
        : blocks.Any(block => block.BlockType == BlockType.RotateBlock1x1) ? "rotate_blocks"
        : blocks.Any(block => block.BlockType == BlockType.KeyBlock1x1) ? "locked_blocks"
        : "default";
}
