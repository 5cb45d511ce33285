/*
 * Checks what one press does to a block, depending on its kind, its neighbours and the way the
 * pointer moves. Each test sets up a Board, acts with the pointer and reads the components left on
 * the block: a move, a bump, an invalid move or the flag for having left. Presses that are no move
 * for a block may become camera input instead, which stays on the game context until it is
 * removed. The later tests break off a press or cover the block with the interface.
 */
using Dravik.Engine.Input;
using Dravik.Engine.Maths;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Puzzle.Blocks;
using Xunit;
using static Dravik.Puzzle.Blocks.BlockType;

namespace Dravik.Tests.Puzzle.Blocks;

public sealed class MoveTests
{
    static BlockData At(int x, int y, int z, BlockType type = Fwd1X1) => new() { Position = new(x, y, z), BlockType = type };

    /// <summary>
    /// Neighbours on four sides, with +Z and -Z left open: the way out and the face that is tapped.
    /// </summary>
    static readonly BlockData[] around = [At(1, 0, 0), At(-1, 0, 0), At(0, 1, 0), At(0, -1, 0)];

    /// <summary>
    /// A null slide means that no move was made. The limit lies between 28 and 29 free cells: a
    /// block at z = 29 still stops the tapped one after 28, while one at z = 30 lets it leave, with
    /// a slide of 30. It bumps only when the very next cell is taken, but shakes whenever it is
    /// stopped.
    /// </summary>
    public static TheoryData<string, BlockData[], bool, int?, bool, bool> Taps => new()
    {
        // what stands around; leaves, slides so far, bumps, shakes
        { "free", [], true, 30, false, false },
        { "blocked", [At(0, 0, 1)], false, null, true, true },
        { "three free cells", [At(0, 0, 4)], false, 3, false, true },
        { "28 free cells", [At(0, 0, 29)], false, 28, false, true },
        { "29 free cells", [At(0, 0, 30)], true, 30, false, false },
        { "boxed in", around, true, 30, false, false },
        { "one side open", around[1..], true, 30, false, false },
    };

    [Theory, MemberData(nameof(Taps))]
    public void A_tap_sends_a_block_as_far_as_it_can_go(string name, BlockData[] others, bool leaves, int? slides, bool bumps, bool shakes)
    {
        using var board = new Board([At(0, 0, 0), .. others]);
        var block = board.Blocks[0];
        board.Tap(block, Vector3Int.Back);
        Assert.True(leaves == block.isMovedOut, name);
        Assert.Equal(slides, block.hasMove ? (int)block.move.ThroughPoint.Z : null);
        Assert.Equal((bumps, shakes), (block.hasBump, block.hasInvalidMove));
        // The slide does not change the block's cell, even if it was stopped partway, because by
        // default it returns to its origin.
        Assert.Equal(Vector3Int.Zero, block.orientation.Position);
    }

    [Fact]
    public void A_block_that_does_not_return_stays_where_it_stops()
    {
        using var board = new Board(At(0, 0, 0), At(0, 0, 4));
        // Without the return, the stop becomes the new cell: z = 3, one short of the block at z =
        // 4.
        board.Blocks[0].isReturningToOrigin = false;
        board.Tap(board.Blocks[0], Vector3Int.Back);
        Assert.Equal(new(0, 0, 3), board.Blocks[0].orientation.Position);
    }

    [Fact]
    public void The_far_end_of_a_linked_block_stops_at_a_block_in_its_way()
    {
        // The linked block has ends at x = 0 and x = 2. The block at x = 1 passes through the gap,
        // and the one at (2, 0, 4) stops the far end after three cells.
        using var board = new Board(At(0, 0, 0, Linked3), At(1, 0, 1), At(2, 0, 4));
        var linked = board.Blocks[0];
        board.Tap(linked, Vector3Int.Back);
        Assert.Equal((false, new(0, 0, 3)), (linked.isMovedOut, linked.move.ThroughPoint));
    }

    [Fact]
    public void A_two_way_block_shakes_under_a_tap_and_follows_a_swipe()
    {
        using var board = new Board(At(0, 0, 0, FwdBck1X1), At(0, 0, 1));
        var block = board.Blocks[0];
        // A tap names no direction, so a block with two ways cannot choose one.
        board.Tap(block, Vector3Int.Up);
        Assert.Equal((true, false, false), (block.hasInvalidMove, block.hasMove, block.hasBump));

        // Right lies across both ways of this block, so the swipe neither moves nor bumps it.
        board.Swipe(block, Vector3Int.Up, Vector3Int.Right);
        Assert.False(block.hasMove || block.hasBump);
        board.Swipe(block, Vector3Int.Up, Vector3Int.Forward);
        Assert.True(block.hasBump);
        Assert.True(board.Game.hasCameraInput);
        // Cleared by hand so that the last assertion speaks of the final swipe alone.
        board.Game.RemoveCameraInput();
        board.Swipe(block, Vector3Int.Up, Vector3Int.Back);
        Assert.True(block.isMovedOut);
        Assert.False(board.Game.hasCameraInput);
    }

    [Fact]
    public void A_way_along_the_line_of_sight_can_not_be_swiped()
    {
        using var board = new Board(At(0, 0, 0, FwdBck1X1));
        // Seen from -Z, both ways run along the line of sight, so a swipe on the screen matches
        // neither and goes to the camera.
        board.Swipe(board.Blocks[0], Vector3Int.Back, Vector3Int.Up);
        Assert.False(board.Blocks[0].hasMove);
        Assert.True(board.Game.hasCameraInput);
    }

    [Fact]
    public void Drags_and_long_presses_on_a_one_way_block_turn_the_camera()
    {
        using var board = new Board(At(0, 0, 0));
        board.Swipe(board.Blocks[0], Vector3Int.Up, Vector3Int.Forward);
        // The camera input holds the pointer's position: the middle of the screen, where the block
        // is, plus the 40 pixels of the swipe.
        Assert.Equal(Screen.Size / 2 + new System.Numerics.Vector2(0, 40), board.Game.cameraInput.Value);
        board.Game.RemoveCameraInput();

        board.LookAt(Vector3Int.Zero, Vector3Int.Up);
        board.Host.Press();
        // A press held for 0.9 seconds is not yet a long one, and at 1.1 it is. After that the
        // release must not count as a tap.
        board.Host.Seconds(0.9);
        Assert.False(board.Game.hasCameraInput);
        board.Host.Seconds(0.2);
        Assert.True(board.Game.hasCameraInput);
        board.Host.Release();
        board.Host.Frames(1);
        Assert.False(board.Blocks[0].hasMove || board.Blocks[0].hasInvalidMove);
    }

    /// <summary>
    /// The test compares these names literally, so a new one also needs its own branch there.
    /// </summary>
    public static TheoryData<string> Interruptions => ["pause", "popup", "second finger", "lost focus", "taken out"];

    [Theory, MemberData(nameof(Interruptions))]
    public void An_interrupted_press_does_nothing_and_leaves_nothing_behind(string reason)
    {
        // A keyhole without a key shakes when tapped, so a press that wrongly goes through would
        // leave an invalid move behind.
        using var board = new Board(At(0, 0, 0, KeyholeBlock1x1), At(5, 0, 0));
        var block = board.Blocks[0];
        board.LookAt(Vector3Int.Zero, Vector3Int.Back);
        board.Host.Press();
        board.Host.Frames(1);
        Assert.True(block.isBlockPressed);

        // The entity exists in every case, but counts as a popup only once it gets its category.
        var popup = board.Game.CreateEntity();
        if (reason == "pause") board.Contexts.gameState.isPause = true;
        if (reason == "popup") popup.AddModalCategory(Dravik.Ui.Modals.ModalCategory.Popup);
        if (reason == "second finger") Touches.Set(new Touch(0, default, default, TouchPhase.Began), new Touch(1, default, default, TouchPhase.Began));
        if (reason == "lost focus") board.Host.LoseFocus();
        if (reason == "taken out") block.isMovedOut = true;
        board.Host.Frames(1);
        Assert.False(board.Game.isBlockPressed);

        // The interruption is undone before the release; a press that had merely been held back
        // would now take effect and be noticed.
        board.Contexts.gameState.isPause = false;
        if (popup.hasModalCategory) popup.RemoveModalCategory();
        Touches.Set();
        board.Host.Release();
        board.Host.Frames(2);
        Assert.False(block.hasInvalidMove);
        board.Tap(board.Blocks[1], Vector3Int.Back);
        Assert.True(board.Blocks[1].isMovedOut);
    }

    [Fact]
    public void A_press_on_the_interface_reaches_no_block()
    {
        using var board = new Board(At(0, 0, 0));
        // The button sits on a canvas and catches the pointer. Once it is inactive, the same tap
        // must reach the block.
        var button = new SceneObject("Button", new SceneObject("Canvas", ui: true).Add<Canvas>().Transform).Add<Image>();
        button.CatchesPointer = true;
        board.Tap(board.Blocks[0], Vector3Int.Back);
        Assert.False(board.Blocks[0].hasMove);
        button.SceneObject.SetActive(false);
        board.Tap(board.Blocks[0], Vector3Int.Back);
        Assert.True(board.Blocks[0].hasMove);
    }
}
