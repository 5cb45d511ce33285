/*
 * Offers two ways on from a lost level with moves. The names run crosswise: RetryButton plays a
 * video and revives the level, while ContinueButton shows an interstitial and starts it over. Both
 * set isAdPending, so that a second choice can't begin while an ad is under way, and both end in
 * GoOn. Subclasses change the label, the ad call or the restart through the virtual methods.
 */
using Dravik.Engine.Tweening;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Monetization.Ads;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Moves;

/// <summary>The moves have run out. A video gives some more; else the level starts over.</summary>
public class DravikLevelFailWithMovesPopupView : LevelEndPopupView
{
    /// <summary>
    /// Seconds until each button begins to rise; with RiseTime they can be pressed after 2 and 3.9
    /// seconds.
    /// </summary>
    public const float RetryTime = 1.5f, ContinueTime = 3.4f;

    const float RiseTime = 0.5f;

    public UiLabel Subtitle;
    public ClearedShareView? Cleared;
    public UiButton RetryButton;

    bool isAdPending;

    protected override string TitlesKey => "LevelFail.Title";

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // A restart leaves the flag set, so it is cleared for each new showing.
        isAdPending = false;
        Cleared?.Setup(contexts);
    }

    protected override void OnCreated() => RetryButton.AddClickListener(Retry);

    /// <summary>The buttons wait until they stand, so that the last taps on the blocks choose nothing.</summary>
    protected override void Enter()
    {
        SetRetryButtonLabel();
        RetryButton.IsInteractable = ContinueButton.IsInteractable = false;
        Entrance.Play(SceneObject).Target(this)
            .InsertCallback(RetryTime + RiseTime, () => RetryButton.IsInteractable = true)
            .InsertCallback(ContinueTime + RiseTime, () => ContinueButton.IsInteractable = true);
    }

    protected override void Continue(UiButtonBase button)
    {
        if (isAdPending) return;
        if (LevelService.IsOnMainTrack)
        {
            LevelService.ChangeMetaData(data => data.Retries++);
            Contexts.game.ReplaceLevelEndResult("retry");
            // Without this reset MainTrackLevel.Build would find the save and resume the lost
            // level instead of building it afresh.
            LevelStateSaveService.Reset(Contexts.game.currentLevelMetaData.Level);
        }
        RestartLevelAfterInterstitial();
    }

    protected virtual void SetRetryButtonLabel() =>
        RetryButton.Label.Localize(texts => texts.MovesOnMainTrackFailPopupReviveMove($"{Contexts.config.dravik.MainMovesRvMoveAmount}"));

    protected virtual void Retry(UiButtonBase button) => GoOnAfterVideo(new("main_track_moves", ""), MovesOnTheMainTrackService.Revive);

    protected virtual void RestartLevelAfterInterstitial() => RestartAfterInterstitial(new("level", "level_fail"));

    /// <summary>The popup closes right after it.</summary>
    protected virtual void RestartLevel() => LevelService.StartCurrentLevel();

    /// <summary>Without the whole video the popup stays as it is.</summary>
    protected void GoOnAfterVideo(AdCallParameters reason, Action revive)
    {
        if (isAdPending) return;
        isAdPending = true;
        // Only a fully watched video revives; failing or giving up frees both buttons for another
        // choice.
        RetryButton.ShowRewardedVideo(reason, () => GoOn(revive), onFailed: Stay, onGivenUp: Stay);

        void Stay() => isAdPending = false;
    }

    protected void RestartAfterInterstitial(AdCallParameters reason)
    {
        isAdPending = true;
        // The ad's result is ignored: the level restarts whether or not one was shown.
        ContinueButton.ShowInterstitial(reason, _ => GoOn(RestartLevel));
    }
}
