using Dravik.Levels.Flow;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Meta.Challenges.Daily;

/// <summary>The days of the calendar, by the player's own clock, and what is stored of them.</summary>
public static class DailyChallengeService
{
    public const string ScreenName = "DailyChallengesScreen";

    internal static Stored<DateOnly?> LastCurrentDayPlayed { get; } = new("DailyChallenge.Notification.LastCurrentDayPlayed");

    public static DailyChallengesConfig Config => Contexts.sharedInstance.config.dravikDailyChallenges;

    static GameContext Game => Contexts.sharedInstance.game;

    public static bool AreDailyChallengesUnlocked() =>
        Config.EnableDailyChallenges && Game.hasCompletedLevels && LevelService.HasReached(Config.UnlockLevel);

    public static bool IsCurrentDay(DateOnly day) => day == Today.Local;

    /// <summary>The first of a month never is: its month isn't on offer the day before.</summary>
    public static bool IsTomorrow(DateOnly day) => day == Today.Local.AddDays(1) && day.Day > 1;

    public static bool IsAfterTomorrow(DateOnly day) => day > Today.Local && !IsTomorrow(day);
    public static bool IsCurrentMonth(DailyChallengeMonthData month) => (month.Year, month.Month) == (Today.Local.Year, Today.Local.Month);
    public static DailyChallengeMonthData GetLastAvailableMonth() => Config.GetActiveSet().GetMonth(Today.Local);

    /// <summary>In whole seconds; zero in the last one.</summary>
    public static TimeSpan TimeUntilMidNight() => TimeSpan.FromSeconds(Math.Max(0, Math.Ceiling(Today.Left.TotalSeconds) - 1));

    public static bool IsDayCompleted(DateOnly day) => Day(day).Value == 1;

    /// <summary>A day counts once for its month, however often it is won.</summary>
    public static void CompleteDay(DateOnly day)
    {
        Day(day).Value = 1;
        var month = Config.GetActiveSet().GetMonth(day);
        var progress = new MonthProgress(month);
        progress.NewProgress.Value = month.Days.Count(IsDayCompleted);
        progress.NewStep.Value = month.StepAt(progress.NewProgress.Value);
    }

    public static void OpenCalendar()
    {
        if (!ModalService.HasScreen<DailyChallengesScreenView>()) Game.CreateGameScreen(ScreenName, isPooled: true);
    }

    static Stored<int> Day(DateOnly day) => new(FormattableString.Invariant($"DailyChallenge.Level.{day.Day}.{day.Month}.{day.Year}"));
}

/// <summary>The wins and the last milestone of a month: "new" as they were counted, "current" as the calendar has shown them.</summary>
public sealed class MonthProgress(DailyChallengeMonthData month)
{
    public Stored<int> CurrentProgress => Wins(nameof(CurrentProgress));
    public Stored<int> NewProgress => Wins(nameof(NewProgress));
    public Stored<int> CurrentStep => Step(nameof(CurrentStep));
    public Stored<int> NewStep => Step(nameof(NewStep));

    Stored<int> Wins(string name) => new(Key(name), 0, wins => wins >= 0 && wins <= month.RewardSteps[^1]);
    Stored<int> Step(string name) => new(Key(name), -1, step => step >= -1 && step < month.RewardSteps.Length);
    string Key(string name) => FormattableString.Invariant($"DailyChallenge.Reward.{name}.{month.Year}.{month.Month}");
}
