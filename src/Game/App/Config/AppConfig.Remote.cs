using System.ComponentModel.DataAnnotations;
using Dravik.Services.RemoteConfig;

namespace Dravik.App.Config;

// What values from outside can change. Dates are texts in UTC, such as "2027-01-31 12:00".
public sealed partial class AppConfig
{
    /// <summary>US dollars of lifetime value from which a player counts among the top ones.</summary>
    [RemoteConfigValue, Range(0.0001, 1e9)]
    public required float TopPercentLtv { get; init; }

    /// <summary>The first day after the install on which that is reported.</summary>
    [RemoteConfigValue, Range(0, 100_000)]
    public required int TopPercentDaysMin { get; init; }

    [RemoteConfigValue, Range(0, 100_000)]
    public required int TopPercentDaysMax { get; init; }

    /// <summary>With so many interstitials seen a player rises to the first tier.</summary>
    [RemoteConfigValue, Range(0, int.MaxValue)]
    public required int Top30PercentInterstitial { get; init; }

    [RemoteConfigValue, Range(0, int.MaxValue)]
    public required int Top20PercentInterstitial { get; init; }

    [RemoteConfigValue, Range(0, int.MaxValue)]
    public required int Top10PercentInterstitial { get; init; }

    /// <summary>Seconds without interstitials at the start of the first session.</summary>
    [RemoteConfigValue, Range(0, int.MaxValue)]
    public required int FirstAdFreeSeconds { get; init; }

    /// <summary>Seconds without interstitials after each one.</summary>
    [RemoteConfigValue, Range(0, int.MaxValue)]
    public required int AdFreeSeconds { get; init; }

    /// <summary>So many chances for an interstitial are passed over in that time; the next one is taken.</summary>
    [RemoteConfigValue, Range(0, int.MaxValue)]
    public required int AdFreeSkips { get; init; }

    /// <summary>The social network hears of every so many interstitials.</summary>
    [RemoteConfigValue, Range(0, int.MaxValue)]
    public required int AggregatedInterstitialsIntervalFacebook { get; init; }

    /// <summary>Our own popup comes before the system's question about tracking.</summary>
    [RemoteConfigValue]
    public required bool ConsentAlertShowPreConsent { get; init; }

    [RemoteConfigValue]
    public required bool ConsentAlertShowOnAppStart { get; init; }

    [RemoteConfigValue]
    public required bool ConsentAlertShowBeforeAd { get; init; }

    /// <summary>The number at the end of that popup's name.</summary>
    [RemoteConfigValue]
    public required int ConsentAlertPopupType { get; init; }

    [RemoteConfigValue, Range(0, 100_000)]
    public required int DaysToShowCrossPromoAfterInstall { get; init; }

    [RemoteConfigValue, Range(0, int.MaxValue)]
    public required int MaxDailyCrossPromoImpressions { get; init; }

    [RemoteConfigValue, Range(0, int.MaxValue)]
    public required int MaxLifetimeCrossPromoImpressions { get; init; }

    /// <summary>An older game can't be played without an update.</summary>
    [RemoteConfigValue]
    public required string MinimumAppVersion { get; init; }

    [RemoteConfigValue]
    public required string LatestAppVersion { get; init; }

    /// <summary>Where a player's wish to have their data deleted goes. Blank: nobody keeps any.</summary>
    [RemoteConfigValue]
    public required string GdprDeleteDataUrl { get; init; }

    [RemoteConfigValue]
    public required string GdprDeleteDataKey { get; init; }

    [RemoteConfigValue]
    public required string GdprDeleteDataVersion { get; init; }

    /// <summary>From this date to the next one, players are told once that the privacy policy has changed.</summary>
    [RemoteConfigValue]
    public required string PrivacyPolicyMigrationPopupStartTime { get; init; }

    [RemoteConfigValue]
    public required string PrivacyPolicyMigrationPopupEndTime { get; init; }

    /// <summary>From this date on the policy has to be accepted, and whoever accepted it earlier is asked again.</summary>
    [RemoteConfigValue]
    public required string MigrationPeriodStart { get; init; }

    /// <summary>Where a player's lifetime value is predicted; "${api_version}" is filled in. Blank: nowhere.</summary>
    [RemoteConfigValue]
    public required string LtvPredictionUrlPattern { get; init; }

    /// <summary>Hours after the install in which a predicted conversion value is passed on.</summary>
    [RemoteConfigValue, Range(0, 1_000_000)]
    public required int ConversionValueTimeWindow { get; init; }

    /// <summary>The game stops while the machine is offline.</summary>
    [RemoteConfigValue]
    public required bool UseReachability { get; init; }

    [RemoteConfigValue]
    public required bool ConsentAlertShowAfterLevel { get; init; }

    [RemoteConfigValue]
    public required int ConsentAlertLevel { get; init; }

    [RemoteConfigValue]
    public required RegionalPrivacyMigrations RegionalPrivacyMigrations { get; init; }
}
