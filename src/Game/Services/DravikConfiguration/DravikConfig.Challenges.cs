using System.ComponentModel.DataAnnotations;

namespace Dravik.Services.DravikConfiguration;

// What challenges there are, and by which rules they are played.
public sealed partial class DravikConfig
{
    /// <summary>The moves of each normal challenge.</summary>
    public required int[] ChallengeLevelMoves { get; init; }

    /// <summary>The seconds of each timed challenge.</summary>
    public required int[] ChallengeLevelTimes { get; init; }

    public required bool TimedChallengesEnabled { get; init; }

    /// <summary>The normal challenges to win before the timed ones open.</summary>
    [Range(0, 1000)]
    public required int TimedChallengeUnlockLevel { get; init; }

    /// <summary>So many of the first normal challenges lack a part of their blocks.</summary>
    [Range(0, 1000)]
    public required int ShortChallengesCount { get; init; }

    /// <summary>What the first of them lacks; the later ones lack less and less.</summary>
    [Range(0, 100)]
    public required int ShortChallengeRemovedBlocksPercentage { get; init; }

    /// <summary>Seconds after the last interstitial from which a normal challenge breaks for one. Below 1 it never does.</summary>
    [Range(0, 100_000)]
    public required float NormalChallengeInterstitialBreakTimer { get; init; }

    /// <summary>A tap on a block that can't move costs a move too.</summary>
    public required bool SpendChallengeMovesOnBump { get; init; }

    public required bool SpendMainMovesOnBump { get; init; }

    /// <summary>With so many moves left or fewer, more are offered for a video. Below 1 they never are.</summary>
    [Range(0, 1000)]
    public required int BonusButtonAtRemainingMoves { get; init; }

    [Range(1, 1000)]
    public required int BonusButtonMoves { get; init; }

    /// <summary>What a video brings once the moves have run out. Below 1 it brings a new try.</summary>
    [Range(0, 1000)]
    public required int BonusFailScreenMoves { get; init; }

    [Range(0, 1000)]
    public required int BonusFailScreenTimeSeconds { get; init; }

    public required bool BonusFailScreenMemoryRevive { get; init; }

    /// <summary>The lower button of a lost challenge tries again. Off: it gives up.</summary>
    public required bool BottomRetryOnChallengeFail { get; init; }

    /// <summary>A lost level offers no more once so many videos have helped; the button in the level allows one beyond that. -1: no limit.</summary>
    [Range(-1, 1000)]
    public required int MaxBonusUsagePerChallenge { get; init; }

    public required bool MemoryChallengesEnabled { get; init; }

    /// <summary>The normal challenges to win before those of memory open.</summary>
    [Range(0, 1000)]
    public required int MemoryChallengesUnlockLevel { get; init; }

    /// <summary>From the offset on, memory challenges are played on the shapes of the timed ones.</summary>
    public required bool MemoryReuseTimedChallenges { get; init; }

    [Range(0, 1000)]
    public required int MemoryReusedLevelOffset { get; init; }

    /// <summary>Of the numbers, by their place in the sequence.</summary>
    [MinLength(1)]
    public required Color[] MemoryColors { get; init; }

    public required Color MemoryBackgroundColor { get; init; }

    /// <summary>How long the sequences of each memory challenge are.</summary>
    public required int[] MemoryLevelBlockCounts { get; init; }
}
