/*
 * Draws linked blocks until their budget is spent, then fills the cells left with plain ones. Each
 * draw is placed first, tested together with the level so far, and taken back if the level can't
 * be cleared any more. Failed draws in a row count towards Draws.MaximumTries, which ends the run.
 */
using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels.Generators;

/// <summary>Mixes linked blocks in among the plain ones: one for every twenty cells, never two through each other.</summary>
public sealed class LinkedBlockLevelGenerator(RandomService random, bool ensureSolvable) : ILevelGenerator
{
    static readonly BlockType[] linkedBlockTypes = [BlockType.Linked3, BlockType.Linked4, BlockType.Linked5];

    public LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions)
    {
        var placed = new List<Piece>();
        var free = positions.ToList();
        var reserved = new HashSet<Vector3Int>();
        // Rounds down: 19 cells get no linked block, 20 to 39 get one.
        var budget = (int)(positions.Count * 0.05f);

        for (var tries = 0; free.Count > 0 && tries < Draws.MaximumTries; tries++)
        {
            var linked = budget >= 1;
            var kind = linked ? random.Element(linkedBlockTypes) : BlockType.Fwd1X1;
            var piece = new Piece(random.Block(random.Element(free), kind));
            // A plain block needs no check, as its one cell was drawn from the free ones.
            if (linked && !piece.Cells.All(cell => free.Contains(cell) && !reserved.Contains(cell))) continue;

            placed.Add(piece);
            if (ensureSolvable && !ForwardTest.Leaving.CanBeCleared(placed))
            {
                placed.RemoveAt(placed.Count - 1);
                continue;
            }
            if (linked)
            {
                budget--;
                // Only linked blocks heed the reserved box, so plain ones may still fill the gaps
                // in it.
                reserved.UnionWith(Shapes.Shape.Box(
                    piece.Cells.Aggregate(Vector3Int.Min) - Vector3Int.One,
                    piece.Cells.Aggregate(Vector3Int.Max) + Vector3Int.One));
            }
            foreach (var cell in piece.Cells) free.Remove(cell);
            // The loop's increment makes this 0, so the count starts anew after each block that
            // stays.
            tries = -1;
        }
        return Piece.Level(placed);
    }

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => ForwardTest.Leaving.CanBeCleared(blocks);
}
