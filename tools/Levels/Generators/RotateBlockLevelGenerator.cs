using Dravik.Tools.Levels.Solving;
using Dravik.Util.Collections;

namespace Dravik.Tools.Levels.Generators;

/// <summary>
/// A tenth of the blocks can be turned. The test, a full search, never turns one; so a level passes that needs no
/// turning. Slow on more than a handful of cells.
/// </summary>
public sealed class RotateBlockLevelGenerator(RandomService random, bool ensureSolvable) : ILevelGenerator
{
    static readonly BlockType[] plainBlockTypes = [BlockType.Fwd1X1];

    public LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions)
    {
        var cells = positions.ToList();
        cells.Shuffle(random);
        var turning = (int)(cells.Count * 0.1f);

        var placed = new List<BlockData>();
        for (var tries = 0; placed.Count < cells.Count && tries < Draws.MaximumTries; tries++)
        {
            var kind = placed.Count < turning ? BlockType.RotateBlock1x1 : random.Element(plainBlockTypes);
            placed.Add(random.Block(cells[placed.Count], kind));
            if (!ensureSolvable || IsSolvable(placed)) tries = -1;
            else placed.RemoveAt(placed.Count - 1);
        }
        return new([.. placed]);
    }

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => DravikLevelSolver.IsSolvable([.. blocks], false);

    /// <summary>One of its two sides is free for a tap.</summary>
    public static bool BlockCanBeRotated(BlockData block, IEnumerable<BlockData> blocks)
    {
        var side = Vector3Int.Round(block.Rotation.Rotate(Vector3.UnitX));
        var taken = blocks.SelectMany(BlockService.GetWorldVolume).ToHashSet();
        return !taken.Contains(block.Position + side) || !taken.Contains(block.Position - side);
    }

    public static IEnumerable<Vector3Int> GetBlockLocalMoveDirections(BlockData block, IEnumerable<BlockData> blocks) =>
        block.BlockType == BlockType.RotateBlock1x1 && !BlockCanBeRotated(block, blocks) ? [Vector3Int.Forward] : [.. block.BlockType.GetLocalMoveDirections()];

    public static IEnumerable<Vector3Int> GetBlockWorldMoveDirections(BlockData block, IEnumerable<BlockData> blocks) =>
        GetBlockLocalMoveDirections(block, blocks).Select(direction => Vector3Int.Round(block.Rotation.Rotate(direction)));
}
