/*
 * Lays out the popup for a won challenge and fills the fields of its view. Complete does the work
 * for any view derived from DravikChallengeCompletePopupView, and Popup is the variant for plain
 * challenges. Title, subtitle and reward stand open, while goals, multiplier and continue button
 * lie in a fold that the view opens later.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.Currency;
using Dravik.Meta.Events.Goals;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Challenges.Popups;

public static class ChallengeCompletePopupLayout
{
    [Blueprint("Dravik ChallengeCompletePopup")]
    static SceneObject Popup() => Complete(out DravikChallengeCompletePopupView _, Palette.Purple, "Challenge.CompletePopup.Description");

    /// <summary>For every way to play that ends with a challenge's coins, in a colour of its own.</summary>
    public static Box Complete<T>(out T view, Color color, string? subtitleKey) where T : DravikChallengeCompletePopupView, new()
    {
        var stage = Build.Stage(out view, color).Shrinking();
        var heading = stage.Column(8);
        view.Title = heading.Rising(at: 0.1f).Title(size: 108).Fitted();
        view.Subtitle = heading.Rising(at: 0.2f).Text(subtitleKey, 50);
        stage.Space(20);
        view.ChallengeReward = stage.RewardReveal(340);
        var wayOn = stage.Folded(out view.WayOn);
        wayOn.Goals(at: 0.05f);
        // The view shows or hides the parent of this and of the continue button. Each needs a
        // Rising of its own, or hiding one would hide both.
        view.InteractiveCoinMultiplierView = wayOn.Rising(at: 0.2f).CoinMultiplier();
        view.ContinueButton = Box.Glint(wayOn.Rising(at: 0.2f).Button("LevelComplete.Continue")).OnEscape();
        stage.HeaderCoins();
        return stage;
    }
}
