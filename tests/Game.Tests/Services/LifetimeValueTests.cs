/*
 * Plays the game in a GameHost and checks three reports that depend on the player's worth and
 * consent: the prediction asked of a server after interstitials, the top-player report of the
 * first days, and the question about tracking. Start points the prediction URL at a local
 * TestServer and sets the region to JP, and Interstitial brings the ad counter to a chosen total
 * by showing an ad. App reads the static contexts of the running game, so a host must be started
 * before a test touches it.
 */
using System.Text.Json.Nodes;
using Dravik.Engine.Web;
using Dravik.Monetization.Ads;
using Dravik.Services.ConsentAlert;
using Dravik.Services.Outside;
using Dravik.Services.Privacy;
using Xunit;

using AppContext = Dravik.Ecs.AppContext;

namespace Dravik.Tests.Services;

public sealed class LifetimeValueTests
{
    static AppContext App => GameHost.Contexts.app;

    /// <summary>
    /// The two cases lie on either side of one day: after 23 hours the answer's 42 becomes a user
    /// property, after 25 hours the same answer is still reported but sets nothing.
    /// </summary>
    [Theory]
    [InlineData(23, true)]
    [InlineData(25, false)]
    public void Every_other_interstitial_asks_for_a_prediction(int hours, bool setsConversionValue)
    {
        // The answer names no model version, which is why the report expected below has an empty
        // model_version.
        using var server = new TestServer(200, """{ "predictedLtv": 1.5, "conversionValue": 42, "segment": "high" }""");
        using var game = Start(server);
        game.ShiftClock(TimeSpan.FromHours(hours));
        App.ReplaceLtv(0.25);
        Interstitial(game, 2);
        // A total of 2 sends no request and a total of 3 does, so the server ends up with a single
        // request whose inters is 3.
        Interstitial(game, 3);
        // The first report comes without a readable answer, as the nonsense test shows; the second
        // carries what the server said. The reply travels over a socket, hence the wait in real
        // time.
        game.UntilInRealTime(() => game.Reports("ltv_prediction").Length == 2);

        var request = Assert.Single(server.Requests);
        var body = JsonNode.Parse(request.Body)!.AsObject();
        Assert.Equal(("POST", "/v1", 24), (request.Method, request.Target, body.Count));
        // 0.25 has an exact binary form, so it can be compared without a tolerance even after
        // passing through a float and JSON.
        Assert.Equal((3, 1, 0.25, "JP", true), ((int)body["inters"]!, (int)body["sessions"]!, (double)body["userLtv"]!, (string?)body["country"], (bool)body["trackingLimited"]!));
        Assert.EndsWith("predicted_ltv=1.5 conversion_value=42 segment=high model_version= pre_att_user=False country_id=JP api_version=1", game.Reports("ltv_prediction")[1]);
        Assert.Equal(setsConversionValue, game.Reports().Contains("user conversion_value=42"));
    }

    [Fact]
    public void A_failing_server_is_asked_three_times()
    {
        using var server = new TestServer(500);
        using var game = Start(server);
        WebResponse? last = null;
        PrivacyService.Instance.SendLtvPredictionRequest(answer => last = answer);
        // Two clocks run here: the replies take real time, while half a second of game time is
        // added at each poll so that pauses measured by the game can pass too. The callback comes
        // once the attempts are used up, with Success false.
        game.UntilInRealTime(() =>
        {
            game.Seconds(0.5);
            return last != null;
        });
        Assert.Equal((false, 3), (last!.Success, server.Requests.Count));
    }

    /// <summary>
    /// The first answer isn't JSON at all. The second is valid JSON, but 1e99 is far beyond the
    /// largest float, about 3.4e38.
    /// </summary>
    [Theory]
    [InlineData("nonsense")]
    [InlineData("""{ "predictedLtv": 1e99 }""")]
    public void Nonsense_from_the_server_changes_nothing(string answer)
    {
        using var server = new TestServer(200, answer);
        using var game = Start(server);
        // An odd total is needed here, as an even one would send no request and the wait below
        // would never end well.
        Interstitial(game, 1);
        game.UntilInRealTime(() => game.LogLines.Any(line => line.Contains("can't be read")));
        Assert.Equal((1, 1), (server.Requests.Count, game.Reports("ltv_prediction").Length));
    }

    /// <summary>
    /// The cases mark both edges: a value of 2.0 is enough and 1.99 isn't, day 7 still counts and
    /// day 8 doesn't.
    /// </summary>
    [Theory]
    [InlineData(2.0, 0, 1)]
    [InlineData(1.99, 3, 0)]
    [InlineData(2.5, 7, 1)]
    [InlineData(2.5, 8, 0)]
    public void A_top_player_is_reported_once_within_the_first_days(double ltv, int day, int reports)
    {
        // An evening in America: in UTC it is the next day already.
        using var game = GameHost.Start(new() { Date = new(2026, 1, 1, 21, 0, 0), HoursFromUtc = -6 });
        // The start is 1 January at 21:00 locally, which is 03:00 on 2 January in UTC. Seven days
        // later it is 8 January locally but 9 January in UTC, so counting from one calendar to the
        // other would give 8 days and lose the report.
        game.ShiftClock(TimeSpan.FromDays(day));
        App.ReplaceLtv(ltv);
        game.Frames();
        Assert.Equal(reports, game.Reports("topuser_ltv_days").Length);

        // The number of reports must be the same after a restart, so neither a second report nor a
        // late first one may appear. The value itself comes back from storage as a float, hence
        // the cast: 1.99 as a double would not be equal.
        game.Restart();
        Assert.Equal(((float)ltv, reports), (App.ltv.Value, game.Reports("topuser_ltv_days").Length));
    }

    /// <summary>
    /// Allowing in the game's own popup leads on to the system's question, which Refusing denies,
    /// so the status is Denied. Denying, postponing or pressing Escape ends there with
    /// NotDetermined, as the system is never asked. Type 9 shows no popup of the game and goes
    /// straight to the system.
    /// </summary>
    [Theory]
    [InlineData(2, "AllowButton", "ca_pre_show ca_pre_ok ca_show ca_deny", TrackingAuthorizationStatus.Denied)]
    [InlineData(1, "DenyButton", "ca_pre_show ca_pre_cancel", TrackingAuthorizationStatus.NotDetermined)]
    [InlineData(1, "LaterButton", "ca_pre_show ca_pre_later", TrackingAuthorizationStatus.NotDetermined)]
    [InlineData(1, "Escape", "ca_pre_show ca_pre_later", TrackingAuthorizationStatus.NotDetermined)]
    [InlineData(9, "", "ca_show ca_deny", TrackingAuthorizationStatus.Denied)]
    public void The_question_about_tracking_is_answered_once_whichever_way_it_goes(int type, string button, string reports, TrackingAuthorizationStatus status)
    {
        using var game = GameHost.Start(new()
        {
            Config = { ["App.ConsentAlertShowPreConsent"] = true, ["App.ConsentAlertPopupType"] = type },
            Options = options => options with { Outside = local => local with { TrackingAuthorization = new Refusing() } },
        });
        // The answers are collected in a list rather than a variable, so that a callback that runs
        // twice fails the test as well as one that never runs.
        List<TrackingAuthorizationStatus> answers = [];
        App.SetShowConsentAlert(ConsentAlertTrackingEvents.Ad, answers.Add);
        game.Seconds(1);
        if (button == "Escape") game.Type("", Engine.Input.Key.Escape);
        else if (button != "") game.Click(button);
        game.Seconds(1);

        Assert.Equal([status], answers);
        Assert.Equal(reports.Split(' ').Select(name => $"{name} trigger=ad"), game.Reports("ca_"));
    }

    /// <summary>
    /// The URL is a plain string, so ${api_version} reaches the game as written and is filled in
    /// there; the request for /v1 shows the result.
    /// </summary>
    static GameHost Start(TestServer server) => GameHost.Start(new()
    {
        Config = { ["App.LtvPredictionUrlPattern"] = server.Address + "/v${api_version}", ["Service.AndroidInterstitialAdUnitId"] = "between" },
        Options = options => options with { Outside = local => local with { Region = new("JP") } },
    });

    /// <summary>
    /// Showing the ad adds one to the counter, so it is first set to one below the wanted total,
    /// whatever it was before. The extra second leaves time for what follows the count.
    /// </summary>
    static void Interstitial(GameHost game, int total)
    {
        App.ReplaceTotalInterstitials(total - 1);
        AdService.Instance.ForceShowInterstitial(new("test", "test"));
        game.Until(() => App.totalInterstitials.Value == total);
        game.Seconds(1);
    }

    /// <summary>
    /// Stands for a player who refuses in the system's dialog. The status stays NotDetermined until
    /// Request is called, which lets a test tell a refusal from a question never asked; it is set
    /// before the callback runs, so both agree.
    /// </summary>
    internal sealed class Refusing : TrackingAuthorization
    {
        TrackingAuthorizationStatus status = TrackingAuthorizationStatus.NotDetermined;

        public override TrackingAuthorizationStatus Status => status;

        public override void Request(Action<TrackingAuthorizationStatus> onStatus) => onStatus(status = TrackingAuthorizationStatus.Denied);
    }
}
