/*
 * Follows the bomb from its button to the crater it leaves. A test starts a level, usually lays
 * out its own blocks with Begin, takes the bomb with Ask, and then clicks, flicks or drags it at
 * BombPlace, or hands it throw data directly. Finish lets the effect run out before blocks, stock
 * and reports are compared. Begin comes before Ask, so that the bomb meets the test's blocks and
 * not those of the level.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Meta.Powerups;
using Dravik.Meta.Powerups.Bombs;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Dravik.UiKits.Callbacks;
using Dravik.Util.Geometry;
using Xunit;
using static Dravik.Tests.Meta.Powerups.PowerupPlay;
using static Dravik.Tests.Puzzle.Shapes;

namespace Dravik.Tests.Meta.Powerups;

public sealed class BombTests
{
    static GameContext Game => PowerupPlay.Game;

    [Fact]
    public void A_click_throws_it_and_a_blast_of_the_last_blocks_wins()
    {
        using var game = Start(13);
        Begin(game, Box(2, 2, 1));
        game.Ask(PowerupType.Bomb);
        Assert.NotNull(GameHost.Find("Advice.Bomb"));
        game.Click(BombPlace);
        game.Frames(2);
        Assert.Null(GameHost.Find("Advice.Bomb"));
        game.Until(() => Game.isLevelComplete);
        game.Frames(3);

        // The four cubes of the 2 by 2 by 1 box are still counted in cubes_left, so the number is
        // that from before the blast.
        Assert.Matches("power_up=bomb .* level=13 progression=normal unlock_type=coins cubes_left=4 is_used=1", Assert.Single(game.Reports("power_up_used")));
        Assert.Contains("nr_power_used=1", Assert.Single(game.Reports("level_end")));
    }

    [Fact]
    public void What_to_do_with_it_is_said_for_a_while_and_again_after_a_popup()
    {
        using var game = Start(13);
        Begin(game, Box(3, 3, 3));
        game.Ask(PowerupType.Bomb);
        var popup = Game.CreateGamePopup("GenericPopup");
        // The popup stays open for the whole time that the advice would last. The advice must
        // still be fully visible a second after closing, so time under a popup does not use it up,
        // and one more full duration then hides it.
        game.Seconds(Explanation.Duration);
        popup.Close();
        game.Seconds(1);
        Assert.Equal(1, Advice().Group.Alpha);
        game.Seconds(Explanation.Duration);
        Assert.Equal(0, Advice().Group.Alpha);

        static Advice Advice() => GameHost.Find("Advice.Bomb")!.Get<Advice>()!;
    }

    [Theory]
    [InlineData(BlockType.Fwd1X1)]
    [InlineData(BlockType.KeyBlock1x1)]
    public void It_is_spent_together_with_the_last_blocks_that_it_took(BlockType last)
    {
        using var game = Start(13);
        Begin(game, At(0, 0, 0), At(0, 1, 0), At(1, 0, 0, last));
        // The blocker holds back the completion of the level, so that the blocks and the stock can
        // still be compared after the game was killed.
        Game.CreateEntity().isLevelCompleteBlocker = true;
        game.Ask(PowerupType.Bomb);
        game.Click(BombPlace);
        game.Finish();
        game.Kill();
        Assert.Equal((last, 0), (Assert.Single(GameHost.Blocks).blockType.Value, PowerupService.GetAmount(PowerupType.Bomb)));
    }

    [Fact]
    public void Listeners_hear_of_the_block_that_it_touches()
    {
        using var game = Start(13);
        Begin(game, Box(3, 3, 3));
        game.Ask(PowerupType.Bomb);
        List<BoxCollider> touched = [];
        // Must be attached before the click, or the touch would pass unheard. One entry is
        // expected although the box holds 27 blocks.
        GameHost.Find<BlockBombView>()!.SceneObject.Add<PhysicsCallbacks>().OnPhysicsTriggerEnter += (_, other) => touched.Add(other);
        game.Click(BombPlace);
        game.Finish();
        Assert.Single(touched);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    public void A_flick_aims_it_and_the_crater_spares_keys_and_keyholes(int x)
    {
        using var game = Start(13);
        // Six blocks in two equal corners, at x 0 and x 8, each with a plain block, a key and a
        // keyhole. The bomb may take only the plain one at its target: aimed at 0 it leaves five
        // blocks, and the plain one left stands at 8 - 0 = 8.
        Begin(game, [.. new[] { 0, 8 }.SelectMany(side => new[] { At(side, 0, 0), At(side, 1, 0, BlockType.KeyBlock1x1), At(side, 0, 1, BlockType.KeyholeBlock1x1) })]);
        game.Ask(PowerupType.Bomb);
        var facing = Game.camera.Value.Transform.Forward;
        game.FlickBomb((OnScreen(new(x, 0, 0)) - BombPlace) / 3);
        game.Frames(2);
        // Clicks the bomb again while it is on its way. The single report below shows that this
        // does not use it twice.
        game.Click(OnScreen(GameHost.Find<BlockBombView>()!.Transform.Position));
        game.Finish();

        Assert.Equal(5, GameHost.Blocks.Length);
        Assert.Equal(8 - x, GameHost.Blocks.Single(BlockService.IsPlainBlock).orientation.Position.X);
        // A flick that begins on the bomb must aim it and not turn the camera, so hardly any
        // change of angle is allowed.
        Assert.True(facing.AngleTo(Game.camera.Value.Transform.Forward) < 2);
        Assert.Single(game.Reports("power_up_used"));
        game.Seconds(2);
        Assert.Null(GameHost.Find<BlockBombView>());
    }

    [Theory]
    [InlineData("Escape")]
    [InlineData("focus")]
    [InlineData("rest")]
    public void A_bomb_that_is_let_go_waits_at_its_place_again(string by)
    {
        using var game = Start(13);
        game.Ask(PowerupType.Bomb);
        // The pointer stays down, so that the bomb is still held when the interruption comes. Half
        // a second later it must have followed to within two pixels.
        game.Drag(BombPlace, new(150, 300), letsGo: false);
        game.Seconds(0.5);
        Assert.True(Vector2.Distance(BombPlace + new Vector2(150, 300), OnScreen(GameHost.Find<BlockBombView>()!.Transform.Position)) < 2);

        if (by == "Escape") game.Host.PressKey(Key.Escape);
        if (by == "focus") game.Host.LoseFocus();
        game.Seconds(1);
        // For Escape and the lost focus the hold was broken off before this release, and no use is
        // reported. In the rest case neither happened, and one report is expected.
        game.Host.Release();
        game.Frames();
        // Drags from the left edge, away from the bomb, to show that a later touch elsewhere does
        // not grab it.
        game.Resume().Drag(new(20, Screen.Height / 2), new(200, 0));

        Assert.False(Game.isGrabbedBomb);
        Assert.True(Vector2.Distance(BombPlace, OnScreen(GameHost.Find<BlockBombView>()!.Transform.Position)) < 2);
        Assert.Equal(by == "rest" ? 1 : 0, game.Reports("power_up_used").Length);
    }

    [Fact]
    public void It_goes_off_at_the_first_wall_in_its_way_also_under_the_menu()
    {
        using var game = Start(13);
        Begin(game, [.. Box(9, 9, 1), At(4, 4, 9)]);
        game.Ask(PowerupType.Bomb);
        var bomb = Game.GetGroup(BombService.BombMatcher).Single();
        // The throw data aims through the wall at z 0 towards the lone block at z 9. The blast
        // must be centred between z -1 and 0, at the near side of the wall.
        bomb.AddThrowData(new(default, new(4, 4, -9), new(4, 4, 9), 0.2f));
        game.Host.PressKey(Key.Escape);
        game.Finish();

        Assert.InRange(bomb.explosion.Center.Z, -1, 0);
        // The wall has 81 blocks and the target is one more, so out of 82 the crater may take
        // between 7 and 22.
        Assert.InRange(GameHost.Blocks.Length, 60, 75);
    }
}
