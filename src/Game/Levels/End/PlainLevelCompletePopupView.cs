/*
 * Leads on from a won level without a reward: Continue passes through the rating request or
 * interstitial, then GoOn starts what follows and closes the popup.
 */
using Dravik.Levels.Flow;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.End;

/// <summary>A level is won that pays nothing.</summary>
public sealed class PlainLevelCompletePopupView : LevelEndPopupView
{
    protected override string TitlesKey => "LevelComplete.Title";

    protected override void Enter() => Entrance.Play(SceneObject);

    protected override void Continue(UiButtonBase button) =>
        LevelCompleteHelper.Continue(Contexts, button, () => GoOn(LevelService.Kind!.GoOnAfterComplete));
}
