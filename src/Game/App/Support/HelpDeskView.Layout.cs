using Dravik.App.Settings;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.App.Support;

static class HelpDeskLayout
{
    [Blueprint("SupportButton")]
    static SceneObject Button()
    {
        var section = Build.Part(out OpenSupportServiceButton view, 936, 160, Surface.Screen).LineUp<VerticalLayout>(0, default);
        view.Button = section.LinkRow("Question", "Settings.Support").Named("SupportButton");
        return section;
    }

    [Blueprint("HelpDeskScreen")]
    static SceneObject Screen()
    {
        var page = Build.Screen(out HelpDeskView view, "Settings.Support").Scroll(28);
        page.Topic("Help.Goal", row => row.IconTile("Target", Palette.Red, 132, out _));

        page.Chapter("Help.Controls");
        page.Topic("Help.Click", row => row.IconTile("Block", Palette.Green, 132, out _));
        page.Topic("Help.Turn", row => row.IconTile("Retry", Palette.Blue, 132, out _));
        page.Topic("Help.Zoom", row => row.IconTile("Plus", Palette.Purple, 132, out _));
        page.Topic("Help.Back", row => row.IconTile("Back", Palette.Yellow, 132, out _));

        page.Chapter("Help.Blocks");
        foreach (var kind in (string[])["RotateBlocks", "LinkedBlocks", "LockedBlocks"]) page.Topic($"GameMechanics.{kind}", row => row.Picture(kind).Size(132, 132));

        page.Chapter("Help.Data");
        view.Folder = page.Topic("Help.Progress", row => row.IconTile("Document", Palette.Green, 132, out _)).Heading(size: 32).FromLeft().Grow();
        view.Folder.Label.IsPlain = true;
        view.Version = page.Text(size: 36);
        return page;
    }

    static void Chapter(this Box page, string key)
    {
        page.Space(4);
        page.Heading(key).FromLeft().Grow();
    }

    /// <summary>A picture beside a title and its text. Comes back with the column of these.</summary>
    static Box Topic(this Box page, string key, Action<Box> picture)
    {
        var card = new Box(page.Add("Topic"), Surface.Card).LineUp<HorizontalLayout>(36, new(40, 40, 36, 36));
        card.SceneObject.Get<HorizontalLayout>()!.ChildAlignment = new(0, 0.5f);
        card.SceneObject.Add<Image>().Picture = Shapes.Tile;
        card.Rect.Grow();
        picture(card);
        var lines = card.Column(6);
        lines.Rect.Width(688);
        lines.Heading($"{key}.Title", 46).FromLeft().Grow();
        lines.Text($"{key}.Description", 38).FromLeft().Grow();
        return lines;
    }
}
