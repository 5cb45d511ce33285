using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Themes;

/// <summary>What fills the screen behind something: one colour, or a second one at the bottom.</summary>
public sealed record UiBackgroundStyleContent(Color Color, Color? Bottom = null);

/// <summary>A solid button: its face in three states. With a pitch its sound comes again, so pitched, on the click.</summary>
public sealed record UiButtonStyleContent(
    Picture Sprite, Color UpColor, Color DownColor, Color DisabledColor, UiLabelStyle LabelStyle, AudioClip Sound, float Pitch = 0);

public sealed record UiThemeableImageStyleContent(Color Color);

public sealed record UiImageButtonStyleContent(Color UpColor, Color DownColor, Color DisabledColor, AudioClip Sound, float Pitch = 0);

/// <param name="MaxSize">The size of the text where it has room enough.</param>
public sealed record UiLabelStyleContent(Color Color, float MaxSize, FontWeight Weight);

public sealed record UiBottomUiButtonStyleContent(
    AudioClip Sound, Color BorderColor, Color IconColor, Color LabelColor, float AlphaOnPress, float AlphaOnDisable);
