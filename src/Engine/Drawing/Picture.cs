using Dravik.Engine.Assets;
using Dravik.Engine.Logging;
using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>
/// A vector picture that Skia draws at the size needed, once for each size. With a border its corners keep their size
/// and its middle stretches, so a panel of any size costs one small texture. Equal pictures share their textures.
/// </summary>
public abstract class Picture
{
    static readonly Dictionary<string, Picture?> found = [];

    public string Name { get; protected init; } = "";

    /// <summary>The size at which it was drawn, in canvas units.</summary>
    public abstract Vector2 Size { get; }

    /// <summary>Of a sprite that isn't scaled, in units.</summary>
    public virtual float WorldHeight => 1;

    /// <summary>The most pixels that it needs on a side. What has no edges looks the same when it is stretched.</summary>
    public virtual int MostPixels => int.MaxValue;

    /// <summary>It has no colours of its own, so it can follow the text beside it.</summary>
    public bool TakesColor { get; protected init; }

    /// <summary>Left, bottom, right, top. Without a border on an axis the picture is drawn at full length there.</summary>
    public virtual Vector4 Border => default;

    /// <summary>How far it draws beyond its rectangle, for shadows: left, bottom, right, top.</summary>
    public virtual Vector4 Overhang => default;

    /// <summary>Draws into the rectangle from (0, 0) to the size, y downwards.</summary>
    public abstract void Draw(SKCanvas canvas, Vector2 size);

    /// <summary>As large as a square of so many pixels lets it be.</summary>
    public SKBitmap ToIcon(int edge)
    {
        var pixels = new SKBitmap(new SKImageInfo(edge, edge, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(pixels);
        var size = Size * (edge / MathF.Max(Size.X, Size.Y));
        canvas.Translate((edge - size.X) / 2, (edge - size.Y) / 2);
        Draw(canvas, size);
        return pixels;
    }

    /// <summary>A picture of content/pictures, or none.</summary>
    public static Picture? Find(string name)
    {
        if (found.TryGetValue(name, out var picture)) return picture;
        if (Content.Text("pictures/" + name) is { } source)
        {
            try
            {
                picture = PathPicture.Parse(name, source);
            }
            catch (Exception error) when (error is FormatException or System.Xml.XmlException)
            {
                Log.Error($"The picture \"{name}\" can't be read", error);
            }
        }
        return found[name] = picture;
    }

    /// <summary>The next program may ship others.</summary>
    internal static void Forget()
    {
        found.Clear();
        ObjectPicture.Wanted.Clear();
    }
}
