using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using SkiaSharp;

namespace Dravik.Engine.Ui;

/// <summary>A texture that all who show the same share.</summary>
sealed class SharedTexture(SKBitmap pixels)
{
    public Texture Texture { get; } = new(pixels);
    public int Width { get; } = pixels.Width;
    public int Height { get; } = pixels.Height;
    public int LastPicture { get; set; }
    public long Bytes => Width * Height * 4L;
}

/// <summary>
/// Everything that was drawn for the interface. Of what the present picture doesn't show it keeps as much as two
/// screens hold, and lets go of the longest unseen first.
/// </summary>
static class TextureCache
{
    const int LargestSide = 4096;

    static readonly Dictionary<object, SharedTexture> textures = [];
    static long bytes, shownBytes;
    static int picture;

    public static Texture White { get; private set; } = MakeWhite();

    /// <summary>How many textures were ever drawn.</summary>
    public static int Drawn { get; private set; }

    /// <param name="key">Says what is drawn, and how large.</param>
    public static SharedTexture Get(object key, int width, int height, Action<SKCanvas> draw)
    {
        if (textures.TryGetValue(key, out var texture)) return texture;
        var info = new SKImageInfo(Math.Clamp(width, 1, LargestSide), Math.Clamp(height, 1, LargestSide), SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new SKBitmap(info);
        pixels.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(pixels)) draw(canvas);
        texture = new(pixels);
        textures[key] = texture;
        bytes += texture.Bytes;
        Drawn++;
        return texture;
    }

    public static void Use(SharedTexture texture)
    {
        if (texture.LastPicture != picture) shownBytes += texture.Bytes;
        texture.LastPicture = picture;
    }

    public static void BeginPicture() => (picture, shownBytes) = (picture + 1, 0);

    public static void EndPicture()
    {
        var screen = Screen.Width * Screen.Height * 4L;
        if (bytes - shownBytes > 2 * screen) ForgetUnseen(keep: shownBytes + screen);
    }

    /// <param name="keep">Bytes that may stay.</param>
    public static void ForgetUnseen(long keep)
    {
        var unseen = textures.Where(pair => pair.Value.LastPicture != picture).OrderBy(pair => pair.Value.LastPicture).ToList();
        foreach (var (key, texture) in unseen)
        {
            if (bytes <= keep) break;
            textures.Remove(key);
            bytes -= texture.Bytes;
            texture.Texture.Dispose();
        }
    }

    public static void Clear()
    {
        foreach (var texture in textures.Values) texture.Texture.Dispose();
        textures.Clear();
        White.Dispose();
        White = MakeWhite();
        (bytes, picture) = (0, 0);
    }

    static Texture MakeWhite()
    {
        var pixels = new SKBitmap(new SKImageInfo(1, 1, SKColorType.Rgba8888, SKAlphaType.Premul));
        pixels.Erase(SKColors.White);
        return new(pixels);
    }
}
