namespace Dravik.Ui.Themes;

// Which of the theme's styles a widget wears. Anything drawn on the scene itself wears a skinned style, so that it can
// be read on every backdrop.

public enum UiBackgroundStyle
{
    Background = 0,
    GdprBackground = 1,
    PopupBackground = 2,
    AsyncLoadingBackground = 3,
}

public enum UiButtonStyle
{
    Button = 0,
    Accent1 = 1,
    Decline = 2,
    Subtle = 3,
    Light = 4,
    Accent2 = 5,
    Reward = 6,
    Challenge = 65,
    Skinned = 100,
}

public enum UiThemeableImageStyle
{
    Ui = 0,
    SkinnedUi = 100,

    /// <summary>Rays on the theme's backdrop.</summary>
    Light = 101,
}

public enum UiImageButtonStyle
{
    Ui = 0,
    SkinnedUi = 100,
}

public enum UiLabelStyle
{
    Copy = 0,
    Title = 1,
    PopupCopy = 2,
    PopupTitle = 3,
    GdprCopy = 4,
    GdprTitle = 5,
    ButtonText = 6,
    AccentButtonText = 7,
    DeclineButtonText = 8,
    SubtleButtonText = 9,
    LightButtonText = 10,
    InputFieldPopup = 11,
    InputFieldPlaceholderPopup = 12,
    SkinnedTitle = 100,
    StageTitle = 101,
    StageCopy = 102,
}
