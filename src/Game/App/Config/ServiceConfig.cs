using System.ComponentModel.DataAnnotations;
using Dravik.Services.RemoteConfig;

namespace Dravik.App.Config;

/// <summary>By what the outside services know the game. What is blank is off: no request, no event, no ad of that format.</summary>
public sealed class ServiceConfig
{
    // The attribution service: the app's token and secret.
    public required string AdjustAppToken { get; init; }
    public required long AdjustSecretId { get; init; }
    public required long AdjustSecretInfo1 { get; init; }
    public required long AdjustSecretInfo2 { get; init; }
    public required long AdjustSecretInfo3 { get; init; }
    public required long AdjustSecretInfo4 { get; init; }
    public required AdjustLogLevel AdjustLogLevel { get; init; }

    // The tokens of its events.
    public required string TopUserLtvDays { get; init; }
    public required string Top30PercentInterstitial { get; init; }
    public required string Top20PercentInterstitial { get; init; }
    public required string Top10PercentInterstitial { get; init; }
    public required string AdjustAggregatedRevenueFacebook { get; init; }
    public required string AdjustAggregatedRevenueTikTok { get; init; }
    public required string AdjustAggregatedRevenueSnapchat { get; init; }
    public required string AdjustIapPurchase { get; init; }
    public required string AdjustIapPurchaseFailed { get; init; }
    public required string AdjustConversionValue { get; init; }

    // Kept for whoever connects the services; the game reads none of them.
    public required string AdjustAdClicked { get; init; }
    public required string AdjustLevelComplete { get; init; }
    public required string AdjustNotificationOpen { get; init; }
    public required string AdjustNotificationPermission { get; init; }
    public required string AdjustDeeplinkOpen { get; init; }
    public required string AdjustSkinUnlocked { get; init; }
    public required string AdjustSkinSelected { get; init; }
    public required string IosAppId { get; init; }

    /// <summary>The share of a price that the store keeps.</summary>
    [RemoteConfigValue, Range(0.0, 1.0)]
    public required float IapStoreCommission { get; init; }

    [RemoteConfigValue]
    public required bool AggregatedRevenueEventsEnabled { get; init; }

    /// <summary>The start replaces it with what it has fetched.</summary>
    public required AggregatedRevenueData? AggregatedRevenueData { get; set; }

    /// <summary>{0} is the app's identifier, {1} the platform, {2} the region.</summary>
    [RemoteConfigValue]
    public required string RevenueThresholdsRequestUrl { get; init; }

    /// <summary>{0} is the code of a currency.</summary>
    [RemoteConfigValue]
    public required string ExchangeRateRequestUrl { get; init; }

    // Ads.
    public required string MaxSdkKey { get; init; }
    public required BannerPosition BannerPosition { get; init; }
    public required string AndroidBannerAdUnitId { get; init; }
    public required string AndroidInterstitialAdUnitId { get; init; }
    public required string AndroidRewardedAdUnitId { get; init; }
    public required string IosBannerAdUnitId { get; init; }
    public required string IosInterstitialAdUnitId { get; init; }
    public required string IosRewardedAdUnitId { get; init; }
    public required XpromoEntry[] XpromoEntries { get; init; }

    /// <summary>Where clicks on other games are counted. Blank: nowhere.</summary>
    public required string ClickTrackingUrl { get; init; }

    /// <summary>With an app's id at its end it is that app's store page.</summary>
    public required string StorePageUrl { get; init; }

    // The help desk.
    public required string ZendeskUrl { get; init; }
    public required string ZendeskApplicationId { get; init; }
    public required string ZendeskClientId { get; init; }
}
