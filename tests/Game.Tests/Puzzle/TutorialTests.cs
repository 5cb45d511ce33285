/*
 * Plays levels with a running tutorial and checks its pointer, its hint to turn the shape and the
 * steps between them. The tests read the tutorial's state from the static game context and its
 * picture from the TutorialView in the scene. Start waits until the level exists, and Turn rotates
 * the shape as a player would, by holding a key.
 */
using System.Numerics;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Input;
using Dravik.Engine.Maths;
using Dravik.Engine.Physics;
using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.CameraRig;
using Dravik.Puzzle.Tutorial;
using Xunit;

namespace Dravik.Tests.Puzzle;

public sealed class TutorialTests
{
    static GameContext Game => GameHost.Contexts.game;

    /// <summary>Of the pointer that shows where to click.</summary>
    static Vector3 Tip => GameHost.Find<TutorialView>()!.Hand.Transform.Parent!.Position;

    /// <param name="level">From 1. The last one has blocks that must be turned first.</param>
    [Theory, InlineData(1), InlineData(2), InlineData(11)]
    public void Whoever_follows_the_pointer_wins(int level)
    {
        using var game = Start(level);
        game.Frames(4);
        // Open modals would lie over the level; the copy allows destroying them while looping.
        foreach (var popup in Game.GetGroup(GameMatcher.Modal).ToArray()) popup.isDestroyed = true;
        for (var taps = 0; !Game.isLevelComplete; taps++)
        {
            // A pointer that leads nowhere fails here instead of looping without end.
            Assert.True(taps < 100);
            game.Until(() => Game.hasTutorialSwipe || Game.isLevelComplete, seconds: 5);
            // The wait also ends on a win, when there may be no pointer left to follow.
            if (Game.isLevelComplete) break;
            // The tip is a place in the world, but a click needs pixels; the depth is dropped.
            var point = Game.camera.Value.WorldToScreenPoint(Tip);
            game.Click(new Vector2(point.X, point.Y));
            game.Seconds(0.6);
        }
        Assert.False(Game.hasTutorialSwipe);
    }

    [Fact]
    public void The_pointer_s_tip_lies_on_its_face_however_the_shape_is_turned()
    {
        using var game = Start(11);
        game.Frames(4);
        foreach (var popup in Game.GetGroup(GameMatcher.Modal).ToArray()) popup.isDestroyed = true;
        game.Until(() => Game.hasTutorialSwipe, seconds: 5);
        for (var turn = 0; turn < 40; turn++)
        {
            CameraService.Rotate(GameHost.Contexts, new(25, 10));
            game.Frames(2);
            // Compares block and face rather than positions, so the tip may lie elsewhere on the
            // same face.
            Assert.Equal(FaceAt(Assert.Single(Game.tutorialSwipe.Points)), FaceAt(Tip));
        }

        // Looks from the camera through the point and returns the block and the side hit first.
        // Rounding the normal to whole numbers keeps tiny rotation errors from making equal faces
        // differ.
        static (GameEntity?, Vector3Int) FaceAt(Vector3 point)
        {
            var camera = Game.camera.Value.Transform.Position;
            Assert.True(Collisions.Raycast(new(camera, point - camera), out var hit));
            return (BlockService.FindBlock(hit), Vector3Int.Round(hit.Normal));
        }
    }

    [Fact]
    public void The_hint_to_turn_the_shape_goes_once_it_was_turned_enough()
    {
        using var game = Start(3);
        game.Until(() => Game.hasTutorialSwipe);
        // A hint to turn has no points to click, unlike the pointer.
        Assert.Empty(Game.tutorialSwipe.Points);
        game.Frames();
        var hint = GameHost.Find<TutorialMoveView>();
        Assert.True(hint is { IsActiveAndEnabled: true });
        game.Seconds(0.3);
        var pictures = hint.SceneObject.GetAllInChildren<SpriteRenderer>().Select(picture => picture.Color.A).ToArray();
        Assert.True(pictures is [> 0.5f, 0]);
        // Held for 0.2 seconds the key isn't enough; a further second is.
        Turn(game, 0.2);
        Assert.True(Game.hasTutorialSwipe);
        Turn(game, 1);
        Assert.False(Game.hasTutorialSwipe || hint.IsActiveAndEnabled);

        LevelService.StartLevel(3);
        game.Frames(3);
        Assert.False(Game.hasTutorialStep);
        Assert.Null(GameHost.Find<TutorialView>());
    }

    [Fact]
    public void The_camera_that_a_new_start_sets_back_was_not_turned_by_the_player()
    {
        using var game = Start(3);
        game.Until(() => Game.hasTutorialSwipe);
        Turn(game, 0.5);
        LevelService.StartCurrentLevel();
        // The camera's way back must not be counted as turning, so the step is still Turn after
        // three seconds.
        game.Seconds(3);
        Assert.Equal(TutorialStep.Turn, Game.tutorialStep.Value);
    }

    static GameHost Start(int level)
    {
        var game = new GameHost(new StartOptions { Level = level });
        game.Until(() => Game.hasCurrentLevel);
        return game;
    }

    static void Turn(GameHost game, double seconds)
    {
        game.Host.HoldKey(Key.Right);
        game.Seconds(seconds);
        game.Host.ReleaseKey(Key.Right);
        game.Frames(2);
    }
}
