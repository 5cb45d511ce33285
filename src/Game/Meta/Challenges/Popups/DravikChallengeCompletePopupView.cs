using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Popups;

/// <summary>A challenge is won: its coins leap out, and are paid.</summary>
public class DravikChallengeCompletePopupView : LevelEndPopupView
{
    const float RewardAt = 0.4f, WayOnAt = 1.1f;

    static readonly AdCallParameters complete = new("challenge", ChallengeTrackingEvents.ChallengeLevelComplete);

    public UiLabel Subtitle;
    public RewardReveal ChallengeReward;

    /// <summary>What comes in after the coins.</summary>
    public Fold WayOn;

    /// <summary>None where the challenge pays nothing.</summary>
    protected OwedReward? Reward { get; private set; }

    protected override string TitlesKey => "LevelComplete.Title";

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Reward = contexts.game.hasChallengeWin ? contexts.game.challengeWin.Value : null;
        ChallengeReward.Clear();
        WayOn.Close();
    }

    protected override void Enter()
    {
        if (Reward != null) ChallengeReward.Play(Reward, RewardAt);
        Entrance.Play(SceneObject).Target(this).InsertCallback(WayOnAt, () => WayOn.Open());
    }

    protected override void Continue(UiButtonBase button) => button.ShowInterstitial(complete, _ => StartNextLevel());

    /// <summary>Takes the running kind's way on.</summary>
    protected void StartNextLevel() => GoOn(LevelService.Kind!.GoOnAfterComplete);
}
