/*
 * Zooms about a point of the screen, pans, and resets both. ExecuteZoom and Pan work out where the
 * lens should be and leave it to MoveLens to limit that place and store it. They change only the
 * components that hold the lens's targets; ResetZoom also puts the lens itself there.
 */
using Dravik.Engine.Scene;

namespace Dravik.Puzzle.CameraRig;

public static partial class CameraService
{
    /// <summary>Glides back to seeing the whole level.</summary>
    public static void ZoomOut(Contexts contexts)
    {
        var game = contexts.game;
        game.ReplaceCameraFieldOfView(contexts.config.dravik.CameraZoomMin);
        SetFocusPoint(contexts, Vector3.Zero);
        game.ReplaceCameraPan(default, default);
        game.ReplaceCameraZoomState(false);
    }

    /// <summary>The same at once.</summary>
    public static void ResetZoom(Contexts contexts)
    {
        ZoomOut(contexts);
        var lens = contexts.game.camera.Value;
        lens.FieldOfView = contexts.game.cameraFieldOfView.Value;
        lens.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>What lies under a point of the screen stays there.</summary>
    /// <param name="factor">How many times larger things get.</param>
    public static void ExecuteZoom(Contexts contexts, float factor, Vector2 screenPoint)
    {
        if (contexts.game is not { hasCamera: true, hasLevelBounds: true, hasCameraFieldOfView: true } game) return;
        var config = contexts.config.dravik;
        // Sizes on the screen go with the tangent, not the angle: a factor of 2 turns 60 degrees
        // into about 32, not 30.
        var height = HalfHeight(game.cameraFieldOfView.Value) / factor;
        // Returns the limit itself, without rounding from the arctangent, because an angle below
        // it counts as zoomed in.
        var fieldOfView = height >= HalfHeight(config.CameraZoomMin) ? config.CameraZoomMin
            : MathF.Max(config.CameraZoomMax, MathF.Atan(height) * 2 * Rotations.Degrees);
        var lens = game.camera.Value;
        var fromMiddle = (screenPoint * 2 - Screen.Size) / Screen.Height * GetDistance(contexts);
        // The point under the pointer, in the rig, as the lens stands now. The pan is taken off
        // because it comes on top of the focus point. At a distance of 10, a point at the top edge
        // and half heights going from 0.5 to 0.25, this is 5 and the new place 2.5.
        var seen = lens.Transform.LocalPosition - new Vector3(game.cameraPan.Offset, 0) + new Vector3(fromMiddle, 0) * HalfHeight(lens.FieldOfView);
        // Goes before MoveLens, whose limit depends on the new angle.
        SetFieldOfView(contexts, fieldOfView);
        MoveLens(contexts, seen - new Vector3(fromMiddle, 0) * HalfHeight(fieldOfView));
    }

    /// <summary>The shape follows the pointer by so many pixels, as far as it was seen before zooming in.</summary>
    public static void Pan(Contexts contexts, Vector2 pixels)
    {
        if (contexts.game is not { hasCamera: true, hasLevelBounds: true, hasCameraFieldOfView: true } game) return;
        var way = pixels * 2 / Screen.Height * GetDistance(contexts) * HalfHeight(game.cameraFieldOfView.Value);
        // The lens moves against the pointer, so that the shape moves with it.
        MoveLens(contexts, game.cameraZoomFocusPoint.Value - new Vector3(way, 0));
    }

    /// <summary>Half of what the lens sees from top to bottom, at a distance of 1.</summary>
    internal static float HalfHeight(float fieldOfView) => MathF.Tan(fieldOfView / 2 * Rotations.Radians);

    static void SetFieldOfView(Contexts contexts, float degrees)
    {
        var game = contexts.game;
        game.ReplaceCameraFieldOfView(degrees);
        // Stays set when the player zooms back by hand; only ZoomOut clears it.
        if (degrees < contexts.config.dravik.CameraZoomMin && !game.cameraZoomState.ZoomedIn) game.ReplaceCameraZoomState(true);
    }

    static void MoveLens(Contexts contexts, Vector3 place)
    {
        var game = contexts.game;
        // What zooming has cut off from half the view is how far the lens may move. Unzoomed this
        // is 0, which holds the lens in the middle.
        var hidden = HalfHeight(contexts.config.dravik.CameraZoomMin) - HalfHeight(game.cameraFieldOfView.Value);
        var reach = new Vector3(GetDistance(contexts) * hidden * LevelFraming.FreeHeight);
        SetFocusPoint(contexts, Vector3.Clamp(place, -reach, reach) with { Z = 0 });
    }

    /// <summary>
    /// A rig without a position gives 0, and with it a reach of 0.
    /// </summary>
    static float GetDistance(Contexts contexts) => contexts.game.cameraEntity is { hasPosition3: true } rig
        ? Vector3.Distance(rig.position3.Value, contexts.game.levelBounds.Value.Center)
        : 0;
}
