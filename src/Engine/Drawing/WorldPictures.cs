using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>Pictures that stand in the world and are seen from any distance: one size for each.</summary>
static class WorldPictures
{
    const float Height = 256;

    static readonly Dictionary<object, Texture> textures = [];

    public static Texture White => Share("white", new(1), canvas => canvas.Clear(SKColors.White));

    /// <summary>What particles look like that have no picture.</summary>
    public static Texture Confetti => Share("confetti", new(64), canvas =>
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawRoundRect(4, 4, 56, 56, 14, 14, paint);
    });

    /// <summary>Is asked for every sprite in every frame, and allocates only the first time.</summary>
    public static Texture TextureOf(Picture picture) => textures.TryGetValue(picture, out var texture) ? texture : Draw(picture);

    static Texture Draw(Picture picture)
    {
        var size = picture.Size * (Height / picture.Size.Y);
        return Share(picture, size, canvas =>
        {
            canvas.Scale(size.Y / picture.Size.Y);
            picture.Draw(canvas, picture.Size);
        });
    }

    static Texture Share(object key, Vector2 size, Action<SKCanvas> draw)
    {
        if (textures.TryGetValue(key, out var texture)) return texture;
        var pixels = new SKBitmap(new SKImageInfo((int)size.X, (int)size.Y, SKColorType.Rgba8888, SKAlphaType.Premul));
        pixels.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(pixels)) draw(canvas);
        return textures[key] = new(pixels);
    }

    public static void Clear()
    {
        foreach (var texture in textures.Values) texture.Dispose();
        textures.Clear();
    }
}
