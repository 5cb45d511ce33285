using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Drawing;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.GiftBoxes.Progress;

/// <summary>The gift that levels fill. Upper bounds are never reached, unless both bounds are the same.</summary>
public sealed class GiftBoxConfig : IValidatableObject
{
    /// <summary>Its meter takes the place of the skin's at a level's end.</summary>
    [RemoteConfigValue] public required bool Enabled { get; init; }

    /// <summary>No rule reads it.</summary>
    [RemoteConfigValue] public required int MinLevel { get; init; }

    [RemoteConfigValue, Range(0, 100)] public required int MinProgress { get; init; }
    [RemoteConfigValue, Range(0, 101)] public required int MaxProgress { get; init; }
    [RemoteConfigValue, Range(0, 1_000_000)] public required int CoinsPercentage { get; init; }

    /// <summary>This share of the gifts are skins too.</summary>
    [RemoteConfigValue, Range(0, 1_000_000)] public required int PuzzlePercentage { get; init; }

    [RemoteConfigValue, Range(0, 1_000_000)] public required int SkinPercentage { get; init; }

    /// <summary>One of the skins that levels fill.</summary>
    [RemoteConfigValue] public required string FirstSkin { get; init; }

    [RemoteConfigValue] public required bool EnableFirstProgressionSkinFree { get; init; }

    /// <summary>The box itself asks for the video.</summary>
    [RemoteConfigValue] public required bool HideAdButton { get; init; }

    [Range(0, 1_000_000)] public required int MinCoinGet { get; init; }
    [Range(0, 1_000_000)] public required int MaxCoinGet { get; init; }
    public required Picture CurrencySprite { get; init; }

    /// <summary>No view shows it.</summary>
    public required Picture PuzzleSprite { get; init; }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (MinProgress > MaxProgress) yield return new($"{nameof(MinProgress)} is above {nameof(MaxProgress)}.");
        if (MinCoinGet > MaxCoinGet) yield return new($"{nameof(MinCoinGet)} is above {nameof(MaxCoinGet)}.");
    }
}
