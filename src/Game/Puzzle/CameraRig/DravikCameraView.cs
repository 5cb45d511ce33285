using Dravik.Engine.Scene;
using Dravik.Ui.Canvases;
using Dravik.Ui.Themes;

namespace Dravik.Puzzle.CameraRig;

/// <summary>
/// The rig circles the middle of the level and looks at it; the lens in it carries zoom and pan. Both glide to where
/// the player wants them.
/// </summary>
public sealed class DravikCameraView : CameraView, ILateUpdated, IAnyThemeConfigListener,
    IAnySkinSelectedListener, IAnyCameraBackgroundColorOverwriteListener, IAnyCameraBackgroundColorOverwriteRemovedListener
{
    /// <summary>How fast the way that is left shrinks, a second.</summary>
    public float CameraSpeed = 14;

    ConfigEntity themeListener;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnySkinSelectedListener(this);
        entity.AddAnyCameraBackgroundColorOverwriteListener(this);
        entity.AddAnyCameraBackgroundColorOverwriteRemovedListener(this);
        themeListener = contexts.config.CreateListenerEntity(this);
        themeListener.AddAnyThemeConfigListener(this);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        themeListener.DestroyListenerEntity(this);
        base.OnDestroyed(entity);
    }

    public void LateUpdate()
    {
        if (LinkedEntity is not { hasPosition3: true } rig || Contexts.game is not { isCameraReset: false, hasLevelBounds: true } game) return;
        var share = 1 - MathF.Exp(-CameraSpeed * TimeService.Instance.DeltaTime);
        Circle(game.levelBounds.Value.Center, rig.position3.Value, share);
        var place = game.cameraZoomFocusPoint.Value + new Vector3(game.cameraPan.Offset, 0);
        foreach (var mover in game.GetGroup(GameMatcher.LensOffset)) place += mover.lensOffset.Value;
        Zoom(game.cameraFieldOfView.Value, place, share);
    }

    public void OnAnyThemeConfig(ConfigEntity entity, ThemeConfig value) => CameraService.UpdateBackground(Contexts);

    public void OnAnySkinSelected(GameEntity entity, string type, string id, string method) => CameraService.UpdateBackground(Contexts);
    public void OnAnyCameraBackgroundColorOverwrite(GameEntity entity, Color value) => CameraService.UpdateBackground(Contexts);
    public void OnAnyCameraBackgroundColorOverwriteRemoved(GameEntity entity) => CameraService.UpdateBackground(Contexts);

    /// <summary>The shortest way around keeps the rig's own up, so it can pass over the poles.</summary>
    void Circle(Vector3 center, Vector3 target, float share)
    {
        var way = center - target;
        var (from, to) = (Transform.Forward, Vector3.Normalize(way));
        var axis = Vector3.Cross(from, to);
        var angle = MathF.Atan2(axis.Length(), Vector3.Dot(from, to));
        if (axis.Length() < 1e-6f) axis = Transform.Up;
        if (angle > 1e-4f) Transform.Rotation = Rotations.About(axis, angle * Rotations.Degrees * share) * Transform.Rotation;
        Transform.Position = center - Transform.Forward * way.Length();
    }

    /// <summary>Height and place change by the same share, so the point that is zoomed in on stands still.</summary>
    void Zoom(float fieldOfView, Vector3 place, float share)
    {
        if (Camera.FieldOfView == fieldOfView && Camera.Transform.LocalPosition == place) return;
        var (from, to) = (CameraService.HalfHeight(Camera.FieldOfView), CameraService.HalfHeight(fieldOfView));
        var isThere = MathF.Abs(from - to) < 1e-5f && Vector3.Distance(Camera.Transform.LocalPosition, place) < 1e-3f;
        Camera.FieldOfView = isThere ? fieldOfView : MathF.Atan(from + (to - from) * share) * 2 * Rotations.Degrees;
        Camera.Transform.LocalPosition = isThere ? place : Vector3.Lerp(Camera.Transform.LocalPosition, place, share);
    }
}
