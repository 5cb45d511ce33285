using System.ComponentModel.DataAnnotations;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Rank.Moves;

/// <summary>Both numbers of moves must exceed the steps of a rank, or no long level can be won.</summary>
public sealed class MovesOnRankUpConfig
{
    /// <summary>Has no effect unless the main track counts moves.</summary>
    [RemoteConfigValue] public required bool MovesOnRankUpEnabled { get; init; }

    /// <summary>The first level with these rules, from 0.</summary>
    [RemoteConfigValue, Range(0, 1_000_000)] public required int MovesOnRankStartLevel { get; init; }

    [RemoteConfigValue, Range(1, 1_000_000)] public required int NumberOfStartMoves { get; init; }

    [RemoteConfigValue, Range(1, 1_000_000)] public required int NumberOfMovesAwardedOnRankUp { get; init; }

    /// <summary>Seconds after which the hint goes by itself.</summary>
    [Range(1, 60)] public required float TutorialCloseDelay { get; init; }
}

[Config, SingleInstance]
public sealed class MovesOnRankUpConfigComponent : IComponent { public MovesOnRankUpConfig value; }
