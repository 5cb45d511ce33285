using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>Draws the interface without a window, pixel for pixel as a window would.</summary>
public static class QuadPainter
{
    /// <param name="origin">The lower left corner of the bitmap, in pixels of the portrait screen.</param>
    public static void Draw(IReadOnlyList<Quad> quads, SKBitmap target, Vector2 origin = default)
    {
        using var canvas = new SKCanvas(target);
        using var paint = new SKPaint();
        canvas.Translate(-origin.X, target.Height + origin.Y);
        canvas.Scale(1, -1);
        foreach (var quad in quads)
        {
            if (quad.Texture.Pixels is not { } pixels) continue;
            canvas.Save();
            if (quad.Clip is { } clip) canvas.ClipRect(new(clip.X, clip.Y, clip.Max.X, clip.Max.Y));
            using var image = SKImage.FromPixels(pixels.PeekPixels());
            using var tint = SKColorFilter.CreateBlendMode((SKColor)quad.Color.ToSkia(), SKBlendMode.Modulate);
            paint.ColorFilter = tint;
            // The quad's own space: from its upper left corner along its edges.
            var (across, down) = (quad.C - quad.B, quad.A - quad.B);
            var source = new SKRect(quad.Source.X * pixels.Width, quad.Source.Y * pixels.Height,
                quad.Source.Max.X * pixels.Width, quad.Source.Max.Y * pixels.Height);
            canvas.Concat(new SKMatrix(across.X, down.X, quad.B.X, across.Y, down.Y, quad.B.Y, 0, 0, 1));
            canvas.DrawImage(image, source, new SKRect(0, 0, 1, 1), new SKSamplingOptions(SKFilterMode.Linear), paint);
            canvas.Restore();
        }
    }
}
