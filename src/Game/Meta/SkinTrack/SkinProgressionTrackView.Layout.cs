/*
 * Builds the skin track by code: SkinProgressionTrack makes the view with its bar, the container
 * for the stops and the choice, and Element is the blueprint of a single stop. Both fill the
 * public fields of the views, which hold the logic, so a field left out here stays unset there.
 * The two share their sizes, as the track has to leave room above the discs for the info boxes.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Skins;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Meta.SkinTrack;

public static class SkinProgressionTrackLayout
{
    const float Width = 728, Disc = 96, BoxWidth = 220, BoxHeight = 230, Gap = 44;

    public static SkinProgressionTrackView SkinProgressionTrack(this Box box)
    {
        var column = box.Column(24);
        column.Rect.Grow();
        var view = column.SceneObject.Add<SkinProgressionTrackView>();
        // The height is 230 + 44 + 96 + 24 = 394: the info box, its gap, the disc and 24 to spare.
        var track = column.Area(Width, BoxHeight + Gap + Disc + 24).Area(Width, Disc);
        view.TrackElementsContainer = track.Rect.At(0.5f, 0, 0, 12);
        view.SkinProgressBar = track.ProgressBar(Width, 28, Palette.Purple).At(0.5f, 0.5f);
        view.Choice = column.SkinChoice();
        return view;
    }

    [Blueprint("ProgressionTrackElement")]
    static SceneObject Element()
    {
        var stop = Build.Part(out ProgressionTrackElement view, Disc, Disc);
        stop.InfoBox(view);
        var item = stop.Area(Disc, Disc);
        view.TrackItemPanel = item.Rect.At(0.5f, 0.5f);
        item.Layer("Disc", Shapes.FloatingPill);
        view.Ring = item.Layer("Ring", Shapes.Ring(7));
        view.TrackItemIcon = item.Picture("Coin", Disc * 0.64f).At(0.5f, 0.5f);
        var mark = item.Area(40, 40);
        mark.Rect.At(1, 0, 6, -6);
        mark.Layer("Disc", Shapes.Pill, Palette.Green);
        mark.Picture("Check", 28).At(0.5f, 0.5f);
        view.ObtainedMark = mark.SceneObject;
        return stop;
    }

    static void InfoBox(this Box stop, ProgressionTrackElement view)
    {
        var (info, color) = (stop.Area(BoxWidth, BoxHeight), Palette.Purple.Pale());
        view.InfoBoxPanel = info.Rect.At(0.5f, 0, 0, Disc + Gap);
        // Turned by 45 degrees about its centre, the square of 44 reaches about 31 below the
        // panel, which fits the gap of 44.
        var tail = info.Picture(new RoundedPicture { Radius = 8 }, 44).At(0.5f, 0);
        (tail.Color, tail.Rect.Pivot, tail.Rect.LocalAngles) = (color, new(0.5f), new(0, 0, 45));
        info.Layer("Panel", Shapes.Panel, color);
        var picture = info.Area(144, 144);
        picture.Rect.At(0.5f, 1, 0, -14);
        view.Flare = picture.Rays(280, Palette.Yellow).SceneObject;
        view.InfoBoxIcon = picture.Picture("Coin", 144).At(0.5f, 0.5f);
        view.InfoBoxIcon.Alpha = 0.3f;
        // Lies on the faint copy of the same picture, and its vertical fill allows only a part of
        // it to show.
        view.InfoBoxFill = picture.Picture("Coin", 144).At(0.5f, 0.5f);
        view.InfoBoxFill.Image.Fill = ImageFill.Vertical;
        view.InfoBoxLabel = info.Heading(size: 44).Size(BoxWidth - 24, 60).At(0.5f, 0, 0, 10).Fitted();
    }
}
