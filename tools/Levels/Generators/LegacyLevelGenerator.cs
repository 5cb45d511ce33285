/*
 * Wraps the static generator as an ILevelGenerator, with its pool, random source and solvability
 * choice fixed at construction. Without ensureSolvable the blocks still have to pass the quick
 * test.
 */
using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels.Generators;

/// <summary><see cref="DravikLevelGenerator"/> for whoever needs a generator to hand around.</summary>
public sealed class LegacyLevelGenerator(IReadOnlyList<BlockType> blockTypes, RandomService random, bool ensureSolvable) : ILevelGenerator
{
    const int MaxBlockCount = 5000;

    /// <summary>
    /// Checked here, so that a bad pool throws on construction and not in Generate.
    /// </summary>
    readonly IReadOnlyList<BlockType> blockTypes = Draws.CheckPool(blockTypes);

    public LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions) =>
        DravikLevelGenerator.GetRandomLevel(positions, blockTypes, MaxBlockCount, random, ensureSolvable, out _);

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => DravikLevelSolver.IsSolvable([.. blocks], true);
}
