/*
 * Builds small levels on a Board, plays them mostly by taps and swipes, and reads the outcome from
 * flags on the blocks and the game context. Blocks are addressed by their index, in the order in
 * which their data was passed in. Rules that span a level, such as key counts and the request for
 * completion, are checked after the host has run some frames. The last test plays shipped levels
 * by trying the open sides of the remaining blocks in rounds.
 */
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Dravik.Meta.Currency;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.CameraRig;
using Dravik.Tests.Levels;
using Xunit;
using static Dravik.Puzzle.Blocks.BlockType;

namespace Dravik.Tests.Puzzle.Blocks;

/// <summary>Levels played to their end with the pointer alone.</summary>
public sealed class LevelPlayTests
{
    /// <summary>
    /// The rotation counts quarter turns: 0 leaves the arrow at +Z, and 1 turns it to +X.
    /// </summary>
    static BlockData At(int x, int y, int z, BlockType type = Fwd1X1, int turnsAboutY = 0) =>
        new() { Position = new(x, y, z), SnappedEulerRotation = new(0, turnsAboutY, 0), BlockType = type };

    [Fact]
    public void A_level_with_every_kind_of_block()
    {
        // The linked block fills x = 0 and x = 2 and leaves x = 1 open, where the key lies; the
        // keyhole at z = 1 stops its near end. The turning block has the second keyhole ahead and
        // the plain block above.
        using var board = new Board(
            At(0, 0, 0, Linked3), At(0, 0, 1, KeyholeBlock1x1), At(1, 0, 0, KeyBlock1x1),
            At(5, 0, 0, RotateBlock1x1), At(5, 0, 1, KeyholeBlock1x1), At(5, 1, 0), At(-3, 0, 0, FwdBck1X2));
        var (linked, keyhole, key, turning, second, plain, both) =
            (board.Blocks[0], board.Blocks[1], board.Blocks[2], board.Blocks[3], board.Blocks[4], board.Blocks[5], board.Blocks[6]);

        // One end of the link is blocked, and no key is at hand.
        board.Tap(linked, Vector3Int.Up);
        Assert.True(linked.hasBump);
        board.Tap(keyhole, Vector3Int.Up);
        Assert.True(keyhole.hasInvalidMove);
        Assert.Equal(0, board.Keys);

        // The key lies between the ends and is collected, not moved.
        board.Tap(key, Vector3Int.Up);
        Assert.Equal((true, false, 1), (key.isMovedOut, key.hasMove, board.Keys));
        board.Tap(keyhole, Vector3Int.Up);
        Assert.Equal((true, 0), (keyhole.isMovedOut, board.Keys));
        board.Tap(linked, Vector3Int.Up);
        Assert.True(linked.isMovedOut);

        // Its arrow is blocked ahead and above; a tap on a side face turns it, any other moves it.
        board.Tap(turning, Vector3Int.Back);
        Assert.True(turning.hasBump);
        board.Tap(turning, Vector3Int.Right);
        Assert.Equal(Vector3Int.Up, turning.GetWorldMoveDirections().Single());
        board.Tap(turning, Vector3Int.Right);
        Assert.Equal(Vector3Int.Back, turning.GetWorldMoveDirections().Single());
        board.Tap(turning, Vector3Int.Back);
        Assert.True(turning.isMovedOut);

        board.Tap(plain, Vector3Int.Up);
        board.Swipe(both, Vector3Int.Up, Vector3Int.Back);
        // The second keyhole is still there. No second key exists in this level, so the count is
        // set by hand before the tap.
        Assert.False(board.Game.isLevelCompleteRequested);
        board.Game.ReplaceBlockKeyCount(1);
        board.Tap(second, Vector3Int.Up);
        board.Host.Frames(1);
        Assert.True(board.Game.isLevelCompleteRequested);
    }

    [Fact]
    public void Four_quarter_turns_bring_a_block_back()
    {
        using var board = new Board(At(0, 0, 0, RotateBlock1x1, turnsAboutY: 1), At(0, 9, 0));
        var block = board.Blocks[0];
        // This is the block's own right side in world directions. With one quarter turn about Y it
        // becomes -Z, the axis about which the taps turn the block, so the same side serves for
        // all four.
        var side = Vector3Int.Round(block.orientation.Rotation.Rotate(Vector3Int.Right));
        var ways = new List<Vector3Int>();
        for (var turn = 0; turn < 4; turn++)
        {
            board.Tap(block, side);
            ways.Add(block.GetWorldMoveDirections().Single());
        }
        Assert.Equal([Vector3Int.Up, Vector3Int.Left, Vector3Int.Down, Vector3Int.Right], ways);
        Assert.False(block.hasMove);
    }

    [Fact]
    public void A_key_counts_once_whatever_took_it_out_and_stays_in_its_level()
    {
        using var board = new Board(At(0, 0, 0, KeyBlock1x1), At(2, 0, 0, KeyBlock1x1), At(4, 0, 0));
        // One key leaves by its flag and the other by a move. Three frames pass, so a key counted
        // again in a later frame would push the total above two.
        board.Blocks[0].isMovedOut = true;
        BlockService.TryMove(board.Contexts, board.Blocks[1], Vector3Int.Forward, bumpOnFail: false);
        board.Host.Frames(3);
        Assert.Equal(2, board.Keys);
        board.Game.ReplaceCurrentLevel(0);
        board.Host.Frames(1);
        Assert.Equal(0, board.Keys);
    }

    [Fact]
    public void A_coin_block_pays_once()
    {
        using var board = new Board(At(0, 0, 0, CoinBlock1x1), At(2, 0, 0));
        board.Tap(board.Blocks[0], Vector3Int.Up);
        var paid = CurrencyService.GetGoldCurrencyBalance();
        Assert.InRange(paid, 5, 15);
        Assert.True(board.Blocks[0].isMovedOut);
        // The block has already paid, so a second reward must leave the balance alone.
        BlockService.RewardCoinBlock(board.Blocks[0], board.Contexts, rumble: false);
        Assert.Equal(paid, CurrencyService.GetGoldCurrencyBalance());
    }

    /// <summary>
    /// Held keys are those gone from the level minus the keyholes gone, and not below zero. In the
    /// third case two keys and one keyhole are gone, which leaves 1; in the last, no key and one
    /// keyhole are gone, which gives 0 and not -1.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 2, 1, 0)]
    [InlineData(2, 1, 1, 1, 1)] // the second key may lie behind the keyhole
    [InlineData(2, 2, 0, 1, 1)]
    [InlineData(1, 1, 0, 0, 0)]
    [InlineData(1, 1, 1, 0, 0)]
    public void A_resumed_level_gives_back_the_keys_that_were_held(int keys, int keyholes, int keysLeft, int keyholesLeft, int held)
    {
        using var board = new Board(At(0, 0, 0));
        // The level is set first because a change of level clears the keys; the count given back
        // must outlast the following frames.
        board.Game.ReplaceCurrentLevel(0);
        BlockService.ResumeKeys(board.Contexts, Locks(keys, keyholes), Locks(keysLeft, keyholesLeft));
        board.Host.Frames(2);
        Assert.Equal(held, board.Keys);

        static IEnumerable<BlockData> Locks(int keys, int keyholes) =>
            [.. Enumerable.Repeat(At(0, 0, 0, KeyBlock1x1), keys), .. Enumerable.Repeat(At(0, 0, 0, KeyholeBlock1x1), keyholes), At(0, 0, 0)];
    }

    [Fact]
    public void A_level_that_lost_its_last_block_after_its_failure_is_complete_once_it_goes_on()
    {
        using var board = new Board(At(0, 0, 0));
        board.Game.isLevelFailed = true;
        board.Host.Frames(1);
        board.Blocks[0].isMovedOut = true;
        board.Host.Frames(2);
        Assert.False(board.Game.isLevelCompleteRequested);
        // No block leaves at this moment, so completion has to be judged again when the failure
        // ends, not only when a block goes.
        board.Game.isLevelFailed = false;
        board.Host.Frames(1);
        Assert.True(board.Game.isLevelCompleteRequested);
    }

    [Fact]
    public void The_levels_bounds_hold_what_is_left_of_its_blocks()
    {
        using var board = new Board(At(0, 0, 0), At(0, 8, 0), At(2, 12, 0));
        // The centre is halfway between the outermost cells: x from 0 to 2 gives 1, y from 0 to 12
        // gives 6. The size exceeds 12 even along Z, where the blocks are one cell deep.
        Assert.Equal(new(1, 6, 0), Bounds().Center);
        Assert.True(Bounds().Size is { X: > 12, Y: > 12, Z: > 12 });
        board.Blocks[2].isMovedOut = true;
        Assert.Equal(new(0, 4, 0), Bounds().Center);

        Bounds Bounds()
        {
            // The stored bounds are refreshed before they are read, from the cells still occupied.
            LevelFraming.UpdateLevelBounds(board.Contexts, BlockService.GetOccupied(board.Contexts));
            return board.Game.levelBounds.Value;
        }
    }

    [Fact]
    public void Only_plain_visible_blocks_are_found_for_a_replacement()
    {
        using var board = new Board(At(0, 0, 0), At(1, 0, 0, KeyBlock1x1), At(-1, 0, 0), At(0, 0, 3));
        board.LookAt(Vector3Int.Zero, Vector3Int.Back);
        // Seen from -Z, the last block is hidden behind the first, the second is a key and the
        // third is excluded, so only the first remains. Excluding that one too gives null.
        Assert.Same(board.Blocks[0], BlockService.FindBlockToReplace(board.Contexts, 12, 3, [board.Blocks[2]]));
        Assert.Null(BlockService.FindBlockToReplace(board.Contexts, 1, 3, [board.Blocks[0], board.Blocks[2]]));
    }

    [Fact]
    public void Shipped_levels_can_be_played_to_their_end()
    {
        var levels = ShippedLevelTests.Content;
        var seen = new HashSet<BlockType>();
        foreach (var name in levels.Track)
        {
            var blocks = levels.Read(name).Blocks;
            // Any stops at the first unseen kind. A level with two new kinds records just one, so
            // a later level with the other is played too.
            if (!blocks.Any(block => seen.Add(block.BlockType))) continue;
            using var board = new Board(blocks);
            while (board.Blocks.Exists(block => !block.isMovedOut))
            {
                var left = board.Blocks.Where(block => !block.isMovedOut).ToList();
                foreach (var block in left) Play(board, block);
                // A round must free at least one block, or the loop would not end. The list is a
                // snapshot from the start of the round, so blocks that left during it can be
                // found.
                Assert.True(left.Exists(block => block.isMovedOut), $"{name} is stuck with {left.Count} blocks.");
            }
            board.Host.Frames(1);
            Assert.True(board.Game.isLevelCompleteRequested, name);
        }
    }

    static void Play(Board board, GameEntity block)
    {
        var sides = board.OpenSides(block).ToList();
        if (sides.Count == 0) return;
        var ways = block.GetWorldMoveDirections().ToList();
        if (ways.Count == 2)
        {
            // A way along the line of sight cannot be swiped, so the view must be from a side off
            // the block's axis. Find returns the zero vector if there is none, and the block waits
            // for a later round.
            var across = sides.Find(side => side != ways[0] && side != ways[1]);
            if (across == default) return;
            ways.ForEach(way => board.Swipe(block, across, way));
            return;
        }
        // Taps may turn a block instead of moving it, so the sides are tried in up to four passes,
        // enough for a full circle of quarter turns.
        for (var turn = 0; turn < 4 && !block.isMovedOut; turn++) sides.ForEach(side => { if (!block.isMovedOut) board.Tap(block, side); });
    }
}
