using Dravik.Engine.Drawing;
using Dravik.Engine.Ui;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>Fills its rectangle with a background of the theme.</summary>
public sealed class UiBackground : Widget
{
    Image? image;

    public Image Image => image ??= SceneObject.GetOrAdd<Image>();
    public UiBackgroundStyle Style { get; set; }

    public float Alpha { get => Image.Color.A; set => Image.Color = Image.Color.WithAlpha(value); }

    public override void UpdateState()
    {
        if (!UiElement.IsThemeable) return;
        var style = Theme.StyleOf(Style);
        Image.Picture = style.Bottom is { } bottom ? new RoundedPicture { Radius = 0, Fill = style.Color, FillBottom = bottom } : null;
        Image.Color = style.Bottom == null ? style.Color : Color.White;
    }
}
