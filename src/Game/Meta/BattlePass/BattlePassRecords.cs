using System.ComponentModel.DataAnnotations;
using System.Globalization;
using Dravik.Meta.BattlePass.Track;
using Dravik.Ui.Texts;

namespace Dravik.Meta.BattlePass;

public enum BattlePassTrackType { Free = 0, Premium = 1 }

/// <summary>The numbers are stored.</summary>
public enum RewardState { Locked = 0, Claimable = 1, Claimed = 2 }

/// <summary>Reports name it so.</summary>
public enum TokenSource { DailyChallenge, DailyGoal, Block, RankUp, LevelComplete }

public sealed class BattlePassSettingsConfiguration
{
    /// <summary>A pass runs once for each id.</summary>
    [MinLength(1)] public required string EventId { get; set; }
    [MinLength(1)] public required BattlePassInstanceLevelConfiguration[] BattlePassInstanceLevelConfigurations { get; init; }
}

/// <param name="LevelUpCost">The tokens that lead to its two rewards.</param>
public sealed record BattlePassInstanceLevelConfiguration(
    [property: Range(1, 10_000)] int LevelUpCost, BattlePassRewardConfiguration Free, BattlePassRewardConfiguration Premium)
{
    public BattlePassRewardConfiguration On(BattlePassTrackType track) => track == BattlePassTrackType.Free ? Free : Premium;
}

/// <summary>Two days of the year, as "12/17". An end before its start lies in the next year.</summary>
public sealed record SeasonWindow(string Start, string End)
{
    const int PlainYear = 2001;

    public (DateTime Start, DateTime End) In(int year)
    {
        var (start, end) = (DayOf(Start, year)!.Value, DayOf(End, year)!.Value);
        return (start, end < start ? end.AddYears(1) : end);
    }

    public bool IsSound() => DayOf(Start, PlainYear) != null && DayOf(End, PlainYear) != null;

    /// <summary>The midnight that begins a day written as <see cref="BattlePassConfig.DateFormat"/>.</summary>
    public static DateTime? Parse(string date) =>
        DateTime.TryParseExact(date, BattlePassConfig.DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : null;

    static DateTime? DayOf(string day, int year) => Parse($"{day}/{year:0000}");
}

/// <summary>On the track, what can be claimed wears the unlocked colours, and what was claimed the claimable ones.</summary>
public sealed record BattlePassRewardLevelColors(
    Color LockedBackgroundColor, Color LockedTextColor,
    Color ClaimableBackgroundColor, Color ClaimableTextColor,
    Color UnlockedBackgroundColor, Color UnlockedTextColor);

/// <summary>The part of an award that falls into one level.</summary>
public sealed record BattlePassTokenAwardLevelStep(int StartTokenAmount, int EndTokenAmount, int BeforeAwardLevel, int MaxLevel, int AfterAwardLevel);

/// <param name="DeliveryTimeInHours">After the start of the pass, unless it is counted back from the end.</param>
public sealed record BattlePassNotifications(
    string TrackingID, int ID, [property: Localized] string TitleKey, [property: Localized] string BodyKey, float DeliveryTimeInHours)
{
    public bool TimeIsCalculatedBySubtractingToTheEndDate { get; init; }

    /// <summary>It comes only if there is a last chance, whose end is its end.</summary>
    public bool IsRelatedToTheLastChance { get; init; }

    /// <summary>A start of the game later than so many hours into the pass cancels it. 0: none does.</summary>
    public float CancelIfPlayerOpensAppInHours { get; init; }

    /// <summary>Buying all rewards cancels it, and so does claiming the last one.</summary>
    public bool CancelIfPlayerPurchasesInApp { get; init; }
}

/// <summary>How a view that belongs to one season finds its pass, whose id changes from year to year.</summary>
public sealed record BattlePassConfigReference(BattlePassThemeConfiguration Theme)
{
    public BattlePassEntity? Pass
    {
        get
        {
            foreach (var pass in Contexts.sharedInstance.battlePass.GetAllBattlePasses())
                if (pass.Config.Theme == Theme) return pass;
            return null;
        }
    }

    public BattlePassConfig? BattlePassConfig => Pass?.Config;

    public string? BattlePassId => BattlePassConfig?.Id;
}
