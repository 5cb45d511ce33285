/*
 * Shows the months on offer and the days of the chosen one, and celebrates a win that the calendar
 * hasn't shown yet. Link and a change of date go through ShowMonths, which renews the list of
 * months and picks one; a chosen tab goes straight to ShowMonth, which rebuilds the leaves.
 * DailyChallengeService.CompleteDay writes the "new" values of MonthProgress, and ShowProgress
 * copies them to the "current" ones once they are on display.
 */
using System.Globalization;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Services.Analytics;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Daily;

/// <summary>The calendar: a tab for each month, its trophies, and its days from the newest back.</summary>
public sealed class DailyChallengesScreenView : ModalUiScreen, IAnyAllDailyChallengesUnlockedListener, IUpdated
{
    public UiTabs MonthTabs;
    public DailyChallengeMonthProgressionView MonthProgressionView;
    public ScrollView Days;
    public RectTransform DailyEntriesParent;
    public DayWonView DayWon;

    /// <summary>
    /// In the order of the tabs, oldest first: an index into one is an index into the other.
    /// </summary>
    DailyChallengeMonthData[] months = [];
    DateOnly shownOn;

    static MonthConfigSet Set => DailyChallengeService.Config.GetActiveSet();

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyAllDailyChallengesUnlockedListener(this);
        contexts.game.ReplaceCurrentChallengeDifficulty(ChallengeDifficulty.TimedWithMoves);
        ShowMonths();
    }

    /// <summary>At midnight tomorrow opens.</summary>
    public void Update()
    {
        // ShowMonths sets shownOn, so a change of date rebuilds the calendar once and not on each
        // frame.
        if (LinkedEntity != null && !IsClosed && shownOn != Today.Local) ShowMonths();
    }

    public void OnAnyAllDailyChallengesUnlocked(GameEntity entity) => ShowMonth(months.Length - 1);

    protected override void OnCreated()
    {
        base.OnCreated();
        MonthTabs.Chosen += index =>
        {
            Contexts.game.ReplaceFocusedDailyChallengeMonth(months[index].First.ToDateTime(TimeOnly.MinValue));
            ShowMonth(index);
        };
    }

    void ShowMonths()
    {
        (months, shownOn) = (Set.GetMonthsData(), Today.Local);
        while (MonthTabs.Tabs.Count < months.Length) MonthTabs.Add(Palette.Red, "DailyChallenge.Title");
        foreach (var (tab, month) in MonthTabs.Tabs.Zip(months))
        {
            tab.Named(month.First.ToString("MMM", CultureInfo.InvariantCulture))
                .Label!.Localize(texts => texts.PartOf("DailyChallenge.MonthsShort", month.Month - 1));
        }

        // A day that was just won is celebrated in its own month, though midnight may have passed since.
        var game = Contexts.game;
        // A fresh win goes before the month the player chose. Its mark is destroyed after the
        // frame, so a later rebuild goes by the chosen month.
        var wanted = game.isDailyChallengeCompleted ? game.lastDailyChallengePlayedMetadata.Date
            : game.hasFocusedDailyChallengeMonth ? game.focusedDailyChallengeMonth.Value
            : default;
        // The default date is in year 1 and matches no month. It gives -1, as does a month no
        // longer on offer, and the running month is shown.
        var focused = Array.FindIndex(months, month => (month.Year, month.Month) == (wanted.Year, wanted.Month));
        ShowMonth(focused < 0 ? months.Length - 1 : focused);
    }

    void ShowMonth(int index)
    {
        var month = months[MonthTabs.Current = index];
        var hasNewWins = ShowProgress(month);

        // Copied first, because destroying changes the children being walked. The old leaves must
        // be gone at once, or FindLastPlayed could pick one of them.
        foreach (var old in DailyEntriesParent.Children.ToArray()) old.SceneObject.DestroyNow();
        var areAllOpen = Contexts.game.isAllDailyChallengesUnlocked;
        // On the 10th the running month starts with the 11th and goes back to the 1st; on its last
        // day it starts with that day.
        foreach (var day in month.Days.Reverse().Where(day => areAllOpen || !DailyChallengeService.IsAfterTomorrow(day)))
            Assets.Find(nameof(DailyChallengeEntry))!.Instantiate<DailyChallengeEntry>(DailyEntriesParent).Init(Set.GetDay(day), areAllOpen);
        Days.Velocity = Days.Content.AnchoredPosition = default;

        // Stop is needed even without a new win: a cup still in motion would fly to a leaf that
        // was just destroyed.
        if (hasNewWins && FindLastPlayed() is { } won) DayWon.Play(won.Transform);
        else DayWon.Stop();
    }

    DailyChallengeEntry? FindLastPlayed() => Contexts.game.hasLastDailyChallengePlayedMetadata
        ? DailyEntriesParent.SceneObject.GetAllInChildren<DailyChallengeEntry>()
            .FirstOrDefault(entry => entry.Date == DateOnly.FromDateTime(Contexts.game.lastDailyChallengePlayedMetadata.Date))
        : null;

    /// <summary>What was won since the month was last looked at is shown and reported once. False if there is nothing.</summary>
    bool ShowProgress(DailyChallengeMonthData month)
    {
        var progress = new MonthProgress(month);
        var (shownWins, wins) = (progress.CurrentProgress.Value, progress.NewProgress.Value);
        // Capped at the last trophy, since the final milestone has none. With trophies at 5, 15
        // and 25 wins in a month of 30 days, 30 wins give step 3, which becomes 2.
        var (shownStep, step) = (progress.CurrentStep.Value, Math.Min(progress.NewStep.Value, month.RewardSteps.Length - 2));

        MonthProgressionView.Show(month, shownWins, shownStep);
        if (wins == shownWins && step <= shownStep) return false;
        MonthProgressionView.AnimateNewProgress(wins, step);
        // A jump over several steps reports each: from -1 to 1 it sends 0 and 1. Storing the step
        // afterwards keeps them from being sent again.
        for (var reached = shownStep + 1; reached <= step; reached++)
            Tracking.Instance.TrackDailyChallengeMilestoneCompleted(reached, FormattableString.Invariant($"{month.Year}{month.Month}"));
        (progress.CurrentProgress.Value, progress.CurrentStep.Value) = (wins, Math.Max(step, shownStep));
        return true;
    }
}
