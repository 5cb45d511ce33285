using Dravik.Engine.Logging;
using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels.Generators;

/// <summary>
/// Draws kinds of any size and way of moving, up to a number of blocks. Its tests let blocks slide part of the way,
/// so a level may need another check.
/// </summary>
public static class DravikLevelGenerator
{
    public static LevelDataContainer GetRandomLevel(
        Bounds bounds, IReadOnlyList<BlockType> randomBlockPool, int maxBlockCount, RandomService random, bool checkSolvable, bool fillCenter, out int tries) =>
        GetRandomLevel(LevelGeneratorUtils.AvailableCells(bounds, fillCenter), randomBlockPool, maxBlockCount, random, checkSolvable, out tries);

    /// <param name="checkSolvable">Without it the quick test has to do.</param>
    public static LevelDataContainer GetRandomLevel(
        IReadOnlyList<Vector3Int> availableCells, IReadOnlyList<BlockType> randomBlockPool, int maxBlockCount, RandomService random, bool checkSolvable, out int tries)
    {
        Log.Info("using Fwd Solver");
        var quickly = !checkSolvable || DravikLevelSolver.MovesForwardOnly(randomBlockPool);
        return random.FillUpTo(maxBlockCount, availableCells, randomBlockPool, block => [.. BlockService.GetWorldVolume(block)],
            placed => quickly ? DravikLevelSolver.IsSolvableFwdOnly(placed) : DravikLevelSolver.IsSolvable([.. placed], true), out tries);
    }
}
