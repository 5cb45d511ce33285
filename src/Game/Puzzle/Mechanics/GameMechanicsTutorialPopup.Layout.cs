using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;

namespace Dravik.Puzzle.Mechanics;

static class GameMechanicsTutorialLayout
{
    [Blueprint("GameMechanicsTutorialLinkedBlocks")]
    static SceneObject LinkedBlocks() => Popup("LinkedBlocks");

    [Blueprint("GameMechanicsTutorialLockedBlocks")]
    static SceneObject LockedBlocks() => Popup("LockedBlocks");

    [Blueprint("GameMechanicsTutorialRotateBlocks")]
    static SceneObject RotateBlocks() => Popup("RotateBlocks");

    static SceneObject Popup(string mechanics)
    {
        var popup = Build.Popup(out GameMechanicsTutorialPopup view, canClose: false);
        popup.Title($"GameMechanics.{mechanics}.Title");
        popup.Picture(mechanics, 400);
        popup.Text($"GameMechanics.{mechanics}.Description");
        popup.Space(8);
        view.ContinueButton = popup.Button("GameMechanics.Continue").OnEscape();
        return popup;
    }
}
