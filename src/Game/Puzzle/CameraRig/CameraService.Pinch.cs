/*
 * Zooms by the distance between two fingers and shifts the lens towards the point between them.
 * SetupInitialTouch has to store that point before ExecuteZoom uses it; each zoom step then moves
 * the focus point a little, towards it when zooming in and to the middle when zooming out.
 * TryResetZoomFocusPoint brings back what is left of the shift once the lens is unzoomed.
 */
using Dravik.Engine.Input;
using Dravik.Engine.Tweening;

namespace Dravik.Puzzle.CameraRig;

// Zooming with two fingers: the lens drifts towards where they began, and back again.
public static partial class CameraService
{
    /// <summary>In the frame of the rig.</summary>
    static readonly PerRun<Vector3> pinchTarget = new();
    static readonly PerRun<Tween?> focusReset = new();

    /// <summary>From 0, unzoomed, to 1.</summary>
    public static float GetZoomFraction(Contexts contexts)
    {
        var config = contexts.config.dravik;
        // CameraZoomMin is the wide angle and so the larger number: with 60 and 20 as the limits,
        // an angle of 50 gives 10 / 40 = 0.25.
        return (config.CameraZoomMin - contexts.game.cameraFieldOfView.Value).Divide(config.CameraZoomMin - config.CameraZoomMax);
    }

    public static Vector3 GetCameraFacingDirection(Contexts contexts) => -contexts.game.camera.Value.Transform.Forward;

    /// <summary>What lies under a point of the screen, as far away as the middle of the level.</summary>
    public static Vector3 ScreenToWorldPoint(Contexts contexts, Vector2 screenPoint)
    {
        var ray = contexts.game.camera.Value.ScreenPointToRay(screenPoint);
        var center = contexts.game.hasLevelBounds ? contexts.game.levelBounds.Value.Center : default;
        var normal = GetCameraFacingDirection(contexts);
        // Cuts the ray with the plane through the level's center that faces the camera. Without
        // level bounds the plane goes through the world's origin, and a plane behind the ray gives
        // the ray's own origin.
        var distance = Vector3.Dot(center - ray.Origin, normal).Divide(Vector3.Dot(ray.Direction, normal));
        return ray.Origin + ray.Direction * MathF.Max(0, distance);
    }

    public static void SetupInitialTouch(Contexts contexts, Touch one, Touch other)
    {
        var between = ScreenToWorldPoint(contexts, (one.Position + other.Position) / 2);
        pinchTarget.Value = DravikUtil.GetCameraTransform(contexts)!.ToLocal(between) with { Z = 0 };
    }

    /// <param name="deltaDistance">Pixels that the fingers have moved apart.</param>
    public static void ExecuteZoom(Contexts contexts, float deltaDistance)
    {
        var config = contexts.config.dravik;
        var before = contexts.game.cameraFieldOfView.Value;
        // Fingers moving apart give a positive step, which narrows the angle.
        var step = config.CameraZoomSmoothness * deltaDistance;
        var fieldOfView = Math.Clamp(before - step, config.CameraZoomMax, config.CameraZoomMin);
        if (fieldOfView == before) return;
        SetFieldOfView(contexts, fieldOfView);
        TryMoveToZoomFocusPoint(contexts, step, step > 0 ? pinchTarget.Value : Vector3.Zero);
    }

    /// <param name="degrees">By which the zoom has changed.</param>
    public static void TryMoveToZoomFocusPoint(Contexts contexts, float degrees, Vector3 target)
    {
        var place = contexts.game.cameraZoomFocusPoint.Value;
        var (way, reach) = (target - place, MathF.Abs(degrees) * contexts.config.dravik.CameraZoomFocusSmoothness);
        // Landing on the target when it is within reach prevents overshooting, and keeps a zero
        // way from being normalized. A way of (3, 4, 0) with a reach of 2 moves the place by (1.2,
        // 1.6, 0).
        SetFocusPoint(contexts, way.Length() <= reach ? target : place + Vector3.Normalize(way) * reach);
    }

    /// <summary>A lens that is unzoomed returns to the middle.</summary>
    public static void TryResetZoomFocusPoint(Contexts contexts)
    {
        var (game, config) = (contexts.game, contexts.config.dravik);
        if (game.cameraFieldOfView.Value < config.CameraZoomMin || game.cameraZoomFocusPoint.Value == default || focusReset.Value is { IsActive: true }) return;
        var duration = config.CameraZoomFocusResetAnimationLength;
        // The tween writes the component directly, since SetFocusPoint would kill the very tween
        // that calls it.
        focusReset.Value = Tweens
            .To(() => game.cameraZoomFocusPoint.Value, place => game.ReplaceCameraZoomFocusPoint(place), Vector3.Zero, duration)
            .Ease(Ease.InSine).Target(game.camera.Value);
    }

    static void SetFocusPoint(Contexts contexts, Vector3 place)
    {
        // A running return would otherwise overwrite this place with its own.
        focusReset.Value?.Kill();
        contexts.game.ReplaceCameraZoomFocusPoint(place);
    }
}
