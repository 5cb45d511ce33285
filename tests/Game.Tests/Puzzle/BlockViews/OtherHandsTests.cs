/*
 * Checks blocks that move for other reasons than a tap: blown away, drilled out, or gliding to a
 * new place. The tests set the components or call the glide directly, then look at views,
 * colliders and leftover components after set times.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Dravik.Engine.Physics;
using Dravik.Puzzle.Blocks;
using Xunit;
using static Dravik.Tests.Puzzle.Shapes;

namespace Dravik.Tests.Puzzle.BlockViews;

/// <summary>Blocks that are moved by bomb, drill and shuffle.</summary>
public sealed class OtherHandsTests
{
    [Fact]
    public void A_blasted_block_follows_the_force_and_a_drilled_one_is_gone_at_once()
    {
        using var game = new GameHost();
        var blocks = Begin(game, At(0, 0, 0), At(2, 0, 0), At(4, 0, 0));
        // The force points up while the move below asks for forward, so the final place tells
        // which of them won.
        blocks[0].AddExplosionForce(new(0, 3, 0));
        blocks[1].isDrilled = true;
        foreach (var block in blocks[..2]) BlockService.TryMove(GameHost.Contexts, block, Vector3Int.Forward, bumpOnFail: false);
        game.Frames();
        Assert.False(ViewOf(blocks[1]).SceneObject.ActiveInHierarchy);
        // The ray passes through the blasted block's cell at x 0 and has to miss from the first
        // frame on.
        Assert.False(Collisions.Raycast(new(new(0, 0, -5), Vector3.UnitZ), out _));

        game.Seconds(2.1);
        // Twice the force of (0, 3, 0), with no part of the forward move in it.
        Assert.Equal(new(0, 6, 0), PlaceOf(blocks[0]));
        Assert.Empty(Game.GetGroup(GameMatcher.Move));
    }

    [Fact]
    public void A_glide_takes_its_time_knocks_nobody_and_leaves_no_bump_behind()
    {
        using var game = new GameHost();
        var blocks = Begin(game, At(0, 0, 0), At(3, 0, 0));
        // The bump is under way before the glide begins, so the glide has to end it.
        blocks[0].ReplaceBump(Vector3.UnitY);
        game.Frames(3);
        // Hooked up after the block's own bump, so only later ones fail the test.
        Game.GetGroup(GameMatcher.Bump).OnEntityAdded += _ => Assert.Fail("A block was knocked.");
        var up = Rotations.Look(Vector3.UnitY);

        blocks[0].GlideTo(new(-4, 0, 0), up, 1);
        game.Seconds(0.5);
        // Replaces the first glide halfway. The new one ends beside the block at 3, near enough to
        // touch it.
        blocks[0].GlideTo(new(2, 0, 0), up, 1);
        game.Seconds(0.8);
        // 1.3 seconds after the first call the block still glides, so the second call has started
        // a full second of its own.
        Assert.True(blocks[0].hasGlide);
        game.Seconds(0.3);
        Assert.False(blocks[0].hasGlide || blocks[0].hasBump);
        Assert.Equal(new(2, 0, 0), PlaceOf(blocks[0]));
        Assert.Equal(Vector3Int.Up, Vector3Int.Round(ViewOf(blocks[0]).Transform.Forward));
    }
}
