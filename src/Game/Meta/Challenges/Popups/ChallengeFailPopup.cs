/*
 * Shows why a challenge was lost and offers to go on or to leave. Link prepares the popup and lets
 * UpdateButtons choose title and label from the limits that have run out. Retry looks at those
 * limits again after the video and either prolongs the level or starts it anew; Continue gives up.
 * UpdateButtons, Retry and Continue can be overridden to offer something else.
 */
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges.Rules;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Popups;

/// <summary>A challenge is lost. A video gives more of what has run out, or else a new try.</summary>
public class ChallengeFailPopup : LevelEndPopupView
{
    protected const string TitleKey = "Challenge.FailPopup.Title.", RetryKey = "Challenge.FailPopup.Retry";
    protected static readonly AdCallParameters Failed = new("challenge", ChallengeTrackingEvents.ChallengeLevelFail);

    /// <summary>The texts of the offers name these numbers.</summary>
    const int ReviveMoves = 3, ReviveSeconds = 15;

    public UiButton RetryButton;
    public ClearedShareView Cleared;

    /// <summary>
    /// Looked up on each access, and valid only while a challenge is running.
    /// </summary>
    protected static ChallengeKind Kind => ChallengeKind.Running!;

    protected override string TitlesKey => TitleKey + "Accident";

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Cleared.Setup(contexts);
        UpdateButtons();
    }

    /// <summary>
    /// Retry is virtual, so a derived popup's version is the one connected.
    /// </summary>
    protected override void OnCreated() => RetryButton.AddClickListener(Retry);

    protected override void Enter() => Entrance.Play(SceneObject);

    protected virtual void UpdateButtons()
    {
        // In a challenge with both limits, 0 moves and 20 seconds left give the title and the
        // offer for moves alone. If nothing has run out, revive is null and the button offers a
        // new try.
        var (title, revive) = (ChallengeLimits.AreMovesOut, ChallengeLimits.IsTimeOut) switch
        {
            (true, true) => (ChallengeType.MovesAndTime, "MovesAndTime"),
            (true, false) => (ChallengeType.Moves, "Moves"),
            (false, true) => (ChallengeType.Time, "Time"),
            _ => (Kind.Difficulty == ChallengeDifficulty.Memory ? ChallengeType.Memory : "Accident", null),
        };
        Title.LocalizeTextKey = TitleKey + title;
        RetryButton.LocalizeTextKey = revive == null ? RetryKey : "Challenge.FailPopup.Revive" + revive;
    }

    protected virtual void Retry(UiButtonBase button) => button.ShowRewardedVideo(new("challenge", "challenge_fail_retry"), () => GoOn(() =>
    {
        // Only what has run out is topped up: with no moves but time left this gives 3 and 0. Both
        // are read before Prolong, which changes the answers.
        var (moves, seconds) = (ChallengeLimits.AreMovesOut ? ReviveMoves : 0, ChallengeLimits.IsTimeOut ? ReviveSeconds : 0);
        // Prolonging keeps the level as it stands, while a sum of 0 means there is no limit to
        // raise and the level starts again.
        if (moves + seconds > 0) ChallengeLimits.Prolong(moves, seconds);
        else LevelService.Start(Kind, "challenge");
        TrackRetry();
    }));

    protected override void Continue(UiButtonBase button) => button.ShowInterstitial(Failed, _ => GoOn(() =>
    {
        // Tracked before going on, because level and metadata are read from the running game.
        Tracking.Instance.TrackChallengeLevelFail(Kind.Level, Contexts.game.currentLevelMetaData.Data);
        Kind.GoOnAfterFail();
    }));

    protected void TrackRetry() => Tracking.Instance.TrackChallengeLevelRetry(Kind.Level, Contexts.game.currentLevelMetaData.Data);
}
