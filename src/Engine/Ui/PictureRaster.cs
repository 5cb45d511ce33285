/*
 * Draws a picture into a cached texture with Skia and puts that on the screen as up to nine quads,
 * so that borders keep their size while the middle stretches. Draw first lets Prepare decide
 * whether the present sheet still serves or Rasterise must make another. Cut then finds the lines
 * that divide rectangle and texture on each axis, and EndAt and BeginAt shorten them when only a
 * part is shown. An ObjectPicture brings its own texture and skips all of this.
 */
using Dravik.Engine.Drawing;
using SkiaSharp;

namespace Dravik.Engine.Ui;

/// <summary>
/// The texture through which an image shows its picture. It is drawn for the size on the screen; while that changes from
/// picture to picture the old one is stretched.
/// </summary>
struct PictureRaster
{
    const int Slices = 128, Middle = 4;

    /// <summary>
    /// Both are set together in Prepare and kept from one Draw to the next. As this is a mutable
    /// struct, its owner must call Draw on the stored value itself: on a copy they would be lost
    /// and prepared again each time.
    /// </summary>
    Sheet? sheet;
    SharedTexture? texture;

    /// <summary>What a texture holds, in whole pixels: the picture with its borders, and the overhang around it.</summary>
    sealed record Sheet(Picture Picture, float Scale, int Width, int Height, int Slice)
    {
        public Vector4 Border { get; } = BorderOf(Picture, Scale, Slice);
        public Vector4 Overhang { get; } = Round(Picture.Overhang * Scale);
        public bool Stretches(int axis) => axis == 0 ? Border.X + Border.Z > 0 : Border.Y + Border.W > 0;
    }

    /// <summary>A slice of a turn can't be stretched.</summary>
    static Vector4 BorderOf(Picture picture, float scale, int slice) => slice < Slices ? default : Round(picture.Border * scale);

    /// <summary>
    /// Rounds up, so that a border of 2.1 pixels gets 3 and isn't cut into by the stretched middle.
    /// </summary>
    static Vector4 Round(Vector4 value) => new(MathF.Ceiling(value.X), MathF.Ceiling(value.Y), MathF.Ceiling(value.Z), MathF.Ceiling(value.W));

    /// <param name="target">The whole picture, in the units of the placement.</param>
    /// <param name="shown">The part of it that is shown.</param>
    /// <param name="slice">The share of the full turn that is shown.</param>
    public void Draw(Painter painter, in Placement place, bool rests, Picture picture, Rect target, Rect? shown, float slice, Color color)
    {
        var overhang = picture.Overhang;
        var whole = Rect.FromMinMax(target.Min - new Vector2(overhang.X, overhang.Y), target.Max + new Vector2(overhang.Z, overhang.W));
        if (place.Scale * whole.Width < 0.1f || painter.Hides(place, whole)) return;
        if (picture is ObjectPicture solid)
        {
            if (solid.TextureFor(target.Width * Math.Max(place.Scale, painter.CanvasScale)) is not { } ready) return;
            var seen = shown ?? target;
            // The shown part is taken to begin at the lower left corner of the target. Texture
            // rows count from the top, so half the height reads from 0.5 to 1.
            var (width, height) = (seen.Width / target.Width, seen.Height / target.Height);
            painter.Add(place, ready, seen, new(0, 1 - height, width, height), color);
            return;
        }
        // The slice is rounded up to whole steps: 0.3 of a turn becomes 39 of 128. Small changes
        // within a step therefore need no new texture.
        Prepare(painter, place, rests, picture, target, (int)MathF.Ceiling(slice * Slices));
        TextureCache.Use(texture!);

        Span<(float At, float Source)> columns = stackalloc (float, float)[4], rows = stackalloc (float, float)[4];
        var (border, beyond, scale) = (sheet!.Border, sheet.Overhang, sheet.Scale);
        var across = Cut(columns, target.X, target.Max.X, border.X, border.Z, beyond.X, beyond.Z, scale, texture!.Width, 1);
        var down = Cut(rows, target.Max.Y, target.Y, border.W, border.Y, beyond.W, beyond.Y, scale, texture.Height, -1);
        if (shown is { } part)
        {
            if (part.Width < target.Width) EndAt(columns[..across], part.Max.X);
            if (part.Height < target.Height) BeginAt(rows[..down], part.Max.Y);
        }
        for (var row = 1; row < down; row++)
        {
            for (var column = 1; column < across; column++)
            {
                var left = columns[column - 1];
                var right = columns[column];
                var top = rows[row - 1];
                var bottom = rows[row];
                // Strips without extent are left out; EndAt and BeginAt rely on this for the cuts
                // they push together.
                if (right.At <= left.At || top.At <= bottom.At) continue;
                painter.Add(place, texture.Texture, new(left.At, bottom.At, right.At - left.At, top.At - bottom.At),
                    new(left.Source, top.Source, right.Source - left.Source, bottom.Source - top.Source), color);
            }
        }
    }

    void Prepare(Painter painter, in Placement place, bool rests, Picture picture, Rect target, int slice)
    {
        var scale = place.Scale;
        // Tiny differences from the canvas scale are dropped, since the comparison of scales
        // further down is exact and would ask for a new texture.
        if (MathF.Abs(scale / painter.CanvasScale - 1) < 0.003f) scale = painter.CanvasScale;
        var isNew = texture == null || texture.Texture.IsDisposed || !sheet!.Picture.Equals(picture) || sheet.Slice != slice;
        // A first texture is made at the canvas scale even if the picture is just now smaller or
        // larger. IsUnsettled asks for another drawing, and once the picture rests that one takes
        // its true scale.
        if (isNew && scale != painter.CanvasScale)
        {
            scale = painter.CanvasScale;
            painter.IsUnsettled = true;
        }
        else if (!isNew && !rests)
        {
            scale = sheet!.Scale;
        }

        scale = Math.Min(scale, picture.MostPixels / Math.Max(target.Width, target.Height));
        var border = BorderOf(picture, scale, slice);
        var width = Length(target.Width, border.X + border.Z, scale);
        var height = Length(target.Height, border.Y + border.W, scale);
        if (!isNew && !rests)
        {
            // In motion an axis without borders keeps its old pixels and is stretched. One with
            // borders mostly has the same length anyway, as Length limits it to the borders and a
            // few pixels.
            if (!sheet!.Stretches(0)) width = sheet.Width;
            if (!sheet.Stretches(1)) height = sheet.Height;
        }
        if (!isNew && sheet!.Scale == scale && sheet.Width == width && sheet.Height == height) return;

        sheet = new(picture, scale, width, height, slice);
        texture = Rasterise(sheet);
    }

    static SharedTexture Rasterise(Sheet sheet)
    {
        var (size, overhang) = (new Vector2(sheet.Width, sheet.Height), sheet.Overhang);
        return TextureCache.Get(sheet, (int)(size.X + overhang.X + overhang.Z), (int)(size.Y + overhang.Y + overhang.W), canvas =>
        {
            // Skia's y runs downwards, so the top overhang comes first. The slice is clipped
            // before scaling because its size is in pixels, while the picture draws in units.
            canvas.Translate(overhang.X, overhang.W);
            if (sheet.Slice < Slices) ClipSlice(canvas, size, sheet.Slice);
            canvas.Scale(sheet.Scale);
            sheet.Picture.Draw(canvas, size / sheet.Scale);
        });
    }

    /// <summary>With borders no more than them and a bit to stretch, unless the rectangle is smaller.</summary>
    static int Length(float length, float borders, float scale)
    {
        var full = Math.Max(1, (int)MathF.Round(length * scale));
        return borders > 0 ? Math.Min(full, (int)borders + Middle) : full;
    }

    /// <summary>
    /// The wedge starts at the top and runs clockwise, so 32 steps of 128 show the upper right
    /// quarter. Its radius is the full diagonal, which keeps the arc outside the corners.
    /// </summary>
    static void ClipSlice(SKCanvas canvas, Vector2 size, int slice)
    {
        using var builder = new SKPathBuilder();
        var radius = size.Length();
        builder.MoveTo(size.X / 2, size.Y / 2);
        builder.ArcTo(new(size.X / 2 - radius, size.Y / 2 - radius, size.X / 2 + radius, size.Y / 2 + radius), -90, slice * 360f / Slices, false);
        builder.Close();
        using var path = builder.Detach();
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
    }

    /// <summary>Where a texture is cut on one axis, from its beginning: places in the rectangle and in the texture.</summary>
    static int Cut(Span<(float At, float Source)> cuts, float start, float end, float startBorder, float endBorder,
        float startBeyond, float endBeyond, float scale, int pixels, int direction)
    {
        // Positions are in units and sources are shares of the texture. From 0 to 300 at scale 2,
        // with borders of 20 pixels and no overhang, the texture has 44 pixels and the cuts are 0,
        // 10, 290 and 300 with sources 0, 0.45, 0.55 and 1. Direction is -1 for rows, which run
        // from the top down.
        cuts[0] = (start - direction * startBeyond / scale, 0);
        var borders = (startBorder + endBorder) / scale;
        if (borders == 0 || pixels - startBeyond - endBeyond <= startBorder + endBorder)
        {
            cuts[1] = (end + direction * endBeyond / scale, 1);
            return 2;
        }
        var squeeze = Math.Min(1, MathF.Abs(end - start) / borders);
        cuts[1] = (start + direction * startBorder / scale * squeeze, (startBeyond + startBorder) / pixels);
        cuts[2] = (end - direction * endBorder / scale * squeeze, 1 - (endBeyond + endBorder) / pixels);
        cuts[3] = (end + direction * endBeyond / scale, 1);
        return 4;
    }

    /// <summary>
    /// Runs backwards so that each cut is reckoned from a neighbour not yet moved. With cuts at 0,
    /// 10, 290 and 300 and an end of 150, the last two both land on 150; only the third one's
    /// source is seen, as the strip after it has no width.
    /// </summary>
    static void EndAt(Span<(float At, float Source)> cuts, float end)
    {
        for (var i = cuts.Length - 1; i > 0 && cuts[i].At > end; i--) cuts[i] = (end, Between(cuts[i - 1], cuts[i], end));
    }

    /// <summary>
    /// The same from the other side, for rows whose places fall: cuts above the new top move down
    /// to it, and the last cut stays.
    /// </summary>
    static void BeginAt(Span<(float At, float Source)> cuts, float top)
    {
        for (var i = 0; i < cuts.Length - 1 && cuts[i].At > top; i++) cuts[i] = (top, Between(cuts[i], cuts[i + 1], top));
    }

    static float Between((float At, float Source) a, (float At, float Source) b, float at) =>
        a.Source + (b.Source - a.Source) * (at - a.At) / (b.At - a.At);
}
