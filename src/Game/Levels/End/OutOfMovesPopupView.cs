/*
 * Gives the player two ways out of a level without moves. Retry plays a rewarded video, then
 * reopens the level and grants moves; Continue books a retry, drops the saved state and starts
 * over after an interstitial. Subclasses supply the ads, the label and the moves.
 */
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Monetization.Ads;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.End;

/// <summary>The moves are spent. A video gives some more; else the level starts over.</summary>
public abstract class OutOfMovesPopupView : LevelEndPopupView
{
    public UiLabel Subtitle;
    public UiButton RetryButton;

    protected override string TitlesKey => "LevelFail.Title";

    protected abstract AdCallParameters Video { get; }

    /// <summary>Comes before the level starts over.</summary>
    protected abstract AdCallParameters Interstitial { get; }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        RetryButton.Label.Localize(RetryLabel);
    }

    protected abstract string RetryLabel(Localization texts);

    /// <summary>The video was seen, and the level is open again.</summary>
    protected abstract void GiveMoves();

    protected override void OnCreated() => RetryButton.AddClickListener(Retry);

    protected override void Enter() => Entrance.Play(SceneObject);

    protected override void Continue(UiButtonBase button)
    {
        // The retry, the result and the reset are recorded before the ad, so they hold even if the
        // popup is gone when the ad returns.
        LevelService.ChangeMetaData(data => data.Retries++);
        Contexts.game.ReplaceLevelEndResult("retry");
        LevelStateSaveService.Reset(Contexts.game.currentLevelMetaData.Level);
        button.ShowInterstitial(Interstitial, _ => GoOn(LevelService.Kind!.GoOnAfterFail));
    }

    void Retry(UiButtonBase button) => button.ShowRewardedVideo(Video, () => GoOn(() =>
    {
        // The flags must fall before GoOn closes the popup: its destroy handler starts the level
        // over if the level still counts as failed.
        Contexts.game.isLevelComplete = Contexts.game.isLevelFailed = false;
        GiveMoves();
    }));
}
