using System.ComponentModel.DataAnnotations;
using System.Globalization;
using System.Text.Json.Serialization;
using Dravik.Engine.Assets;
using Dravik.Meta.BattlePass.Track;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.BattlePass;

/// <summary>One season: when its pass runs, where tokens come from, and what they bring.</summary>
public abstract class BattlePassConfig : IValidatableObject
{
    public const string DateFormat = "MM/dd/yyyy";
    const int Day = 24 * 60 * 60, MostTokens = 1000;

    public const int LongestDuration = 366 * Day;

    public abstract BattlePassThemeConfiguration Theme { get; }

    /// <summary>Names the pass in reports, the same in every year.</summary>
    [MinLength(1)] public required string TrackingId { get; init; }

    /// <summary>Read only when a pass starts: one that runs goes on.</summary>
    [RemoteConfigValue] public required bool BattlePassEnabled { get; init; }

    /// <summary>So many levels of the main track must be completed.</summary>
    [RemoteConfigValue, Range(0, int.MaxValue)] public required int BattlePassStartLevel { get; init; }
    [RemoteConfigValue, Range(0, int.MaxValue)] public required int InitialBattlePassLevel { get; init; }

    /// <summary>In each of them, year after year, a new pass can start. The current or next one gives the three values below.</summary>
    public required SeasonWindow[] Windows { get; init; }
    [RemoteConfigValue] public bool HasLimitedDateRange { get; set; }

    /// <summary>A pass can start from the midnight that begins this day to the one that begins <see cref="EndDate"/>, in UTC.</summary>
    [RemoteConfigValue] public string StartDate { get; set; } = "";
    [RemoteConfigValue] public string EndDate { get; set; } = "";

    [RemoteConfigValue, Range(1, LongestDuration)] public required int DurationSeconds { get; init; }
    [RemoteConfigValue, Range(0, int.MaxValue)] public required int CountdownMinutesTillUrgency { get; init; }
    [RemoteConfigValue] public required bool LastChanceEnabled { get; init; }
    [RemoteConfigValue, Range(0, 366 * Day)] public required int LastChanceDurationSeconds { get; init; }
    [RemoteConfigValue] public required bool NotificationsEnabled { get; init; }

    [RemoteConfigValue] public required bool TokensBoosterEnabled { get; init; }
    [RemoteConfigValue, Range(2, 100)] public required int TokensBoosterMultiplier { get; init; }
    [RemoteConfigValue, Range(1, Day - 1)] public required int TokensBoosterDurationSeconds { get; init; }

    /// <summary>For the player's goals.</summary>
    [RemoteConfigValue] public required bool ReceiveTokensFromDailyReward { get; init; }
    [RemoteConfigValue, Range(1, MostTokens)] public required int TokenFromDailyRewardCompleteMin { get; init; }
    [RemoteConfigValue, Range(1, MostTokens)] public required int TokenFromDailyRewardCompleteMax { get; init; }

    [RemoteConfigValue] public required bool ReceiveTokensFromDailyChallenge { get; init; }
    [RemoteConfigValue, Range(1, MostTokens)] public required int TokenFromDailyChallengeCompleteMin { get; init; }
    [RemoteConfigValue, Range(1, MostTokens)] public required int TokenFromDailyChallengeCompleteMax { get; init; }

    /// <summary>Only a level that ends with the skin track pays them.</summary>
    [RemoteConfigValue] public required bool ReceiveTokensFromLevelComplete { get; init; }
    [RemoteConfigValue, Range(1, MostTokens)] public required int TokenFromLevelComplete { get; init; }

    [RemoteConfigValue] public required bool ReceiveTokensFromNormalLevelRankUp { get; init; }
    [RemoteConfigValue, Range(1, MostTokens)] public required int TokenFromNormalLevelRankUp { get; init; }

    /// <summary>At least so many ranks lie between two that offer the multiplier.</summary>
    [RemoteConfigValue, Range(0, 1000)] public required int RankUpTokenMultiplierInterval { get; init; }

    [RemoteConfigValue] public required bool SpawnTokenBlocks { get; init; }
    [RemoteConfigValue, Range(1, MostTokens)] public required int TokenFromBlockMin { get; init; }
    [RemoteConfigValue, Range(1, MostTokens)] public required int TokenFromBlockMax { get; init; }

    /// <summary>So many golden blocks stay golden between two token blocks.</summary>
    [RemoteConfigValue, Range(0, int.MaxValue)] public required int TokenBlockFrequency { get; init; }

    /// <summary>A day allows one more than this.</summary>
    [RemoteConfigValue, Range(0, int.MaxValue)] public required int TokenBlockDailyCap { get; init; }
    [MinLength(1)] public required string TokenBlockDailyCapKey { get; init; }
    public required Blueprint TokenBlockAsset { get; init; }

    public required BattlePassRewardLevelColors BattlePassRewardLevelCenterpiece { get; init; }
    public required BattlePassRewardLevelColors BattlePassRewardLevelColorsFree { get; init; }
    public required BattlePassRewardLevelColors BattlePassRewardLevelColorsPremium { get; init; }

    public required BattlePassSettingsConfiguration BattlePassSettingsConfiguration { get; init; }

    [JsonIgnore] public BattlePassInstaller BattlePassInstaller { get; init; } = BattlePassInstaller.AllKinds;

    public string Id => BattlePassSettingsConfiguration.EventId;

    public BattlePassInstanceLevelConfiguration[] Levels => BattlePassSettingsConfiguration.BattlePassInstanceLevelConfigurations;

    public string TokenId => Id + "_Token";

    public string TokenTrackingId => TrackingId + "_Token";

    /// <summary>The id of the pass of a window. All that is stored hangs on it.</summary>
    internal string IdIn(DateTime windowStart) => $"{Id}.{windowStart.ToString("yyyyMMdd", CultureInfo.InvariantCulture)}";

    /// <summary>Dates that came from outside hold.</summary>
    internal void EnterWindow(DateTime start, DateTime end)
    {
        BattlePassSettingsConfiguration.EventId = IdIn(start);
        if (StartDate == "") StartDate = start.ToString(DateFormat, CultureInfo.InvariantCulture);
        if (EndDate == "") EndDate = end.ToString(DateFormat, CultureInfo.InvariantCulture);
    }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (TokenFromBlockMin > TokenFromBlockMax || TokenFromDailyRewardCompleteMin > TokenFromDailyRewardCompleteMax
            || TokenFromDailyChallengeCompleteMin > TokenFromDailyChallengeCompleteMax) yield return new("A least number of tokens is above its most.");
        if (!Windows.All(window => window.IsSound())) yield return new($"The days of {nameof(Windows)} are written as MM/dd, and must be in every year.");
    }
}
