/*
 * Puts a finished layout on the screen as one textured rectangle. Draw leaves out what can't be
 * seen, and Prepare decides whether the texture at hand still serves or another has to come from
 * TextureCache, where equal texts share one. The fields tell what the texture was made for, so the
 * struct must stay in its owner's field: a change to a copy would be lost.
 */
using Dravik.Engine.Text;

namespace Dravik.Engine.Ui;

/// <summary>
/// The texture through which a label shows its text: white, so that its colour can change, unless tags colour parts of
/// it. While the size on the screen changes from picture to picture the old texture is stretched.
/// </summary>
struct TextRaster
{
    TextLayout? layout;
    SharedTexture? texture;
    /// <summary>
    /// Texture pixels for each unit of the layout; zero until the first texture is made.
    /// </summary>
    float scale;
    Color color;

    public void Draw(Painter painter, in Placement place, bool rests, Rect block, TextLayout wanted, Color tint)
    {
        // Letters reach a little over their lines.
        var room = MathF.Ceiling(wanted.FontSize * 0.2f);
        if (place.Scale * block.Height < 0.1f || painter.Hides(place, block.Grow(room))) return;
        // Full opacity here keeps fading from needing new textures; the real alpha goes in when
        // the rectangle is added.
        Prepare(painter, place.Scale, rests, wanted, tint with { A = 1 });
        TextureCache.Use(texture!);

        // Taken from the texture's own layout and scale, since it may be stretched just now.
        var edge = Edge(layout!, scale);
        var corner = new Vector2(block.X, block.Max.Y);
        if (rests && place.IsUpright) corner = place.Round(corner);
        var size = new Vector2(texture!.Width, texture.Height) / scale;
        painter.Add(place, texture.Texture, new(corner.X - edge / scale, corner.Y + edge / scale - size.Y, size.X, size.Y),
            new(0, 0, 1, 1), wanted.HasColors ? Color.White.WithAlpha(tint.A) : tint);
    }

    /// <summary>
    /// Margin in pixels on each side: a font size of 48 at scale 1 gives 10 + 1 = 11.
    /// </summary>
    static int Edge(TextLayout layout, float scale) => (int)MathF.Ceiling(layout.FontSize * scale * 0.2f) + 1;

    void Prepare(Painter painter, float onScreen, bool rests, TextLayout wanted, Color solid)
    {
        if (!wanted.HasColors) solid = Color.White;
        // Snaps tiny differences: 2.005 on a canvas of scale 2 counts as 2.
        if (MathF.Abs(onScreen / painter.CanvasScale - 1) < 0.003f) onScreen = painter.CanvasScale;
        var isNew = texture == null || texture.Texture.IsDisposed || layout != wanted || color != solid;
        if (!isNew && (onScreen == scale || !rests)) return;
        // A first texture is made at the canvas scale, whatever the size on the screen.
        if (scale == 0)
        {
            painter.IsUnsettled |= onScreen != painter.CanvasScale;
            onScreen = painter.CanvasScale;
        }
        else if (!rests)
        {
            // New text in mid-movement keeps the old scale; the right one follows at rest.
            onScreen = texture!.Texture.IsDisposed ? painter.CanvasScale : scale;
        }
        (layout, scale, color) = (wanted, onScreen, solid);
        texture = Rasterise(wanted, onScreen, solid);
    }

    static SharedTexture Rasterise(TextLayout text, float scale, Color color)
    {
        var edge = Edge(text, scale);
        var size = text.Size * scale;
        return TextureCache.Get((text.Key, scale, color), (int)MathF.Ceiling(size.X) + 2 * edge, (int)MathF.Ceiling(size.Y) + 2 * edge, canvas =>
        {
            canvas.Translate(edge, edge);
            text.Draw(canvas, scale, color);
        });
    }
}
