using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Services.DravikConfiguration;

namespace Dravik.Puzzle.CameraRig;

/// <summary>The right or middle button drags a zoomed shape along.</summary>
public sealed class DragCameraSystem(Contexts contexts) : IExecuteSystem
{
    static readonly PointerButton[] buttons = [PointerButton.Right, PointerButton.Middle];

    /// <summary>A drag that began on the interface isn't meant for the shape.</summary>
    PointerButton? held;

    public void Execute()
    {
        if (held is { } last && !Pointer.IsHeld(last)) held = null;
        if (!contexts.game.isCameraZoomAllowed || !contexts.config.dravik.CameraPanEnabled) return;
        foreach (var button in buttons)
            if (Pointer.WentDown(button) && !Pointer.IsOverInterface) held = button;
        if (held != null && Pointer.Delta != default) CameraService.Pan(contexts, Pointer.Delta);
    }
}

/// <summary>So do two fingers that go the same way: the further, the nearer the zoom is.</summary>
public sealed class PanCameraSystem(Contexts contexts) : IExecuteSystem
{
    const float CloseEnough = 1e-3f;

    DravikConfig Config => contexts.config.dravik;

    public void Execute()
    {
        var game = contexts.game;
        if (!game.isCameraZoomAllowed || !Config.CameraPanEnabled) return;
        var zoom = CameraService.GetZoomFraction(contexts);
        var share = Config.CameraPanToZoomDynamic.Evaluate(zoom);
        var reach = Vector2.Abs(Config.CameraPanBoundsExtents) * zoom;

        var target = Vector2.Clamp((game.cameraPan.Way + GetFingersWay()) * share, -reach, reach);
        var offset = Vector2.Lerp(game.cameraPan.Offset, target, MathF.Min(1, Config.CameraPanSmoothing * TimeService.Instance.DeltaTime));
        if (Vector2.Distance(offset, target) < CloseEnough) offset = target;
        // What went beyond the limits is forgotten, so the shape answers at once when the fingers turn back.
        if (offset != game.cameraPan.Offset || Touches.All.Count == 2) game.ReplaceCameraPan(share > 0 ? target / share : default, offset);
    }

    Vector2 GetFingersWay() =>
        Touches.All is [{ Phase: TouchPhase.Moved or TouchPhase.Stationary } one, { Phase: TouchPhase.Moved or TouchPhase.Stationary } other]
        && new Vector3(one.Delta, 0).AngleTo(new(other.Delta, 0)) < Config.CameraPanAngleThreshold
            ? -(one.Delta + other.Delta) / 2 / Screen.Width * Config.CameraPanSpeed
            : default;
}
