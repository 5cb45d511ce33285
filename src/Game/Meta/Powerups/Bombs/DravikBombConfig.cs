using System.ComponentModel.DataAnnotations;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Powerups.Bombs;

public sealed class DravikBombConfig : IPowerupOffer
{
    [RemoteConfigValue] public required int MinLevel { get; set; }

    [RemoteConfigValue] public required bool RequireRv { get; set; }

    [RemoteConfigValue, Range(1, 1000)] public required int RvRewardAmount { get; init; }

    [RemoteConfigValue, Range(0, 1_000_000)] public required int RechargeTimeSeconds { get; set; }

    [RemoteConfigValue, Range(0, 1_000_000)] public required int CoinCost { get; set; }

    /// <summary>Where it waits, in shares of the screen, and how far from the camera it waits and is held.</summary>
    public required Vector3 RelativeScreenPosition { get; init; }

    /// <summary>A flick is the way of the pointer in these last seconds. A press that lasts longer is no click.</summary>
    [Range(0.01, 10)] public required float ThrowBufferMaxTime { get; init; }

    [Range(0.01, 10)] public required float ThrowDuration { get; init; }

    /// <summary>How far along the way a throw bends, and how high a click throws for each cell of its way.</summary>
    public required Vector2 ThrowCurvePositionFactor { get; init; }

    /// <summary>A flick aims so many times its own length beyond its end.</summary>
    [Range(0, 100)] public required float ThrowIntensity { get; init; }

    /// <summary>The shortest flick.</summary>
    [Range(0, 10_000)] public required float MinThrowPixelDistance { get; init; }

    /// <summary>In cells.</summary>
    [RemoteConfigValue, Range(0, 100.0)] public required float ExplosionRadius { get; init; }

    [Range(0, 1000)] public required float ExplosionForce { get; init; }
}
