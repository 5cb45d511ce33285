using System.ComponentModel.DataAnnotations;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Currency;

/// <summary>How coins fly to their counter, and what the multiplier starts from where no level has earned any.</summary>
public sealed class CurrencyConfig : LevelCurrencyConfig
{
    /// <summary>How far a coin may leave the straight way, as a share of its length.</summary>
    [Range(0, 2)]
    public required float FlyingMoneyCurveDistance { get; init; }

    /// <summary>Seconds of a flight, and of the counter's count.</summary>
    [Range(0.1, 5)]
    public required float FlyingMoneyDuration { get; init; }

    /// <summary>The latest start of a coin within its flight.</summary>
    [Range(0, 0.5)]
    public required float FlyingMoneyDelay { get; init; }

    /// <summary>However much is paid, no more coins fly.</summary>
    [Range(1, 100)]
    public required int FlyingMoneyParticles { get; init; }
}

/// <summary>What completed levels pay.</summary>
public class LevelCurrencyConfig : IValidatableObject
{
    [Range(0, 100_000)]
    public required int CurrencyFromLevelCompleteMin { get; init; }

    /// <summary>Can be drawn too.</summary>
    [Range(0, 100_000)]
    public required int CurrencyFromLevelCompleteMax { get; init; }

    /// <summary>A rewarded video pays so many times as much.</summary>
    [Range(1, 100)]
    [RemoteConfigValue]
    public required int CurrencyMultiplier { get; init; }

    /// <summary>The first level, from 1, that offers this.</summary>
    [RemoteConfigValue]
    public required int CurrencyMultiplierLevelStart { get; init; }

    /// <summary>So many levels later it is offered again; 0 offers it once.</summary>
    [Range(0, int.MaxValue)]
    [RemoteConfigValue]
    public required int CurrencyMultiplierLevelInterval { get; init; }

    IEnumerable<ValidationResult> IValidatableObject.Validate(ValidationContext context)
    {
        if (CurrencyFromLevelCompleteMin > CurrencyFromLevelCompleteMax)
            yield return new($"{nameof(CurrencyFromLevelCompleteMin)} is larger than {nameof(CurrencyFromLevelCompleteMax)}.");
    }
}
