using System.Globalization;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.Modes;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Goals;

/// <summary>One slot: its goal, how far that is, and what it pays. Once the row has come in, it has the goal judged.</summary>
public sealed partial class GoalView : EngineView,
    IGoalTypeListener, IGoalProgressListener, IGoalCompleteListener, IAnyGoalsUnlockedListener, IAnyGoalsUnlockedRemovedListener
{
    const float Depth = 100, ShowTime = 0.75f, StepTime = 0.3f;
    static readonly AdCallParameters skip = new("goal_skip", "GoalView", "Skip");

    public UiImage Tile, GoalIcon;
    public ProgressBar ProgressBar;
    public RectTransform ShowTransform;
    public UiLabel InfoLabel, CountLabel, CurrencyRewardLabel;
    public CanvasGroup CanvasGroup, InfoLabelCanvasGroup, SkipButtonCanvasGroup, CheckMark;
    public UiButtonBase SkipButton;

    /// <summary>The label with its coin.</summary>
    public RectTransform Reward;

    Tween? showing, filling, pulse;
    int amount;

    GameEntity Slot => LinkedEntity;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddGoalTypeListener(this);
        entity.AddGoalProgressListener(this);
        entity.AddGoalCompleteListener(this);
        entity.AddAnyGoalsUnlockedListener(this);
        entity.AddAnyGoalsUnlockedRemovedListener(this);
        CheckMark.Alpha = CanvasGroup.Alpha = 0;
        SkipButtonCanvasGroup.Alpha = InfoLabelCanvasGroup.Alpha = 1;
        UpdateGoalType();
        UpdateProgress();
        UpdateVisible();
    }

    public override void Unlink()
    {
        Slot.RemoveGoalTypeListener(this);
        Slot.RemoveGoalProgressListener(this);
        Slot.RemoveGoalCompleteListener(this);
        Slot.RemoveAnyGoalsUnlockedListener(this);
        Slot.RemoveAnyGoalsUnlockedRemovedListener(this);
        showing?.Kill();
        filling?.Kill();
        EndCelebration();
        SkipButton.IsInteractable = false;
        base.Unlink();
    }

    public void OnAnyGoalsUnlocked(GameEntity entity) => UpdateVisible();
    public void OnAnyGoalsUnlockedRemoved(GameEntity entity) => UpdateVisible();

    public void OnGoalType(GameEntity entity, GoalType value)
    {
        if (celebration == null) UpdateGoalType();
    }

    public void OnGoalProgress(GameEntity entity, float value)
    {
        filling?.Kill();
        if (celebration == null) filling = UpdateProgressTween(value).Unscaled();
    }

    public void Hurry() => showing.Hurry();

    public void UpdateGoalType()
    {
        if (Slot.hasGoalType)
        {
            if (TryAbort(Slot.goalType.Value)) return;
            var config = Contexts.config.dravik;
            var look = config.GoalIcons.FirstOrDefault(icon => icon.Goal == Slot.goalType.Value);
            GoalIcon.Sprite = look?.Icon ?? config.GoalDefaultIcon;
            Tile.Color = ProgressBar.Fill.Color = look?.Color ?? Palette.Blue;
        }
        var (start, end) = Slot.hasCurrentGoal ? (Slot.currentGoal.Start, Slot.currentGoal.End) : (null, null);
        InfoLabel.Localize(texts => end?.GetDescription(texts, start!) ?? texts.GoalsNoMoreLeft);
        amount = end?.GetAmount(start!) ?? 0;
        Fill(ProgressBar.Value);
        Reward.SceneObject.SetActive(Slot.hasGoalCurrencyReward);
        if (Slot.hasGoalCurrencyReward) CurrencyRewardLabel.Text = Slot.goalCurrencyReward.Value.ToText();
    }

    public void UpdateProgress() => Fill(Slot.hasGoalProgress ? Slot.goalProgress.Value : 0);

    public Tween UpdateProgressTween(float progress) => Tweens.To(() => ProgressBar.Value, Fill, Math.Clamp(progress, 0, 1), StepTime).Target(this);

    public void UpdateVisible()
    {
        showing?.Kill();
        SkipButton.IsInteractable = false;
        if (!Contexts.game.isGoalsUnlocked)
        {
            Log.Info("goals locked");
            CanvasGroup.Alpha = 0;
            return;
        }
        var index = Slot.goalIndex.Value;
        ShowTransform.AnchoredPosition = new(0, -Depth);
        showing = Tweens.Sequence().Unscaled().Target(this)
            .Insert(index * 0.1f, ShowTransform.AnchorYTo(0, ShowTime).Ease(Ease.OutQuart))
            .Insert(index * 0.2f, CanvasGroup.FadeTo(1, ShowTime))
            .OnComplete(() =>
            {
                SkipButton.IsInteractable = celebration == null;
                if (Slot.isEnabled) Slot.isGoalApplyProgress = true;
            });
    }

    /// <summary>
    /// The video is for the goal that stood there at the press, whatever has become of the row since. It brings the coins also
    /// where the player has reached that goal in the meantime.
    /// </summary>
    public void Skip()
    {
        if (Slot is not { } slot || !slot.HasOpenGoal()) return;
        var goal = slot.currentGoal.End;
        var coins = new CoinReward(slot.hasGoalCurrencyReward ? slot.goalCurrencyReward.Value : 0);
        SkipButton.ShowRewardedVideo(skip, () =>
        {
            if (slot.HasOpenGoal() && ReferenceEquals(slot.currentGoal.End, goal)) slot.isGoalComplete = true;
            else RewardService.Give(coins, new("goal_skip"));
        });
    }

    protected override void OnCreated() => SkipButton.AddClickListener(_ => Skip());

    protected override void OnEnabled()
    {
        SkipButton.Transform.LocalScale = Vector3.One;
        pulse = SkipButton.Transform.ScaleTo(new Vector3(1.03f, 1.03f, 1), 0.5f).Swaying().Unscaled();
        celebration?.Play();
    }

    protected override void OnDisabled()
    {
        pulse?.Kill();
        celebration?.Pause();
    }

    /// <summary>A goal of a mode that is closed ends without coins.</summary>
    bool TryAbort(GoalType type)
    {
        if (!type.IsEndless() || EndlessService.IsEndlessAvailable(Contexts)) return false;
        Slot.ReplaceGoalCurrencyReward(0);
        Slot.isGoalComplete = true;
        Log.Info($"aborted goal {type}. Endless unavailable");
        return true;
    }

    void Fill(float progress)
    {
        ProgressBar.Value = progress;
        CountLabel.Text = amount == 0 ? "" : string.Create(CultureInfo.InvariantCulture, $"{(int)MathF.Round(ProgressBar.Value * amount)}/{amount}");
    }
}
