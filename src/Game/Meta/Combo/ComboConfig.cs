using System.ComponentModel.DataAnnotations;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Combo;

/// <summary>How the bar fills and drains. The first bar holds 1.</summary>
public sealed class ComboConfig
{
    [RemoteConfigValue] public required bool FeatureEnabled { get; init; }

    /// <summary>So long after an award the bar doesn't drain.</summary>
    [RemoteConfigValue, Range(0, 3600.0)] public required float GracePeriodSeconds { get; init; }

    /// <summary>The share of the bar that drains in a second.</summary>
    [RemoteConfigValue, Range(0, 100.0)] public required float DecrementSpeed { get; init; }

    /// <summary>Each bar holds so much more than the one before.</summary>
    [RemoteConfigValue, Range(0, 100.0)] public required float ComboFillCostIncrementPerLevel { get; init; }

    /// <summary>Is added to an award that comes before the bar has begun to drain.</summary>
    [RemoteConfigValue, Range(0, 100.0)] public required float BonusFillIncrementWhileOnComboGracePeriod { get; init; }
}

/// <summary>What blocks do to the bar, and what a combo pays.</summary>
public sealed class DravikComboConfig
{
    [Range(0, 100.0)] public required float BlockComboFillAmount { get; init; }

    [Range(0, 100.0)] public required float BlockComboRemoveOnInvalidMove { get; init; }

    /// <summary>From 0.</summary>
    [Range(0, 1_000_000.0)] public required float FirstLevelWithComboEnabled { get; init; }

    /// <summary>Seconds for which the result shows, but never fewer than the win effect takes. What is more delays levels without a combo too.</summary>
    [Range(0, 10.0)] public required float EndLevelComboPopupActiveTime { get; init; }

    /// <summary>For each level of the best combo.</summary>
    [Range(0, 10_000)] public required int CoinsAwardedForMaxComboLevel { get; init; }
}
