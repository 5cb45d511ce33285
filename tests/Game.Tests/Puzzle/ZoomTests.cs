/*
 * Drives the level's camera with simulated fingers, the mouse wheel and window sizes. The first
 * test follows one camera through several gestures, so each expectation builds on the zoom and pan
 * left by the gesture before it. The others check the zoom hint across menu, level and restart,
 * and the fog against the distance of the blocks.
 */
using System.Numerics;
using Dravik.App.MainMenu;
using Dravik.Engine.Drawing;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Puzzle.CameraRig;
using Xunit;
using static Dravik.Tests.Puzzle.Shapes;

namespace Dravik.Tests.Puzzle;

public sealed class ZoomTests
{
    static Camera Lens => Game.camera.Value;

    /// <summary>
    /// The view may be missing or present but transparent; both count as hidden.
    /// </summary>
    static bool IsHintShown => GameHost.Find<CameraZoomTutorialView>() is { CanvasGroup.Alpha: > 0 };

    /// <summary>Two fingers above the middle, each going so far in a frame.</summary>
    static void Fingers(GameHost game, Vector2 left, Vector2 right, int frames)
    {
        var (one, other) = (Screen.Size * new Vector2(0.3f, 0.7f), Screen.Size * new Vector2(0.7f, 0.7f));
        for (var frame = 0; frame <= frames; frame++)
        {
            // Frame 0 puts the fingers down without movement, so the loop makes one round more
            // than there are moves: 10 frames at 3 pixels move a finger 30 pixels.
            var (phase, moved) = frame == 0 ? (TouchPhase.Began, 0) : (TouchPhase.Moved, 1);
            Touches.Set(new(0, one + left * frame, left * moved, phase), new(1, other + right * frame, right * moved, phase));
            game.Frames();
        }
        // Lifts the fingers and gives the camera time to settle before it is measured.
        Touches.Set();
        game.Seconds(1.5);
    }

    [Fact]
    public void A_pinch_zooms_towards_its_middle_and_fingers_that_go_together_pan_within_limits()
    {
        using var game = GameHost.Start(new() { Level = 68 }).Play();
        Fingers(game, new(3, 0), new(3, 0), 10);
        // Spreading by just 0.8 pixels a frame isn't taken as a pinch, even over 50 frames.
        Fingers(game, new(-0.4f, 0), new(0.4f, 0), 50);
        Assert.Equal((40, Vector3.Zero), (Lens.FieldOfView, Lens.Transform.LocalPosition));

        Fingers(game, new(-5, 0), new(5, 0), 13);
        // Thirteen frames take the field of view from 40 to 27, one degree a frame, while the
        // camera rises by 13 * 0.12 = 1.56 towards the fingers.
        Assert.Equal(27, Lens.FieldOfView, 1e-2f);
        Assert.True(Vector3.Distance(new(0, 13 * 0.12f, 0), Lens.Transform.LocalPosition) < 0.01f);

        Fingers(game, new(30, 0), new(30, 0), 40);
        // The fingers go 1200 pixels, yet the pan stops at its limit of -2.
        Assert.Equal(-2, Lens.Transform.LocalPosition.X, 1e-2f);

        Fingers(game, new(8, 0), new(-8, 0), 10);
        // Zooming out fully also takes back the pan.
        Assert.Equal((40, Vector3.Zero), (Lens.FieldOfView, Lens.Transform.LocalPosition));
    }

    [Fact]
    public void The_hint_hides_under_the_menu_and_goes_for_good_at_the_first_zoom()
    {
        using var game = GameHost.Start(new() { Level = 7 }).Play();
        Assert.False(IsHintShown);
        LevelService.StartLevel(7);
        game.Play();
        Assert.True(IsHintShown);
        MainMenuService.Open(GameHost.Contexts);
        game.Frames(3);
        Assert.False(IsHintShown);
        game.Play();
        Assert.True(IsHintShown);

        // The hint takes no wheel away from the level.
        var mouse = GameHost.Find<CameraZoomTutorialView>()!.Mouse.Position;
        game.Host.MovePointer(new(mouse.X, mouse.Y));
        game.Host.Turn(1);
        game.Frames(3);
        Assert.False(IsHintShown);
        game.Kill();
        game.Play();
        // The count of 7 shows that progress survived and the hint isn't missing because of
        // another level.
        Assert.Equal((7, false), (LevelService.CompletedLevels, IsHintShown));
    }

    [Theory, InlineData(5), InlineData(221)]
    public void The_fog_begins_behind_every_block_and_swallows_those_that_leave(int level)
    {
        using var game = GameHost.Start(new() { Level = level }).Play();
        foreach (var (width, height) in new[] { (540, 960), (400, 1200) })
        {
            game.Host.Resize(width, height);
            game.Frames(2);
            var center = Game.levelBounds.Value.Center;
            // Camera to centre plus the block farthest from the centre bounds the distance of each
            // block's position, however the shape is turned. With 30 and 5 that is 35, so the fog
            // has to start between 36 and 50 and end 24 later.
            var farthest = Vector3.Distance(Lens.Transform.Position, center) + GameHost.Blocks.Max(block => Vector3.Distance(PlaceOf(block), center));
            Assert.True(SceneLighting.Fog);
            Assert.InRange(SceneLighting.FogStart, farthest + 1, farthest + 15);
            Assert.Equal(24, SceneLighting.FogEnd - SceneLighting.FogStart, 1e-2f);
        }
    }
}
