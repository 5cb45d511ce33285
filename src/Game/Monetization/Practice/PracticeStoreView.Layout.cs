/*
 * Builds the practice store's dialog: a heading, a card for the product and the buttons to get it
 * or cancel. Icon, product title and buttons go into the view's fields, and the title is left
 * without text, since the layout doesn't know the product.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Monetization.Practice;

static class PracticeStoreLayout
{
    [Blueprint(PracticeStoreView.Asset)]
    static SceneObject Dialog()
    {
        var stage = Build.Stage(out PracticeStoreView view, Palette.Green);
        stage.Title("PracticeStore.Title", 88).Fitted();
        stage.Text("PracticeStore.Description", 50);
        stage.Space(30);

        var card = stage.Card(640, 620);
        card.IconTile("Cart", Palette.Purple, 260, out view.ProductIcon).At(0.5f, 1, 0, -70);
        view.ProductTitle = card.Heading(size: 60).Size(560, 100).At(0.5f, 0, 0, 160).Fitted();
        // Uses the same text key as PracticeStore's products, so the card and the listed price
        // agree.
        var price = card.Heading("PracticeStore.Price", 56).Size(560, 90).At(0.5f, 0, 0, 60).Fitted();
        price.Tint = Palette.Green.Shaded();

        stage.Space(30);
        view.GetButton = Box.Glint(stage.Button("PracticeStore.Get"));
        view.CancelButton = stage.Button("PracticeStore.Cancel", UiButtonStyle.Light).Small(440, 124);
        // Going back is the same as pressing Cancel, so the button has to exist by now.
        view.SceneObject.Get<UiPopup>()!.BackButton = view.CancelButton;
        return stage;
    }
}
