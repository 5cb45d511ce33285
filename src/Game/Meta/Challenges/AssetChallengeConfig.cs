using System.ComponentModel.DataAnnotations;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Challenges;

/// <summary>
/// The lists of challenges, and the lives. Unlock levels, costs and rewards each begin with the values of their text and go
/// on in steps, which are multiples of their increment and grow towards the end increment.
/// </summary>
public sealed class AssetChallengeConfig
{
    const int Most = 100_000;

    /// <summary>This game has no levels for them.</summary>
    public required bool HardChallengesEnabled { get; init; }

    /// <summary>The normal challenges to win before the hard ones show.</summary>
    [RemoteConfigValue, Range(0, Most)] public required int HardChallengeUnlockLevel { get; init; }

    /// <summary>Only so many challenges are listed until as many are won.</summary>
    [Range(0, 100)] public required int PreviewLevels { get; init; }

    /// <summary>The challenges in one group of a list.</summary>
    [Range(1, 1000)] public required int ChallengeDivisionSize { get; init; }

    /// <summary>Playing a challenge again costs a life. Off: it costs a video.</summary>
    public required bool LivesEnabled { get; init; }

    [Range(1, 1_000_000)] public required int RechargeSeconds { get; init; }
    [Range(1, 10)] public required int MaxLifeAmount { get; init; }

    [RemoteConfigValue] public required string RemoteUnlockLevels { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int LevelIncrement { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int EndLevelIncrement { get; init; }

    [RemoteConfigValue] public required string RemoteCosts { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int CostIncrement { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int EndCostIncrement { get; init; }

    [RemoteConfigValue] public required string RemoteRewards { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int RewardIncrement { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int EndRewardIncrement { get; init; }

    /// <summary>These three stand in for a text that is no list of numbers.</summary>
    public required int[] UnlockLevels { get; init; }
    public required int[] Costs { get; init; }
    public required int[] Rewards { get; init; }
}
