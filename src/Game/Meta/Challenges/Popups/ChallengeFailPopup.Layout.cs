/*
 * Lays out the popup for a lost challenge in two variants. Fail builds the common part and fills
 * the view's fields; Plain uses it as it is, and WithBonus adds the button that leaves.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Levels.End;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Challenges.Popups;

static class ChallengeFailPopupLayout
{
    /// <summary>
    /// Shared by the lower button and the leave button, which so come in together, 0.9 after the
    /// retry button.
    /// </summary>
    const float WayOnAt = 1.8f;

    [Blueprint("Dravik ChallengeFailPopup")]
    static SceneObject WithBonus()
    {
        var popup = Fail(out BonusChallengeFailPopup view);
        // Last in the popup, or the back key would try again.
        view.LeaveButton = popup.IconButton("Close", 108).At(1, 1, 26, 26).Popping(WayOnAt).OnEscape();
        return popup;
    }

    [Blueprint("ChallengeFailPopup")]
    static SceneObject Plain() => Fail(out ChallengeFailPopup _);

    static Box Fail<T>(out T view) where T : ChallengeFailPopup, new()
    {
        // It cannot be closed as such, so the player has to choose one of its buttons.
        var popup = Build.Popup(out view, canClose: false);
        popup.Emblem("SadFace").Popping(at: 0.1f);
        view.Title = popup.Rising(at: 0.2f).Title();
        popup.Rising(at: 0.3f).Text("Challenge.FailPopup.Description");
        view.Cleared = popup.ClearedShare().Popping(at: 0.5f);
        view.RetryButton = Box.Glint(popup.RisingLate(at: 0.9f).VideoButton());
        view.ContinueButton = popup.RisingLate(WayOnAt).Button("Challenge.FailPopup.Continue", UiButtonStyle.Subtle).OnEscape();
        return popup;
    }
}
