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
