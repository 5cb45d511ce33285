using System.ComponentModel.DataAnnotations;
using System.Text.Json.Serialization;
using Dravik.Engine.Drawing;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Modes.Match;

public sealed partial class MatchModeConfig : IValidatableObject
{
    const int Most = 100_000;

    [RemoteConfigValue] public required bool MatchModeEnabled { get; init; }

    /// <summary>The level of the first offer, from 0.</summary>
    [RemoteConfigValue] public required int LevelInitial { get; init; }

    /// <summary>Levels from one offer to the next. With 0 there is only the first, with -1 one in every level.</summary>
    [RemoteConfigValue] public required int LevelCadence { get; init; }

    /// <summary>Seconds run out, or else moves.</summary>
    [RemoteConfigValue] public required bool IsTimerVariant { get; init; }

    [RemoteConfigValue, Range(0, Most)] public required int CoinsPerRank { get; init; }

    /// <summary>The blocks of one rank. With 0 the rank never rises.</summary>
    [RemoteConfigValue, Range(0, Most)] public required int RankUpRequirement { get; init; }

    [RemoteConfigValue, Range(1, Most)] public required int TimerVariantInitialQuantity { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int TimerVariantMixedMatchReward { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int TimerVariantSameMatchReward { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int TimerVariantRewardedVideoExtraTime { get; init; }
    [RemoteConfigValue, Range(1, Most)] public required int MovesVariantInitialQuantity { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int MovesVariantMixedMatchReward { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int MovesVariantSameMatchReward { get; init; }
    [RemoteConfigValue, Range(0, Most)] public required int MovesVariantRewardedVideoExtraMoves { get; init; }

    /// <summary>Every game has the same layers.</summary>
    [RemoteConfigValue] public required bool SeededRandomEnabled { get; init; }
    public required int RandomSeed { get; init; }

    /// <summary>No layer has fewer emojis than there are slots.</summary>
    [Range(1, 6)] public required int MatchSlotCount { get; init; }

    public required MatchModeVariantFormulas TimeVariantFormulas { get; init; }
    public required MatchModeVariantFormulas MovesVariantFormulas { get; init; }

    /// <summary>The skin that is worn in place of the player's own of its type.</summary>
    public required string SkinID { get; init; }

    public required string SkinType { get; init; }

    [Range(0, Most)] public required int InitialBoosterCount { get; init; }
    [Range(1, Most)] public required int BlockCountAffectedByBooster { get; init; }
    [Range(0, (double)Most)] public required float MinIntervalInSecondsBetweenInterstitials { get; init; }

    public required Color EmojiBlockColor { get; init; }

    /// <summary>The easy layers take the first ones.</summary>
    public required Picture[] EmojiLibrary { get; init; }

    /// <summary>The values of the variant that is played.</summary>
    [JsonIgnore]
    public MatchVariant Variant => IsTimerVariant
        ? new(TimerVariantInitialQuantity, TimerVariantMixedMatchReward, TimerVariantSameMatchReward,
            TimerVariantRewardedVideoExtraTime, TimeVariantFormulas)
        : new(MovesVariantInitialQuantity, MovesVariantMixedMatchReward, MovesVariantSameMatchReward,
            MovesVariantRewardedVideoExtraMoves, MovesVariantFormulas);

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (EmojiLibrary.Length < MatchSlotCount) yield return new($"{nameof(EmojiLibrary)} has fewer pictures than there are slots.");
        if (TimeVariantFormulas.DifficultyToRatioAndEmoji.Concat(MovesVariantFormulas.DifficultyToRatioAndEmoji).Any(step => step.Emojis > EmojiLibrary.Length))
            yield return new($"A difficulty has more emojis than {nameof(EmojiLibrary)}.");
    }
}

/// <summary>Its amounts are seconds or moves.</summary>
public readonly record struct MatchVariant(int InitialQuantity, int MixedReward, int SameReward, int ExtraFromVideo, MatchModeVariantFormulas Formulas);

/// <summary>How new layers get harder as the rank rises.</summary>
public sealed record MatchModeVariantFormulas
{
    /// <summary>The rank with which each difficulty ends. The last one never does.</summary>
    [MinLength(1)] public required int[] RankToDifficulty { get; init; }

    [MinLength(1)] public required MatchDifficulty[] DifficultyToRatioAndEmoji { get; init; }

    public MatchDifficulty At(int rank)
    {
        var difficulty = RankToDifficulty.Length - 1;
        while (difficulty > 0 && RankToDifficulty[difficulty - 1] > rank) difficulty--;
        return DifficultyToRatioAndEmoji[Math.Min(difficulty, DifficultyToRatioAndEmoji.Length - 1)];
    }
}

public sealed record MatchDifficulty
{
    /// <summary>The share of a layer's blocks that carry an emoji.</summary>
    [Range(0, 1.0)] public required float Ratio { get; init; }

    /// <summary>How many different ones there are.</summary>
    [Range(1, 100)] public required int Emojis { get; init; }
}
