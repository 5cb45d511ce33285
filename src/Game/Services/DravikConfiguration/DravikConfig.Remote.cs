using System.ComponentModel.DataAnnotations;
using Dravik.Services.RemoteConfig;

namespace Dravik.Services.DravikConfiguration;

// What values from outside can change.
public sealed partial class DravikConfig
{
    /// <summary>No block can be touched before the player has learnt to turn the shape.</summary>
    [RemoteConfigValue]
    public required bool LockGameplayForRotateTutorial { get; init; }

    /// <summary>The first level in which the player can zoom, from 1.</summary>
    [Range(1, 1_000_000)]
    [RemoteConfigValue]
    public required int CameraZoomTutorialLevel { get; init; }

    /// <summary>Moves a zoomed camera to the side.</summary>
    [RemoteConfigValue]
    public required bool CameraPanEnabled { get; init; }

    /// <summary>The level set being played, from 0.</summary>
    [RemoteConfigValue]
    public required int ActiveLevelSet { get; set; }

    /// <summary>Takes the place of the shipped categories of levels, unless it is blank.</summary>
    [RemoteConfigValue]
    public required string RemoteLevelCategories { get; init; }

    /// <summary>The first level of the main track that is lost when the moves run out, from 0.</summary>
    [RemoteConfigValue, Range(0, 1_000_000)]
    public required int MainMovesStartLevel { get; init; }

    /// <summary>The moves that a video gives there.</summary>
    [RemoteConfigValue, Range(0, 1_000_000)]
    public required int MainMovesRvMoveAmount { get; init; }

    /// <summary>How a power-up is had when none is left: 1 for coins, 2 for a video, 3 for either.</summary>
    [RemoteConfigValue]
    public required int PowerupsPurchaseBehaviour { get; set; }

    /// <summary>Using one power-up lets all of them rest.</summary>
    [RemoteConfigValue]
    public required bool PowerupsUseGeneralCooldown { get; set; }

    [RemoteConfigValue, Range(0, 1_000_000)]
    public required int PowerupsGeneralCooldown { get; set; }
}
