using Dravik.Levels.Saves;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tests.Play;

static class LevelInPlay
{
    /// <summary>The blocks that are left, and the keys at hand, which lie free and far from the shape.</summary>
    public static BlockData[] Blocks =>
    [
        .. LevelStateSaveService.GetRemainingBlocks(GameHost.Contexts),
        .. Enumerable.Range(100, BlockService.GetKeyCount(GameHost.Contexts))
            .Select(place => new BlockData { BlockType = BlockType.KeyBlock1x1, Position = new(place, 100, 100) }),
    ];
}
