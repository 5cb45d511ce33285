/*
 * Holds the bidding network's settings: a switch, the ids for each platform and the banner's size.
 * CustomMaxAdapters.For picks the platform's set and builds the adapters from it.
 */
using System.ComponentModel.DataAnnotations;

namespace Dravik.Monetization.Bidding;

/// <summary>By what the bidding network knows the game and its places for ads.</summary>
public sealed class AmazonConfig
{
    public required bool IsAmazonAdsEnabled { get; init; }
    public required AmazonAdsDeviceConfiguration AndroidConfiguration { get; init; }
    public required AmazonAdsDeviceConfiguration iOSConfiguration { get; init; }

    [Range(1, 10_000)]
    public required int BannerWidth { get; init; }

    [Range(1, 10_000)]
    public required int BannerHeight { get; init; }
}

/// <summary>
/// Only slots are set here; the size of a video is fixed in MaxAmazonVideoAdapter.
/// </summary>
public sealed record AmazonAdsDeviceConfiguration(string AppID, string BannerSlotUuid, string VideoInterstitialSlotUuid, string RewardedVideoSlotUuid);

[Config, SingleInstance]
public sealed class AmazonConfigComponent : IComponent { public AmazonConfig value; }
