using Dravik.Levels.Flow;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Meta.Events.DailyRewards;

public enum DayState { Locked, Claimable, Claimed }

/// <summary>The calendar of rewards: each day on which the game is started reaches the next one, and none is ever lost.</summary>
public static class DailyRewardsService
{
    public const string ScreenName = "Dravik DailyRewardScreenView";
    public const string StreakKey = "Dravik DailyReward.Streak";

    /// <summary>In UTC.</summary>
    static readonly Stored<DateOnly?> lastStep = new("Dravik DailyReward.LastStep");

    static Contexts Contexts => Contexts.sharedInstance;
    public static DailyRewardsConfig Config => Contexts.config.dailyRewards;
    public static int Streak => Contexts.gameState.dailyRewardStreak.Value;

    /// <summary>The player is far enough, and a reward waits.</summary>
    public static bool IsDue => Config.MinLevel >= 0 && LevelService.FurthestLevel >= Config.MinLevel && Days.Any(day => GetState(day) == DayState.Claimable);

    static IEnumerable<int> Days => Enumerable.Range(0, Config.Rewards.Length);

    public static string DailyRewardStreakBonusClaimed(int day) => $"Dravik DailyReward.StreakBonusClaimed{day}";

    public static GameEntity GetDay(int day) => Contexts.game.GetEntityWithDailyRewardId(day)!;

    public static DayState GetState(int day) => day >= Streak ? DayState.Locked : GetDay(day).isDailyRewardAwarded ? DayState.Claimed : DayState.Claimable;

    /// <param name="maximumDayCount">With 0 all days count.</param>
    public static bool HasTakenAll(int maximumDayCount = 0) =>
        Days.Take(maximumDayCount > 0 ? maximumDayCount : int.MaxValue).All(day => GetDay(day).isDailyRewardAwarded);

    public static void ResetAllClaimed()
    {
        foreach (var day in Days) SetAwarded(day, false);
    }

    /// <summary>Takes a step on a new day. After a clock was set back, the days count on from the one that it shows.</summary>
    public static void CheckDailyReward()
    {
        if (Config.MinLevel < 0) return;
        if (lastStep.Value is not { } last || Today.Utc.AddDays(Config.ForceTomorrow ? 1 : 0) > last) Step();
        lastStep.Value = Today.Utc;
    }

    /// <summary>Reaches the next day. The calendar begins anew once all of it is taken.</summary>
    public static void Step()
    {
        var streak = Streak + 1;
        if (streak > Config.Rewards.Length && HasTakenAll())
        {
            ResetAllClaimed();
            streak -= Config.Rewards.Length;
        }
        Contexts.gameState.ReplaceDailyRewardStreak(streak);
    }

    /// <summary>Opens the screen over the menu, if a reward waits.</summary>
    public static void Offer() => PopupQueue.Add(ScreenName, () => IsDue ? Contexts.game.CreateGamePopup(ScreenName, isPooled: true) : null, overScreens: true);

    /// <summary>Pays a day that waits, and stores that in the same step.</summary>
    /// <param name="from">Where the day stands on the screen.</param>
    public static void Claim(int day, Vector2 from)
    {
        if (GetState(day) != DayState.Claimable) return;
        GetDay(day).isDailyRewardCollected = true;
        SetAwarded(day, true);
        Config.Rewards[day].Pay(from);
    }

    static void SetAwarded(int day, bool isAwarded) => PlayerPrefs.SetBool(DailyRewardStreakBonusClaimed(day), GetDay(day).isDailyRewardAwarded = isAwarded);
}
