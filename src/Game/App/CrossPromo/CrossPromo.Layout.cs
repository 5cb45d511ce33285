/*
 * Builds the two views that advertise other games: a small video tile, which a caller places in
 * its own box, and the paged screen, registered as the blueprint "CrossPromoPopup". Each builder
 * creates the elements and hands them to the fields of its view. CrossPromoService.Open asks for
 * the screen by that same name, so the two have to change together.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Playback;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.App.CrossPromo;

public static class CrossPromoLayout
{
    /// <summary>The tile in a place of its own, which leaves its row or column while the tile is off.</summary>
    public static XpromoView XpromoTile(this Box box)
    {
        var tile = box.Area(300, 360).Card(300, 360);
        tile.Rect.At(0.5f, 0.5f);
        var view = tile.SceneObject.Add<XpromoView>();
        view.Group = tile.SceneObject.Add<CanvasGroup>();
        view.VideoPlayer = tile.Add<VideoPlayer>("Clip", 252, 252).At(0.5f, 1, 0, -24);
        view.VideoPlayer.SceneObject.Add<RectMask>();
        view.Title = tile.Heading(size: 38).Size(260, 64).At(0.5f, 0, 0, 12).Fitted();
        return view;
    }

    [Blueprint("CrossPromoPopup")]
    static SceneObject Screen()
    {
        var screen = Build.Screen(out CrossPromoPopup view, "MainMenu.Xpromo.Button");
        var page = screen.Area(936, 1240);
        // CrossPromoPopup uses its fields without a null check, so they have to be set here.
        view.Background = page.Layer("Background", Shapes.Card);
        view.Foreground = page.Picture("Logo", 640).At(0.5f, 0.5f);
        view.PreviousButton = page.IconButton("Back").At(0, 0.5f, -40);
        view.NextButton = page.IconButton("Forward").At(1, 0.5f, 40);
        screen.Space(16);
        view.DownloadButton = screen.Button("CrossPromo.Download");
        return screen;
    }
}
