/*
 * Dresses a button from its theme style and moves its face up and down against a visible side. The
 * base class decides when each state and pose applies; here the three state methods pick a colour
 * and pass it to Wear, which sets face, side, label and icon together.
 */
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>A solid button: its face sinks into its side.</summary>
public class UiButton : UiButtonBase
{
    /// <summary>How much of the side can be seen.</summary>
    public const float Edge = 14;

    /// <summary>
    /// Against a rest height of 7, half of Edge, the face goes to -4 when pressed and to 11 when
    /// raised.
    /// </summary>
    const float Sunk = 11, Raised = 4;

    public UiLabel Label;
    public UiImage Image;
    public UiImage Side;
    public UiImage? Icon;
    public UiButtonStyle Style { get; set; }

    /// <summary>A mode's or a season's own colour in place of the style's.</summary>
    public Color? Tint
    {
        get;
        set
        {
            field = value;
            // While the button is inactive only the value is kept.
            if (IsActiveAndEnabled) UpdateState();
        }
    }

    public string LocalizeTextKey { get => Label.LocalizeTextKey; set => Label.LocalizeTextKey = value; }
    public string Text { get => Label.Text; set => Label.Text = value; }

    protected override (AudioClip, float) Sound => Theme.StyleOf(Style) is var style ? (style.Sound, style.Pitch) : default;

    public override void UpdateButtonUp() => Wear(Tint ?? Theme.StyleOf(Style).UpColor);
    public override void UpdateButtonDown() => Wear(Tint is { } tint ? Color.Lerp(tint, Palette.Ink, 0.08f) : Theme.StyleOf(Style).DownColor);
    /// <summary>
    /// A tint does not apply here, so a disabled button shows the style's own colour.
    /// </summary>
    public override void UpdateButtonDisabled() => Wear(Theme.StyleOf(Style).DisabledColor);

    protected override Tween Move(ButtonPose pose) => pose switch
    {
        ButtonPose.Pressed => Face.AnchorYTo(Edge / 2 - Sunk, PressTime),
        ButtonPose.Raised => Face.AnchorYTo(Edge / 2 + Raised, ReleaseTime).Ease(Ease.OutBack),
        _ => Face.AnchorYTo(Edge / 2, ReleaseTime).Ease(Ease.OutBack),
    };

    void Wear(Color color)
    {
        var style = Theme.StyleOf(Style);
        (Image.Sprite, Image.Color, Side.Color) = (style.Sprite, color, color.Shaded());
        Label.Style = style.LabelStyle;
        if (Icon is { Sprite.TakesColor: true }) Icon.Color = Theme.StyleOf(style.LabelStyle).Color;
    }
}
