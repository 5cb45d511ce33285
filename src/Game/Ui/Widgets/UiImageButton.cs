using Dravik.Engine.Sound;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>A picture to press. It keeps its picture and takes the style's colours.</summary>
public sealed class UiImageButton : UiButtonBase
{
    public UiImage Image;
    public UiImageButtonStyle Style { get; set; }

    protected override (AudioClip, float) Sound => Theme.StyleOf(Style) is var style ? (style.Sound, style.Pitch) : default;

    public override void UpdateButtonUp() => Image.Color = Theme.StyleOf(Style).UpColor;
    public override void UpdateButtonDown() => Image.Color = Theme.StyleOf(Style).DownColor;
    public override void UpdateButtonDisabled() => Image.Color = Theme.StyleOf(Style).DisabledColor;
}
