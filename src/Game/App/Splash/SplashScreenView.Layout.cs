/*
 * Builds the splash screen from plain scene objects and hands the view the parts that it moves,
 * fades or fills. SplashScreenView passes the builder method straight to its blueprint. Part makes
 * the single objects here and serves StartErrorView as well.
 */
using Dravik.App.MainMenu;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.App.Splash;

/// <summary>Stands before anything else is loaded, so it leans on no theme and no text.</summary>
static class SplashScreenLayout
{
    /// <summary>
    /// Also the width of the fill at zero progress, and twice the radius of its ends.
    /// </summary>
    const float BarHeight = 22;

    [Blueprint("SplashScreen")]
    internal static SceneObject SplashScreen()
    {
        var root = new SceneObject("SplashScreen", ui: true);
        root.Add<Canvas>().Order = 1000;
        var view = root.Add<SplashScreenView>();
        view.Group = root.Add<CanvasGroup>();

        var backdrop = Part("Backdrop", root.Transform, default, default);
        backdrop.Add<Image>().Picture = new RoundedPicture { Radius = 0, Fill = Color.Hex("#E9F0FF"), FillBottom = Color.Hex("#FFE8E0") };
        backdrop.Add<FillWindow>();
        view.Backdrop = backdrop.Add<CanvasGroup>();

        // Before the logo: on its way up it passes behind it.
        var title = Part("Title", root.Transform, new(0, -220), new(900, 190)).Add<TextLabel>();
        title.Text = "DRAVIK";
        // The view moves this title onto the menu's at scale 1, so another size would show as a
        // jump at the end.
        title.FontSize = MainMenuView.TitleSize;
        title.Weight = FontWeight.Bold;
        title.Color = Color.Hex("#3A365C");
        view.Title = title.Rect;

        var logo = new Box(root, Surface.Scene).Logo(600).At(0.5f, 0.5f, 0, 160);
        view.Logo = logo.Rect;

        var track = Part("Progress", root.Transform, new(0, -420), new(560, BarHeight));
        track.Add<Image>().Picture = new RoundedPicture { Radius = BarHeight / 2, Fill = Color.Hex("#D8D9E8") };
        view.Progress = track.Add<CanvasGroup>();
        // The filled part is never shorter than its round ends.
        var room = Part("Room", track.Transform, default, new(-BarHeight, 0)).Rect;
        (room.AnchorMin, room.AnchorMax) = (Vector2.Zero, Vector2.One);
        // The room is 22 narrower than the track and the fill 22 wider than its share of the room,
        // so the bar runs from 22 to 560: at half progress it is 0.5 * 538 + 22 = 291 wide.
        var fill = Part("Fill", room, default, new(BarHeight, 0));
        fill.Add<Image>().Picture = new RoundedPicture { Radius = BarHeight / 2, Fill = Color.Hex("#58C4A0") };
        (fill.Rect.AnchorMin, fill.Rect.AnchorMax) = (Vector2.Zero, Vector2.UnitY);
        view.Bar = fill.Rect;
        return root;
    }

    /// <summary>
    /// The size goes into SizeDelta: where the anchors lie apart, as in Room, it is added to the
    /// span between them.
    /// </summary>
    internal static SceneObject Part(string name, Transform parent, Vector2 place, Vector2 size)
    {
        var made = new SceneObject(name, parent);
        (made.Rect.AnchoredPosition, made.Rect.SizeDelta) = (place, size);
        return made;
    }
}
