using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>A copy of a texture's pixels as a picture. In the world a hundred of them make one unit.</summary>
public sealed class TexturePicture(Texture texture) : Picture
{
    const float PixelsPerUnit = 100;

    readonly SKImage image = SKImage.FromBitmap(texture.Pixels ?? throw new ArgumentException("The texture has let go of its pixels.", nameof(texture)));

    public override Vector2 Size => new(image.Width, image.Height);
    public override float WorldHeight => image.Height / PixelsPerUnit;

    public override void Draw(SKCanvas canvas, Vector2 size) =>
        canvas.DrawImage(image, SKRect.Create(size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear));
}
