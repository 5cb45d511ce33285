/*
 * Shows the coins of a won challenge and leads on to what follows. Link reads the owed reward and
 * decides between the multiplier and the plain continue button; Enter plays the coins and then
 * opens the fold with the one chosen. Either path ends in StartNextLevel, through Continue or
 * through OnInteractiveCoinFinished. Link has to come before Enter, which relies on its two
 * fields.
 */
using Dravik.Engine.Tweening;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Popups;

/// <summary>A challenge is won: its coins leap out and are paid, by the multiplier where that is offered.</summary>
public class DravikChallengeCompletePopupView : LevelEndPopupView
{
    /// <summary>
    /// The coins start first, and the way on follows 0.7 later.
    /// </summary>
    const float RewardAt = 0.4f, WayOnAt = 1.1f;

    static readonly AdCallParameters complete = new("challenge", ChallengeTrackingEvents.ChallengeLevelComplete);

    public UiLabel Subtitle;
    public RewardReveal ChallengeReward;
    public InteractiveCoinMultiplierView InteractiveCoinMultiplierView;

    /// <summary>What comes in after the coins.</summary>
    public Fold WayOn;

    /// <summary>
    /// True only if reward is set, which is why the code behind it may use reward without a check.
    /// </summary>
    bool isMultiplied;

    /// <summary>None where the challenge pays nothing, or the dice have taken it all.</summary>
    OwedReward? reward;

    protected virtual bool OffersMultiplier => Contexts.game.isInteractiveCoinMultiplierAvailable;

    protected override string TitlesKey => "LevelComplete.Title";

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Anything but coins, or an amount of 0, counts as no reward here.
        reward = contexts.game is { hasChallengeWin: true, challengeWin.Value: { Reward: CoinReward { Amount: > 0 } } owed } ? owed : null;
        ChallengeReward.Clear();
        ChallengeReward.SceneObject.SetActive(reward != null);
        WayOn.Close();

        isMultiplied = reward != null && OffersMultiplier;
        // Hides the wrapper around the multiplier, not just the view inside it. The next line does
        // the opposite for the continue button, so one of the two is there.
        InteractiveCoinMultiplierView.Transform.Parent!.SceneObject.SetActive(isMultiplied);
        ContinueButton.Transform.Parent!.SceneObject.SetActive(!isMultiplied);
        if (isMultiplied) InteractiveCoinMultiplierView.Setup(new(reward!, CoinMultiplierLocation.LevelEnd), OnInteractiveCoinFinished);
    }

    protected override void Enter()
    {
        // With the multiplier only the amount is played, as Link has already handed the owed
        // reward to the multiplier view. Without it the owed reward itself goes to the reveal.
        if (isMultiplied) ChallengeReward.Play(reward!.Reward, RewardAt);
        else if (reward != null) ChallengeReward.Play(reward, RewardAt);
        Entrance.Play(SceneObject).Target(this).InsertCallback(WayOnAt, () =>
        {
            // The cancel button is asked for only after the fold is open.
            WayOn.Open();
            if (isMultiplied) InteractiveCoinMultiplierView.ShowCancelButton();
        });
    }

    protected override void Continue(UiButtonBase button) => button.ShowInterstitial(complete, _ => StartNextLevel());

    /// <param name="multiplier">0 when it was declined.</param>
    protected virtual void OnInteractiveCoinFinished(int multiplier)
    {
        // A declined multiplier of 0 is raised to 1, so 50 coins stay 50, while a 3 makes them
        // 150.
        ChallengeReward.Write(reward!.Reward.Times(Math.Max(1, multiplier)));
        // Leaves the final amount on screen for a while before going on.
        Tweens.After(InteractiveCoinMultiplierView.Linger, StartNextLevel).Unscaled().Target(this);
    }

    /// <summary>Takes the running kind's way on.</summary>
    protected void StartNextLevel() => GoOn(LevelService.Kind!.GoOnAfterComplete);
}
