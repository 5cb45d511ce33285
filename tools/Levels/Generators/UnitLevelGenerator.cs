/*
 * Fills cells through Draws.FillUpTo, counting each block as its own position only and testing
 * with the solver for unit blocks. The overload with bounds first turns them into cells.
 */
using Dravik.Engine.Logging;
using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels.Generators;

/// <summary>Draws kinds of one cell, up to a number of blocks. Quicker than <see cref="DravikLevelGenerator"/>.</summary>
public static class UnitLevelGenerator
{
    public static LevelDataContainer GetRandomLevel(
        Bounds bounds, IReadOnlyList<BlockType> randomBlockPool, int maxBlockCount, RandomService random, bool checkSolvable, bool fillCenter, out int tries) =>
        GetRandomLevel(LevelGeneratorUtils.AvailableCells(bounds, fillCenter), randomBlockPool, maxBlockCount, random, checkSolvable, out tries);

    /// <summary>
    /// The pool must hold kinds of one cell, as further cells of a block would go unnoticed. A
    /// maxBlockCount below 1 sets no limit. Without checkSolvable each draw stays, so tries ends at
    /// 1, or at 0 if there were no cells.
    /// </summary>
    public static LevelDataContainer GetRandomLevel(
        IReadOnlyList<Vector3Int> availableCells, IReadOnlyList<BlockType> randomBlockPool, int maxBlockCount, RandomService random, bool checkSolvable, out int tries)
    {
        Log.Info("using Unit level generator");
        return random.FillUpTo(maxBlockCount, availableCells, randomBlockPool, block => [block.Position],
            placed => !checkSolvable || DravikLevelSolverUnitBlocks.IsSolvableFwdOnly(placed), out tries);
    }
}
