/*
 * Builds the popup with the best prize on a card, three chests in a row and the button to go on.
 * It only creates the parts and stores them in the fields of ChestsPopupView, which sets their
 * content and state when it is linked.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Chests;

static class ChestsPopupLayout
{
    const float ChestWidth = 320;

    [Blueprint(ChestsFeature.Popup)]
    static SceneObject Popup()
    {
        var stage = Build.Stage(out ChestsPopupView view, Palette.Blue);
        var best = stage.Card(420, 420);
        best.Rays(420, Palette.Yellow.WithAlpha(0.7f));
        view.BestRewardIcon = best.Picture("Gift", 250).At(0.5f, 0.5f, 0, 36);
        best.Heading("Chests.BestReward", 46).Size(380, 64).At(0.5f, 0, 0, 32).Fitted();
        view.BestReward = best.SceneObject;
        stage.Space(20);
        view.InfoLabelCanvasGroup = stage.Title("Chests.InfoLabel").Fitted().SceneObject.Add<CanvasGroup>();
        var row = stage.Row(8);
        // The names count from 1 but the view's indexes from 0, so Chest1 is Chests[0].
        view.Chests = [.. Enumerable.Range(1, 3).Select(number => row.Chest().Named($"Chest{number}"))];
        stage.Space(20);
        view.ContinueButton = stage.Button("Chests.ContinueLabel").OnEscape();
        // The view hides the button through this alpha and IsInteractable, without deactivating
        // it.
        view.ContinueButtonCanvasGroup = view.ContinueButton.SceneObject.Add<CanvasGroup>();
        stage.HeaderCoins();
        return stage;
    }

    static ChestView Chest(this Box row)
    {
        // Of the height of 450 the chest takes the upper 340, which leaves 110 for the video
        // button of 108 below.
        var place = row.Area(ChestWidth, 450);
        var view = place.Chest(new(ChestWidth, 340));
        view.Inside = place.RewardReveal(200).At(0.5f, 1, 0, -40);
        view.Inside.Label.Rect.Width(ChestWidth - 24);
        view.RewardedButton = place.VideoButton("Chests.OpenWithAdLabel").Small(284, 108).At(0.5f, 0).Named("RewardedButton");
        return view;
    }
}
