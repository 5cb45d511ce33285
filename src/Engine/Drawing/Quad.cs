using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>
/// Pixels for the host, which uploads them when they are first drawn and may then let go of them. Colours are
/// premultiplied.
/// </summary>
public sealed class Texture(SKBitmap? pixels) : IDisposable
{
    public SKBitmap? Pixels { get; set; } = pixels;

    /// <summary>What the host made of it; disposed with the texture, on the main thread.</summary>
    public IDisposable? Handle { get; set; }

    public bool IsDisposed { get; private set; }

    public void Dispose()
    {
        if (IsDisposed) return;
        IsDisposed = true;
        Pixels?.Dispose();
        Handle?.Dispose();
        (Pixels, Handle) = (null, null);
    }
}

/// <summary>
/// A piece of the interface: four corners in pixels of the portrait screen (bottom left, top left, top right, bottom
/// right), the part of the texture in shares of its size (y downwards from its top edge), its colour, and the rectangle
/// outside of which it isn't drawn.
/// </summary>
public readonly record struct Quad(
    Texture Texture, Vector2 A, Vector2 B, Vector2 C, Vector2 D, Rect Source, Color Color, Rect? Clip);
