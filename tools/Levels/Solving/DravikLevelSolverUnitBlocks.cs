namespace Dravik.Tools.Levels.Solving;

/// <summary>The quick test for levels in which each block takes one cell.</summary>
public static class DravikLevelSolverUnitBlocks
{
    public static bool IsSolvableFwdOnly(IEnumerable<BlockData> blockLevel) => ForwardTest.SlidingUnits.CanBeCleared(blockLevel);
}
