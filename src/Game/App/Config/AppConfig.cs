using System.ComponentModel.DataAnnotations;
using Dravik.App.UserData;
using Dravik.Monetization.Store;

namespace Dravik.App.Config;

/// <summary>How the app behaves, whatever game runs in it.</summary>
public sealed partial class AppConfig : IValidatableObject
{
    /// <summary>The size of the portrait screen in the units that views are authored in.</summary>
    public required Vector2 ReferenceResolution { get; init; }

    /// <summary>Frames a second at most. 0 follows the monitor.</summary>
    [Range(0, 1000)]
    public required int TargetFrameRate { get; init; }

    public required bool EnableInstagramButton { get; init; }

    /// <summary>The start fetches values from outside and puts them over those of the configurations.</summary>
    public required bool UseRemoteConfig { get; init; }

    /// <summary>Where these values are fetched. Blank: from remote.json in the data folder.</summary>
    public required string RemoteConfigUrl { get; init; }

    /// <summary>Any small file whose server names the player's region in its headers. Blank: the machine's country counts.</summary>
    public required string RegionLookupUrl { get; init; }

    /// <summary>The game's page in a store, to rate it or to get a newer version. Blank: there is none.</summary>
    public required string StoreUrl { get; init; }

    /// <summary>In the order of the versions.</summary>
    public required PrefsToPrefsMigration[] LocalMigrations { get; init; }

    public required PrefsToCloudMigration[] CloudMigrations { get; init; }

    /// <summary>What the store offers.</summary>
    public required ScriptableIapProduct[] ScriptableProducts { get; init; }

    public required CrossPromoCreative[] CrossPromoCreativesAndroid { get; init; }

    // Kept for other platforms and a log server; the game reads none of them.
    public required CrossPromoCreative[] CrossPromoCreativesIOS { get; init; }
    public required string[] AssociatedDomains { get; init; }
    public required string LoggingHost { get; init; }

    [Range(0, ushort.MaxValue)]
    public required int LoggingPort { get; init; }

    public required string LtvPredictionApiVersion { get; init; }

    /// <summary>The address that is asked whether the machine is online. Blank: it always is.</summary>
    public required string ReachabilityHost { get; init; }

    /// <summary>Seconds between two checks while online.</summary>
    [Range(0, 86_400)]
    public required float ReachabilityOnlineInterval { get; init; }

    [Range(0, 86_400)]
    public required float ReachabilityOfflineInterval { get; init; }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (!(ReferenceResolution.X > 0 && ReferenceResolution.Y > 0))
            yield return new($"{nameof(ReferenceResolution)} has to be above 0.");
        if (TopPercentDaysMin > TopPercentDaysMax)
            yield return new($"{nameof(TopPercentDaysMin)} is above {nameof(TopPercentDaysMax)}.");
    }
}
