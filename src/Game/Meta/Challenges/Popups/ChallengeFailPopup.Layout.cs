using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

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
        popup.BlocksLeft().Popping(at: 0.5f);
        view.RetryButton = Box.Glint(popup.Rising(at: 0.9f).VideoButton());
        view.ContinueButton = popup.Rising(at: 1.8f).Button("Challenge.FailPopup.Continue", UiButtonStyle.Subtle);
        return popup;
    }

    /// <summary>How much of the shape is cleared.</summary>
    static Component BlocksLeft(this Box popup)
    {
        var panel = popup.Panel(140);
        panel.Picture("ColoredBlock", 84);
        var bar = panel.ProgressBar(300, 36, Palette.Orange).Size(300, 36).Grow();
        var label = panel.Heading(size: 42).Size(190, 60).Fitted();
        var shown = -1;
        return panel.SceneObject.Get<UiImage>()!.Watch(() =>
        {
            var game = Contexts.sharedInstance.game;
            var all = game.hasCurrentLevelMaximumNumberOfBlocks ? game.currentLevelMaximumNumberOfBlocks.Value : 0;
            var cleared = Math.Max(0, all - BlockService.GetBlockAmount(Contexts.sharedInstance));
            if (!game.isLevelFailed || cleared == shown) return;
            (shown, bar.Value, label.Text) = (cleared, (float)cleared / Math.Max(1, all), $"{cleared} / {all}");
        });
    }
}
