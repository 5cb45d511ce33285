/*
 * Runs the game in a GameHost and checks the camera by where points of the level appear on the
 * screen. Start and Open bring up a level and wait until the camera is set and input is free; the
 * tests then use pointer, wheel, keys or window size and compare projected points before and
 * after. The static properties read the contexts of the running game, so they are of use only
 * while a host is alive. Time must pass after an input before its effect is measured.
 */
using System.Numerics;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Input;
using Dravik.Engine.Maths;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Levels.Providers;
using Dravik.Puzzle.Blocks;
using Xunit;

namespace Dravik.Tests.Puzzle;

public sealed class CameraTests
{
    /// <summary>
    /// In this level the camera can both turn and zoom, unlike in level 1, which the last test
    /// uses.
    /// </summary>
    const int Castle = 68;

    static GameContext Game => GameHost.Contexts.game;
    static Camera Lens => Game.camera.Value;
    /// <summary>
    /// The rig carries the camera's place and direction. The lens below it holds the zoom, as a
    /// field of view and a local offset that is zero when the whole shape is shown.
    /// </summary>
    static Transform Rig => Lens.Transform.Parent!;
    static IEnumerable<GameEntity> Blocks => Game.GetGroup(BlockService.BlockMatcher);

    /// <summary>Beside the shape, on the portrait screen.</summary>
    static Vector2 Beside => Screen.Size * new Vector2(0.5f, 0.12f);

    [Fact]
    public void Every_shape_fills_the_space_between_the_controls()
    {
        using var game = Start(1);
        foreach (var (width, height) in new[] { (540, 960), (1600, 900) })
        {
            game.Host.Resize(width, height);
            for (var level = 0; level < LevelService.LevelCount; level += 19)
            {
                Open(game, level);
                // These are the middles of the cells, so the drawn shape reaches half a cell
                // further than the measured extent.
                var points = Blocks.SelectMany(block => block.GetWorldVolume()).Select(cell => Seen(cell)).ToArray();
                var (min, max) = (points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
                Assert.True(min.X > Screen.Window.X && max.X < Screen.Window.Max.X, $"Level {level} is cut off.");
                // The limits are given for a height of 1920 and scaled: at 960 the shape has to
                // stay between 125 and 860.
                Assert.True(min.Y > 250 / 1920f * Screen.Height && max.Y < 1720 / 1920f * Screen.Height, $"Level {level} lies under the controls.");
                // The diagonal is measured, so a tall shape passes as well as a wide one; level 0
                // is exempt.
                if (level > 0) Assert.True((max - min).Length() > Screen.Width * 0.5f, $"Level {level} is small.");
            }
        }
    }

    [Fact]
    public void A_long_shape_also_fits_when_it_lies_on_its_side()
    {
        using var game = Start(Castle);
        // The old level is cleaned up, and a frame passes before the column of 14 blocks is built.
        LevelService.CleanUp();
        game.Frames();
        LevelBuilder.CreateLevelFromLevelData(GameHost.Contexts,
            [.. Enumerable.Range(0, 14).Select(i => new BlockData { Position = new(0, i, 0), BlockType = BlockType.Fwd1X1 })]);
        game.Frames(3);
        Rig.Rotation = Rotations.Euler(0, 0, 90);
        // The new rotation changes where the rig looks, so the camera is set back along its new
        // forward axis, at the same distance from the centre as before.
        Game.cameraEntity!.ReplacePosition3(Game.levelBounds.Value.Center - Rig.Forward * Vector3.Distance(Game.cameraEntity.position3.Value, Game.levelBounds.Value.Center));
        game.Frames();
        // The ends are the outer faces of the column, half a cell beyond the middles at y = 0 and
        // y = 13. Which of them appears on the left does not matter below.
        var ends = new[] { Seen(new(0, -0.5f, -0.5f)).X, Seen(new(0, 13.5f, -0.5f)).X };
        Assert.InRange(ends.Max() - ends.Min(), Screen.Width * 0.8f, Screen.Width);
    }

    [Fact]
    public void The_shape_follows_the_pointer_over_the_poles_and_back()
    {
        using var game = Start(Castle);
        var (position, rotation) = (Rig.Position, Rig.Rotation);
        for (var pull = 0; pull < 6; pull++)
        {
            // A point one unit from the centre towards the camera. It is taken anew for each pull,
            // since after a turn another part of the shape is in front.
            var front = Game.levelBounds.Value.Center - Rig.Forward;
            var before = Seen(front).Y;
            Drag(game, new(0, Screen.Width / 6f));
            Assert.True(Seen(front).Y > before);
        }
        // Six pulls of a sixth of the width make half a turn, which leaves the rig upside down.
        // One drag of a full width then has to undo them all.
        Assert.InRange(Vector3.Dot(Rig.Up, rotation.Rotate(Vector3.UnitY)), -1.001, -0.99);
        Drag(game, new(0, -Screen.Width));
        Assert.True(Vector3.Distance(position, Rig.Position) < 0.1f);
    }

    [Theory]
    [InlineData(Key.Left, -1, 0)]
    [InlineData(Key.Right, 1, 0)]
    [InlineData(Key.Up, 0, 1)]
    [InlineData(Key.Down, 0, -1)]
    public void The_shape_turns_the_way_of_the_arrow_keys(Key key, int x, int y)
    {
        using var game = Start(Castle);
        var front = Game.levelBounds.Value.Center - Rig.Forward;
        var before = Seen(front);
        game.Host.HoldKey(key);
        game.Seconds(0.2);
        // The product with the key's direction is the shift that way in pixels: for Left, a shift
        // of -15 in x counts as 15. A turn the wrong way comes out negative.
        Assert.True(Vector2.Dot(Seen(front) - before, new(x, y)) > 10);
    }

    [Fact]
    public void A_lost_focus_or_another_window_size_leaves_the_camera_where_it_looks()
    {
        using var game = Start(Castle);
        game.Host.MovePointer(Beside);
        game.Host.Press();
        game.Frames(2);
        // The button is still down when the focus goes, so the later pointer movement would turn
        // the camera if the drag had survived.
        game.Host.LoseFocus();
        game.Frames(2);
        var direction = Rig.Forward;
        game.Host.MovePointer(Beside + new Vector2(200, 0));
        game.Host.Resize(1600, 900);
        game.Seconds(1);
        Assert.False(Game.hasCameraInput);
        Assert.True(Vector3.Distance(direction, Rig.Forward) < 1e-3f);
        var middle = Seen(Game.levelBounds.Value.Center);
        Assert.True(Vector2.Distance(middle, Screen.Size / 2) < 1);
    }

    [Fact]
    public void The_wheel_zooms_in_on_what_is_under_the_pointer_and_back_to_the_whole()
    {
        using var game = Start(Castle);
        // The block nearest to the camera is taken, and its place on the screen is the fixed point
        // of the zoom.
        var block = Blocks.MinBy(block => Vector3.Distance(block.orientation.Position, Rig.Position))!.orientation.Position;
        var place = Seen(block);
        game.Host.MovePointer(place);
        game.Host.Turn(3);
        game.Seconds(1);
        Assert.True(Game.cameraZoomState.ZoomedIn);
        Assert.True(Lens.FieldOfView < 30);
        Assert.True(Vector2.Distance(place, Seen(block)) < Screen.Width * 0.05f);

        game.Host.Press(PointerButton.Right);
        // A frame passes between press and movement, so the drag starts at the old place and the
        // block is carried along by the full (30, 20).
        game.Frames();
        game.Host.MovePointer(place + new Vector2(30, 20));
        game.Seconds(1);
        game.Host.Release(PointerButton.Right);
        Assert.True(Vector2.Distance(place + new Vector2(30, 20), Seen(block)) < Screen.Width * 0.05f);

        // This turns back further than the three steps in, so the zoom has to stop at the whole
        // view instead of going past it.
        game.Host.Turn(-10);
        game.Seconds(1);
        Assert.Equal((40, Vector3.Zero), (Lens.FieldOfView, Lens.Transform.LocalPosition));

        // After two frames the zoom may still be under way; opening the next level must reset it
        // all the same.
        game.Host.Turn(5);
        game.Frames(2);
        Open(game, Castle + 1);
        Assert.Equal((40, Vector3.Zero), (Lens.FieldOfView, Lens.Transform.LocalPosition));
    }

    [Fact]
    public void Before_their_lessons_the_camera_neither_turns_nor_zooms()
    {
        using var game = Start(1);
        var place = Rig.Position;
        Drag(game, new(100, 0));
        game.Host.Turn(3);
        game.Seconds(0.5);
        Assert.Equal((place, 40), (Rig.Position, Lens.FieldOfView));
    }

    static GameHost Start(int level)
    {
        var game = new GameHost(new StartOptions { Level = level });
        Wait(game);
        return game;
    }

    static void Open(GameHost game, int level)
    {
        LevelService.StartLevel(level);
        game.Frames(4);
        // Popups opened with the level would keep input blocked, and the wait below would not end.
        foreach (var popup in Game.GetGroup(GameMatcher.Modal).ToArray()) popup.isDestroyed = true;
        Wait(game);
    }

    static void Wait(GameHost game)
    {
        // The level and the camera must be in place first; only then is it asked whether popups,
        // fading blocks or the like still block input.
        game.Until(() => Game is { hasCurrentLevel: true, isCameraReset: false });
        game.Until(() => !BlockService.IsInputBlocked(GameHost.Contexts, Game.GetGroup(GameMatcher.FadingIn).Count));
    }

    static void Drag(GameHost game, Vector2 way)
    {
        game.Host.MovePointer(Beside);
        game.Host.Press();
        game.Frames();
        // The way is split over twenty frames, so a drag of 100 pixels moves by 5 at a time. The
        // second after the release lets the camera come to rest.
        for (var step = 1; step <= 20; step++)
        {
            game.Host.MovePointer(Beside + way * step / 20);
            game.Frames();
        }
        game.Host.Release();
        game.Seconds(1);
    }

    static Vector2 Seen(Vector3 point)
    {
        var seen = Lens.WorldToScreenPoint(point);
        return new(seen.X, seen.Y);
    }
}
