/*
 * Passes texture, colour and alpha straight through to a raw image, which is looked up or added on
 * first use and then kept.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Widgets;

/// <summary>Pixels in a view that code may change.</summary>
public sealed class UiRawImage : Component
{
    public RawImage RawImage => field ??= SceneObject.GetOrAdd<RawImage>();

    public Texture? Texture { get => RawImage.Texture; set => RawImage.Texture = value; }
    public Color Color { get => RawImage.Color; set => RawImage.Color = value; }
    public float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }
}
