/*
 * Checks how tracking events are built, held back and written for the different analytics
 * services, and how configuration references are read. Each test starts a game, sends through the
 * shared service instances and compares the lines that reach the game's reports. The services are
 * static, so their builders and counters are reached from everywhere in the process. Tests that
 * provoke errors announce it by ExpectsErrors and then check which errors were logged.
 */
using Dravik.Services.AnalyticsUtility;
using Dravik.Services.EventBuilders;
using Dravik.Services.Outside;
using Dravik.Services.RemoteConfig;
using Xunit;

namespace Dravik.Tests.Services;

public sealed class EventBuilderTests
{
    static FirebaseTrackingService Analytics => FirebaseTrackingService.Instance;

    [Fact]
    public void A_builder_comes_back_from_its_pool_empty_however_its_send_went()
    {
        using var game = GameHost.Start(new());
        game.ExpectsErrors = true;
        // A generic event with a step but no key is refused, which gives the first of the two
        // expected errors.
        var first = Analytics.EventBuilder("built").SetIsGeneric(true).SetStep("s").AddGeneric("lost");
        first.Send();
        // After its send the builder belongs to the pool again, so using it once more throws.
        Assert.Throws<InvalidOperationException>(first.Send);
        // An exception in the callback doesn't reach the sender, and the event isn't reported.
        Analytics.EventBuilder("built").AddOnSend(() => throw new IOException()).Send();
        Analytics.EventBuilder().Send();
        var last = Analytics.EventBuilder("built").SetIsGeneric(true).SetKey("k").SetStep("s").AddParameter("dropped", 1.5).AddGeneric(7);
        last.Send();

        Assert.Same(first, last);
        // Neither the step nor the parameter of the refused event leaked into this one. Generic
        // events replace parameter names by position, so dropped becomes arg0. The index of 3
        // matches the three builders sent before.
        Assert.Equal(["built event_index=3 key=k step=s arg0=1.5 arg1=7"], game.Reports("built"));
        Assert.Collection(game.Errors, error => Assert.Contains("Step and Key", error), error => Assert.Contains("EventName was not set", error));
    }

    [Fact]
    public void An_event_goes_out_once_when_the_last_blocker_lets_go()
    {
        using var game = GameHost.Start(new());
        SdkTrackingEventBlocker[] blockers = [new(), new()];
        Analytics.Initialize(OutsideServices.Current.Analytics, blockers);
        Analytics.SetFirebaseUserProperty("held", "1").EventBuilder("held").Send();
        blockers[1].OnSdkInitializationFinished();
        // The same blocker reporting twice counts once; the other one still holds everything back.
        blockers[1].OnSdkInitializationFinished();
        Assert.DoesNotContain(game.Reports(), line => line.Contains("held"));

        blockers[0].OnSdkInitializationFinished();
        // A second initialisation must not send the held event again, and the numbering goes on
        // with 1.
        Analytics.Initialize(OutsideServices.Current.Analytics, []);
        Analytics.EventBuilder("held").Send();
        Assert.Equal(["user held=1", "held event_index=0", "held event_index=1"], game.Reports().Where(line => line.Contains("held")));
    }

    [Fact]
    public void The_other_services_get_all_that_was_filled_in()
    {
        using var game = GameHost.Start(new());
        AdjustTrackingService.Instance.EventBuilder("token").AddParameter("a", "1")
            .AddPartnerParameter("b", "2").SetRevenue(0.5, "USD").SetCallbackId("c").SetTransactionId("t").Send();
        FacebookTrackingService.Instance.EventBuilder("bought").SetValue(2.5f).AddParameter("count", 3).Send();

        // The services write their own fixed order, not that of the calls: the transaction stands
        // before the callback although it was set later.
        Assert.Equal(["[attribution] event a=1 partner.b=2 revenue.USD=0.5 transaction_id=t callback_id=c game=Dravik",
            "[social] bought sum=2.5 count=3"], game.Reports()[^2..]);
    }

    [Fact]
    public void Each_platform_writes_a_pack_in_its_own_way()
    {
        using var game = GameHost.Start(new());
        // The floats probe rounding to two places. 2.125 is exact in binary, a true tie, and goes
        // to the even 2.12; 1.005f lies just below its decimal value and becomes 1, written
        // without zeros.
        var pack = new AnalyticsPack().Float("tie", 2.125f).Float("below", 1.005f).Float("plain", 2.12f).Bool("won", true).Add(GameHost.Contexts.app.GetSessionAnalytics());
        // Both rounds send the same events, but the reports hold one of each, so just one of the
        // two services lets them out.
        foreach (var isLive in new[] { true, false })
        {
            var service = AnalyticsService.CreateUsual(isLive, version: 4);
            service.Send<IFirebaseAnalyticsPlatform>("packed", pack);
            service.Send<IAdjustAnalyticsPlatform>("token", pack);
        }

        // The same true is written as 1 here and as True in the attribution line.
        Assert.StartsWith("packed tie=2.12 below=1 plain=2.12 won=1 current_session_length=1 total_sessions=1", Assert.Single(game.Reports("packed")));
        Assert.StartsWith("[attribution] event tie=2.12 below=1 plain=2.12 won=True", Assert.Single(game.Reports("[attribution]")));
    }

    [Fact]
    public void A_reference_reads_the_configuration_as_it_stands()
    {
        using var game = GameHost.Start(new());
        game.ExpectsErrors = true;
        GameHost.Contexts.config.dravik.SetLeaderboardUiVariant = 3;
        // The argument 9 is the fallback; the comparison reads the 3 set above.
        Assert.Equal(3, new IntRcValueReference(9) { RcValueName = "Dravik_LeaderboardUiVariant" });
        Assert.Equal(9, new IntRcValueReference(9) { RcValueName = "Dravik_LeaderboardUiVariant", UseRcValue = false });
        // A number can't be read as a bool: the result is False, not the fallback true, and an
        // error is logged.
        Assert.Equal("False", new BoolRcValueReference(true) { RcValueName = "Dravik_LeaderboardUiVariant" }.ToString());
        Assert.StartsWith("Error fetching Rc Value: 'Dravik_LeaderboardUiVariant'. ", Assert.Single(game.Errors));
    }
}
