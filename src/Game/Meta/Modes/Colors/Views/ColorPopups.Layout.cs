/*
 * Builds the scene objects of the colour mode's complete, fail and quit-warning popups, each under
 * its blueprint name. The first two take their frame from shared layouts and add only what
 * differs, while the quit warning is put together piece by piece here.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Levels.Moves;
using Dravik.Meta.Challenges.Popups;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Modes.Colors.Views;

static class ColorPopupsLayout
{
    [Blueprint("ColorModeCompletePopup")]
    static SceneObject Complete() =>
        ChallengeCompletePopupLayout.Complete(out ColoredModeCompletePopupView _, Palette.Green, "ColoredBlocksMode.CompletePopup.Description");

    /// <summary>
    /// The view's Link calls ShowAll on Objectives, so the callback has to assign it before the
    /// popup is linked.
    /// </summary>
    [Blueprint("ColorModeLevelFailPopup")]
    static SceneObject Fail() => MovesLayout.FailWithMoves<ColoredModeLevelFailPopup>((popup, view) =>
        view.Objectives = popup.Panel().SceneObject.Add<ColorObjectivesView>().Popping(at: 0.9f));

    [Blueprint("ColorModeQuitWarningPopup")]
    static SceneObject QuitWarning()
    {
        var popup = Build.Popup(out ColoredModeQuitWarningPopupView view);
        popup.IconEmblem("Drop", Palette.Green);
        popup.Title("ColoredBlocksMode.QuitPopup.Title", 72);
        popup.Text("ColoredBlocksMode.QuitPopup.Description");
        popup.Space(8);
        view.ResumeButton = popup.Button("ColoredBlocksMode.QuitPopup.Continue");
        view.QuitButton = popup.Button("ColoredBlocksMode.QuitPopup.Quit", UiButtonStyle.Subtle);
        return popup;
    }
}
