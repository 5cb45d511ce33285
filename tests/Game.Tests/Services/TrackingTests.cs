/*
 * Checks Tracking, which holds reports back until the player has decided about consent, and the
 * local log that reports are written to. The test class is itself the IAnalytics that Tracking
 * sends to: the interface methods at the end turn each call into a line in sent, which the tests
 * compare. The click test uses a bare TCP listener, to see whether a connection is made.
 */
using System.Net;
using System.Net.Sockets;
using Dravik.Services.Analytics;
using Dravik.Services.Outside;
using Xunit;

namespace Dravik.Tests.Services;

public sealed class TrackingTests : IAnalytics
{
    readonly List<string> sent = [];
    readonly Tracking tracking;

    /// <summary>
    /// xUnit creates a new instance for each test, so sent and the consent state start afresh.
    /// </summary>
    public TrackingTests() => tracking = new(this);

    [Fact]
    public void Reports_wait_for_consent_and_fail_one_by_one()
    {
        // The first action throws when it is finally run, and the one after it must still be sent.
        // The failed action uses up no event_index, so "start" gets 0.
        tracking.Track(_ => throw new InvalidOperationException("on purpose"), tracker => tracker.LogFirebaseEvent(2, "start", ("level", 5)));
        // The empty value makes SetUserProperty below throw, which must not keep skin from
        // arriving. Of the two values for skin only the later is sent, and properties go ahead of
        // the waiting events.
        tracking.SetFirebaseUserProperty("refused", "");
        tracking.SetFirebaseUserProperty("skin", "old");
        tracking.SetFirebaseUserProperty("skin", "new");
        Assert.Empty(sent);
        tracking.SetGdprConsent(true);
        // A null action is passed over, and with consent given the event goes out at once.
        tracking.Track(null, tracker => tracker.LogGenericFirebaseEvent(1, "end", "k", "s", "a"));
        Assert.Equal(["skin new", "start level=5 version=2 event_index=0", "end key=k step=s arg1=a version=1 event_index=1"], sent);
    }

    [Fact]
    public void A_refusal_drops_reports_but_not_user_properties()
    {
        tracking.Track(tracker => tracker.LogFirebaseEvent(1, "start"));
        tracking.SetFirebaseUserProperty("skin", "old");
        // Refusing sends the waiting properties and throws the waiting events away; later events
        // are dropped as well.
        tracking.SetGdprConsent(false);
        tracking.Track(tracker => tracker.LogFirebaseEvent(1, "end"));
        tracking.SetFirebaseUserProperty("skin", "new");
        Assert.Equal(["skin old", "skin new"], sent);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_click_is_counted_with_consent_only_and_the_game_goes_on_either_way(bool consent)
    {
        // Port 0 lets the system choose a free one.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var click = server.AcceptTcpClientAsync();
        var gone = new TaskCompletionSource();
        tracking.SetGdprConsent(consent);
        // The listener never answers, so with consent the game is still waiting when the call
        // returns. Without consent the callback has already run by then.
        tracking.TrackAndRun($"http://{server.LocalEndpoint}/click?id=1", gone.SetResult);
        Assert.Equal(consent, !gone.Task.IsCompleted);
        // Closing the connection makes the request fail, and the game must go on even so.
        if (consent) (await click).Dispose();
        await gone.Task;
        Assert.Equal(consent, click.IsCompleted);
    }

    [Fact]
    public void The_local_log_stays_small_and_keeps_the_latest()
    {
        var folder = GameHost.NewDataFolder();
        var analytics = new LocalAnalytics(new(folder));
        var text = new string('x', 1000);
        // Writes more than 400,000 characters, with a number that tells the latest event from the
        // older ones.
        for (var i = 0; i < 400; i++) analytics.LogEvent("event", [("number", i), ("text", text), ("share", 0.5f)]);
        analytics.Close();
        // The bound leaves room for two files, each of which may pass the limit by about one line
        // of some 1,000 characters.
        Assert.InRange(Directory.GetFiles(folder).Sum(file => new FileInfo(file).Length), ReportLog.Limit, 2 * (ReportLog.Limit + 2000));
        Assert.Contains("event number=399 ", File.ReadLines(Path.Combine(folder, ReportLog.FileName)).Last());
        Directory.Delete(folder, recursive: true);
    }

    void IAnalytics.LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters) =>
        sent.Add(name + string.Concat(parameters.Select(parameter => $" {parameter.Name}={parameter.Value}")));

    void IAnalytics.SetUserProperty(string name, string value)
    {
        // Lets a test provoke a failing service by sending an empty value.
        if (value.Length == 0) throw new ArgumentException("on purpose");
        sent.Add($"{name} {value}");
    }
}
