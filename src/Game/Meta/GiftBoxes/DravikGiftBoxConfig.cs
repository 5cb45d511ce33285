using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Drawing;

namespace Dravik.Meta.GiftBoxes;

/// <summary>The gift boxes among the blocks.</summary>
public sealed class DravikGiftBoxConfig : IValidatableObject
{
    /// <summary>After the video. With 0 the box opens by itself.</summary>
    [Range(0, 20)] public required int TapsToOpen { get; init; }

    /// <summary>The first level with a box, from 1. Negative: none has one.</summary>
    public required int LevelStart { get; init; }

    public required int LevelInterval { get; init; }
    public required Picture CurrencyRewardIcon { get; init; }

    /// <summary>How far the camera steps away from the blocks with a box that was tapped out of them.</summary>
    public required Vector3 TapToCollectCameraOffset { get; init; }

    [Range(0, 1_000_000)] public required int CurrencyRewardMin { get; init; }

    /// <summary>A box always holds less than this, unless both values are the same.</summary>
    [Range(0, 1_000_000)] public required int CurrencyRewardMax { get; init; }

    /// <summary>The first endless layer with a box, from 0. Negative: none has one.</summary>
    public required int EndlessLayerStart { get; init; }

    public required int EndlessLayerInterval { get; init; }

    /// <summary>The box itself asks for the video.</summary>
    public required bool HideAdButton { get; init; }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (CurrencyRewardMin > CurrencyRewardMax) yield return new($"{nameof(CurrencyRewardMin)} is above {nameof(CurrencyRewardMax)}.");
    }
}
