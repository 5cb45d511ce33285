/*
 * Drives a whole game against local test servers and the scripted ads and store, then checks what
 * ad and purchase income becomes: sums per channel, reports and saved values. Exchange rates are
 * tested on their own, by asking a server for one and checking the number that comes back. The
 * other tests feed in ad events, a purchase, a stored price or an interstitial total, let frames
 * run and read the app context or the reports. Several restart the game in between, so their
 * results must also survive saving and loading.
 */
using Dravik.Monetization.Providers;
using Dravik.Monetization.Revenue;
using Dravik.Monetization.Store;
using Dravik.Util.Preferences;
using Xunit;

namespace Dravik.Tests.Monetization;

public class RevenueTests
{
    /// <summary>
    /// The three channels share a threshold of 1 and differ in the interval after it: 5, 0 and
    /// 0.25. So one further payment of 0.25 is enough for a second report on the last channel only.
    /// </summary>
    const string Thresholds = """
        { "channels": {
          "fb": { "type": "top", "threshold": { "minRevenuePercentile": 80, "ltvMinRevenueThreshold": 1, "ltvIntervalThreshold": 5 } },
          "tt": { "type": "top", "threshold": { "ltvMinRevenueThreshold": 1, "ltvIntervalThreshold": 0 } },
          "sp": { "type": "top", "threshold": { "ltvMinRevenueThreshold": 1, "ltvIntervalThreshold": 0.25 } } } }
        """;

    static Dravik.Ecs.AppContext App => GameHost.Contexts.app;

    [Fact]
    public void Ads_and_a_purchase_together_reach_each_channel_s_threshold()
    {
        using var server = new TestServer(request => TestServer.Reply(200, request.Target.EndsWith("EUR") ? """{ "FromUsdExchangeRate": 1 }""" : Thresholds));
        var (ads, store) = (new ScriptedAds(), new ScriptedStore());
        using var game = GameHost.Start(new()
        {
            Options = options => store.Install(options with { Outside = local => ads.Install(options).Outside(local) with { Region = new("US") } }),
            Config =
            {
                ["App.ScriptableProducts"] = ScriptedStore.Listed, ["Service.IapStoreCommission"] = 0.5, ["Service.AggregatedRevenueEventsEnabled"] = true,
                ["Service.RevenueThresholdsRequestUrl"] = server.Address, ["Service.ExchangeRateRequestUrl"] = server.Address + "?of={0}",
                ["Service.AdjustAggregatedRevenueFacebook"] = "a", ["Service.AdjustAggregatedRevenueTikTok"] = "b", ["Service.AdjustAggregatedRevenueSnapchat"] = "c",
            },
        });
        // Both answers come over real HTTP, which game time does not move forward. A purchase made
        // before the rate is there would stay pending.
        game.UntilInRealTime(() => IapService.Instance.CurrentIapExchangeRate == 1 && GameHost.Contexts.config.service.AggregatedRevenueData != null);
        ads.Report(ScriptedAds.Video, AdEventKind.RevenuePaid, AdEventKind.RevenuePaid, AdEventKind.RevenuePaid);
        game.Seconds(11);
        // Three payments of 0.25 make 0.75, still below 1.
        Assert.Empty(game.Reports("[attribution]"));

        store.Listener.ProcessPurchase(ScriptedStore.NoAds with { TransactionId = "1" });
        game.Frames(5);
        // The price of 0.5 EUR at rate 1, less the commission of 0.5, adds 0.25 to the 0.75 from
        // ads and reaches exactly 1.
        Assert.Equal(3, game.Reports("[attribution] event currency=USD revenue=1 ad_revenue=0.75 iap_revenue=0.25 ").Length);
        Assert.Equal(["[social] fb_mobile_purchase sum=1 fb_currency=USD"], game.Reports("[social] fb_"));

        ads.Report(ScriptedAds.Video, AdEventKind.RevenuePaid);
        game.Frames(5);
        game.Restart();
        // The fourth payment stays as 0.25 on the first two channels. The third, with its interval
        // of 0.25, has reported again: its sum is back to 0 and its count is 2.
        Assert.Equal([new(0.25f, 0, 1), new(0.25f, 0, 1), new ChannelSums(0, 0, 2)], App.GetChannelSums());
        // The value of 1.0 equals the four ad payments of 0.25; with the purchase it would be
        // 1.25.
        Assert.Equal((false, 1.0), (App.hasPendingProcessIap, App.ltv.Value));
    }

    /// <summary>
    /// The answer says how much one dollar buys, so the result is its inverse: 0.5 gives 2. Zero,
    /// negative, missing or unreadable rates and an error status all give 0 instead of throwing.
    /// </summary>
    [Theory]
    [InlineData(200, """{ "FromUsdExchangeRate": 0.5 }""", 2)]
    [InlineData(200, """{ "FromUsdExchangeRate": 0 }""", 0)]
    [InlineData(200, """{ "FromUsdExchangeRate": -1 }""", 0)]
    [InlineData(200, "{}", 0)]
    [InlineData(200, "", 0)]
    [InlineData(200, "<html>", 0)]
    [InlineData(404, """{ "FromUsdExchangeRate": 0.5 }""", 0)]
    public void Only_a_sound_answer_is_an_exchange_rate(int status, string body, float rate)
    {
        using var server = new TestServer(status, body);
        using var game = GameHost.Start(new());
        // The braces around "odd" would make string.Format throw, and the ampersand would start a
        // new query parameter if it were not escaped.
        var asking = new ExchangeRateService().GetToUsdExchangeRateAsync(server.Address + "?{odd}&of={0}", "A&B");
        Assert.Equal(rate, game.Await(asking));
        Assert.EndsWith("of=A%26B", server.Requests.Single().Target);
    }

    [Fact]
    public void A_price_waits_for_its_rate_over_a_restart()
    {
        using var game = GameHost.Start(new() { Stored = { ["Rovudez.Iap.PendingProcess"] = 10f } });
        Assert.Equal(10, App.pendingProcessIap.Value);
        PlayerPrefs.SetFloat("fetched_exchange_rate", 0.5f);
        game.Restart();
        App.isTriggerProcessIapRevenue = true;
        game.Frames();
        // 10 at the cached rate of 0.5 is 5, of which 70 percent, 3.5, is counted. The default of
        // -1 tells a stored 0 from a missing key.
        Assert.Equal((3.5f, 0f), (App.aggregatedIapRevenue.Snapchat, PlayerPrefs.GetFloat("Rovudez.Iap.PendingProcess", -1)));
    }

    [Theory]
    [InlineData(1, "top30perc_interstitial top20perc_interstitial")]
    [InlineData(2, "")]
    public void Tiers_and_every_third_interstitial_are_reported_once_and_launches_do_not_count(int level, string tiers)
    {
        using var game = GameHost.Start(new()
        {
            Level = level,
            Config = { ["App.Top30PercentInterstitial"] = 2, ["App.Top20PercentInterstitial"] = 1, ["App.AggregatedInterstitialsIntervalFacebook"] = 3 },
        });
        for (var total = 1; total <= 4; total++)
        {
            App.ReplaceTotalInterstitials(total);
            game.Frames();
            // Each start loads the saved total again. If that counted as another interstitial, the
            // interval of 3 would be reached too early.
            game.Restart();
        }
        Assert.Equal(tiers, string.Join(' ', game.Reports("top")));
        // Totals 1 to 4 reach the interval once, at 3, and leave 1 towards the next.
        Assert.Equal((1, 1), (game.Reports("[social] aggregated_ads_watched_fb").Length, App.aggregatedInterstitialsInterval.Value));
    }
}
