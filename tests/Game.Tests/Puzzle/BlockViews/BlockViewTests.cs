/*
 * Plays small levels in the running game and checks what the player sees: slides, bumps,
 * departures, opening keyholes, skins and the key counter. A test places its blocks, triggers an
 * action through the block service or a component, and runs frames up to a chosen moment. It then
 * compares views with entities. Several tests step in halfway through an animation, so their frame
 * counts are part of the case and can't be changed freely.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Dravik.Engine.Physics;
using Dravik.Levels.Providers;
using Dravik.Meta.Skins;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;
using Dravik.Ui.Views;
using Xunit;
using static Dravik.Puzzle.Blocks.BlockType;
using static Dravik.Tests.Puzzle.Shapes;

namespace Dravik.Tests.Puzzle.BlockViews;

/// <summary>Levels of a few blocks in the running game.</summary>
public sealed class BlockViewTests
{
    [Fact]
    public void A_stopped_slide_knocks_down_the_line_and_goes_back()
    {
        using var game = new GameHost();
        // The first block slides along x towards three in a row. The last one stands off the line
        // and must not be knocked.
        var blocks = Begin(game, At(0, 0, 0, turnsAboutY: 1), At(3, 0, 0), At(4, 0, 0), At(5, 0, 0), At(0, 5, 0));
        var bumped = new List<GameEntity>();
        Game.GetGroup(GameMatcher.Bump).OnEntityAdded += bumped.Add;

        BlockService.TryMove(GameHost.Contexts, blocks[0], Vector3Int.Right, bumpOnFail: true);
        game.Frames(2);
        // Two frames in, the view has started but can't be past 2, the last free cell before the
        // block at 3.
        Assert.InRange(PlaceOf(blocks[0]).X, 0.0001f, 2);
        game.Until(() => bumped.Count == 3);
        // The range holds the blocks at 3, 4 and 5, so the bumps have to come in order from near
        // to far.
        Assert.Equal(blocks[1..4], bumped);
        Assert.False(blocks[0].hasMove);
        game.Seconds(1);
        // Each view stands again exactly where its entity says.
        Assert.Equal([.. blocks.Select(block => (Vector3)block.orientation.Position)], blocks.Select(PlaceOf));
        Assert.Empty(Game.GetGroup(GameMatcher.Bump));
        // Still three after the extra second: nobody was knocked a second time.
        Assert.Equal(3, bumped.Count);
    }

    [Fact]
    public void A_block_that_is_tapped_while_it_slides_ends_the_first_slide_and_runs_the_second()
    {
        using var game = new GameHost();
        var blocks = Begin(game, At(0, 0, 0, turnsAboutY: 1), At(5, 0, 0));
        BlockService.TryMove(GameHost.Contexts, blocks[0], Vector3Int.Right, bumpOnFail: true);
        // Far enough into the first slide that the second tap interrupts it.
        game.Frames(10);
        BlockService.TryMove(GameHost.Contexts, blocks[0], Vector3Int.Right, bumpOnFail: true);
        game.Frames(2);
        Assert.True(blocks[0].hasMove);
        // Shortly after the second tap the view is near the start again, at most half a cell out
        // of the four to go.
        Assert.InRange(PlaceOf(blocks[0]).X, 0, 0.5f);
        game.Until(() => !blocks[0].hasMove);
        // The block at 5 leaves x 4 as the last free cell.
        Assert.Equal(4, PlaceOf(blocks[0]).X, 1e-3f);
    }

    [Fact]
    public void A_leaving_block_goes_with_the_camera_and_cant_be_tapped()
    {
        using var game = new GameHost();
        var blocks = Begin(game, At(0, 0, 0), At(0, 4, 0));
        BlockService.TryMove(GameHost.Contexts, blocks[0], Vector3Int.Forward, bumpOnFail: true);
        game.Frames(5);
        var flying = blocks[0].view.Value.sceneObject;
        // Hanging under the camera, the block keeps its place on the screen when the camera turns.
        Assert.Same(Dravik.Puzzle.DravikUtil.GetCameraTransform(GameHost.Contexts), flying.Transform.Parent);
        // The ray starts 2 above the block and points down, so the other block at y 4 lies behind
        // it and can't be hit instead.
        Assert.False(Collisions.Raycast(new(flying.Transform.Position + new Vector3(0, 2, 0), -Vector3.UnitY), out _));
        game.Seconds(2.1);
        Assert.False(blocks[0].hasMove);
        Assert.False(flying.ActiveInHierarchy);
    }

    [Fact]
    public void A_keyhole_that_is_taken_out_while_it_opens_leaves_once()
    {
        using var game = new GameHost();
        var keyhole = Begin(game, At(0, 0, 0, KeyholeBlock1x1), At(0, -2, 0)).Single(block => block.IsKeyholeBlock());
        keyhole.ReplaceLockedBlockUnlock(Vector3.UnitY);
        // The opening still runs after 40 frames, as the next test shows, so the block is taken
        // out in the middle of it.
        game.Frames(40);
        keyhole.isMovedOut = true;
        keyhole.Close();
        game.Seconds(1);
        // Only the plain neighbour may be left, and the rest of the opening must not trip over the
        // closed entity.
        Assert.Single(GameHost.Blocks);
    }

    [Fact]
    public void The_last_keyhole_opens_and_completes_the_level()
    {
        using var game = new GameHost();
        var blocks = Begin(game, At(0, 0, 0, KeyholeBlock1x1));
        var completed = false;
        Game.GetGroup(GameMatcher.LevelCompleteRequested).OnEntityAdded += _ => completed = true;
        // Something else has moved the block already.
        blocks[0].ReplaceMove(Vector3.Zero);
        blocks[0].ReplaceLockedBlockUnlock(Vector3.UnitY);
        game.Frames(40);
        // The request has to wait for the opening to end and must not come with the unlock.
        Assert.False(completed);
        game.Seconds(0.5);
        Assert.True(completed);
        Assert.False(blocks[0].isEnabled);
    }

    [Fact]
    public void A_keyhole_that_gets_a_new_skin_while_it_opens_still_leaves_and_completes_the_level()
    {
        using var game = new GameHost();
        var keyhole = Begin(game, At(0, 0, 0, KeyholeBlock1x1))[0];
        keyhole.ReplaceLockedBlockUnlock(Vector3.UnitY);
        // Halfway into the opening, so the new skin replaces the view that is being animated.
        game.Frames(20);
        Wear(game, "A", Color.Magenta);
        game.Until(() => Game.isLevelCompleteRequested, seconds: 1);
        Assert.Empty(GameHost.Blocks);
    }

    [Fact]
    public void Nothing_arrives_under_a_popup_and_nothing_can_be_touched_until_all_have_arrived()
    {
        using var game = new GameHost();
        var blocks = Begin(game, At(0, 0, 0), At(0, 4, 0));
        var popup = Game.CreateAppPopup("GenericPopup");
        popup.AddGenericPopupData(new("", "", "", null));
        // No frame has run since the popup was made, so it is there from the first moment of the
        // arrival.
        foreach (var block in blocks) block.isFadingIn = true;
        game.Seconds(3);
        // After three seconds the blocks still wait at size zero, which shows that the popup holds
        // them back and not a slow animation.
        Assert.All(blocks, block => Assert.Equal((true, Vector3.Zero), (block.isFadingIn, block.view.Value.sceneObject.Transform.LocalScale)));
        popup.Close();
        game.Until(() => !blocks[0].isFadingIn && !blocks[1].isFadingIn, seconds: 3);
        Assert.All(blocks, block => Assert.Equal(Vector3.One, block.view.Value.sceneObject.Transform.LocalScale));
    }

    [Fact]
    public void A_collected_key_counts_when_it_has_flown_to_the_counter_and_a_spent_one_at_once()
    {
        using var game = new GameHost();
        var blocks = Begin(game, At(0, 0, 0, KeyBlock1x1), At(2, 0, 0, KeyBlock1x1), At(0, 4, 0, KeyholeBlock1x1));
        var counter = GameHost.Find<BlockKeysUiView>()!;
        BlockService.CollectKeyBlock(blocks[0]);
        game.Frames(20);
        // The key is collected but still on its way, so the counter has not moved.
        Assert.Equal("0", counter.CountLabel.Text);
        game.Seconds(0.5);
        Assert.Equal("1", counter.CountLabel.Text);

        BlockService.CollectKeyBlock(blocks[1]);
        // Three frames are too few for the second key to arrive, yet it can already be counted on
        // for unlocking.
        game.Frames(3);
        Assert.True(BlockService.TryUnlockKeyholeBlock(blocks[2], GameHost.Contexts));
        game.Frames(1);
        // Two collected less one spent make 1, and the counter shows it although the second key
        // has not had time to land.
        Assert.Equal("1", counter.CountLabel.Text);
        game.Frames(1);
        Assert.Single(counter.Transform.Children, child => child.SceneObject.ActiveInHierarchy && child.SceneObject.Name == counter.Icon.SceneObject.Name);
    }

    [Fact]
    public void A_new_skin_dresses_all_blocks_until_the_level_is_over()
    {
        using var game = new GameHost();
        var blocks = Begin(game, At(0, 0, 0), At(0, 4, 0, Linked3));
        Wear(game, "A", Color.Magenta);
        Assert.All(blocks, block => Assert.Equal(Color.Magenta, Visuals(block).Color));
        // The skin has a single Fwd1X1 model, and the Linked3 block still gets two coloured
        // meshes.
        Assert.Equal(2, Visuals(blocks[1]).SceneObject.GetAllInChildren<ColoredBlockMesh>().Count());
        // Set before the second skin is chosen, so the blocks have to keep the colour of the
        // first.
        Game.isLevelFailed = true;
        Wear(game, "B", Color.Black);
        Assert.All(blocks, block => Assert.Equal(Color.Magenta, Visuals(block).Color));

        static BlockVisuals Visuals(GameEntity block) => block.view.Value.sceneObject.GetInChildren<BlockVisuals>()!;
    }

    [Fact]
    public void A_block_that_leaves_in_the_middle_of_its_turn_flies_straight()
    {
        using var game = new GameHost();
        var block = Begin(game, At(0, 0, 0, RotateBlock1x1), At(3, 0, 0))[0];
        block.isRotateBlockTriggered = true;
        // Five frames leave the block somewhere between two directions when it is sent off.
        game.Frames(5);
        BlockService.TryMove(GameHost.Contexts, block, Vector3Int.Up, bumpOnFail: true);
        game.Seconds(0.7);
        // Compared with a tolerance, since the direction comes out of an animated rotation.
        Assert.True(Vector3.Distance(Vector3.UnitY, ViewOf(block).Transform.Forward) < 1e-3f);
    }

    [Fact]
    public void The_key_counter_shows_the_keys_that_a_half_played_level_brings_back()
    {
        using var game = new GameHost();
        BlockData[] level = [At(0, 0, 0, KeyBlock1x1), At(2, 0, 0, KeyholeBlock1x1), At(4, 0, 0)];
        Begin(game, () =>
        {
            // The level is built without its first block, the key, as if that had been collected
            // before the break.
            LevelBuilder.CreateLevelFromLevelData(GameHost.Contexts, level[1..]);
            // Gets the full level and the rest: one key is gone and the keyhole still stands, so
            // one key is in hand.
            BlockService.ResumeKeys(GameHost.Contexts, level, level[1..]);
            Game.ReplaceCurrentLevel(5);
        });
        Assert.Equal("1", GameHost.Find<BlockKeysUiView>()!.CountLabel.Text);
    }

    /// <summary>
    /// Registers a skin and selects it, reusing the entity of an earlier selection if there is one.
    /// Both ends of the gradient have the same colour, so the random accent can only give that
    /// colour and tests can compare it exactly. The two frames at the end let the blocks change.
    /// </summary>
    static void Wear(GameHost game, string id, Color color)
    {
        var skin = Game.CreateEntity();
        skin.AddSkinId(id);
        skin.AddSkinData(new BlockSkinData
        {
            Id = id,
            LocalizedName = "",
            Icon = new Dravik.Engine.Drawing.RoundedPicture(),
            BlockModels = new()
            {
                Models = [BlockBodies.Colored(Fwd1X1)],
                ColorSets = [new() { AccentType = AccentType.Random, AccentColorGradient = Gradient.Between(color, color) }],
            },
        });
        (Game.GetEntityWithSkinSelected(SkinType.Blocks) ?? Game.CreateEntity()).ReplaceSkinSelected(SkinType.Blocks, id, SkinSelectionMethod.Manual);
        game.Frames(2);
    }
}
