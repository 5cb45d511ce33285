/*
 * Follows the drill from its button through the blocks and into the saved level. Tests take it
 * with Ask, after which IsDrillReady tells whether it still waits for a target, and a click on a
 * block face sends it off. Several tests check what must not send it off: a drag, a click on a
 * button, or a click that takes a key. The others end or restart the game and compare the blocks,
 * the stock and the keys that come back.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Dravik.Levels.Objects;
using Dravik.Meta.MiniGames.Chests;
using Dravik.Meta.Powerups;
using Dravik.Meta.Powerups.Drills;
using Dravik.Puzzle.Blocks;
using Dravik.Util.Geometry;
using Xunit;
using static Dravik.Tests.Meta.Powerups.PowerupPlay;
using static Dravik.Tests.Puzzle.Shapes;

namespace Dravik.Tests.Meta.Powerups;

public sealed class DrillTests
{
    static GameContext Game => PowerupPlay.Game;

    /// <summary>
    /// The width counts the blocks bored out of one layer. Size 1 takes 1 and size 3 takes 3 by 3 =
    /// 9, and size 2 is expected to take 9 as well.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 9)]
    [InlineData(3, 9)]
    public void It_waits_through_a_drag_and_bores_through_from_the_clicked_face_without_costing_a_move(int size, int width)
    {
        using var game = Start(19, config: new() { ["Dravik DrillConfig.Size"] = size });
        var blocks = Begin(game, Box(5, 5, 4));
        Game.ReplaceChallengeRemainingMoves(5);
        game.Ask(PowerupType.Drill);
        var facing = Game.camera.Value.Transform.Forward;
        // The drag begins on the very face that is clicked later. It must only turn the camera,
        // which the angle below confirms, and leave the drill ready.
        game.Drag(OnScreen(new(2, 2, -0.5f)), new(30, 0));
        game.Seconds(0.5);
        Assert.True(DrillService.IsDrillReady(GameHost.Contexts));
        Assert.True(facing.AngleTo(Game.camera.Value.Transform.Forward) > 1);

        game.Click(OnScreen(new(2, 2, -0.5f)));
        game.Finish();

        var gone = blocks.Where(block => block.isMovedOut).ToArray();
        // The box is 4 layers deep, so size 1 takes 4 blocks and size 3 takes 36. The report still
        // says 100, the count from before the drilling.
        Assert.Equal(4 * width, gone.Length);
        Assert.All(gone, block => Assert.True(block.orientation.Position is { X: >= 1 and <= 3, Y: >= 1 and <= 3 }));
        Assert.Equal(5, Game.challengeRemainingMoves.Value);
        Assert.EndsWith("cubes_left=100 is_used=1", Assert.Single(game.Reports("power_up_used")));
        game.Until(() => GameHost.Find<DrillView>() == null);
    }

    /// <summary>
    /// The moments are spread from just after the click to well past it, so that the game is cut
    /// off at different stages of the drilling.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.8)]
    [InlineData(1.2)]
    [InlineData(1.6)]
    [InlineData(3)]
    public void Whenever_the_game_ends_it_is_spent_and_its_tunnel_is_whole(double seconds)
    {
        using var game = Start(19, config: new() { ["Dravik DrillConfig.Size"] = 1 });
        Begin(game, Box(3, 3, 4));
        game.Ask(PowerupType.Drill);
        game.Click(OnScreen(new(1, 1, -0.5f)));
        game.Seconds(seconds);
        game.Kill();
        // The box has 36 blocks and the tunnel takes 4, so 32 stay at whatever moment the game was
        // killed. A tunnel saved halfway would leave more.
        Assert.Equal((32, 0), (GameHost.Blocks.Length, PowerupService.GetAmount(PowerupType.Drill)));
        Assert.DoesNotContain(GameHost.Blocks, block => block.orientation.Position is { X: 1, Y: 1 });
    }

    [Fact]
    public void A_click_on_a_button_does_not_bore_into_the_block_behind()
    {
        using var game = Start(19);
        var block = Begin(game, At(0, 0, 0))[0];
        var button = ButtonOf(PowerupType.Drill).Transform.Position.AsVector2();
        // Only the view is moved, onto the ray that runs from the camera through the button, so
        // that the block lies right behind it on the screen.
        ViewOf(block).Transform.Position = Game.camera.Value.ScreenPointToRay(button).At(10);
        game.Ask(PowerupType.Drill);
        game.Ask(PowerupType.Drill);
        // Proves that a block really could be hit at this point. Without it the test would also
        // pass with nothing behind the button.
        Assert.NotNull(BlockService.Raycast(GameHost.Contexts, button));
        Assert.True(DrillService.IsDrillReady(GameHost.Contexts));
    }

    [Fact]
    public void A_click_that_takes_a_key_does_not_bore_into_the_block_behind()
    {
        using var game = Start(19);
        var covered = Begin(game, Box(3, 3, 2)).Single(block => block.orientation.Position == new Vector3Int(1, 1, 0));
        Game.CreateLevelObjectOver(covered, ChestGameService.KeyBlock);
        game.Ask(PowerupType.Drill);
        // A drag of zero length is a press and release on one spot. It takes the key and its block
        // with it, but the drill must stay ready.
        game.Drag(OnScreen(new(1, 1, -0.5f)), Vector2.Zero);
        Assert.Equal((true, true), (covered.isMovedOut, DrillService.IsDrillReady(GameHost.Contexts)));
        // The face at z 0.5 belongs to the block behind, in the second layer, which lies bare now
        // that the covered one is gone.
        game.Click(OnScreen(new(1, 1, 0.5f)));
        Assert.False(DrillService.IsDrillReady(GameHost.Contexts));
    }

    [Fact]
    public void A_drilled_keyhole_costs_no_key_also_when_the_level_is_resumed()
    {
        using var game = Start(31, config: new() { ["Dravik DrillConfig.Size"] = 1 });
        var keyhole = GameHost.Blocks.First(BlockService.IsKeyholeBlock);
        BlockService.CollectKeyBlock(GameHost.Blocks.First(BlockService.IsKeyBlock));
        var drill = DrillService.SpawnDrill();
        game.Frames();
        // Sets the drill to work by hand with the keyhole as its one target, so that the test
        // needs no free line of sight to it.
        drill.isBlockDrillIdle = false;
        drill.AddPosition3Int(keyhole.orientation.Position);
        drill.AddBlockDrillTarget([keyhole], new(50, 0, 0));
        game.Finish();
        Assert.Equal((true, 1), (keyhole.isMovedOut, Game.blockKeyCount.Value));

        // The key collected above must still be there after each start. The second start follows a
        // plain block collected in the resumed level, so the count has to outlast that change too.
        for (var start = 0; start < 2; start++)
        {
            game.Restart();
            Assert.Equal(1, Game.blockKeyCount.Value);
            game.Resume();
            BlockService.Collect(GameHost.Blocks.First(BlockService.IsPlainBlock));
            game.Frames(2);
        }
    }
}
