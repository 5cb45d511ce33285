using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels.Generators;

/// <summary>Fills every cell with a kind of the pool, and keeps only blocks with which all can still leave.</summary>
public sealed class DefaultLevelGenerator(IReadOnlyList<BlockType> blockTypes, RandomService random, bool ensureSolvable)
    : ILevelGenerator
{
    readonly IReadOnlyList<BlockType> _blockTypes = Draws.CheckPool(blockTypes);

    public LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions)
    {
        var free = positions.ToList();
        var placed = new List<Piece>();
        for (var tries = 0; free.Count > 0 && tries < Draws.MaximumTries; tries++)
        {
            var kind = random.Element(_blockTypes);
            var cell = free[random.Int(free.Count)];
            var piece = new Piece(random.Block(cell, kind));
            if (piece.Cells.Length > 1 && !piece.Cells.All(free.Contains)) continue;

            placed.Add(piece);
            if (ensureSolvable && !ForwardTest.Leaving.CanBeCleared(placed))
            {
                placed.RemoveAt(placed.Count - 1);
                continue;
            }
            foreach (var taken in piece.Cells) free.Remove(taken);
            tries = -1;
        }
        return Piece.Level(placed);
    }

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => ForwardTest.Leaving.CanBeCleared(blocks);
}
