/*
 * Draws a picture, or a plain coloured rectangle, into the component's rectangle, whole or in
 * part. Setters request a redraw only on a real change; Draw then works out the target and the
 * visible share. A plain rectangle goes straight to the painter, while pictures and clockwise
 * slices go through the raster.
 */
using Dravik.Engine.Drawing;

namespace Dravik.Engine.Ui;

public enum ImageFill { None, Horizontal, Vertical, Clockwise }

/// <summary>A picture that fills its rectangle. Without a picture it is a plain rectangle of its colour.</summary>
public sealed class Image : Graphic
{
    static readonly Picture blank = new RoundedPicture { Radius = 0 };

    Picture? picture;
    bool preserveAspect;
    ImageFill fill;
    float fillAmount = 1;
    PictureRaster raster;

    public Picture? Picture { get => picture; set => Set(ref picture, value); }
    public bool PreserveAspect { get => preserveAspect; set => Set(ref preserveAspect, value); }

    /// <summary>Shows only a share of the picture: from the left, from the bottom or clockwise from the top.</summary>
    public ImageFill Fill { get => fill; set => Set(ref fill, value); }
    /// <summary>
    /// Clamping comes before the comparison, so setting 1.5 on a full image causes no redraw.
    /// </summary>
    public float FillAmount { get => fillAmount; set => Set(ref fillAmount, Math.Clamp(value, 0, 1)); }

    /// <summary>Gives the rectangle the picture's own size.</summary>
    public void SetNativeSize()
    {
        if (picture == null) return;
        Rect.SetSize(0, picture.Size.X);
        Rect.SetSize(1, picture.Size.Y);
    }

    internal override void Draw(Painter painter)
    {
        var share = fill == ImageFill.None ? 1 : fillAmount;
        if (share == 0) return;
        var place = Place(painter, out var rests);
        var target = preserveAspect && picture != null ? Inside(Rect.LocalRect, picture.Size) : Rect.LocalRect;
        if (target.Width <= 0 || target.Height <= 0) return;
        // Snapping waits until the image rests. While it moves, Place marks the painter unsettled,
        // which brings another pass that can snap it.
        if (rests && place.IsUpright) target = place.Snap(target);
        var shown = target;
        if (fill == ImageFill.Horizontal) shown.Width *= share;
        if (fill == ImageFill.Vertical) shown.Height *= share;
        // Only the clockwise fill travels as a slice; the straight fills shorten the shown
        // rectangle and leave the target whole.
        var slice = fill == ImageFill.Clockwise ? share : 1;
        if (picture == null && slice == 1)
        {
            if (!painter.Hides(place, shown)) painter.Add(place, TextureCache.White, shown, new(0, 0, 1, 1), Color);
            return;
        }
        raster.Draw(painter, place, rests, picture ?? blank, target, fill is ImageFill.None or ImageFill.Clockwise ? null : shown, slice, Color);
    }

    static Rect Inside(Rect room, Vector2 size)
    {
        // The smaller scale keeps both sides inside: a 200 x 100 picture in a 300 x 300 room gets
        // 1.5 and stands centred at 300 x 150.
        var scale = Math.Min(room.Width / size.X, room.Height / size.Y);
        var min = room.Center - size * scale / 2;
        return new(min.X, min.Y, size.X * scale, size.Y * scale);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Redraw();
    }
}
