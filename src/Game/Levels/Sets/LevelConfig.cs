using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Sound;
using Dravik.Services.RemoteConfig;

namespace Dravik.Levels.Sets;

/// <summary>Times of the level's end, and from which level on things show up.</summary>
public sealed class LevelConfig
{
    /// <summary>The first level, from 1, after which the player is asked to rate the game.</summary>
    [RemoteConfigValue]
    public required int RatePopupLevelStart { get; init; }

    /// <summary>So many levels later the player is asked again: 0 asks once, -1 after every level.</summary>
    [Range(-1, int.MaxValue)]
    [RemoteConfigValue]
    public required int RatePopupLevelInterval { get; init; }

    /// <summary>No ads before this many levels are completed.</summary>
    [RemoteConfigValue]
    public required int MinLevelForAds { get; init; }

    /// <summary>The bar at the bottom of the level's interface shows up at this level, from 0.</summary>
    public required int MinLevelForBottomUi { get; init; }

    /// <summary>The part of the level set, from its beginning, that is left out when the set is played again.</summary>
    [Range(0, 0.99)]
    public required float RemovedLowerLevels { get; init; }

    /// <summary>Into so many stretches the set is cut when it is played again; each is shuffled for itself. 0 shuffles nothing.</summary>
    [Range(0, 1000)]
    public required int ShuffleGroups { get; init; }

    /// <summary>Seconds from the last block to the popup.</summary>
    [Range(0, 10)]
    public required float WinAnimationDuration { get; init; }

    [Range(0, 10)]
    public required float FailAnimationDuration { get; init; }

    /// <summary>Seconds from the last block to the confetti.</summary>
    [Range(0, 10)]
    public required float WinParticlesDelay { get; init; }

    public required AudioClip LevelCompleteSfx { get; init; }
    public required AudioClip LevelFailedSfx { get; init; }
    public required AudioClip LevelCompleteConfettiSfx { get; init; }
}

[Config, SingleInstance]
public sealed class LevelConfigComponent : IComponent { public LevelConfig value; }
