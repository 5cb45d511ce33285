/*
 * Carries money from a purchase or an ad to the reports that channels get. A pending purchase is
 * converted to net dollars and added to all three channels' sums. Replacing those sums wakes the
 * threshold check, which reports each channel that is due and starts its sums again from 0. Both
 * steps write components that they also listen to, so each has a condition that ends the
 * repetition. Interstitials are counted apart, against an interval from the config.
 */
using Dravik.App.Config;
using Dravik.Services.Analytics;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Revenue;

/// <summary>Turns local prices into dollars after the store's share, as soon as there is a rate.</summary>
public sealed class ProcessAggregatedIapRevenueSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    static readonly NamedLoggerAdapter logger = new(nameof(ProcessAggregatedIapRevenueSystem));

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.PendingProcessIap, AppMatcher.TriggerProcessIapRevenue, AppMatcher.AggregatedIapRevenue);

    /// <summary>
    /// Whichever comes last, the purchase or the rate, starts the work. The system's own write to
    /// the sums wakes it again, but by then nothing is pending.
    /// </summary>
    protected override bool Filter(AppEntity entity) => contexts.app.hasPendingProcessIap;

    protected override void Execute(List<AppEntity> entities)
    {
        var app = contexts.app;
        // A rate of 0 means not known. The amount stays pending until the next trigger, which
        // IapService sets after each fetch.
        if (app.iapService.Value.CurrentIapExchangeRate is not (> 0 and var rate))
        {
            logger.Info("No exchange rate fetched yet.");
            return;
        }
        var gross = rate * (float)app.pendingProcessIap.Value;
        // With a rate of 0.5, a pending amount of 10 and a commission of 0.3, gross is 5 and net
        // is 3.5.
        var net = (1 - contexts.config.service.IapStoreCommission) * gross;
        logger.Info(FormattableString.Invariant($"Bought IAP: GrossValue(${gross}), NetValue(${net})"));
        app.SetChannelSums([.. app.GetChannelSums().Select(sums => sums with { Iap = sums.Iap + net })]);
        // Without this the same purchase would be added again at the next trigger.
        app.RemovePendingProcessIap();
    }
}

/// <summary>A channel hears of the player each time that ads and purchases together reach its threshold.</summary>
public sealed class TrackAggregatedRevenueSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    static readonly NamedLoggerAdapter logger = new(nameof(TrackAggregatedRevenueSystem));

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.AggregatedAdRevenue, AppMatcher.AggregatedIapRevenue, AppMatcher.CheckAggregatedRevenue);

    protected override bool Filter(AppEntity entity) => contexts.app.areAllServicesInitialized && contexts.config.service.AggregatedRevenueEventsEnabled
        && (entity.hasAggregatedAdRevenue || entity.hasAggregatedIapRevenue || entity.isCheckAggregatedRevenue);

    protected override void Execute(List<AppEntity> entities)
    {
        if (contexts.config.service.AggregatedRevenueData?.Channels is not { } channels) return;
        logger.Info("Checking thresholds!");
        var before = contexts.app.GetChannelSums();
        AggregatedRevenueChannelData?[] data = [channels.Facebook, channels.TikTok, channels.Snapchat];
        // The index becomes the channel, so the data above must keep the order of the enum and of
        // GetChannelSums.
        ChannelSums[] after = [.. before.Select((sums, i) => Check((RevenueChannel)i, sums, data[i]))];
        // Sums compare by value. SetChannelSums wakes this system again, and this return ends the
        // round once no channel is due.
        if (after.SequenceEqual(before)) return;

        contexts.app.SetChannelSums(after);
        foreach (var (i, sums) in after.Index())
            logger.Info(FormattableString.Invariant(
                $"{(RevenueChannel)i} aggregated revenue: Ad({sums.Ad}), IAP({sums.Iap}), EventNumber({sums.EventNumber})"));
    }

    static ChannelSums Check(RevenueChannel channel, ChannelSums sums, AggregatedRevenueChannelData? data)
    {
        if (data?.Threshold is not { } thresholds) return sums;
        // The first report has a threshold of its own. With a minimum of 5 and an interval of 2,
        // sums of 3 and 2.5 at event number 0 are reported and become 0, 0 and 1; the next report
        // is due at 2.
        var threshold = sums.EventNumber <= 0 ? thresholds.MinRevenueEventThreshold : thresholds.RevenueEventIntervalThreshold;
        // A threshold of 0 or less turns the channel off, while its sums go on growing.
        if (threshold <= 0 || sums.Ad + sums.Iap < threshold) return sums;

        // Sent before the number goes up, so a first report carries event number 0.
        Tracking.Instance.TrackAggregatedRevenue(channel, sums.Ad, sums.Iap, thresholds, sums.EventNumber, data.Type ?? "");
        logger.Info($"{channel} aggregated value reset!");
        return new(0, 0, sums.EventNumber + 1);
    }
}

/// <summary>The social network hears of every so many interstitials. Loading the total is none.</summary>
public sealed class TrackAggregatedInterstitialSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    int counted;

    /// <summary>
    /// The total loaded at the start is the baseline, so only later rises pass the filter.
    /// </summary>
    public void Initialize() => counted = contexts.app.totalInterstitials.Value;

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.TotalInterstitials);

    protected override bool Filter(AppEntity entity) => entity.hasTotalInterstitials && entity.totalInterstitials.Value > counted;

    protected override void Execute(List<AppEntity> entities)
    {
        counted = contexts.app.totalInterstitials.Value;
        var (count, interval) = (contexts.app.aggregatedInterstitialsInterval.Value + 1, contexts.config.app.AggregatedInterstitialsIntervalFacebook);
        // An interval of 0 turns the report off and must be tested first, as the remainder would
        // divide by zero. With an interval of 3 and a stored 2, count is 3: it is reported and 0
        // is stored.
        var isDue = interval != 0 && count % interval == 0;
        if (isDue) Tracking.Instance.TrackAggregatedAdsWatchedFacebook();
        contexts.app.ReplaceAggregatedInterstitialsInterval(isDue ? 0 : count);
    }
}
