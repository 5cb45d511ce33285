/*
 * Draws equal wedges around the centre through one shared radial gradient, which does the fading.
 * The number of beams alone decides equality, because nothing else changes the picture.
 */
using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>White beams from the middle that fade towards the rim.</summary>
public sealed class RaysPicture(int count) : Picture
{
    /// <summary>
    /// Goes in step with the three positions given to the gradient in Draw; both need the same
    /// length.
    /// </summary>
    static readonly SKColor[] colors = [SKColors.White, SKColors.White.WithAlpha(110), SKColors.White.WithAlpha(0)];

    int Count => count;

    public override Vector2 Size => new(256);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var fade = SKShader.CreateRadialGradient(new(size.X / 2, size.Y / 2), size.X / 2, colors, [0.1f, 0.5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade, IsAntialias = true };
        // Each beam fills 150 of every 360 parts: 10 beams start 36 degrees apart and are 15 wide.
        for (var ray = 0; ray < count; ray++)
            canvas.DrawArc(new(0, 0, size.X, size.Y), 360f * ray / count, 150f / count, useCenter: true, paint);
    }

    public override bool Equals(object? other) => other is RaysPicture rays && rays.Count == count;
    public override int GetHashCode() => count;
}
