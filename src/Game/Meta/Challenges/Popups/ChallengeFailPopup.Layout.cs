using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Levels.End;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Challenges.Popups;

static class ChallengeFailPopupLayout
{
    [Blueprint("Dravik ChallengeFailPopup")]
    static SceneObject WithBonus() => Fail<BonusChallengeFailPopup>();

    [Blueprint("ChallengeFailPopup")]
    static SceneObject Plain() => Fail<ChallengeFailPopup>();

    static SceneObject Fail<T>() where T : ChallengeFailPopup, new()
    {
        var popup = Build.Popup(out T view, canClose: false);
        popup.Emblem("SadFace").Popping(at: 0.1f);
        view.Title = popup.Rising(at: 0.2f).Title();
        popup.Rising(at: 0.3f).Text("Challenge.FailPopup.Description");
        view.Cleared = popup.ClearedShare().Popping(at: 0.5f);
        view.RetryButton = Box.Glint(popup.RisingLate(at: 0.9f).VideoButton());
        view.ContinueButton = popup.RisingLate(at: 1.8f).Button("Challenge.FailPopup.Continue", UiButtonStyle.Subtle).OnEscape();
        return popup;
    }
}
