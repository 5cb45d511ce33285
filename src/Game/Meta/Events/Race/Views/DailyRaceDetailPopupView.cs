/*
 * Fills the standings popup whenever it is shown. Rivals are moved first if the race is running,
 * then each racer in Racers.Standings goes to the row with the same index. The row view writes the
 * texts, colours and prize and sets its bar to zero, and the popup then animates that bar to the
 * racer's share of the goal.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Race.Views;

/// <summary>The standings of the running race.</summary>
public sealed class DailyRaceDetailPopupView : ModalUiPopup, IModalDelegate
{
    /// <summary>
    /// The layout uses the same step for the rise of the rows, so that each bar starts filling a
    /// fixed time after its own row.
    /// </summary>
    public const float RowDelay = 0.13f;

    const float FillDelay = 0.4f, FillTime = 0.3f;

    public UiLabel DescLabel;

    /// <summary>By place.</summary>
    public DailyRaceRankBarView[] Rows;

    public UiButton ContinueButton;

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        // Has to come before the standings are read below, so that the rows show the state after
        // the move.
        if (DailyRaceService.IsRunning) Racers.MoveRivals();
        var (goal, rewards) = (DailyRaceService.GetGoalLevels(), DailyRaceService.GetRewards());
        DescLabel.Localize(texts => DailyRaceService.IsTimeUp
            ? texts.DailyRaceRacePopupTimeUp
            : texts.DailyRaceRacePopupDesc(goal.ToText(), DailyRaceService.MilestoneName(texts)));
        Entrance.Hide(SceneObject);
        Entrance.Play(SceneObject);
        foreach (var (rank, racer) in Racers.Standings.Index())
        {
            // Ranks count from zero. Only those below Racers.Podium may index the rewards; the
            // others pass null, which hides the row's prize.
            Rows[rank].Show(racer, rank < Racers.Podium ? rewards[rank] : null);
            // Follows Show, which has just set the bar to zero. The cast keeps the fraction: 3 of
            // 12 milestones fill 0.25 of the bar. Rank 2 starts at 0.4 + 2 * 0.13 = 0.66.
            Rows[rank].RaceLevelSlider.MoveTo((float)racer.dailyRaceMilestone.Value / goal, FillTime).Delay(FillDelay + rank * RowDelay);
        }
    }

    public void AddListeners() => ContinueButton.AddClickListener(Close);

    public void RemoveListeners() => ContinueButton.RemoveClickListener(Close);

    void Close(UiButtonBase button) => LinkedEntity.Close();
}

/// <summary>One racer's row in the standings.</summary>
public sealed class DailyRaceRankBarView : Component
{
    public ProgressBar RaceLevelSlider;
    public UiLabel NameLabel;
    public UiLabel LevelLabel;
    public SceneObject RewardNode;
    public UiLabel RewardLabel;

    /// <summary>Sets the player's own row off.</summary>
    public UiImage SelfMark;

    public void Show(GameEntity racer, int? reward)
    {
        var (isSelf, milestones) = (racer.isDailyRaceSelf, racer.dailyRaceMilestone.Value);
        NameLabel.Localize(texts => isSelf ? texts.DailyRaceStartPopupYou : racer.dailyRacePlayerName.Value);
        LevelLabel.Localize(texts => texts.DailyRaceRacePopupCount(milestones.ToText(), DailyRaceService.MilestoneName(texts, isOne: milestones == 1)));
        SelfMark.SceneObject.SetActive(isSelf);
        (RaceLevelSlider.Value, RaceLevelSlider.Fill.Color) = (0, isSelf ? Palette.Green : Palette.Blue);
        RewardNode.SetActive(reward != null);
        // Without a prize this writes the text for zero, which stays unseen because the node above
        // is inactive.
        RewardLabel.Text = RaceLooks.Prize(reward ?? 0);
    }
}
