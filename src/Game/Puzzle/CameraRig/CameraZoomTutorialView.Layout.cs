/*
 * Builds the zoom hint's canvas under the name by which CameraZoomTutorialSystem asks for it, and
 * hands the view the parts it animates.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;

namespace Dravik.Puzzle.CameraRig;

static class CameraZoomTutorialLayout
{
    const float MouseSize = 120;

    [Blueprint("Dravik CameraZoomTutorial")]
    static SceneObject Hint()
    {
        var whole = Build.Hud(out CameraZoomTutorialView view).Whole;
        // Starts invisible, as the view fades it in when due, and never catches touches meant for
        // the shape.
        view.CanvasGroup = whole.SceneObject.Add<CanvasGroup>();
        (view.CanvasGroup.Alpha, view.CanvasGroup.BlocksRaycasts) = (0, false);

        var row = whole.Row();
        row.Rect.At(0.5f, 0, y: 270).Size(1000, 156);
        var pill = row.Pill(156, 16, new(32, 56, 0, 0));
        var mouse = pill.Area(MouseSize, MouseSize);
        view.Mouse = mouse.Rect;
        // Both pictures share one spot, because the view enables one at a time.
        view.WheelUp = mouse.Picture("WheelUp", MouseSize).At(0.5f, 0.5f);
        view.WheelDown = mouse.Picture("WheelDown", MouseSize).At(0.5f, 0.5f);
        pill.Heading("CameraZoom.Tutorial", 44).Fitted();
        return whole;
    }
}
