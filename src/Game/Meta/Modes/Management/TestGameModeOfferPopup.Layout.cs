/*
 * Builds the popup from top to bottom and hands its button to the view, which needs it before
 * AddListeners can attach the click that starts the mode.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Modes.Management;

static class TestGameModeOfferPopupLayout
{
    [Blueprint("TestGameModeOfferPopup")]
    static SceneObject Popup()
    {
        var popup = Build.Popup(out TestGameModeOfferPopupView view);
        popup.IconEmblem("Block", Palette.Blue);
        popup.Title("TestGameMode.Title");
        popup.Text("TestGameMode.Description");
        popup.Space(8);
        view.StartModeButton = popup.Button("MainMenu.PlayButton");
        return popup;
    }
}
