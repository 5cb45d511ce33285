/*
 * Puts a bid request before the mediation's loading of an ad. For builds one adapter for the
 * network's start, one for banners and two for video, each with its own slot. Banner and video
 * adapters both use Attach to hand the bid to the ad unit; the video adapter then loads the unit
 * itself, while the banner adapter leaves that to its caller.
 */
using Dravik.App.Boot;
using Dravik.Monetization.Providers;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Bidding;

/// <summary>They fetch bids and attach them to the mediation's ad units.</summary>
public sealed record CustomMaxAdapters(
    MaxAmazonAdsAdapter MaxAdsAdapter,
    MaxAmazonBannerAdapter BannerAdsProvider,
    MaxAmazonVideoAdapter VideoInterstitialAdAdapter,
    MaxAmazonVideoAdapter RewardedAdAdapter)
{
    /// <summary>None while bidding is off, and on a platform that the network doesn't serve.</summary>
    public static CustomMaxAdapters? For(AmazonConfig config, CurrentPlatformData platform, IHeaderBidding network, IAdMediation mediation)
    {
        if (!config.IsAmazonAdsEnabled || !(platform.isAndroid || platform.isIos)) return null;
        var device = platform.isAndroid ? config.AndroidConfiguration : config.iOSConfiguration;
        return new(
            new(network, mediation, device.AppID),
            new(network, mediation, new(device.BannerSlotUuid, config.BannerWidth, config.BannerHeight, IsVideo: false)),
            new(network, mediation, device.VideoInterstitialSlotUuid),
            new(network, mediation, device.RewardedVideoSlotUuid));
    }

    /// <summary>
    /// A failed bid is attached too, under the error's key, so the mediation hears of either
    /// outcome.
    /// </summary>
    internal static void Attach(IAdMediation mediation, AdUnit unit, Bid bid) =>
        mediation.SetLocalExtraParameter(unit, bid.Success ? "amazon_ad_response" : "amazon_ad_error", bid.Content);
}

public sealed class MaxAmazonAdsAdapter(IHeaderBidding network, IAdMediation mediation, string appId)
{
    public void Initialize() => network.Initialize(appId, mediation.Platform);
}

/// <summary>Each banner has a bid of its own, which ends the one before.</summary>
public sealed class MaxAmazonBannerAdapter(IHeaderBidding network, IAdMediation mediation, BidRequest request)
{
    CancellationTokenSource? running;

    /// <summary>
    /// The callback gets whether a bid came, after it has been attached. It may be called more than
    /// once, as a banner's request can go on answering until cancelled.
    /// </summary>
    public void LoadBannerAd(AdUnit unit, Action<bool> loadingCompleted)
    {
        // Without this the former request could go on attaching its bids beside the new one.
        running?.Cancel();
        running = new();
        network.RequestBid(request, bid =>
        {
            CustomMaxAdapters.Attach(mediation, unit, bid);
            loadingCompleted(bid.Success);
        }, running.Token);
    }
}

/// <summary>Asks for a bid at each load until one has come.</summary>
public sealed class MaxAmazonVideoAdapter(IHeaderBidding network, IAdMediation mediation, string slotId)
{
    const int Width = 320, Height = 480;

    static readonly NamedLoggerAdapter logger = new(typeof(MaxAmazonVideoAdapter).FullName!);

    /// <summary>
    /// These belong to the adapter, not to a unit: a request running for one unit holds back a Load
    /// of any other.
    /// </summary>
    bool isInitialized, isInitializing;

    public void Load(AdUnit unit)
    {
        var isInterstitial = unit.Format == AdFormat.Interstitial;
        var kind = isInterstitial ? "Video Interstitial" : "Rewarded Video Ad";
        // The call is dropped, but the answer still awaited will load the unit it was asked for.
        if (isInitializing)
            logger.Warn($"Amazon Ads: Tried to load a {kind} that is already in the process of being initialized.");
        else if (isInitialized)
        {
            if (isInterstitial) logger.Info("Amazon Ads: Loading Video Interstitial Ad");
            // Once a bid has succeeded, later loads go straight to the mediation without a new
            // request.
            mediation.Load(unit);
        }
        else
        {
            isInitializing = true;
            // Without a bid the unit is loaded all the same, and the next Load asks again. The
            // flags are settled first, so a Load that follows from this one isn't turned away.
            network.RequestBid(new(slotId, Width, Height, IsVideo: true), bid =>
            {
                (isInitialized, isInitializing) = (bid.Success, false);
                // Has to come before the load, which is to make use of the bid.
                CustomMaxAdapters.Attach(mediation, unit, bid);
                mediation.Load(unit);
            });
        }
    }
}
