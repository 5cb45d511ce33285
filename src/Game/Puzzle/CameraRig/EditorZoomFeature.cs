/*
 * Turns wheel and keys into zoom factors and passes them to CameraService.ExecuteZoom with a
 * screen point. The factors are powers, so steps multiply: at a sensitivity of 1.1, two notches
 * give 1.21, and one back undoes one.
 */
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Util.Logging;

namespace Dravik.Puzzle.CameraRig;

public sealed class EditorZoomFeature : Feature
{
    public EditorZoomFeature(Contexts contexts) => Add(new EditorZoomInputSystem(contexts));
}

/// <summary>The wheel zooms where the pointer is, the keys + and - in the middle. With --debug, Control lifts every lock.</summary>
public sealed class EditorZoomInputSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (!contexts.game.isCameraZoomAllowed && !(BrindleUtilsApplication.IsDebug && Keyboard.IsHeld(Key.Control))) return;
        var config = contexts.config.dravik;
        if (Pointer.Wheel != 0 && !Pointer.IsOverInterface)
            CameraService.ExecuteZoom(contexts, MathF.Pow(config.EditorScrollZoomSensitivity, Pointer.Wheel), Pointer.Position);
        // Both keys held together cancel out.
        var keys = (Keyboard.IsHeld(Key.Plus) ? 1 : 0) - (Keyboard.IsHeld(Key.Minus) ? 1 : 0);
        // Time in the exponent makes the factors of a second's frames multiply to the same total
        // at any frame rate.
        if (keys != 0)
            CameraService.ExecuteZoom(contexts, MathF.Pow(config.EditorKeyZoomSensitivity, keys * TimeService.Instance.DeltaTime), Screen.Size / 2);
    }
}
