/*
 * Carries a whole look of the interface as one value: styles for backgrounds, buttons, images and
 * labels, and the sprites, colours and timings of popups, screens, scrollbars and switches. A
 * widget names its style by an enum key, and the StyleOf overloads turn the key into this theme's
 * content. Members are init-only, so a variant is made by a with-expression, which shares the
 * contents that it doesn't replace. Some members have no key and can only be read by name.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;

namespace Dravik.Ui.Themes;

/// <summary>Colours, type, sounds and pace of the interface.</summary>
public sealed record ThemeConfig(string Id)
{
    /// <summary>
    /// A required member must be set wherever a theme is built from nothing. A new one therefore
    /// won't compile until ShippedThemes.Default sets it; DarkSkin, a copy, then takes over that
    /// value.
    /// </summary>
    public required UiBackgroundStyleContent Background { get; init; }
    public required UiBackgroundStyleContent GdprBackground { get; init; }
    /// <summary>Also the colour that dims what lies behind a popup.</summary>
    public required UiBackgroundStyleContent PopupBackground { get; init; }
    public required UiBackgroundStyleContent AsyncLoadingBackground { get; init; }
    public required Color AsyncLoadingInnerColor { get; init; }
    public required Color AsyncLoadingOuterColor { get; init; }
    public required float AsyncLoadingFadeInDuration { get; init; }
    /// <summary>
    /// In both shipped themes this equals the first colour of Background, so change the two
    /// together to keep them matched.
    /// </summary>
    public required Color CameraBackgroundColor { get; init; }
    public required Color SplashScreenLogoColor { get; init; }
    public required Color BannerBackgroundColor { get; init; }
    /// <summary>
    /// Optional, and null in both shipped themes.
    /// </summary>
    public AudioClip? Music { get; init; }

    public required UiButtonStyleContent Button { get; init; }
    public required UiButtonStyleContent Accent1Button { get; init; }
    public required UiButtonStyleContent Accent2Button { get; init; }
    public required UiButtonStyleContent DeclineButton { get; init; }
    public required UiButtonStyleContent SubtleButton { get; init; }
    public required UiButtonStyleContent LightButton { get; init; }
    public required UiButtonStyleContent RewardButton { get; init; }
    public required UiButtonStyleContent ChallengeButton { get; init; }
    public required UiButtonStyleContent SkinnedButton { get; init; }

    public required UiThemeableImageStyleContent UiThemeableImage { get; init; }
    public required UiThemeableImageStyleContent UiSkinnedImage { get; init; }
    public required UiThemeableImageStyleContent Light { get; init; }
    public required UiImageButtonStyleContent UiImageButton { get; init; }
    /// <summary>
    /// No UiImageButtonStyle leads here, so StyleOf can't return it.
    /// </summary>
    public required UiImageButtonStyleContent PlayButton { get; init; }
    public required UiImageButtonStyleContent SkinnedUiButton { get; init; }
    /// <summary>
    /// This has no key either. It holds two alphas, for pressed and disabled, where the other
    /// buttons hold colours.
    /// </summary>
    public required UiBottomUiButtonStyleContent BottomUiButton { get; init; }

    public required UiLabelStyleContent Copy { get; init; }
    public required UiLabelStyleContent Title { get; init; }
    public required UiLabelStyleContent PopupCopy { get; init; }
    public required UiLabelStyleContent PopupTitle { get; init; }
    public required UiLabelStyleContent GdprCopy { get; init; }
    public required UiLabelStyleContent GdprTitle { get; init; }
    public required UiLabelStyleContent ButtonText { get; init; }
    public required UiLabelStyleContent AccentButtonText { get; init; }
    public required UiLabelStyleContent DeclineButtonText { get; init; }
    public required UiLabelStyleContent SubtleButtonText { get; init; }
    public required UiLabelStyleContent LightButtonText { get; init; }
    public required UiLabelStyleContent InputFieldPopup { get; init; }
    public required UiLabelStyleContent InputFieldPlaceholderPopup { get; init; }
    public required UiLabelStyleContent SkinnedTitle { get; init; }
    public required UiLabelStyleContent StageTitle { get; init; }
    public required UiLabelStyleContent StageCopy { get; init; }
    /// <summary>
    /// The size is in units of the world, 0.5 in Default against 40 to 84 for the labels above,
    /// hence a type of its own and no UiLabelStyle.
    /// </summary>
    public required WorldLabelStyleContent WorldText { get; init; }
    /// <summary>
    /// Empty unless a theme sets it, which neither shipped one does.
    /// </summary>
    public IReadOnlyList<UiLabelFontOverwrite> FontOverwrite { get; init; } = [];
    public IReadOnlyList<WorldLabelFontOverwrite> WorldFontOverwrite { get; init; } = [];

    public required Picture PopupSprite { get; init; }
    public required Color PopupColor { get; init; }
    /// <summary>
    /// Not required: 0 unless set, as in both shipped themes.
    /// </summary>
    public float PopupAnimationBlur { get; init; }
    public required float PopupAnimationDuration { get; init; }
    public required Ease PopupAnimationEase { get; init; }
    public required float ScreenAnimationDuration { get; init; }
    public required Ease ScreenAnimationEase { get; init; }

    public required Picture ScrollbarSprite { get; init; }
    public required Color ScrollbarColor { get; init; }
    public required Picture SwitchOuterSprite { get; init; }
    public required Picture SwitchInnerSprite { get; init; }
    public required Picture SwitchKnobSprite { get; init; }
    public required SwitchLook Switch { get; init; }
    /// <summary>
    /// Default keeps the knob as it is and fades the inner colours, to 0.4 when on and 0.5 when
    /// off.
    /// </summary>
    public required SwitchLook DisabledSwitch { get; init; }

    /// <summary>
    /// The Background key has no arm of its own: it takes the last one, as does a number outside
    /// the enum.
    /// </summary>
    public UiBackgroundStyleContent StyleOf(UiBackgroundStyle style) => style switch
    {
        UiBackgroundStyle.GdprBackground => GdprBackground,
        UiBackgroundStyle.PopupBackground => PopupBackground,
        UiBackgroundStyle.AsyncLoadingBackground => AsyncLoadingBackground,
        _ => Background,
    };

    /// <summary>
    /// A new key needs an arm here, or it gets Button without any error; so does a number that no
    /// member has, such as 7.
    /// </summary>
    public UiButtonStyleContent StyleOf(UiButtonStyle style) => style switch
    {
        UiButtonStyle.Accent1 => Accent1Button,
        UiButtonStyle.Accent2 => Accent2Button,
        UiButtonStyle.Decline => DeclineButton,
        UiButtonStyle.Subtle => SubtleButton,
        UiButtonStyle.Light => LightButton,
        UiButtonStyle.Reward => RewardButton,
        UiButtonStyle.Challenge => ChallengeButton,
        UiButtonStyle.Skinned => SkinnedButton,
        _ => Button,
    };

    /// <summary>
    /// Ui takes the last arm. Light is the tint of the rays and has nothing to do with LightButton.
    /// </summary>
    public UiThemeableImageStyleContent StyleOf(UiThemeableImageStyle style) => style switch
    {
        UiThemeableImageStyle.SkinnedUi => UiSkinnedImage,
        UiThemeableImageStyle.Light => Light,
        _ => UiThemeableImage,
    };

    /// <summary>
    /// With two keys one test is enough: SkinnedUi gives SkinnedUiButton, anything else
    /// UiImageButton.
    /// </summary>
    public UiImageButtonStyleContent StyleOf(UiImageButtonStyle style) =>
        style == UiImageButtonStyle.SkinnedUi ? SkinnedUiButton : UiImageButton;

    /// <summary>
    /// Copy is the fallback, and as key 0 also what an unset field gives. Title and PopupTitle look
    /// alike in Default but must stay apart: DarkSkin turns Title white for the dark scene, while
    /// PopupTitle stays dark on the white card.
    /// </summary>
    public UiLabelStyleContent StyleOf(UiLabelStyle style) => style switch
    {
        UiLabelStyle.Title => Title,
        UiLabelStyle.PopupCopy => PopupCopy,
        UiLabelStyle.PopupTitle => PopupTitle,
        UiLabelStyle.GdprCopy => GdprCopy,
        UiLabelStyle.GdprTitle => GdprTitle,
        UiLabelStyle.ButtonText => ButtonText,
        UiLabelStyle.AccentButtonText => AccentButtonText,
        UiLabelStyle.DeclineButtonText => DeclineButtonText,
        UiLabelStyle.SubtleButtonText => SubtleButtonText,
        UiLabelStyle.LightButtonText => LightButtonText,
        UiLabelStyle.InputFieldPopup => InputFieldPopup,
        UiLabelStyle.InputFieldPlaceholderPopup => InputFieldPlaceholderPopup,
        UiLabelStyle.SkinnedTitle => SkinnedTitle,
        UiLabelStyle.StageTitle => StageTitle,
        UiLabelStyle.StageCopy => StageCopy,
        _ => Copy,
    };
}

/// <summary>
/// Only the inner colour differs between on and off. The disabled state is a second SwitchLook, not
/// more colours in this one.
/// </summary>
public sealed record SwitchLook(Color Outer, Color InnerOn, Color InnerOff, Color Knob);
