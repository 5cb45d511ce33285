using System.ComponentModel.DataAnnotations;

namespace Dravik.Services.DravikConfiguration;

// The power-up that turns all blocks upwards.
public sealed partial class DravikConfig
{
    /// <summary>The first level that offers it, from 1. Below 0 it has no button.</summary>
    public required int BlockShuffleMinLevel { get; init; }

    [Range(0, 1_000_000)]
    public required int BlockShuffleCoinCost { get; init; }

    [Range(1, 1000)]
    public required int BlockShuffleRvRewardAmount { get; init; }

    /// <summary>Seconds until the first block is sent home.</summary>
    [Range(0, 10.0)]
    public required float ShuffleDelay { get; init; }

    /// <summary>Seconds from the first block that is sent home to the last.</summary>
    [Range(0, 30.0)]
    public required float ShuffleDuration { get; init; }
}
