using Dravik.Engine.Input;
using Dravik.Engine.Scene;

namespace Dravik.Puzzle.CameraRig;

/// <summary>The shape turns under a drag that doesn't belong to a block, and with the arrow keys.</summary>
public sealed class RotateCameraSystem(Contexts contexts) : IExecuteSystem
{
    const float KeyDegreesPerSecond = 150;

    public void Execute()
    {
        var game = contexts.game;
        if (!CameraService.CanTurn(contexts))
        {
            if (game.hasCameraInput) game.RemoveCameraInput();
            return;
        }
        if (Pointer.WentDown() && !Pointer.IsOverInterface) game.ReplaceCameraInput(Pointer.Position);
        else if (game.hasCameraInput)
        {
            // The frame of the release still holds the last part of the way.
            if ((Pointer.IsHeld() || Pointer.WentUp()) && Pointer.Position != game.cameraInput.Value) Drag(Pointer.Position);
            if (!Pointer.IsHeld()) game.RemoveCameraInput();
        }

        var keys = new Vector2(Held(Key.Right) - Held(Key.Left), Held(Key.Up) - Held(Key.Down));
        if (keys != default) CameraService.Rotate(contexts, keys * KeyDegreesPerSecond * TimeService.Instance.DeltaTime);
    }

    static int Held(Key key) => Keyboard.IsHeld(key) ? 1 : 0;

    void Drag(Vector2 pointer)
    {
        var way = pointer - contexts.game.cameraInput.Value;
        contexts.game.ReplaceCameraInput(pointer);
        CameraService.Rotate(contexts, way / Screen.Width * contexts.config.dravik.CameraRotationSpeed);
    }
}
