/*
 * Builds the update popup and hands its widgets to ForceUpdatePopupView, whose Link and
 * AddListeners use these fields without a null check. Both the optional and the required variant
 * are built here; Link then hides what doesn't apply.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.App.Updates;

static class ForceUpdatePopupLayout
{
    [Blueprint("ForceUpdatePopup")]
    static SceneObject Popup()
    {
        var popup = Build.Popup(out ForceUpdatePopupView view, canClose: false);
        popup.IconEmblem("Up", Palette.Blue);
        view.TitleLabel = popup.Title();
        popup.Text("ForceUpdate.Popup.Text");
        view.Required = popup.Text("ForceUpdate.Popup.Required");
        popup.Space(8);
        // A widget added to the view needs its assignment here as well.
        view.UpdateButton = popup.Button("ForceUpdate.Popup.UpdateButton");
        view.SkipButton = popup.Button("ForceUpdate.Popup.SkipButton", UiButtonStyle.Subtle).OnEscape();
        view.QuitButton = popup.Button("ForceUpdate.Popup.QuitButton", UiButtonStyle.Subtle);
        return popup;
    }
}
