using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Themes;

/// <summary>What fills the screen behind something: one colour, a second one at the bottom, or a picture in the first.</summary>
public sealed record UiBackgroundStyleContent(Color Color, Color? Bottom = null, Picture? Sprite = null);

/// <summary>A solid button: its face in three states. With a pitch its sound comes again, so pitched, on the click.</summary>
public sealed record UiButtonStyleContent(
    Picture Sprite, Color UpColor, Color DownColor, Color DisabledColor, UiLabelStyle LabelStyle, AudioClip Sound, float Pitch = 0);

public sealed record UiThemeableImageStyleContent(Color Color);

public sealed record UiImageButtonStyleContent(Color UpColor, Color DownColor, Color DisabledColor, AudioClip Sound, float Pitch = 0);

/// <param name="MaxSize">The size of the text where it has room enough.</param>
/// <param name="Font">A family of the system; none is the game's own.</param>
public sealed record UiLabelStyleContent(Color Color, float MaxSize, FontWeight Weight, string? Font = null);

/// <param name="MaxSize">The height of a line, in units of the world.</param>
public sealed record WorldLabelStyleContent(Color Color, float MaxSize, FontWeight Weight, string? Font = null);

/// <summary>A language that is written in a font of its own.</summary>
public sealed record UiLabelFontOverwrite(string Font, string Language);

public sealed record WorldLabelFontOverwrite(string Font, FontWeight Weight, string Language);

public sealed record UiBottomUiButtonStyleContent(
    AudioClip Sound, Color BorderColor, Color IconColor, Color LabelColor, float AlphaOnPress, float AlphaOnDisable);
