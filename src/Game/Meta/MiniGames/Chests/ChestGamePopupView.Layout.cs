/*
 * Builds the popup in which the player opens chests with keys: the best prize on top, nine chests
 * in a grid, and below them an area for the keys or the buttons. The objects that change during
 * play are handed to ChestGamePopupView, which this code only fills with references. The helpers
 * are extensions of Box and add their part to the box they are called on, so the order of calls in
 * Popup is the order on the stage.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Chests;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Chests;

static class ChestGamePopupLayout
{
    const float CellWidth = 300, CellHeight = 280;

    [Blueprint(ChestGameService.Popup)]
    static SceneObject Popup()
    {
        var stage = Build.Stage(out ChestGamePopupView view, Palette.Green, canClose: true);
        // The stage has to bring a vertical layout of its own, as a missing one is not checked
        // for.
        stage.SceneObject.Get<VerticalLayout>()!.Spacing = 28;
        stage.Title("ChestGame.MainPopup.PickYourPrizeLabel").Fitted();
        stage.BestPrize(view);
        var grid = stage.Grid(CellWidth, CellHeight, columns: 3, spacing: 12);
        // Numbered from 1, while the list counts from 0: Chest1 is Chests[0]. A row is 3 * 300 + 2
        // * 12 = 924 wide.
        view.Chests = [.. Enumerable.Range(1, 9).Select(number => grid.Chest().Named($"Chest{number}"))];
        stage.Area(760, 290).Controls(view);
        stage.HeaderCoins();
        view.KeyRequiredTooltip = stage.Tooltip();
        return stage;
    }

    static void BestPrize(this Box stage, ChestGamePopupView view)
    {
        var card = stage.Card(680, 190);
        card.Picture(Shapes.Glow, 300).At(0, 0.5f, -30).Color = Palette.Yellow;
        // Made without a picture; the prize is known only when the popup is in use.
        view.BestRewardIcon = card.Picture((Picture?)null, 170).At(0, 0.5f, 35);
        card.Text("ChestGame.MainPopup.BestPrizeLabel", 40).Size(400, 56).At(1, 0.5f, -40, 38).Fitted();
        view.BestRewardLabel = card.Heading(size: 62).Size(400, 80).At(1, 0.5f, -40, -28).Fitted();
        view.BestRewardWon = card.IconTile("Check", Palette.Orange, 76, out _).At(0.5f, 0.5f, 330);
    }

    static ChestView Chest(this Box grid)
    {
        var cell = grid.Area(CellWidth, CellHeight);
        cell.Layer("Niche", Shapes.Panel, Palette.White.WithAlpha(0.12f));
        var chest = cell.Chest(new(CellWidth, CellHeight), scale: 0.82f);
        // Each chest has its own reveal, so several opened chests can show their prizes at the
        // same time.
        chest.Inside = cell.RewardReveal(165).At(0.5f, 1, 0, -4);
        chest.Inside.Label.Rect.Size(CellWidth - 24, 72).AnchoredPosition = new(0, 70);
        chest.Inside.Label.Size = 58;
        return chest;
    }

    /// <summary>One of three stands here: the keys, the offer of more, or the way out.</summary>
    static void Controls(this Box place, ChestGamePopupView view)
    {
        view.Keys = place.KeySlots(height: 170).At(0.5f, 1, 0, -20);

        var offer = place.Column(20);
        // The column is handed over as a whole, so the offer can be shown or hidden in one step;
        // the same goes for the way out below.
        view.GetKeyControls = offer.Rect.Size(760, 280).At(0.5f, 1, 0, -16);
        view.GetKeyButton = offer.Rising(at: 0).VideoButton();
        // The bounce is created here and listed as the button's only animation.
        view.GetKeyButton.Animations = [view.GetKeyButton.SceneObject.Add<UiScaleBounce>()];
        view.DismissButton = offer.Button("ChestGame.MainPopup.GetKeyDismissLabel", UiButtonStyle.Subtle).Small(460, 108).OnEscape();
        // A group of its own lets the refusal fade apart from the video button above it.
        view.DismissGroup = view.DismissButton.SceneObject.Add<CanvasGroup>();

        var end = place.Column(0);
        view.AllOpenControls = end.Rect.Size(760, 280).At(0.5f, 1, 0, -16);
        // This button and the refusal both answer to escape. They are in different groups, of
        // which one is meant to stand at a time.
        view.ContinueButton = end.Rising(at: 0).Button("LevelComplete.Continue").OnEscape();
    }
}
