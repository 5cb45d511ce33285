using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Drawing;

namespace Dravik.Meta.Modes.Endless;

public sealed class DravikEndlessConfig : IValidatableObject
{
    /// <summary>The box whose shell is a layer. Its width also says how much smaller each layer is than the one around it.</summary>
    public required Vector3Int EndlessLevelSize { get; init; }

    /// <summary>The deepest layer that is ever built. It and the one around it take no press.</summary>
    [Range(3, 10)] public required int EndlessLayerDepth { get; init; }

    [Range(2, 10)] public required int EndlessMinLayers { get; init; }

    /// <summary>The last of every so many layers has coin blocks.</summary>
    [Range(1, 1000)] public required int CoinBlockSpawnLayerInterval { get; init; }

    [Range(0, 10_000.0)] public required float CoinBlockSpawnMinAmount { get; init; }

    [Range(0, 10_000.0)] public required float CoinBlockSpawnMaxAmount { get; init; }

    /// <summary>Layer by layer, and then from the beginning again.</summary>
    public required EndlessGenerationType[] EndlessGenerationTypes { get; init; }

    public required bool EndlessEnabled { get; init; }

    /// <summary>From 1.</summary>
    [Range(0, 1_000_000)] public required int UnlockLevel { get; init; }

    /// <summary>The number of an <see cref="EndlessLayerClearType"/>.</summary>
    public required int PowerUpType { get; set; }

    /// <summary>The share of the layer clear that each frame with a cleared block earns.</summary>
    [Range(0, 1.0)] public required float PowerUpProgressSpeed { get; init; }

    [Range(0, 1_000_000)] public required int PowerUpCoinCost { get; init; }

    /// <summary>With no more blocks than these in the outermost layer, a clear takes the next one too.</summary>
    [Range(0, 10_000)] public required int DoubleLayerClearThreshold { get; init; }

    /// <summary>Seconds of play that fill a rank. The last entry is that of the very first rank.</summary>
    public required float[] TimePerLevel { get; init; }

    /// <summary>The share of a rank that one block earns at most, however long it took.</summary>
    [Range(0, 10.0)] public required float MaxExperienceGain { get; init; }

    [Range(0, 10.0)] public required float MinExperienceGain { get; init; }

    [MinLength(1)] public required Color[] EndlessLevelColors { get; init; }

    public required Picture CurrencyMilestoneSprite { get; init; }

    /// <summary>Stands in for it while the bar fills.</summary>
    public required Picture? CurrencyMilestoneProgressSprite { get; init; }

    /// <summary>Totals of cleared blocks. After the last they go on with its step.</summary>
    [MinLength(2)] public required int[] EndlessMilestones { get; init; }

    /// <summary>The coins of each milestone that has no skin left to give. The last entry holds for all later ones.</summary>
    public required int[] MilestoneFallbackCurrencies { get; init; }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (EndlessLevelSize is not { X: >= 3, Y: >= 3, Z: >= 3 }) yield return new($"{nameof(EndlessLevelSize)} is below 3 on an axis.");
        if (EndlessMinLayers > EndlessLayerDepth) yield return new($"{nameof(EndlessMinLayers)} is above {nameof(EndlessLayerDepth)}.");
        if (CoinBlockSpawnMinAmount > CoinBlockSpawnMaxAmount)
            yield return new($"{nameof(CoinBlockSpawnMinAmount)} is above {nameof(CoinBlockSpawnMaxAmount)}.");
        if (MinExperienceGain > MaxExperienceGain) yield return new($"{nameof(MinExperienceGain)} is above {nameof(MaxExperienceGain)}.");
        if (!Array.TrueForAll(EndlessGenerationTypes, Enum.IsDefined)) yield return new($"{nameof(EndlessGenerationTypes)} has an unknown entry.");
        if (EndlessMilestones.Prepend(0).Zip(EndlessMilestones).Any(step => step.First >= step.Second))
            yield return new($"{nameof(EndlessMilestones)} don't rise.");
        if (MilestoneFallbackCurrencies.Any(coins => coins < 0)) yield return new($"{nameof(MilestoneFallbackCurrencies)} has an entry below 0.");
    }
}

/// <summary>How the player comes by a layer clear.</summary>
public enum EndlessLayerClearType
{
    Disabled = -1,
    Progress = 0,
    Rewarded = 1,
    Currency = 2,
}
