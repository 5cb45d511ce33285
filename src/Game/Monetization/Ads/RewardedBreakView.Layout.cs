using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Monetization.Ads;

static class RewardedBreakLayout
{
    [Blueprint("RewardedBreakPopup")]
    static SceneObject Popup()
    {
        var popup = Build.Popup(out RewardedBreakView view, canClose: false);
        popup.Title("RewardedBreak.Title");
        popup.Text("RewardedBreak.Description");
        view.SecondsLeft = popup.Title(size: 150);
        view.Progress = popup.ProgressBar();
        popup.Space(8);
        view.GiveUpButton = popup.Button("RewardedBreak.GiveUp", UiButtonStyle.Subtle);
        return popup;
    }
}
