/*
 * Asks the player to join the race, in a plain form and in one with a choice of difficulty. The
 * base class plays the entrance and holds both answers: Accept starts the race, tracks it and
 * closes the popup, while TryGoBack leads to Decline, which resets the cooldown. The derived views
 * fill in goals and prizes from the configuration and the service, and wire their buttons to
 * Accept with a difficulty or with null.
 */
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Race.Views;

/// <summary>An offer to race. Its way back, and so the back key, declines it.</summary>
public abstract class DailyRaceOfferView : ModalUiPopup, IBackHandler
{
    public UiLabel DescriptionLabel;

    /// <summary>
    /// Accept and TryGoBack both check this, so an answer that comes after the popup has closed
    /// changes nothing.
    /// </summary>
    bool IsAnswered => IsClosed || LinkedEntity.isDestroyed;

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Entrance.Hide(SceneObject);
        Entrance.Play(SceneObject);
    }

    public bool TryGoBack()
    {
        if (!IsAnswered) Decline();
        // Returned whether or not the offer was declined just now. The popup isn't closed in this
        // method.
        return false;
    }

    protected virtual void Decline() => DailyRaceService.ResetCooldown();

    /// <summary>
    /// The plain offer passes null, the other one the index of the tapped button, counted from
    /// zero.
    /// </summary>
    protected void Accept(int? difficulty)
    {
        // The callback of a rewarded video may come late, when the offer is already closed. No
        // race is started then.
        if (IsAnswered) return;
        DailyRaceService.StartDailyRace(difficulty);
        Tracking.Instance.TrackDailyRacePopup(accepted: true);
        LinkedEntity.Close();
    }
}

/// <summary>Offers the race without a difficulty, free or for a video.</summary>
public sealed class DailyRaceStartPopupView : DailyRaceOfferView, IModalDelegate
{
    public UiLabel RewardLabel;
    public UiButton FreeButton;
    public UiButton RewardVideoButton;
    public UiButton CancelButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var config = contexts.config.dailyRace;
        DescriptionLabel.Localize(texts => texts.DailyRaceStartPopupDesc(config.DailyRaceMilestoneGoal.ToText(), DailyRaceService.MilestoneName(texts)));
        // Rewards go by place, so index 0 is the prize for winning.
        RewardLabel.Text = RaceLooks.Prize(DailyRaceService.GetRewards(difficulty: null)[0]);
        // One flag drives both buttons in opposite ways, so exactly one of them is on view.
        FreeButton.SceneObject.SetActive(!config.EnableDailyRaceEntryRv);
        RewardVideoButton.SceneObject.SetActive(config.EnableDailyRaceEntryRv);
    }

    public void AddListeners()
    {
        FreeButton.AddClickListener(_ => Accept(null));
        // Accept sits in the callback handed to the video call, so the tap alone doesn't start the
        // race.
        RewardVideoButton.AddClickListener(button => button.ShowRewardedVideo(new("daily_race", "daily_race_start"), () => Accept(null)));
    }

    public void RemoveListeners()
    {
        FreeButton.RemoveAllClickListeners();
        RewardVideoButton.RemoveAllClickListeners();
    }
}

/// <summary>Offers the race at three lengths. Its lists go by difficulty.</summary>
public sealed class DailyRaceStartDifficultiesPopupView : DailyRaceOfferView, IModalDelegate
{
    public UiButtonBase[] StartDifficultiesButtons;
    public UiLabel[] GoalLevelLabels;
    public UiLabel[] RewardLabels;
    public UiButtonBase DismissButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.isHidePopupBackground = true;
        DescriptionLabel.Localize(texts => texts.DailyRaceDifficultiesDesc(DailyRaceService.MilestoneName(texts)));
        var goals = DailyRaceService.GetDailyRaceDifficultyGoalLevels();
        // An index beyond the configured goals is clamped to the last one, and a null goal leaves
        // the label empty.
        foreach (var (difficulty, label) in GoalLevelLabels.Index()) label.Text = goals.GetAtIndexClamped(difficulty) ?? "";
        foreach (var (difficulty, label) in RewardLabels.Index()) label.Text = RaceLooks.Prize(DailyRaceService.GetRewards(difficulty)[0]);
    }

    public void AddListeners()
    {
        // Each pass of the loop has its own difficulty variable, so each handler keeps its own
        // index: the first button accepts with 0, the second with 1.
        foreach (var (difficulty, button) in StartDifficultiesButtons.Index()) button.AddClickListener(_ => Accept(difficulty));
    }

    public void RemoveListeners()
    {
        foreach (var button in StartDifficultiesButtons) button.RemoveAllClickListeners();
    }

    protected override void Decline()
    {
        // The cooldown is reset as in the plain offer. Only this view also tracks the refusal.
        base.Decline();
        Tracking.Instance.TrackDailyRacePopup(accepted: false);
    }
}
