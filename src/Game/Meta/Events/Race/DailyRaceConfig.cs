using System.ComponentModel.DataAnnotations;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Events.Race;

/// <summary>Its lists are texts with commas: prizes by place, speeds by rival, all else easy, medium, hard.</summary>
public class DailyRaceConfig
{
    const string Prizes = @"^,*( *\d{1,7} *(,+|$)){3,}$", Goals = @"^,*( *[1-9]\d{0,3} *(,+|$))+$";

    [RemoteConfigValue] public required bool EnableDailyRace { get; set; }

    /// <summary>As the player counts.</summary>
    [RemoteConfigValue, Range(0, 100_000)] public required int DailyRaceUnlockLevel { get; set; }

    /// <summary>Of a race without a difficulty.</summary>
    [RemoteConfigValue, Range(1, 9999)] public required int DailyRaceMilestoneGoal { get; set; }

    /// <summary>From the offer on. The timer shows no days.</summary>
    [Range(1, 24 * 60 - 1)] public required int DailyRaceDurationMinutes { get; init; }

    /// <summary>Frames after a result before the next race can be due.</summary>
    [Range(0, 9999)] public required int DailyRaceIntervalLevel { get; init; }

    /// <summary>So many level starts and rank-ups pass without an offer after one was declined.</summary>
    [Range(-1, 9999)] public required int DailyRaceOnCancelShowOfferPopupAfterMilestone { get; init; }

    public required string MilestoneNameLocalizationKey { get; init; }

    public required string MilestoneNamePluralLocalizationKey { get; init; }

    /// <summary>Completed levels count besides the rank-ups.</summary>
    public required bool UseLevelsAsMilestone { get; init; }

    /// <summary>A race without a difficulty is joined for a video.</summary>
    public required bool EnableDailyRaceEntryRv { get; init; }

    [RegularExpression(Prizes), MinLength(1)] public required string DailyRaceRewards { get; init; }

    public required string DailyRaceNpcSpeed { get; init; }

    public required bool EnableDailyRaceDifficulties { get; init; }

    [RegularExpression(Goals), MinLength(1)] public required string DailyRaceDifficultyRaceLevels { get; init; }

    [RegularExpression(Prizes), MinLength(1)] public required string DailyRaceDifficultyRewardsEasy { get; init; }

    [RegularExpression(Prizes), MinLength(1)] public required string DailyRaceDifficultyRewardsMedium { get; init; }

    [RegularExpression(Prizes), MinLength(1)] public required string DailyRaceDifficultyRewardsHard { get; init; }

    public required string DailyRaceDifficultyNpcSpeedModifiers { get; init; }

    /// <summary>
    /// From the share of the time to the share of the way, which for a rival ends one short of the goal. A race that is stored knows
    /// its curves by their numbers, so new ones go to the end.
    /// </summary>
    [MinLength(1)] public required Curve[] DailyRaceNpcProgress { get; init; }

    /// <summary>What reports call the goal.</summary>
    public required string MilestoneGoalParameterName { get; init; }
}

/// <summary>The same values under this game's remote keys.</summary>
public sealed class DravikDailyRaceConfig : DailyRaceConfig;
