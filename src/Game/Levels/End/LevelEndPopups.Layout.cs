/*
 * Builds the two win popups and the fail popup as blueprints, filling the views' fields as the
 * parts are made. The win popups differ only in their emblem, and the rising delays bring the
 * parts in from top to bottom.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;

namespace Dravik.Levels.End;

/// <summary>Where the features' parts stand in the popups at a level's end.</summary>
static class LevelEndPopupsLayout
{
    [Blueprint("Dravik LevelCompletePopup")]
    static SceneObject Complete() => Complete("Trophy");

    [Blueprint("Dravik LevelCompleteSkinPopup")]
    static SceneObject CompleteWithSkin() => Complete("ColoredBlock");

    [Blueprint("Dravik LevelFailPopup")]
    static SceneObject Fail()
    {
        var popup = Build.Popup(out LevelFailPopupView view, canClose: false);
        popup.Emblem("SadFace").Popping(at: 0.3f);
        view.Title = popup.Rising(at: 0.4f).Title();
        popup.Rising(at: 0.5f).Text("LevelFail.Text");
        popup.Space(8);
        view.ContinueButton = popup.Rising(at: 1.5f).Button("LevelFail.Continue", icon: "Retry");
        return popup;
    }

    static SceneObject Complete(string emblem)
    {
        var popup = Build.Popup(out LevelCompletePopupView view, canClose: false);
        popup.Emblem(emblem).Popping(at: 0.3f);
        view.Title = popup.Rising(at: 0.4f).Title();
        popup.Rising(at: 0.5f).Text("LevelComplete.Text");

        // The coin line and the Continue button both sit in the folded part, which the view
        // receives as Rewards, so the way on stays folded away together with the reward.
        var rewards = popup.Folded(out view.Rewards);
        view.CurrencyReward = rewards.CoinLine().Popping(at: 0.15f);
        view.ContinueButton = rewards.Rising(at: 1).Button("LevelComplete.Continue");

        // The coin counter is attached to the view's own object and not to the card's column of
        // parts.
        view.CurrencyUiView = new Box(view.SceneObject, Surface.Scene).CoinCounter(hides: true).At(0, 1, 48, -80);
        return popup;
    }
}
