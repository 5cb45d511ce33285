/*
 * Paints a panel in layers from back to front: shadow, side, face, shine, outline. One SKPaint
 * passes through all steps, so each clears the filter or shader it set before the next one draws.
 * Border and Overhang tell the user of the texture which parts must not stretch and how far the
 * shadow reaches, and have to agree with what Draw paints. Look gathers the properties for
 * comparison.
 */
using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>A soft shadow: how far it falls, how soft it is, its colour.</summary>
public readonly record struct Shadow(float Drop, float Blur, Color Color);

/// <summary>
/// A panel, pill or button: a rounded rectangle with what makes it look solid. All lengths are in canvas units; a radius
/// larger than half the rectangle makes a pill.
/// </summary>
public sealed class RoundedPicture : Picture
{
    public float Radius { get; init; } = 24;
    public Color Fill { get; init; } = Color.White;

    /// <summary>Makes the fill a gradient from top to bottom.</summary>
    public Color? FillBottom { get; init; }
    public float Outline { get; init; }
    public Color OutlineColor { get; init; } = Color.White;
    public Shadow Shadow { get; init; }

    /// <summary>The side of a solid button, below its face and inside its rectangle.</summary>
    public float Edge { get; init; }
    public Color EdgeColor { get; init; } = new(0.7f, 0.7f, 0.7f);

    /// <summary>How much light falls on the upper part of the face; 0 is none.</summary>
    public float Shine { get; init; }

    /// <summary>
    /// Room for two corners and 8 units between them, plus the side: radius 24 and edge 6 give 56
    /// by 62.
    /// </summary>
    public override Vector2 Size => new(2 * Radius + 8, 2 * Radius + 8 + Edge);

    public override Vector4 Border
    {
        get
        {
            var side = Math.Max(Radius, Outline) + 1;
            // A gradient or shine runs over the full height and would be distorted by stretching,
            // so the vertical borders are then 0. Otherwise radius 24 and edge 6 give 25, 31, 25,
            // 25.
            return FillBottom == null && Shine == 0 ? new(side, side + Edge, side, side) : new(side, 0, side, 0);
        }
    }

    public override Vector4 Overhang
    {
        get
        {
            // Three times the sigma that Draw uses, which is half of Blur. With blur 10 and drop 4
            // the shadow reaches 19 below and 11 above.
            var reach = Shadow.Color.A > 0 ? Shadow.Blur * 1.5f : 0;
            return new(reach, Math.Max(0, reach + Shadow.Drop), reach, Math.Max(0, reach - Shadow.Drop));
        }
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        var whole = Rounded(0, 0, size.X, size.Y, Radius);
        if (Shadow.Color.A > 0)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Math.Max(0.01f, Shadow.Blur / 2));
            (paint.ColorF, paint.MaskFilter) = (Shadow.Color.ToSkia(), blur);
            canvas.Save();
            canvas.Translate(0, Shadow.Drop);
            canvas.DrawRoundRect(whole, paint);
            canvas.Restore();
            // Otherwise the face and the outline would be blurred too.
            paint.MaskFilter = null;
        }
        if (Edge > 0)
        {
            paint.ColorF = EdgeColor.ToSkia();
            // Fills the whole rectangle; the face then covers all but the lowest strip, which
            // remains as the side.
            canvas.DrawRoundRect(whole, paint);
        }
        var face = size.Y - Edge;
        DrawFace(canvas, paint, size.X, face);
        if (Shine > 0) DrawShine(canvas, paint, size.X, face);
        if (Outline > 0)
        {
            (paint.ColorF, paint.Style, paint.StrokeWidth) = (OutlineColor.ToSkia(), SKPaintStyle.Stroke, Outline);
            // A stroke lies half on each side of its path, so moving it in by half its width keeps
            // it inside the rectangle. The paint stays set to stroke, so fills have to come before
            // this.
            var inset = Outline / 2;
            canvas.DrawRoundRect(Rounded(inset, inset, size.X - inset, size.Y - inset, Radius - inset), paint);
        }
    }

    /// <summary>
    /// With a gradient the paint is white, as its alpha would multiply that of the gradient's
    /// colours.
    /// </summary>
    void DrawFace(SKCanvas canvas, SKPaint paint, float width, float height)
    {
        using var shader = FillBottom is { } bottom
            ? SKShader.CreateLinearGradient(new(0, 0), new(0, height), [(SKColor)Fill.ToSkia(), (SKColor)bottom.ToSkia()], SKShaderTileMode.Clamp)
            : null;
        (paint.ColorF, paint.Shader) = (shader == null ? Fill.ToSkia() : SKColors.White, shader);
        canvas.DrawRoundRect(Rounded(0, 0, width, height, Radius), paint);
        paint.Shader = null;
    }

    void DrawShine(SKCanvas canvas, SKPaint paint, float width, float height)
    {
        var inset = height * 0.055f;
        var light = (SKColor)Color.White.WithAlpha(Shine).ToSkia();
        using var shader = SKShader.CreateLinearGradient(new(0, inset), new(0, height * 0.62f), [light, light.WithAlpha(0)], SKShaderTileMode.Clamp);
        (paint.ColorF, paint.Shader) = (SKColors.White, shader);
        // A pill's radius is first cut to its real one, so that the inset corners run parallel to
        // the face: radius 999 at height 100 gives 50 - 5.5 = 44.5.
        canvas.DrawRoundRect(Rounded(inset, inset, width - inset, height - inset, Math.Min(Radius, height / 2) - inset), paint);
        paint.Shader = null;
    }

    /// <summary>
    /// Sides that cross give an empty rectangle, and the radius is held to half the shorter side:
    /// 999 on 100 by 40 becomes 20.
    /// </summary>
    static SKRoundRect Rounded(float left, float top, float right, float bottom, float radius) =>
        new(new(left, top, Math.Max(left, right), Math.Max(top, bottom)), Math.Clamp(radius, 0, Math.Max(0, Math.Min(right - left, bottom - top)) / 2));

    (float, Color, Color?, float, Color, Shadow, (float, Color, float)) Look =>
        (Radius, Fill, FillBottom, Outline, OutlineColor, Shadow, (Edge, EdgeColor, Shine));

    /// <summary>
    /// A new property that changes the drawing must join Look, or pictures that differ would share
    /// a texture.
    /// </summary>
    public override bool Equals(object? other) => other is RoundedPicture picture && picture.Look == Look;
    public override int GetHashCode() => Look.GetHashCode();
}
