namespace Dravik.Engine.Drawing;

/// <summary>
/// A piece of the interface: four corners in pixels of the portrait screen (bottom left, top left, top right, bottom
/// right), the part of the texture in shares of its size (y downwards from its top edge), its colour, and the rectangle
/// outside of which it isn't drawn.
/// </summary>
public readonly record struct Quad(
    Texture Texture, Vector2 A, Vector2 B, Vector2 C, Vector2 D, Rect Source, Color Color, Rect? Clip);
