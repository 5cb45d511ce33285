/*
 * Lets a debug option change the stored version and open the news popup without the version check.
 */
namespace Dravik.Meta.News;

public sealed class NewContentPopupCheats : IRovudezDebugOption
{
    public string NewContentPopupLastVersion { get => NewContentPopupService.LatestVersion; set => NewContentPopupService.LatestVersion = value; }

    public void ShowNewContentPopup() => NewContentPopupService.ShowPopup(Contexts.sharedInstance);
}
