/*
 * Builds pages that show the user interface blocks themselves: mixed controls on a screen, the
 * button styles, a popup and the pictures. Each method registers its page under a Blueprint name
 * and returns the root it has filled, with rows and tiles added in the order of the calls. No
 * Sample property here names them; the gallery makes a plain sample for an asset that none covers,
 * provided the built object has a UiModal.
 */
using Dravik.Meta.Currency;

namespace Dravik.Tools.Gallery;

/// <summary>All building blocks on one page.</summary>
sealed class BlocksPage : ModalUiScreen
{
    const string Ipsum = "Every block leaves the way its arrow points.";

    [Blueprint("BuildingBlocks")]
    static SceneObject Page()
    {
        var page = Build.Screen(out BlocksPage _, "Building blocks");
        var list = page.Scroll();

        var tile = list.Tile();
        tile.Heading("Switch");
        tile.Spring();
        tile.Switch();
        tile = list.Tile();
        tile.Icon("Globe");
        tile.Heading("Row");
        tile.Spring();
        tile.Text("with a value");
        tile.Icon("Forward", 44);

        var row = list.Row();
        foreach (var icon in new[] { "Home", "Cart", "Star", "Settings" }) row.IconButton(icon);
        // IconButton returns the button and not a Box, so its scene object is wrapped in one to
        // reach Badge.
        new Box(row.IconButton("Heart").SceneObject, Surface.Screen).Badge("3").Play();

        row = list.Row();
        foreach (var picture in new[] { "Bomb", "Drill", "Hammer" }) row.PictureButton(picture);
        list.Row().CoinCounter();
        list.ProgressBar().Value = 0.6f;

        var panel = list.Panel();
        panel.Picture("Coin", 90);
        panel.Heading("+ 25", 80);
        // The cards repeat the grid's 276 by 200, so change both sizes together.
        var cards = list.Grid(276, 200, 3);
        foreach (var picture in new[] { "Gift", "Chest", "Crown" }) cards.Card(276, 200).Picture(picture, 120).At(0.5f, 0.5f);
        return page;
    }

    [Blueprint("Buttons")]
    static SceneObject Buttons()
    {
        var page = Build.Screen(out ModalUiScreen _, "Buttons");
        var buttons = page.Scroll().Grid(440, 186, 2);
        // Walks the enum, so a new style gets its button here without further work. The listener
        // is empty: a click changes nothing in the game.
        foreach (var style in Enum.GetValues<UiButtonStyle>()) buttons.Button(style.ToString(), style).AddClickListener(_ => { });
        var off = buttons.Button("Disabled");
        off.UiElement.IsEnabled = false;
        buttons.Button("Icon", UiButtonStyle.Reward, "Video");
        return page;
    }

    [Blueprint("BuildingBlocksPopup")]
    static SceneObject Popup()
    {
        var popup = Build.Popup(out ModalUiPopup _);
        popup.Emblem("ColoredBlock");
        popup.Title("Wonderful!");
        popup.Text("Level 12 is yours");
        var reward = popup.Panel();
        reward.Picture("Coin", 92);
        reward.Heading("+ 25", 84);
        popup.Space(8);
        Box.Glint(popup.Button("Continue"));
        popup.Text(Ipsum);
        return popup;
    }

    [Blueprint("Icons")]
    static SceneObject Icons()
    {
        var page = Build.Screen(out ModalUiScreen _, "Icons");
        var grid = page.Scroll().Grid(132, 132, spacing: 24);
        // Lists what the content folder holds, so an added picture turns up by itself.
        foreach (var file in Content.Names("pictures"))
        {
            // Cuts off the folder, since pictures are looked up by bare name: "pictures/Coin"
            // becomes "Coin". The lookup that follows relies on finding each listed name.
            var name = file["pictures/".Length..];
            if (Engine.Drawing.Picture.Find(name)!.TakesColor)
            {
                grid.IconButton(name);
                continue;
            }
            // Some are white, for effects that colour them.
            var button = grid.PictureButton(name, 132);
            // Taken out of theming first, so that the colour set next stays the fixed track
            // colour.
            button.UiElement.IsThemeable = false;
            button.Image.Color = Palette.Track;
        }
        return page;
    }
}
