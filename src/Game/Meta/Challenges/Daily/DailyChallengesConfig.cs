using System.ComponentModel.DataAnnotations;
using Dravik.Levels.Sets;

namespace Dravik.Meta.Challenges.Daily;

public sealed class DailyChallengesConfig
{
    /// <summary>Only the set of this key has a counter, and a clock that runs.</summary>
    public const string TimeAndMoves = "TimeAndMoves";

    public required bool EnableDailyChallenges { get; init; }

    /// <summary>As the player counts.</summary>
    [Range(1, 100_000)] public required int UnlockLevel { get; init; }

    public required string MonthsConfigSet { get; init; }
    [MinLength(1)] public required MonthConfigSet[] MonthConfigSets { get; init; }

    public MonthConfigSet GetActiveSet() => Array.Find(MonthConfigSets, set => set.Key == MonthsConfigSet) ?? MonthConfigSets[0];
}

/// <summary>The rule by which months are made, so that the calendar never runs out.</summary>
public sealed class MonthConfigSet
{
    static readonly DateOnly firstDay = new(2022, 1, 1);

    public required string Key { get; init; }

    /// <summary>The days take these in turn.</summary>
    public required ILevelSet Levels { get; init; }

    /// <summary>So many are on offer before the running one.</summary>
    [Range(0, 6)] public required int PastMonths { get; init; }

    /// <summary>The wins in a month that earn its three trophies.</summary>
    [Length(3, 3)] public required int[] TrophySteps { get; init; }

    /// <summary>From Sunday to Saturday.</summary>
    [Length(7, 7)] public required DailyChallengeDifficulty[] Weekdays { get; init; }

    /// <summary>The oldest first, the running one last.</summary>
    public DailyChallengeMonthData[] GetMonthsData() =>
        [.. Enumerable.Range(-PastMonths, PastMonths + 1).Select(offset => GetMonth(Today.Local.AddMonths(offset)))];

    public DailyChallengeMonthData GetMonth(DateOnly day) =>
        new(day.Year, day.Month, [.. TrophySteps, DateTime.DaysInMonth(day.Year, day.Month)]);

    public DailyChallengeLevelData GetDay(DateOnly day)
    {
        var place = (day.DayNumber - firstDay.DayNumber).Mod(Levels.LevelCount);
        return new(day, Levels.GetLevelName(place), place + 1, Weekdays[(int)day.DayOfWeek]);
    }
}

/// <param name="RewardSteps">The wins of its milestones. The last one is all of its days, and has no trophy.</param>
public sealed record DailyChallengeMonthData(int Year, int Month, int[] RewardSteps)
{
    public DateOnly First => new(Year, Month, 1);
    public IEnumerable<DateOnly> Days => Enumerable.Range(0, RewardSteps[^1]).Select(First.AddDays);

    /// <summary>The last milestone that so many wins reach; -1 for none.</summary>
    public int StepAt(int wins) => Array.FindLastIndex(RewardSteps, needed => needed <= wins);

    /// <summary>From 0 to 1 along a bar on which the milestones stand evenly.</summary>
    public float ShareAt(int wins)
    {
        var step = StepAt(wins);
        if (step == RewardSteps.Length - 1) return 1;
        var from = step < 0 ? 0 : RewardSteps[step];
        return (step + 1 + (float)(wins - from) / (RewardSteps[step + 1] - from)) / RewardSteps.Length;
    }
}

/// <param name="Level">The name of its file.</param>
/// <param name="LevelId">How reports name that.</param>
public sealed record DailyChallengeLevelData(DateOnly Date, string Level, int LevelId, DailyChallengeDifficulty Difficulty);
