using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels.Generators;

/// <summary>Fills every cell with a kind of the pool, and keeps only blocks with which all can still leave.</summary>
public sealed class DefaultLevelGenerator(IReadOnlyList<BlockType> blockTypes, RandomService random, bool ensureSolvable)
    : ILevelGenerator
{
    readonly IReadOnlyList<BlockType> blockTypes = Draws.CheckPool(blockTypes);

    public LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions)
    {
        var placed = new List<Piece>();
        random.Fill([.. positions], placed, () => random.Element(blockTypes), ensureSolvable ? ForwardTest.Leaving : null);
        return Piece.Level(placed);
    }

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => ForwardTest.Leaving.CanBeCleared(blocks);
}
