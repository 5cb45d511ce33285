/*
 * Builds the popups for the rewarded and the interstitial break from one layout, differing in
 * colour, texts and length. Break fills the fields that RewardedBreakView reads from Link on, so
 * each must be set here.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Monetization.Ads;

static class RewardedBreakLayout
{
    [Blueprint(RewardedBreakView.Asset)]
    static SceneObject Video() => Break(Palette.Blue, "RewardedBreak.Description", "RewardedBreak.GiveUp", RewardedBreakView.Duration);

    [Blueprint(RewardedBreakView.InterstitialAsset)]
    static SceneObject Interstitial() =>
        Break(Palette.Purple, "PracticeAds.Interstitial.Description", "PracticeAds.Interstitial.Skip", RewardedBreakView.InterstitialDuration);

    static SceneObject Break(Color color, string description, string giveUp, float seconds)
    {
        var stage = Build.Stage(out RewardedBreakView view, color);
        var heading = stage.Column(8);
        heading.Title("RewardedBreak.Title", 96).Fitted();
        heading.Text(description, 50);
        view.Puzzle = stage.Area(900, 800).Model(BreakPuzzle.Model, 1080, 1080, viewHeight: 8.4f, cameraAngles: new(24, 0, 0)).At(0.5f, 0.5f);
        // The ring's image is what ShowShare fills. The label gets no text here, as the first
        // ShowShare writes the number.
        view.SecondsLeft = stage.Ring(190, Palette.Yellow, out view.Progress).Title(size: 88).Size(190, 190).At(0.5f, 0.5f);
        stage.Space(8);
        view.GiveUpButton = stage.Button(giveUp, UiButtonStyle.Light).Small(460, 124);
        view.SceneObject.Get<UiPopup>()!.BackButton = view.GiveUpButton;
        // Link takes the tween's length from this, so it must be set before linking.
        view.Seconds = seconds;
        return stage;
    }
}
