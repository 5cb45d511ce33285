/*
 * Builds the two looks of the interface. Default spells out each required member, with Solid
 * filling in what its rounded buttons have in common, and DarkSkin copies Default and replaces
 * only some members. All lists both for InitThemesSystem, which makes an entity of each. Static
 * initializers run from top to bottom, so the sounds and the disabled colour come first, then
 * Default, DarkSkin and All; moving one above what it reads breaks it.
 */
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Themes;

/// <summary>The themes that the game ships. Skins choose between them by their backdrop.</summary>
public static class ShippedThemes
{
    /// <summary>A fourth higher.</summary>
    const float Press = 4 / 3f;

    /// <summary>
    /// Default reads these clips while it is built. Below it they would still be null at that
    /// moment, and its buttons would keep the nulls.
    /// </summary>
    static readonly AudioClip tap = new("ButtonPress"), softTap = new("ButtonSoft"), reward = new("ButtonReward");
    /// <summary>
    /// Whatever the colour of a Solid button, its disabled face is this one, and PlayButton uses it
    /// too. Like the sounds, it has to be set before Default is built.
    /// </summary>
    static readonly Color disabled = Color.Hex("#C9C6D8");

    /// <summary>
    /// DarkSkin takes over whatever it doesn't replace, so a change here often shows in both
    /// themes; GdprBackground, for one, stays light in DarkSkin. Buttons carry a label key and not
    /// a text style: RewardButton and LightButton both follow LightButtonText, and a copy that
    /// replaces that style needn't rebuild them. RewardButton alone passes a pitch, 4/3 or about
    /// 1.33, to have its sound come again on the click; the other buttons keep 0.
    /// </summary>
    public static ThemeConfig Default { get; } = new(nameof(UiThemeId.Default))
    {
        Background = new(Color.Hex("#E8EFFF"), Color.Hex("#FFE8E0")),
        GdprBackground = new(Color.Hex("#E8EFFF"), Color.Hex("#FFE8E0")),
        PopupBackground = new(Color.Hex("#33297A").WithAlpha(0.58f)),
        AsyncLoadingBackground = new(Color.Hex("#2E2A4E").WithAlpha(0.93f)),
        AsyncLoadingInnerColor = Palette.Green,
        AsyncLoadingOuterColor = Palette.White,
        AsyncLoadingFadeInDuration = 0.3f,
        CameraBackgroundColor = Color.Hex("#E8EFFF"),
        SplashScreenLogoColor = Palette.White,
        BannerBackgroundColor = Palette.Ink,

        Button = Solid(Palette.Green, UiLabelStyle.ButtonText, tap),
        Accent1Button = Solid(Palette.Blue, UiLabelStyle.AccentButtonText, tap),
        Accent2Button = Solid(Palette.Purple, UiLabelStyle.AccentButtonText, tap),
        DeclineButton = Solid(Palette.Red, UiLabelStyle.DeclineButtonText, softTap),
        SubtleButton = Solid(Color.Hex("#E9E7F4"), UiLabelStyle.SubtleButtonText, softTap),
        LightButton = Solid(Palette.White, UiLabelStyle.LightButtonText, softTap),
        RewardButton = Solid(Palette.Yellow, UiLabelStyle.LightButtonText, reward, Press),
        ChallengeButton = Solid(Color.Hex("#FF8F4F"), UiLabelStyle.AccentButtonText, tap),
        SkinnedButton = Solid(Palette.White, UiLabelStyle.LightButtonText, tap),

        UiThemeableImage = new(Palette.Ink),
        UiSkinnedImage = new(Palette.Ink),
        Light = new(Palette.White.WithAlpha(0.75f)),
        UiImageButton = new(Palette.White, Color.Hex("#E4E1F2"), Color.Hex("#E4E1F2").WithAlpha(0.6f), softTap),
        PlayButton = new(Palette.Green, Palette.Green.Shaded(), disabled, tap),
        SkinnedUiButton = new(Palette.White, Color.Hex("#E4E1F2"), Color.Hex("#E4E1F2").WithAlpha(0.6f), softTap),
        BottomUiButton = new(softTap, Palette.White, Palette.Ink, Palette.Ink, 0.7f, 0.45f),

        Copy = new(Palette.SoftInk, 46, FontWeight.Medium),
        Title = new(Palette.Ink, 84, FontWeight.Bold),
        PopupCopy = new(Palette.SoftInk, 46, FontWeight.Medium),
        PopupTitle = new(Palette.Ink, 84, FontWeight.Bold),
        GdprCopy = new(Palette.SoftInk, 40, FontWeight.Medium),
        GdprTitle = new(Palette.Ink, 72, FontWeight.Bold),
        ButtonText = new(Palette.White, 64, FontWeight.Bold),
        AccentButtonText = new(Palette.White, 64, FontWeight.Bold),
        DeclineButtonText = new(Palette.White, 64, FontWeight.Bold),
        SubtleButtonText = new(Palette.SoftInk, 56, FontWeight.SemiBold),
        LightButtonText = new(Palette.Ink, 60, FontWeight.Bold),
        InputFieldPopup = new(Palette.Ink, 50, FontWeight.SemiBold),
        InputFieldPlaceholderPopup = new(Palette.SoftInk.WithAlpha(0.7f), 50, FontWeight.Medium),
        SkinnedTitle = new(Palette.Ink, 76, FontWeight.Bold),
        StageTitle = new(Palette.White, 84, FontWeight.Bold),
        StageCopy = new(Palette.White.WithAlpha(0.8f), 46, FontWeight.Medium),
        WorldText = new(Palette.White, 0.5f, FontWeight.Bold),

        PopupSprite = Shapes.Card,
        PopupColor = Palette.White,
        PopupAnimationDuration = 0.32f,
        PopupAnimationEase = Ease.OutBack,
        ScreenAnimationDuration = 0.42f,
        ScreenAnimationEase = Ease.OutQuint,

        ScrollbarSprite = Shapes.Pill,
        ScrollbarColor = Palette.Ink.WithAlpha(0.22f),
        SwitchOuterSprite = Shapes.Pill,
        SwitchInnerSprite = Shapes.Pill,
        SwitchKnobSprite = Shapes.FloatingPill,
        Switch = new(Palette.White.WithAlpha(0), Palette.Green, Palette.Track, Palette.White),
        DisabledSwitch = new(Palette.White.WithAlpha(0), Palette.Green.WithAlpha(0.4f), Palette.Track.WithAlpha(0.5f), Palette.White),
    };

    /// <summary>For dark backdrops: what stands on the scene itself is light. Cards stay white.</summary>
    public static ThemeConfig DarkSkin { get; } = Default with
    {
        Id = nameof(UiThemeId.DarkSkin),
        Background = new(Color.Hex("#35315A"), Color.Hex("#5B4A78")),
        CameraBackgroundColor = Color.Hex("#35315A"),
        PopupBackground = new(Color.Hex("#15122B").WithAlpha(0.62f)),
        AsyncLoadingBackground = new(Color.Hex("#15122B").WithAlpha(0.93f)),
        UiSkinnedImage = new(Palette.White),
        Light = new(Palette.White.WithAlpha(0.12f)),
        Title = Default.Title with { Color = Palette.White },
        Copy = Default.Copy with { Color = Color.Hex("#CFCAE6") },
        SkinnedTitle = Default.SkinnedTitle with { Color = Palette.White },
        BottomUiButton = Default.BottomUiButton with { LabelColor = Palette.White },
        ScrollbarColor = Color.Hex("#A39DC9").WithAlpha(0.8f),
    };

    /// <summary>
    /// Must stay below both themes, or it would hold nulls. A theme added here needs an Id of its
    /// own, since themes are indexed by a unique Id.
    /// </summary>
    public static IReadOnlyList<ThemeConfig> All { get; } = [Default, DarkSkin];

    /// <summary>
    /// Pressed, the face goes 8 hundredths of the way to Ink: on a white button red falls from 255
    /// towards Ink's 58 and ends near 239. Left at 0, the pitch asks for no second sound.
    /// </summary>
    static UiButtonStyleContent Solid(Color color, UiLabelStyle label, AudioClip sound, float pitch = 0) =>
        new(Shapes.Pill, color, Color.Lerp(color, Palette.Ink, 0.08f), disabled, label, sound, pitch);
}
