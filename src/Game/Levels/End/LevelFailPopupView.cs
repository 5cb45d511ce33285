/*
 * Offers one way on from a lost level: Continue shows an interstitial, and its callback starts the
 * level through GoOn, which does nothing if the popup has gone meanwhile.
 */
using Dravik.Levels.Flow;
using Dravik.Monetization.Ads;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.End;

/// <summary>The level is lost and can be tried again.</summary>
public sealed class LevelFailPopupView : LevelEndPopupView
{
    static readonly AdCallParameters levelFail = new("level", "level_fail");

    protected override string TitlesKey => "LevelFail.Title";

    protected override void Enter() => Entrance.Play(SceneObject);

    protected override void Continue(UiButtonBase button) =>
        button.ShowInterstitial(levelFail, _ => GoOn(LevelService.Kind!.GoOnAfterFail));
}
