namespace Dravik.Monetization.Revenue;

/// <summary>What one advertising channel hasn't heard of yet, and how often it has heard of the player.</summary>
public readonly record struct ChannelSums(float Ad, float Iap, int EventNumber);

/// <summary>The three components of aggregated revenue, seen by channel in the order of <see cref="RevenueChannel"/>.</summary>
public static class AggregatedRevenue
{
    public static ChannelSums[] GetChannelSums(this AppContext app)
    {
        var (ad, iap, number) = (app.aggregatedAdRevenue, app.aggregatedIapRevenue, app.aggregatedRevenueEventNumber);
        return [new(ad.Facebook, iap.Facebook, number.Facebook), new(ad.TikTok, iap.TikTok, number.TikTok), new(ad.Snapchat, iap.Snapchat, number.Snapchat)];
    }

    public static void SetChannelSums(this AppContext app, ChannelSums[] sums)
    {
        app.ReplaceAggregatedAdRevenue(sums[0].Ad, sums[1].Ad, sums[2].Ad);
        app.ReplaceAggregatedIapRevenue(sums[0].Iap, sums[1].Iap, sums[2].Iap);
        app.ReplaceAggregatedRevenueEventNumber(sums[0].EventNumber, sums[1].EventNumber, sums[2].EventNumber);
    }

    /// <summary>An impression counts for every channel, and for the player's lifetime value.</summary>
    public static void AddAdRevenue(this AppContext app, double dollars)
    {
        app.SetChannelSums([.. app.GetChannelSums().Select(sums => sums with { Ad = sums.Ad + (float)dollars })]);
        app.ReplaceLtv(app.ltv.Value + dollars);
    }
}

/// <summary>Purchases are stored under keys that speak of ads; players' files have them so.</summary>
public sealed class AggregatedRevenueUserDataSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    static readonly (Stored<float> Ad, Stored<float> Iap, Stored<int> EventNumber)[] stored =
    [
        .. Enum.GetValues<RevenueChannel>().Select(channel => (
            new Stored<float>($"Rovudez.Ads.AggregatedAdRevenue.{channel}"),
            new Stored<float>($"Rovudez.Iap.AggregatedAdRevenue.{channel}"),
            new Stored<int>($"Rovudez.Revenue.AggregatedRevenueEventNumber.{channel}"))),
    ];

    public void Initialize() => contexts.app.SetChannelSums([.. stored.Select(keys => new ChannelSums(keys.Ad.Value, keys.Iap.Value, keys.EventNumber.Value))]);

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.AggregatedAdRevenue, AppMatcher.AggregatedIapRevenue, AppMatcher.AggregatedRevenueEventNumber);

    protected override void Execute(List<AppEntity> entities)
    {
        foreach (var (keys, sums) in stored.Zip(contexts.app.GetChannelSums())) (keys.Ad.Value, keys.Iap.Value, keys.EventNumber.Value) = sums;
    }
}

/// <summary>Stored in single precision, with 0 for none.</summary>
public sealed class StoredPendingIap : IStored
{
    static readonly Stored<float> stored = new("Rovudez.Iap.PendingProcess");

    public object? Value
    {
        get => stored.Value > 0 ? (double)stored.Value : null;
        set => stored.Value = (float)(value as double? ?? 0);
    }
}
