using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>Pixels for the host, which uploads them when they are first drawn. Colours are premultiplied.</summary>
public sealed class Texture(SKBitmap? pixels)
{
    public SKBitmap? Pixels { get; set; } = pixels;

    /// <summary>What the host made of it.</summary>
    public object? Handle { get; set; }
}

/// <summary>
/// A piece of the interface: four corners in pixels of the portrait screen (bottom left, top left, top right, bottom
/// right), the part of the texture, its colour, and the rectangle outside of which it isn't drawn.
/// </summary>
public readonly record struct Quad(
    Texture Texture, Vector2 A, Vector2 B, Vector2 C, Vector2 D, Rect Source, Color Color, Rect? Clip);
