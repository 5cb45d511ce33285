using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;

namespace Dravik.Meta.Events.Goals;

// A complete goal: the bar fills, a check mark pops up, the coins fly, and the next goal fades in.
public sealed partial class GoalView
{
    const float Rest = 0.5f;

    /// <summary>While it runs, the row shows the goal that the slot has given up already. It waits while the popup is covered.</summary>
    Sequence? celebration;
    int coinsToFly;

    public void OnGoalComplete(GameEntity entity)
    {
        EndCelebration();
        filling?.Kill();
        coinsToFly = entity.hasGoalCurrencyReward ? entity.goalCurrencyReward.Value : 0;
        SkipButton.IsInteractable = false;
        (CheckMark.Alpha, CheckMark.Transform.LocalScale) = (0, Vector3.One);
        Contexts.audio.CreateGameAudio(Contexts.config.dravik.GoalCompleteSfx);
        celebration = Tweens.Sequence().Unscaled().Target(this)
            .Append(UpdateProgressTween(1)).Join(SkipButtonCanvasGroup.FadeTo(0, StepTime))
            .Append(CheckMark.FadeTo(1, StepTime)).Join(CheckMark.Transform.PunchScale(new(0.3f, 0.3f, 0), StepTime, vibrato: 10))
            .AppendCallback(CollectRewardCurrency)
            .AppendInterval(Rest)
            .Append(CheckMark.FadeTo(0, StepTime)).Join(InfoLabelCanvasGroup.FadeTo(0, StepTime))
            .AppendCallback(() =>
            {
                UpdateProgress();
                UpdateGoalType();
            })
            .Append(InfoLabelCanvasGroup.FadeTo(1, StepTime)).Join(SkipButtonCanvasGroup.FadeTo(1, StepTime))
            .OnComplete(() => (celebration, SkipButton.IsInteractable) = (null, true));
        if (!SceneObject.ActiveInHierarchy) celebration.Pause();
    }

    /// <summary>Only the picture of it: the coins are paid already.</summary>
    public void CollectRewardCurrency()
    {
        if (coinsToFly > 0) RewardService.Fly(new CoinReward(coinsToFly), CurrencyRewardLabel.Transform.Position.AsVector2());
        coinsToFly = 0;
        Reward.SceneObject.SetActive(false);
    }

    void EndCelebration()
    {
        celebration?.Kill();
        celebration = null;
        if (coinsToFly > 0) CollectRewardCurrency();
    }
}
