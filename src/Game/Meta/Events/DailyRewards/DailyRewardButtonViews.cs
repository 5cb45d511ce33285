/*
 * Shows one day of the reward calendar and follows its entity. Init links the view to the day at
 * DayOffset, so the offset must be set first. CheckAvailability reads the day's state from
 * DailyRewardsService and redraws what depends on it; OnDailyRewardAwarded calls it when the
 * entity reports the reward as taken. The subclasses differ in their pulse, in the text of the
 * reward and in whether the day can be pressed itself.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.DailyRewards;

/// <summary>A day of the calendar: locked, waiting or taken.</summary>
public abstract class DailyRewardButtonBaseView : EngineView, IDailyRewardAwardedListener
{
    /// <summary>Shown until the day is taken.</summary>
    public SceneObject Locked;

    /// <summary>Shown from then on.</summary>
    public SceneObject Unlocked;

    /// <summary>Shown while the day waits.</summary>
    public SceneObject Highlight;
    public UiLabel DayLabel, RewardLabel;
    public UiImage Background;
    public ParticleEmitter Burst;

    Tween? pulse;

    /// <summary>From 0.</summary>
    public int DayOffset { get; set; }
    public Color LockedColor { get; set; }
    public Color UnlockedColor { get; set; }
    public DayState State { get; private set; }

    protected abstract float PulseScale { get; }
    protected DayReward Reward => DailyRewardsService.Config.Rewards[DayOffset];

    public void Init() => Link(Contexts.sharedInstance, DailyRewardsService.GetDay(DayOffset));

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddDailyRewardAwardedListener(this);
    }

    public void OnDailyRewardAwarded(GameEntity entity)
    {
        // Must be read before CheckAvailability overwrites State. Only a day that was waiting gets
        // the confetti and the punch; another is just redrawn.
        var wasWaiting = State == DayState.Claimable;
        CheckAvailability();
        if (!wasWaiting) return;
        Burst.Play();
        Unlocked.Transform.PunchScale(new(0.3f, 0.3f, 0), 0.4f, vibrato: 6).Unscaled();
    }

    /// <summary>
    /// The day's position goes along as the place the reward comes from. Claim ignores a day that
    /// is not claimable, so a second press pays nothing.
    /// </summary>
    public void CollectReward() => DailyRewardsService.Claim(DayOffset, Transform.Position.AsVector2());

    public virtual void CheckAvailability()
    {
        State = DailyRewardsService.GetState(DayOffset);
        var (isWaiting, isTaken) = (State == DayState.Claimable, State == DayState.Claimed);
        // The offset counts from 0 and the label from 1: offset 6 reads as day 7, unless the day
        // waits and invites the player to claim it.
        DayLabel.Localize(texts => isWaiting ? texts.DailyRewardClaimGift : texts.DailyRewardDayLabel((DayOffset + 1).ToText()));
        RewardLabel.Localize(Describe);
        Background.Color = isTaken ? UnlockedColor : LockedColor;
        Locked.SetActive(!isTaken);
        Unlocked.SetActive(isTaken);
        Highlight.SetActive(isWaiting);
        // The old pulse is stopped and the scale put back before a new one starts; otherwise
        // repeated calls would pile up tweens, and a taken day could stay enlarged.
        pulse?.Kill();
        Transform.LocalScale = Vector3.One;
        if (isWaiting) pulse = Transform.ScaleTo(new Vector3(PulseScale, PulseScale, 1), 0.5f).Swaying().Unscaled();
    }

    protected abstract string Describe(Localization texts);

    protected override void OnDestroyed()
    {
        // A day entity may be gone before its view. The listener is taken off only while the
        // entity is still enabled.
        if (LinkedEntity is not { isEnabled: true }) return;
        LinkedEntity.RemoveDailyRewardAwardedListener(this);
        Unlink();
    }
}

/// <summary>A day that the screen's button takes.</summary>
public sealed class CustomDailyRewardButtonView : DailyRewardButtonBaseView
{
    protected override float PulseScale => 1.1f;

    protected override string Describe(Localization texts) => Reward is CoinDayReward ? texts.DailyRewardCoinBonusLabel(Reward.Label) : Reward.Label;
}

/// <summary>A day that is a button of its own.</summary>
public sealed class DailyRewardButtonView : DailyRewardButtonBaseView
{
    public UiButtonBase Button;

    protected override float PulseScale => 1.2f;

    public override void CheckAvailability()
    {
        // Has to come first, as it sets the State that decides whether the button can be pressed.
        base.CheckAvailability();
        Button.IsInteractable = State == DayState.Claimable;
    }

    protected override string Describe(Localization texts) => Reward.Label;

    protected override void OnCreated() => Button.AddClickListener(_ => CollectReward());
}
