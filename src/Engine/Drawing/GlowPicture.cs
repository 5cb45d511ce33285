/*
 * Paints a radial gradient over a square: opaque white in the middle, alpha 120 at 0.45 of the
 * radius and nothing at the rim.
 */
using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>A round white spot that fades towards its rim: light, smoke, dust.</summary>
public sealed class GlowPicture : Picture
{
    static readonly SKColor[] colors = [SKColors.White, SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(0)];

    public override Vector2 Size => new(64);

    public override int MostPixels => 256;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        // Clamp carries the transparent last colour on beyond the radius, so the corners stay
        // empty.
        using var fade = SKShader.CreateRadialGradient(new(size.X / 2, size.Y / 2), size.X / 2, colors, [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    }
}
