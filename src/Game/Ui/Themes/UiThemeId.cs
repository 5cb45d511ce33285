/*
 * Member names, not numbers, serve as theme ids, also in PlayerPrefs.
 */
namespace Dravik.Ui.Themes;

public enum UiThemeId
{
    Default = 0,
    DarkSkin = 1,
}
