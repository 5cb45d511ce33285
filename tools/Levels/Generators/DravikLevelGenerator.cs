using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels.Generators;

/// <summary>
/// Draws kinds of any size and way of moving, up to a number of blocks. Its tests let blocks slide part of the way,
/// so a level may need another check.
/// </summary>
public sealed class DravikLevelGenerator(
    IReadOnlyList<BlockType> blockTypes, RandomService random, bool ensureSolvable, int maxBlockCount = 0) : ILevelGenerator
{
    readonly IReadOnlyList<BlockType> blockTypes = Draws.CheckPool(blockTypes);

    public LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions)
    {
        var quickly = !ensureSolvable || DravikLevelSolver.MovesForwardOnly(blockTypes);
        var free = positions.ToList();
        var placed = new List<BlockData>();
        for (var tries = 0; tries < Draws.MaximumTries && free.Count > 0 && (maxBlockCount < 1 || placed.Count < maxBlockCount); tries++)
        {
            var kind = random.Element(blockTypes);
            var block = random.Block(random.Element(free), kind);
            var cells = BlockService.GetWorldVolume(block).ToList();
            if (cells.Count > 1 && !cells.TrueForAll(free.Contains)) continue;

            placed.Add(block);
            if (quickly ? DravikLevelSolver.IsSolvableFwdOnly(placed) : IsSolvable(placed))
            {
                cells.ForEach(cell => free.Remove(cell));
                tries = -1;
            }
            else placed.RemoveAt(placed.Count - 1);
        }
        return new([.. placed]);
    }

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => DravikLevelSolver.IsSolvable([.. blocks], true);
}
