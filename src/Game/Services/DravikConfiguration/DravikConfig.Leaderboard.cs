using System.ComponentModel.DataAnnotations;

namespace Dravik.Services.DravikConfiguration;

// The leaderboard of the endless mode. The upper ends of its ranges are never drawn.
public sealed partial class DravikConfig
{
    /// <summary>A rank shows the leaderboard in place of the milestones, which then pay nothing.</summary>
    public required bool EndlessLeaderboardEnabled { get; init; }

    /// <summary>Between two neighbours.</summary>
    [Range(0, 100_000)] public required int LeaderboardMinScoreDelta { get; init; }

    [Range(1, 100_000)] public required int LeaderboardMaxScoreDelta { get; init; }

    [Range(1, int.MaxValue)] public required int LeaderboardMaxStartingScore { get; init; }

    /// <summary>The rank that goes with no score.</summary>
    [Range(1, 100_000_000)] public required int LeaderboardMinStartingRank { get; init; }

    /// <summary>The rank that goes with <see cref="LeaderboardMaxStartingScore"/> and more.</summary>
    [Range(1, 100_000_000)] public required int LeaderboardMaxStartingRank { get; init; }

    /// <summary>The most rows that a climb passes; the rest of its way is skipped.</summary>
    [Range(0, 200)] public required int LeaderboardRankSkipThreshold { get; init; }

    [Range(0, 1_000_000)] public required int LeaderboardMinRankSkip { get; init; }

    [Range(0, 1_000_000)] public required int LeaderboardMaxRankSkip { get; init; }

    /// <summary>The places that are lost with each start of the game.</summary>
    [Range(0, 1_000_000)] public required int LeaderboardRankDecreaseMin { get; init; }

    [Range(0, 1_000_000)] public required int LeaderboardRankDecreaseMax { get; init; }

    IEnumerable<ValidationResult> ValidateLeaderboard()
    {
        if (LeaderboardMinScoreDelta > LeaderboardMaxScoreDelta)
            yield return new($"{nameof(LeaderboardMinScoreDelta)} is above {nameof(LeaderboardMaxScoreDelta)}.");
        if (LeaderboardMinRankSkip > LeaderboardMaxRankSkip)
            yield return new($"{nameof(LeaderboardMinRankSkip)} is above {nameof(LeaderboardMaxRankSkip)}.");
        if (LeaderboardRankDecreaseMin > LeaderboardRankDecreaseMax)
            yield return new($"{nameof(LeaderboardRankDecreaseMin)} is above {nameof(LeaderboardRankDecreaseMax)}.");
    }
}
