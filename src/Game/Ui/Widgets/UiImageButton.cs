/*
 * Recolours one graphic as a button goes up, down or disabled, reading the style from the theme
 * each time. UiTintedButton holds that logic, and the two sealed classes only say which graphic
 * takes the colour. Setting Style recolours nothing by itself; the new colours appear at the next
 * state update.
 */
using Dravik.Engine.Sound;
using Dravik.Engine.Ui;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>Something to press that keeps its picture and takes the style's colours.</summary>
public abstract class UiTintedButton : UiButtonBase
{
    public UiImageButtonStyle Style { get; set; }

    protected abstract Graphic Tinted { get; }

    protected override (AudioClip, float) Sound => Theme.StyleOf(Style) is var style ? (style.Sound, style.Pitch) : default;

    public override void UpdateButtonUp() => Tinted.Color = Theme.StyleOf(Style).UpColor;
    public override void UpdateButtonDown() => Tinted.Color = Theme.StyleOf(Style).DownColor;
    public override void UpdateButtonDisabled() => Tinted.Color = Theme.StyleOf(Style).DisabledColor;
}

public sealed class UiImageButton : UiTintedButton
{
    public UiImage Image;

    protected override Graphic Tinted => Image.Image;
}

public sealed class UiRawImageButton : UiTintedButton
{
    public UiRawImage Image;

    protected override Graphic Tinted => Image.RawImage;
}
