/*
 * Builds the light that ApplyLightingConfigSystem asks for by name, as a root with the view and a
 * child with the light itself.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Views;

namespace Dravik.Puzzle.Lighting;

static class DirectionalLightLayout
{
    /// <summary>Soft light over the viewer's left shoulder.</summary>
    [Blueprint("Dravik Directional Light")]
    static SceneObject Light()
    {
        var root = new SceneObject("Dravik Directional Light");
        root.Add<EngineView>();
        var light = new SceneObject("Light", root.Transform).Add<DirectionalLight>();
        // Set on the child, because ParentLightingToCameraSystem resets the root's rotation and
        // would wipe the angle out there.
        light.Transform.LocalRotation = Rotations.Look(new(0.42f, -0.85f, 0.62f));
        light.Color = new(1, 0.985f, 0.95f);
        return root;
    }
}
