/*
 * Shuffles the cells and cuts keyholes, keys and plain cells from the front, so that no cell is
 * used twice. The locks are placed untested. Draws.Fill then adds the plain blocks, and its test
 * sees the locks along with them.
 */
using Dravik.Tools.Levels.Solving;
using Dravik.Util.Collections;

namespace Dravik.Tools.Levels.Generators;

/// <summary>Keys and keyholes on random cells. Its test lets blocks slide part of the way, so a level may need another check.</summary>
public sealed class LockedBlockLevelGenerator(RandomService random, bool ensureSolvable) : ILevelGenerator
{
    public LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions)
    {
        var free = positions.ToList();
        free.Shuffle(random);
        // 40 cells give 3 pairs, 6 cells give none.
        var pairs = (int)MathF.Round(free.Count * 0.075f);
        var keyholes = free[..pairs];
        var keys = free[pairs..(2 * pairs)];
        // The slices above are copies, so this leaves them whole.
        free.RemoveRange(0, 2 * pairs);

        var placed = new List<Piece>();
        while (keyholes.Count > 0)
        {
            var keyhole = random.Int(keyholes.Count);
            // Both lists lose one cell a round, so the count of one serves for the other.
            var key = random.Int(keyholes.Count);
            placed.Add(new(new() { Position = keyholes[keyhole], BlockType = BlockType.KeyholeBlock1x1 }));
            placed.Add(new(new() { Position = keys[key], BlockType = BlockType.KeyBlock1x1 }));
            keyholes.RemoveAt(keyhole);
            keys.RemoveAt(key);
        }
        random.Fill(free, placed, () => BlockType.Fwd1X1, ensureSolvable ? ForwardTest.SlidingUnitsWithKeys : null);
        return Piece.Level(placed);
    }

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => ForwardTest.SlidingUnitsWithKeys.CanBeCleared(blocks);
}
