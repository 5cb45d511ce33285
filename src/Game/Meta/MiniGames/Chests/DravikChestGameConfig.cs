using System.ComponentModel.DataAnnotations;
using System.Text.Json.Serialization;
using Dravik.Meta.Skins;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.MiniGames.Chests;

/// <summary>When keys come, and what the chests hold.</summary>
public sealed class DravikChestGameConfig : IValidatableObject
{
    [RemoteConfigValue] public required bool EnableChestGame { get; init; }

    /// <summary>The first level, from 0, that gets keys.</summary>
    [RemoteConfigValue, Range(0, int.MaxValue)] public required int ChestGameStartLevel { get; init; }

    /// <summary>Ranks for a key.</summary>
    [RemoteConfigValue, Range(1, 10_000)] public required int ChestGameMilestoneInterval { get; init; }

    /// <summary>How many chests there are. A set of keys opens a third of them.</summary>
    [AllowedValues(3, 9)] public required int ChestGameMode { get; init; }

    /// <summary>The pot that all chests but the best one share.</summary>
    [Range(10, 100_000)] public required int ChestGameCoinRewardMin { get; init; }

    /// <summary>The pot is always less than this, unless both values are the same.</summary>
    [Range(10, 100_000)] public required int ChestGameCoinRewardMax { get; init; }

    /// <summary>Where no skin is left, the best chest holds so many times the largest share.</summary>
    [Range(1, 100)] public required int BestCoinRewardMultiplier { get; init; }
    public required bool EnableChestGameParticipateNotification { get; init; }
    public required bool EnableChestGameCompleteNotification { get; init; }

    /// <summary>No chest is the best one before a video was watched.</summary>
    public required bool HideBestRewardUntilFirstRw { get; init; }
    [JsonConverter(typeof(JsonStringEnumConverter))] public required SkinUnlockType SkinUnlockType { get; init; }

    /// <summary>The text that has the word for ranks.</summary>
    public required string MilestoneNameLocalizationKey { get; init; }
    [Range(1, int.MaxValue)] public required int MinNumberOfBlocksToSpawnAChestKey { get; init; }

    /// <summary>Seconds from the last key of a set to the chests.</summary>
    [Range(0.0, 30)] public required float PopupShowDelay { get; init; }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (ChestGameCoinRewardMin > ChestGameCoinRewardMax) yield return new($"{nameof(ChestGameCoinRewardMin)} is above {nameof(ChestGameCoinRewardMax)}.");
    }
}
