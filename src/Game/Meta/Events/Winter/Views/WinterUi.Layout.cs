/*
 * Lays out the calendar's screens: the entries in the menu, the reminder popup, the overlay in the
 * level and the popup of an opening box. WinterEntries extends the menu's box of tiles, while the
 * other screens are registered as blueprints under names that the level and the views hold. Where
 * a view has fields for its widgets, the builder fills them.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.GiftBoxes;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Winter.Views;

public static class WinterUiLayout
{
    /// <summary>The menu's ways into the calendar: a tile, and a panel above all tiles.</summary>
    public static void WinterEntries(this Box tiles)
    {
        // The tile goes away once all gifts are taken, even while the calendar is open. Its mark
        // needs a gift that can be opened today.
        tiles.MenuTile("Flake", Palette.Blue, "Dravik.MainMenuButton.Title.Winter").Named("WinterEventButton")
            .MarkedWhile(() => WinterEventService.ClaimableGifts > 0)
            .ShownWhile(() => WinterEventService.IsOpen && WinterEventService.AreGiftsLeft)
            .Clicking(() => WinterEventService.Start("main_ui"));
        // The panel becomes a sibling of the tiles, not one of them, so the tiles must already
        // have a parent.
        new Box(tiles.Rect.Parent!.SceneObject, tiles.Surface).WinterStatus().Transform.PlaceBefore(tiles.Rect);
    }

    static WinterEventStatusUi WinterStatus(this Box box)
    {
        var place = box.Area(860, 140);
        var view = place.SceneObject.Add<WinterEventStatusUi>().Named("WinterStatus");
        var pill = place.Pill(108, 18, new(20, 16, 0, 0));
        pill.Rect.At(0.5f, 1);
        pill.SceneObject.Add<FitContent>().Width = true;
        view.ActiveAnimations = [pill.IconTile("Flake", Palette.Blue, 72, out _).SceneObject.Add<UiScaleBounce>()];
        view.Title = pill.Heading(size: 36);
        // The pill takes its width from its content, so the title has to stay on one line.
        view.Title.Label.Wraps = false;
        view.PopupButton = pill.IconButton("Info", 72).Named("WinterInfoButton");
        var play = pill.Button("WinterEvent.Status.PlayButton").Small(200, 84).Named("WinterPlayButton");
        (play.Tint, view.PlayButton) = (Palette.Blue, play);
        return view.ShownWhile(() => WinterEventStatusUi.HasNews);
    }

    [Blueprint(WinterEventActivePopupView.Asset)]
    static SceneObject Reminder()
    {
        var stage = Build.Stage(out WinterEventActivePopupView view, Palette.Blue, canClose: true);
        stage.Title("WinterEvent.Header", 96).Fitted();
        stage.Text("WinterEvent.Status.Active", 54);
        var tree = stage.Model(new("Tree", WinterModels.TreeWithGifts), 860, 860, 5.4f, new(10, 0, 0));
        view.Animations = [tree.SceneObject.Add<UiPulse>()];
        view.PlayButton = Box.Glint(stage.Button().Size(720, 160));

        var snow = stage.Whole.Add<ParticleEmitter>("Snow", 2400, 2000);
        // The half turn makes the flakes fall, as they move along the up axis.
        snow.Rect.LocalAngles = new(0, 0, 180);
        // With a unit of 110 the flakes measure 17.6 to 50.6.
        WinterModels.LetSnow(snow, unit: 110, perSecond: 16);
        return stage;
    }

    [Blueprint(WinterEventLevel.Ui)]
    static SceneObject InLevel()
    {
        var hud = Build.Hud(out WinterEventUiView view);
        view.TodayLabel = hud.Middle.Tag(Palette.White, "Calendar", 72);
        view.Tooltip = hud.Whole.Tooltip();
        return hud;
    }

    [Blueprint(WinterEventLevel.Popup)]
    static SceneObject Opening() => GiftBoxesLayout.Popup(out WinterGiftBoxPopUpView _, null);
}
