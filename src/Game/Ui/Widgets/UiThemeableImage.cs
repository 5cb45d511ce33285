using Dravik.Engine.Ui;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>Gives the image on its object a colour of the theme.</summary>
public sealed class UiThemeableImage : Widget
{
    public UiThemeableImageStyle Style { get; set; }

    public override void UpdateState()
    {
        if (UiElement.IsThemeable && SceneObject.Get<Image>() is { } image) image.Color = Theme.StyleOf(Style).Color;
    }
}
