/*
 * Builds the camera's rig with the lens as a child, so zoom and pan can shift it without moving
 * the root.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Puzzle.CameraRig;

static class DravikCameraViewLayout
{
    [Blueprint("Dravik Camera")]
    static SceneObject Rig()
    {
        var root = new SceneObject("Dravik Camera");
        var view = root.Add<DravikCameraView>();
        view.Camera = new SceneObject("Lens", root.Transform).Add<Camera>();
        return root;
    }
}
