using Dravik.Engine.Drawing;

namespace Dravik.Engine.Ui;

/// <summary>Ready pixels, stretched over its rectangle. Whoever made the texture disposes of it.</summary>
public sealed class RawImage : Graphic
{
    public Texture? Texture
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    internal override void Draw(Painter painter) =>
        painter.Add(Place(painter, out _), Texture is { IsDisposed: false } ? Texture : TextureCache.White, Rect.LocalRect, new(0, 0, 1, 1), Color);
}
