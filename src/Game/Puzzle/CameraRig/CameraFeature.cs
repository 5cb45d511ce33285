/*
 * Puts together the systems that frame, turn, zoom and pan the puzzle's camera, and sets that
 * camera up. They share their state through single components of the game context, which the first
 * system fills before the others use them.
 */
using Dravik.Ui.Views;

namespace Dravik.Puzzle.CameraRig;

/// <summary>Shows the level from all sides.</summary>
public sealed class CameraFeature : Feature
{
    public CameraFeature(Contexts contexts)
    {
        Add(new InitializeCameraSystem(contexts));
        Add(new FitCameraToBoundsSystem(contexts));
        Add(new UpdateCameraZoomAllowedSystem(contexts));
        Add(new RotateCameraSystem(contexts));
        Add(new ForgetZoomSystem(contexts));
        Add(new ZoomCameraSystem(contexts));
        Add(new ResetCameraSystem(contexts));
        Add(new Stored<bool>("Dravik.CameraZoom.TutorialSeen").In<CameraZoomTutorialSeenComponent>(contexts));
        Add(new CameraZoomTutorialSystem(contexts));
        Add(new DragCameraSystem(contexts));
        Add(new PanCameraSystem(contexts));
    }
}

/// <summary>While the game has a camera, the app's own rests.</summary>
public sealed class InitializeCameraSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    public void Initialize()
    {
        var view = Assets.Instantiate<DravikCameraView>("Dravik Camera");
        var rig = contexts.game.SetCamera(view.Camera);
        view.Link(contexts, rig);
        rig.AddView(view);
        // Has to follow SetCamera, as it writes to the lens. It also creates the angle, focus
        // point, pan and zoom state, which later zoom steps read without checking that they exist.
        CameraService.ResetZoom(contexts);
        CameraService.UpdateBackground(contexts);
        contexts.app.appCamera.Value.SceneObject.SetActive(false);
    }

    public void TearDown() => contexts.app.appCamera.Value.SceneObject.SetActive(true);
}
