/*
 * Checks levels built of nested layers, where a cell is drawn at 2.5 + (cell - 2.5) * (2/3)^layer
 * on each axis, 2.5 being the middle of the six cells. Lay sets up the box and its blocks, Move
 * sends a block along its arrow, and AssertAt compares the drawn place and size. The tests cover
 * blocking between layers, stops, layers that grow outwards and cells taken by objects.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Levels.Objects;
using Dravik.Meta.Modes;
using Dravik.Puzzle.Blocks;
using Dravik.Util.Geometry;
using Xunit;
using static Dravik.Tests.Puzzle.Shapes;

namespace Dravik.Tests.Puzzle;

/// <summary>Layers in a box of six cells: each is two thirds as large as the one around it.</summary>
public sealed class LayerGridTests
{
    /// <summary>
    /// Quarter turns about Y: three point the arrow to -X, one to +X.
    /// </summary>
    const int Left = 3, Right = 1;

    /// <summary>
    /// Size and number of layers are set before the blocks are created, and the layers are shown
    /// once all blocks exist.
    /// </summary>
    static GameEntity[] Lay(GameHost game, params (BlockData Block, int Layer)[] blocks) => Begin(game, () =>
    {
        Game.ReplaceEndlessLevelSize(new(6, 6, 6));
        Game.ReplaceEndlessMaxLayer(4);
        foreach (var (block, layer) in blocks) EndlessService.CreateEndlessBlock(Game, block, layer);
        EndlessService.ShowLayers(GameHost.Contexts);
    });

    /// <summary>
    /// Single throws for a block with more than one way, so only one-way blocks can be used here.
    /// </summary>
    static bool Move(GameEntity block) => BlockService.TryMove(GameHost.Contexts, block, block.GetWorldMoveDirections().Single(), bumpOnFail: true);

    static void AssertAt(GameEntity block, Vector3 place, float size)
    {
        Assert.True(Vector3.Distance(place, PlaceOf(block)) < 1e-3f, $"It is at {PlaceOf(block)}.");
        Assert.Equal(size, ViewOf(block).Transform.LocalScale.X, 1e-3f);
    }

    [Fact]
    public void Outer_blocks_stop_inner_ones_and_inner_ones_stop_nothing()
    {
        using var game = GameHost.Start(new() { Level = 9 });
        var blocks = Lay(game, (At(0, 2, 2, turnsAboutY: Right), 0), (At(0, 2, 2, turnsAboutY: Left), 1), (At(5, 2, 2), 1), (At(0, 2, 2), 2));
        // Cell 0 in layer 1 is drawn at 2.5 - 2.5 * 2/3, about 0.83, and cell 2 at 2.5 - 0.5 *
        // 2/3, about 2.17.
        AssertAt(blocks[1], new(2.5f - 2.5f * 2 / 3, 2.5f - 1f / 3, 2.5f - 1f / 3), 2f / 3);
        var bumped = new List<GameEntity>();
        Game.GetGroup(GameMatcher.Bump).OnEntityAdded += bumped.Add;

        Assert.False(Move(blocks[1]));
        game.Seconds(1);
        // The moving block bumps first and the outer one it hits follows.
        Assert.Equal([blocks[1], blocks[0]], bumped);

        // The outer block crosses the row of the inner ones and is not stopped. Once it is gone,
        // the inner block's way is free.
        Assert.True(Move(blocks[0]));
        Assert.True(Move(blocks[1]));
    }

    [Fact]
    public void No_line_through_a_much_larger_block_is_free()
    {
        using var game = GameHost.Start(new() { Level = 9 });
        Lay(game, (At(0, 2, 2), 0));
        var occupied = BlockService.GetLayeredOccupied(GameHost.Contexts, 3);
        // The bounds run between the middles of the outer cells, so one is added to count cells.
        // Volume and count agree only if there is no gap. An outer block measures (3/2)^3, about
        // 3.4, cells of layer 3, hence at least three.
        var size = occupied.GetBounds().Size + Vector3.One;
        Assert.Equal(size.X * size.Y * size.Z, occupied.Count);
        Assert.True(size.Y >= 3);
    }

    [Fact]
    public void A_stopped_block_stays_and_the_deepest_layers_take_no_press()
    {
        using var game = GameHost.Start(new() { Level = 9 });
        var blocks = Lay(game, (At(0, 0, 0, turnsAboutY: Right), 1), (At(4, 0, 0), 1), (At(0, 5, 0), 3));
        game.Tap(blocks[2]);
        game.Tap(blocks[0]);
        game.Seconds(1);
        Assert.False(blocks[2].isMovedOut);
        // The block at x = 4 stops it at x = 3 of its own layer, and it stays there instead of
        // returning.
        AssertAt(blocks[0], EndlessService.LayeredToWorldPosition(Game, new(3, 0, 0), 1), 2f / 3);
    }

    [Fact]
    public void Layers_move_outwards_whatever_their_blocks_do_and_new_ones_grow_without_stopping_play()
    {
        using var game = GameHost.Start(new() { Level = 9 });
        var blocks = Lay(game, (At(0, 0, 0, turnsAboutY: Right), 1), (At(1, 0, 0), 1), (At(0, 5, 0, turnsAboutY: Right), 1), (At(3, 5, 0), 1), (At(5, 5, 5), 1));
        Move(blocks[2]);
        // After three frames the third block is still sliding when its layer changes, so slide and
        // growth overlap.
        game.Frames(3);
        foreach (var block in blocks) block.ReplaceEndlessLayer(0);
        var added = EndlessService.CreateEndlessBlock(Game, At(0, 0, 0), 1);
        game.Seconds(0.8);
        // New blocks have finished appearing by now; while any still were, input could be held up.
        Assert.Empty(Game.GetGroup(GameMatcher.FadingIn));
        Move(blocks[0]);
        Assert.True(Move(blocks[4]));
        game.Seconds(1);

        // These have reached the outermost layer, where the drawn place equals the cell and the
        // size is 1, including the one that was moving.
        foreach (var block in blocks[..4]) AssertAt(block, block.orientation.Position, 1);
        Assert.True(PlaceOf(blocks[4]).Z > 10);
        AssertAt(added, new(2.5f / 3), 2f / 3);
    }

    [Fact]
    public void An_object_in_a_full_layer_replaces_a_block_of_that_layer()
    {
        using var game = GameHost.Start(new() { Level = 9 });
        var shell = EndlessService.GetVector3IntsLayerBlockPositions(new(6, 6, 6));
        var blocks = Lay(game, [.. shell.SelectMany(cell => new[] { (At(cell.X, cell.Y, cell.Z), 0), (At(cell.X, cell.Y, cell.Z), 1) })]);
        // The shell of a box of six has 216 - 64 = 152 cells, and both layers are filled.
        Assert.Equal(2 * 152, blocks.Length);
        var taken = ObjectCells.TakeInLayer(Game, 1);
        var replaced = Assert.Single(blocks, block => block.isDestroyed);
        Assert.Equal((taken, 1), (replaced.orientation.Position, replaced.endlessLayer.Value));
        // Layer 2 holds no blocks here, so there is no cell to take.
        Assert.Null(ObjectCells.TakeInLayer(Game, 2));
    }
}
