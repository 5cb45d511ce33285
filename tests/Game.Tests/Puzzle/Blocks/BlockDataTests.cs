/*
 * Checks the stored form of a block: rotation in quarter turns, equality, JSON, and the ways and
 * cells that follow from its type. The tests work on plain values and need no running game. Levels
 * depend on these rules, because a rotation or type that reads back differently would change a
 * puzzle.
 */
using System.Text.Json;
using Dravik.Engine.Maths;
using Dravik.Puzzle.Blocks;
using Xunit;

namespace Dravik.Tests.Puzzle.Blocks;

public class BlockDataTests
{
    /// <summary>
    /// -90 comes back as 3 and not as -1. 320 is 3.56 quarters and rounds to 4, which is not
    /// wrapped to 0, while a hair under a full turn does give 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(90, 1)]
    [InlineData(-90, 3)]
    [InlineData(320, 4)]
    [InlineData(359.999f, 0)]
    public void Rotation_is_stored_in_quarter_turns(float degrees, int quarters)
    {
        var block = new BlockData { Rotation = Rotations.Euler(0, degrees, 0) };
        Assert.Equal(new Vector3Int(0, quarters, 0), block.SnappedEulerRotation);
    }

    [Fact]
    public void Every_quarter_turn_comes_back_as_the_same_rotation()
    {
        for (var i = 0; i < 64; i++)
        {
            // The number is split into three base-4 digits, so 64 values cover all combinations:
            // 27 gives (3, 2, 1).
            var turned = new BlockData { SnappedEulerRotation = new(i & 3, i >> 2 & 3, i >> 4) };
            var copy = new BlockData { Rotation = turned.Rotation };
            // Different quarter triples can describe one rotation, so the test compares where the
            // axes end up and not the numbers. Rounding removes the float noise.
            foreach (var axis in new[] { Vector3Int.Right, Vector3Int.Up, Vector3Int.Forward })
                Assert.Equal(
                    Vector3Int.Round(turned.Rotation.Rotate(axis)),
                    Vector3Int.Round(copy.Rotation.Rotate(axis)));
        }
    }

    [Fact]
    public void The_model_counts_in_collections_only()
    {
        var plain = new BlockData { BlockType = BlockType.Fwd1X1 };
        var dressed = plain with { ModelOverride = 2 };
        Assert.True(plain.Equals(dressed));
        Assert.Equal(plain.GetHashCode(), dressed.GetHashCode());
        // Both have the same hash code, so the set can tell them apart only by its comparison.
        Assert.DoesNotContain(dressed, new HashSet<BlockData> { plain });
    }

    [Fact]
    public void Json_reads_back_what_it_wrote()
    {
        BlockData[] blocks =
        [
            new()
            {
                Position = new(1, -2, 3), SnappedEulerRotation = new(0, 3, 1),
                BlockType = BlockType.Linked4, ModelOverride = 5,
            },
        ];
        var json = JsonSerializer.Serialize(blocks);
        // The quotes matter: they keep the name SnappedEulerRotation, which is meant to be there,
        // from matching.
        Assert.DoesNotContain("\"Rotation\"", json);
        Assert.Equal(blocks, JsonSerializer.Deserialize<BlockData[]>(json));
    }

    [Fact]
    public void Kinds_outside_the_table_have_ways_by_their_hundred_but_no_cells()
    {
        // Undefined numbers are used on purpose: 250 gets one way, 360 two, while 400 and -1 get
        // none.
        Assert.Equal([Vector3Int.Forward], ((BlockType)250).GetLocalMoveDirections());
        Assert.Equal([Vector3Int.Forward, Vector3Int.Back], ((BlockType)360).GetLocalMoveDirections());
        Assert.Empty(((BlockType)400).GetLocalMoveDirections());
        Assert.Empty(((BlockType)(-1)).GetLocalMoveDirections());
        Assert.Throws<ArgumentOutOfRangeException>(() => ((BlockType)205).GetLocalVolume());
        // Goes through the defined types, so a new one without cells, or with an _R ending that
        // its behaviour doesn't match, fails here.
        Assert.All(Enum.GetValues<BlockType>(), type =>
        {
            // The result is dropped; the call only has to succeed.
            type.GetLocalVolume();
            Assert.Equal(type.ToString().EndsWith("_R"), type.IsReturningToOrigin());
        });
    }
}
