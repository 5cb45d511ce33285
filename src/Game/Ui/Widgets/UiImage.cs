/*
 * Passes picture and colour through to an Image that is fetched, or added if missing, on first use
 * and then kept, so neither is stored twice.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Widgets;

/// <summary>A picture of a view that code may change.</summary>
public class UiImage : Component
{
    Image? image;

    public Image Image => image ??= SceneObject.GetOrAdd<Image>();

    public Picture? Sprite { get => Image.Picture; set => Image.Picture = value; }
    public Color Color { get => Image.Color; set => Image.Color = value; }
    public float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }
}
