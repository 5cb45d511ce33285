/*
 * Checks LevelCheck, which looks for a fault in a level and gives null when it finds none. Most
 * tests come in pairs: a small arrangement that can get stuck, and nearly the same one with a
 * single change that frees it. That a level can be solved is not enough; it must not be possible
 * to spoil it by a wrong choice either. The vault is shared by the tests about keys.
 */
using Dravik.Engine.Maths;
using Dravik.Puzzle.Blocks;
using Dravik.Tools.Levels.Solving;
using Xunit;

namespace Dravik.Tests.Levels;

public class LevelCheckTests
{
    /// <summary>A key, and a door that hides a second one. Whoever spends the first key elsewhere is stuck.</summary>
    static readonly BlockData[] vault =
    [
        Special(BlockType.KeyBlock1x1, new(0, 5, 0)), Special(BlockType.KeyholeBlock1x1, Vector3Int.Back), Special(BlockType.KeyBlock1x1, Vector3Int.Zero),
        // Each of the walls waits for the one before, the first for the hidden key.
        Block(new(0, 0, 1), Vector3Int.Back), Block(new(-1, 0, 1), Vector3Int.Right), Block(new(-1, 0, 0), Vector3Int.Forward),
        Block(new(-1, 1, 0), Vector3Int.Down), Block(new(0, 1, 0), Vector3Int.Left), Block(new(1, 1, 0), Vector3Int.Left),
        Block(new(1, 0, 0), Vector3Int.Up), Block(new(1, -1, 0), Vector3Int.Up), Block(new(0, -1, 0), Vector3Int.Right),
    ];

    /// <summary>
    /// Stands apart from everything, so it can be taken at any time and makes up for a first key
    /// spent in the wrong place.
    /// </summary>
    static readonly BlockData spareKey = Special(BlockType.KeyBlock1x1, new(5, 0, 0));

    /// <summary>
    /// Each block runs into the next one round the square, two cells away, so none can leave first.
    /// The simpler solver accepts the ring, the check must not.
    /// </summary>
    [Fact]
    public void Ring_that_only_opens_when_blocks_stay_where_they_stop_is_refused()
    {
        BlockData[] ring =
        [
            Block(new(0, 0, 0), Vector3Int.Right), Block(new(3, 0, 0), Vector3Int.Up),
            Block(new(3, 3, 0), Vector3Int.Left), Block(new(0, 3, 0), Vector3Int.Down),
        ];

        Assert.True(DravikLevelSolver.IsSolvableFwdOnly(ring));
        Assert.NotNull(LevelCheck.FindFault(ring));
        // Without the first block the last one has a free way down, and the others follow in turn.
        Assert.Null(LevelCheck.FindFault(ring[1..]));
    }

    [Fact]
    public void Block_boxed_in_across_its_way_waits_until_a_side_is_free()
    {
        var sides = BlockService.GetPerpendicularAxes(Vector3Int.Up).ToList();
        var middle = Block(Vector3Int.Zero, Vector3Int.Up);

        // The way up is free from the start, yet the middle is not in the first round: four sides
        // leave, then it goes.
        Assert.Equal([4, 1], LevelCheck.GetRounds([middle, .. sides.Select(side => Block(side, side))]));
        // Turned inwards, the sides run into the middle, which waits for one of them. Nobody can
        // begin.
        Assert.NotNull(LevelCheck.FindFault([middle, .. sides.Select(side => Block(side, -side))]));
    }

    [Fact]
    public void Key_spent_on_the_wrong_keyhole_must_not_end_the_level()
    {
        var other = Special(BlockType.KeyholeBlock1x1, new(5, 5, 0));

        // Two keys and two keyholes match in number, but one key lies inside the vault. Spent on
        // the other keyhole, the first key leaves the vault shut for good.
        Assert.NotNull(LevelCheck.FindFault([other, .. vault]));
        Assert.Null(LevelCheck.FindFault([other, spareKey, .. vault]));
    }

    [Fact]
    public void Boxed_in_block_that_leaves_must_not_uncover_the_wrong_keyhole()
    {
        // The keyhole is covered on five sides by the box and on top by the lid. As long as the
        // lid stays, the first key can go nowhere but into the vault.
        var other = Special(BlockType.KeyholeBlock1x1, new(1, 0, 10));
        var lid = Block(new(1, 1, 10), Vector3Int.Up);
        BlockData[] box =
        [
            // All wait for the vault, or for one that does.
            Block(new(0, 0, 10), Vector3Int.Back), Block(new(1, -1, 10), Vector3Int.Back), Block(new(1, 0, 9), Vector3Int.Back),
            Block(new(1, 0, 11), Vector3Int.Back), Block(new(2, 0, 10), Vector3Int.Left),
            Block(new(0, 1, 10), Vector3Int.Back), Block(new(1, 1, 9), Vector3Int.Back),
            Block(new(1, 1, 11), Vector3Int.Down), Block(new(2, 1, 10), Vector3Int.Down),
        ];

        // The lid is boxed in on its four sides, but its own way up is free. The check has to
        // reckon with it leaving early, which would open the wrong keyhole to the first key.
        Assert.NotNull(LevelCheck.FindFault([other, lid, .. box, .. vault]));
        Assert.Null(LevelCheck.FindFault([other, lid, spareKey, .. box, .. vault]));
        // Pointing down, the lid runs into the keyhole itself and cannot uncover it, so no spare
        // key is needed.
        Assert.Null(LevelCheck.FindFault([other, Block(lid.Position, Vector3Int.Down), .. box, .. vault]));
    }

    [Fact]
    public void Rotate_block_leaves_the_way_it_can_be_turned()
    {
        // The two face each other and block each other. The turning one can be pointed elsewhere,
        // whereas an ordinary block in its place leaves both stuck.
        var wall = Block(new(0, 0, 1), Vector3Int.Back);
        var turning = Block(Vector3Int.Zero, Vector3Int.Forward) with { BlockType = BlockType.RotateBlock1x1 };

        Assert.Null(LevelCheck.FindFault([wall, turning]));
        Assert.NotNull(LevelCheck.FindFault([wall, turning with { BlockType = BlockType.Fwd1X1 }]));
    }

    /// <summary>
    /// One block alone with nothing in its way, so the refusal can come from its kind alone.
    /// </summary>
    [Theory]
    [InlineData(BlockType.Static1X1)]
    [InlineData(BlockType.Custom)]
    [InlineData((BlockType)205)]
    public void Blocks_that_never_leave_are_refused(BlockType kind) =>
        Assert.NotNull(LevelCheck.FindFault([Special(kind, Vector3Int.Zero)]));

    [Fact]
    public void Empty_levels_and_shared_cells_are_refused()
    {
        // An empty level counts as a fault here, although the generators may return one.
        Assert.NotNull(LevelCheck.FindFault([]));
        // The linked block starts at x 0 and reaches as far as x 2, where the second one stands.
        Assert.NotNull(LevelCheck.FindFault([
            Special(BlockType.Linked3, Vector3Int.Zero), Special(BlockType.Fwd1X1, new(2, 0, 0))]));
    }

    /// <summary>
    /// Turns the block so that it leaves towards the given direction.
    /// </summary>
    static BlockData Block(Vector3Int cell, Vector3Int forward) =>
        new() { Position = cell, Rotation = Rotations.Look(forward), BlockType = BlockType.Fwd1X1 };

    /// <summary>
    /// Keeps the default rotation, for kinds whose direction plays no part in these tests.
    /// </summary>
    static BlockData Special(BlockType kind, Vector3Int cell) => new() { Position = cell, BlockType = kind };
}
