using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Tweening;

namespace Dravik.Meta.Powerups.Drills;

public sealed class DravikDrillConfig : IPowerupOffer
{
    public required bool Enabled { get; init; }

    public required int MinLevel { get; init; }

    [Range(0, 1_000_000)] public required int RechargeTimeSeconds { get; init; }

    public required bool RequireRv { get; init; }

    [Range(1, 1000)] public required int RvRewardAmount { get; init; }

    [Range(0, 1_000_000)] public required int CoinCost { get; init; }

    /// <summary>Where it waits, in shares of the screen, and how far from the camera.</summary>
    public required Vector3 RelativeScreenPosition { get; init; }

    /// <summary>Cells a second, from layer to layer and on the way out.</summary>
    [Range(0.1, 1000)] public required float MoveSpeed { get; init; }

    /// <summary>Seconds for a layer of one block. A layer of three takes a third of that.</summary>
    [Range(0, 10.0)] public required float BlockDestroyTime { get; init; }

    [Range(0.01, 10)] public required float FlyInDuration { get; init; }

    public required Ease FlyInEase { get; init; }

    /// <summary>The width of the drill in cells. An even one bores as the next odd one does.</summary>
    [Range(0, 25)] public required int Size { get; init; }
}
