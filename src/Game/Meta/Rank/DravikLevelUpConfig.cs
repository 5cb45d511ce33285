using System.ComponentModel.DataAnnotations;
using System.Text.Json.Serialization;
using Dravik.App.Config;
using Dravik.Engine.Drawing;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Rank;

/// <summary>How fast ranks come, and what they bring.</summary>
public sealed class DravikLevelUpConfig : IValidatableObject
{
    public required bool EnableNormalLevelUp { get; init; }

    /// <summary>The steps of a rank where the sets can't be used.</summary>
    [RemoteConfigValue, Range(1, 100_000)] public required int NumberOfBlocksToLevelUp { get; init; }

    /// <summary>A <see cref="Rank.BlocksNeededToLevelUpSets"/> in JSON.</summary>
    [RemoteConfigValue, JsonConverter(typeof(JsonAsText))] public required string BlocksNeededToLevelUpSets { get; init; }

    /// <summary>The first level, from 1, that fills the bar.</summary>
    [RemoteConfigValue, Range(0, int.MaxValue)] public required int LevelToUnlockLevelUp { get; init; }

    [Range(0, 100_000)] public required int FallBackRewardMinCoins { get; init; }

    /// <summary>A box always holds less than this, unless both values are the same.</summary>
    [Range(0, 100_000)] public required int FallBackRewardMaxCoins { get; init; }

    /// <summary>A <see cref="LevelUpRewards"/> in JSON. A rank that isn't in it pays coins.</summary>
    [RemoteConfigValue, JsonConverter(typeof(JsonAsText))] public required string RewardsPerLevel { get; init; }

    public required Picture CurrencyRewardIcon { get; init; }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (FallBackRewardMinCoins > FallBackRewardMaxCoins)
            yield return new($"{nameof(FallBackRewardMinCoins)} is above {nameof(FallBackRewardMaxCoins)}.");
    }
}

public sealed record BlocksNeededToLevelUpSets(BlocksNeededToLevelUpSet[] Sets);

/// <param name="LevelThreshold">It holds below this level, counted from 1.</param>
public sealed record BlocksNeededToLevelUpSet(int LevelThreshold, int BlocksNeeded);

public sealed record LevelUpRewards(LevelUpReward[] Rewards);

/// <param name="Level">The rank that is reached.</param>
public sealed record LevelUpReward(int Level, LevelUpRewardType RewardType);

/// <summary>The numbers stand in remote values.</summary>
[JsonConverter(typeof(JsonStringEnumConverter))]
public enum LevelUpRewardType
{
    None = 0,
    Coin = 1,
    Puzzle = 2,
    Skin = 3,
    Bomb = 4,
}
