/*
 * Builds the help page and a support row in the style of the settings. The page is a scrolling
 * list of chapters and topics, where a topic is a card with a picture beside its title and text.
 * Two of the Topic methods just choose the picture, an icon on a coloured tile or a bare picture,
 * and leave the card to the third.
 */
using Dravik.App.Settings;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.App.Support;

static class HelpDeskLayout
{
    const float PictureSize = 132;

    [Blueprint("SupportButton")]
    static SceneObject Button()
    {
        var section = Build.Part(out OpenSupportServiceButton view, 936, 160, Surface.Screen).LineUp<VerticalLayout>(0, default);
        view.Button = section.LinkRow("Question", Palette.Blue, "Settings.Support").Named("SupportButton");
        return section;
    }

    [Blueprint("HelpDeskScreen")]
    static SceneObject Screen()
    {
        var page = Build.Screen(out HelpDeskView view, "Settings.Support").Scroll(28);
        page.Topic("Help.Goal", "Target", Palette.Red);
        // Without a colour this picks the overload that shows a bare picture instead of an icon
        // tile.
        page.Topic("Help.Combo", "Fire");

        page.Chapter("Help.Controls");
        page.Topic("Help.Click", "Block", Palette.Green);
        page.Topic("Help.Turn", "Retry", Palette.Blue);
        page.Topic("Help.Zoom", "Plus", Palette.Purple);
        page.Topic("Help.Move", "Cursor", Palette.Orange);
        page.Topic("Help.Back", "Back", Palette.Yellow);

        page.Chapter("Help.Blocks");
        // The kind is both part of the text key and the picture's name: RotateBlocks needs
        // GameMechanics.RotateBlocks.Title, the same with .Description, and a picture
        // RotateBlocks.
        foreach (var kind in (string[])["RotateBlocks", "LinkedBlocks", "LockedBlocks"]) page.Topic($"GameMechanics.{kind}", kind);

        page.Chapter("Help.Powerups");
        page.Topic("Help.Bomb", "Bomb");
        page.Topic("Help.Drill", "Drill", Palette.Yellow);
        page.Topic("Help.Shuffle", "Shuffle", Palette.Blue);

        page.Chapter("Help.Modes");
        page.Topic("Help.Challenges", "Flag", Palette.Orange);
        page.Topic("Help.Daily", "Calendar", Palette.Blue);
        page.Topic("Help.Endless", "Endless", Palette.Purple);
        page.Topic("Help.Match", "EmojiSmile");
        page.Topic("Help.Colors", "Drop", Palette.Green);

        page.Chapter("Help.Data");
        // Topic returns its column of lines, so this heading becomes a third line below the
        // description. It gets no text key and goes to the view.
        view.Folder = page.Topic("Help.Progress", "Document", Palette.Green).Heading(size: 32).FromLeft().Grow();
        view.Folder.Label.IsPlain = true;
        view.Version = page.Text(size: 36);
        return page;
    }

    static void Chapter(this Box page, string key)
    {
        page.Space(4);
        page.Heading(key).FromLeft().Grow();
    }

    static Box Topic(this Box page, string key, string icon, Color color) => page.Topic(key, row => row.IconTile(icon, color, PictureSize, out _));

    static Box Topic(this Box page, string key, string picture) => page.Topic(key, row => row.Picture(picture).Size(PictureSize, PictureSize));

    /// <summary>A picture beside a title and its text. Comes back with the column of these.</summary>
    static Box Topic(this Box page, string key, Action<Box> picture)
    {
        var card = new Box(page.Add("Topic"), Surface.Card).FromLeft(36, new(40, 40, 36, 36));
        card.SceneObject.Add<Image>().Picture = Shapes.Tile;
        card.Rect.Grow();
        // Added before the lines, so it stands to their left.
        picture(card);
        var lines = card.Column(6);
        // Fills the card: 40 of padding, 132 for the picture, a gap of 36, these 688 and 40 again
        // make 936.
        lines.Rect.Width(688);
        lines.Heading($"{key}.Title", 46).FromLeft().Grow();
        lines.Text($"{key}.Description", 38).FromLeft().Grow();
        return lines;
    }
}
