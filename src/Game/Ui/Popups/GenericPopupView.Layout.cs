/*
 * Builds the two blueprints of a popup with a message and one button. They differ only in the
 * delegate that makes the description's label: the shared method calls it between title and
 * button, then hands all three parts to the view.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Popups;

static class GenericPopupLayout
{
    [Blueprint("GenericPopup")]
    static SceneObject GenericPopup() => Popup(popup => popup.Text());

    /// <summary>For long reports to developers: small type in a list that scrolls.</summary>
    [Blueprint("GenericDebugPopup")]
    static SceneObject GenericDebugPopup() => Popup(popup => popup.Area(728, 900).Scroll(0, new(0, 32, 0, 0)).Text(size: 30).FromLeft());

    static SceneObject Popup(Func<Box, UiLabel> description)
    {
        var popup = Build.Popup(out GenericPopupView view);
        view.Title = popup.Title();
        view.Description = description(popup);
        popup.Space(8);
        view.ConfirmButton = popup.Button();
        return popup;
    }
}
