/*
 * Builds the interface of the colour mode: the menu tile that opens it, the overlay with moves and
 * objectives, and the tutorial laid over that overlay. The blueprints create the objects and hand
 * their parts to the view components, which do the work at run time. The counters for single
 * colours aren't built with the overlay; ColorObjectivesView asks ObjectiveCounter for them once
 * the objectives are known.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Colors.Views;

public static class ColorHudLayout
{
    /// <summary>
    /// The lessons are placed by these heights, so they have to match the counters in the overlay.
    /// ObjectivesHeight also sizes its pill there, but MoveCounter isn't given MovesHeight.
    /// </summary>
    const float MovesHeight = 88, ObjectivesHeight = 104, Gap = 20;

    /// <summary>Makes a tile of the menu the way into the mode. It is marked until the first visit.</summary>
    public static TileButton OpensColorMode(this TileButton tile) => tile.Named("ColorModeButton")
        .Clicking(ColoredModeService.Open)
        .MarkedWhile(() => Contexts.sharedInstance.game.isColorModeIconNotificationActive)
        .ShownWhile(() => ColoredModeService.IsColoredBlockModeAvailable);

    internal static ObjectiveColorUiElement ObjectiveCounter(this Box box, Color color)
    {
        var row = box.Row(6);
        // Sits on the row itself, so the bounce in SetLeftCount scales icon and number together.
        var counter = row.SceneObject.Add<ObjectiveColorUiElement>();
        row.IconTile("Arrow", color, 68, out _);
        var amount = row.Area(62, 64);
        counter.CountText = amount.Heading(size: 46).Size(62, 64).At(0.5f, 0.5f).Fitted();
        // Shares the middle of the area with the number, as SetLeftCount shows only one of the
        // two.
        counter.CompleteMark = amount.Picture("Check", 52).At(0.5f, 0.5f);
        counter.CompleteMark.Color = Palette.Green;
        return counter;
    }

    /// <summary>
    /// ColorKind.Views lists the overlay by this name; change both together.
    /// </summary>
    [Blueprint("ColorModeOverlayColors")]
    static SceneObject Overlay()
    {
        var hud = Build.Hud(out ColoredModeOverlayScreenView view);
        view.CanvasGroup = hud.Whole.SceneObject.Add<CanvasGroup>();
        view.Moves = hud.Middle.MoveCounter();
        view.Moves.Sentence = (texts, moves) => texts.ColoredBlocksModeMoveCountOverlayMoveCount(moves);
        view.Objectives = hud.Middle.Pill(ObjectivesHeight, 22, new(28, 18, 0, 0)).SceneObject.Add<ColorObjectivesView>();
        return hud;
    }

    [Blueprint("ColorModeTutorialPopup")]
    static SceneObject Tutorial()
    {
        var hud = Build.Hud(out ColoredModeTutorialPopupView view);
        view.CanvasGroup = hud.Whole.SceneObject.Add<CanvasGroup>();
        view.Steps =
        [
            hud.Middle.Lesson("Pointer", "ColoredBlocksMode.TutorialPopup.MoveCountTutorial", below: MovesHeight),
            hud.Middle.Lesson("Target", "ColoredBlocksMode.TutorialPopup.ColorObjectiveTutorial", below: MovesHeight + Gap + ObjectivesHeight),
        ];
        // A click that is meant for the lesson must not cost a move.
        view.HideTutorialButton = hud.Whole.BareButton(0, 0);
        // The button is made with size 0 and gets its extent only here, over the whole HUD.
        view.HideTutorialButton.Rect.Stretch();
        return hud;
    }

    /// <summary>A bubble that points up at the counter which ends so far down.</summary>
    static SceneObject Lesson(this Box box, string icon, string key, float below)
    {
        const float Width = 860, Height = 200;

        var place = box.Area(100, 100);
        // Hangs from the top of its place, a gap below the counter: 88 + 20 gives -108 for the
        // moves, and 212 + 20 gives -232 for the objectives.
        var bubble = new Box(place.Area(Width, Height).Rect.At(0.5f, 1, 0, -below - Gap).SceneObject, Surface.Stage);
        // A square turned by 45 degrees on the middle of the top edge; its upper corner is the
        // tip, and it shares the plate's colour so that the two look like one shape.
        var point = bubble.Add<UiImage>("Point", 40, 40);
        (point.Rect.AnchorMin, point.Rect.AnchorMax) = (new(0.5f, 1), new(0.5f, 1));
        (point.Color, point.Rect.LocalAngles) = (Palette.Ink, new(0, 0, 45));
        bubble.Layer("Plate", Shapes.Tile, Palette.Ink);

        var row = bubble.Sheet("Row").Centered(32, new(40, 0));
        row.Icon(icon, 88).Size(88, 88);
        // Icons, text and the two gaps take 88 + 32 + 570 + 32 + 48 = 770 of the 860, so a wider
        // text needs a wider bubble.
        row.Heading(key, 44).Size(570, Height - 24).FromLeft();
        row.Icon("Forward", 48).Size(48, 48);
        return place.SceneObject;
    }
}
