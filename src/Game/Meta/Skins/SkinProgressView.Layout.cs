/*
 * Builds the widgets of the progress card and puts them into the public fields through which
 * SkinProgressView drives them later. SkinProgress fills a column with a PrizeMeter and a skin
 * choice; PrizeMeter is a public extension of its own, so another box can carry the same meter
 * with a different text key and colour.
 */
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins;

public static class SkinProgressLayout
{
    const float PictureSize = 168, Faint = 0.25f;

    /// <summary>The skin that fills with each level.</summary>
    public static SkinProgressView SkinProgress(this Box box)
    {
        var column = box.Column(32);
        column.Rect.Grow();
        var view = column.SceneObject.Add<SkinProgressView>();

        view.Meter = column.PrizeMeter("SkinProgress.NextSkin", Palette.Purple);
        view.Choice = column.SkinChoice();
        return view;
    }

    public static PrizeMeter PrizeMeter(this Box box, string key, Color color)
    {
        var row = box.Row(28);
        var view = row.SceneObject.Add<PrizeMeter>();
        row.Rect.Grow();
        var group = row.Area(PictureSize, PictureSize);
        view.ImageGroup = group.Rect;
        var flare = group.Picture(Shapes.Rays, 300).At(0.5f, 0.5f);
        flare.Color = Palette.Yellow.WithAlpha(0.7f);
        view.Flare = flare.SceneObject;
        view.Flare.Add<FlareView>();
        // Icon and Fill have the same size and centre, so whatever part of Fill is shown lies
        // exactly on that part of the faint Icon.
        view.Icon = Icon(group, "Icon");
        view.Icon.Alpha = Faint;
        view.Fill = Icon(group, "Fill");
        view.Fill.Image.Fill = ImageFill.Vertical;
        var meter = row.Column(16);
        meter.Rect.Width(532);
        var words = meter.Row(40);
        words.Rect.Grow();
        words.Text(key, 38).Fitted().FromLeft();
        view.ProgressText = words.Heading(size: 44).Fitted();
        // With the pivot on the right edge, the text keeps that edge in place when its width
        // changes.
        view.ProgressText.Rect.Pivot = new(1, 0.5f);
        view.ProgressTextCanvasGroup = view.ProgressText.SceneObject.Add<CanvasGroup>();
        view.Bar = meter.ProgressBar(532, 40, color);
        return view;
    }

    static UiImage Icon(Box group, string name)
    {
        var icon = group.Add<UiImage>(name, PictureSize, PictureSize).At(0.5f, 0.5f);
        (icon.Image.PreserveAspect, icon.Image.CatchesPointer) = (true, false);
        return icon;
    }
}
