/*
 * Checks when a session begins and ends, how its length is counted and what a login is put down
 * to. Trip minimises and restores the window, which normally ends one session and starts the next;
 * the tests compare this with restarts, ads, purchases and promotions. The results are read from
 * the static contexts, the stored preferences and the reports.
 */
using Dravik.App.CrossPromo;
using Dravik.App.Notifications;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Monetization.Ads;
using Dravik.Monetization.Store;
using Dravik.Services.Messaging;
using Dravik.Services.Outside;
using Dravik.Util.Preferences;
using Dravik.Util.Tasks;
using Xunit;

namespace Dravik.Tests.Services;

public sealed class SessionTests
{
    [Fact]
    public void Each_start_is_a_session_with_a_login_and_an_end()
    {
        using var game = GameHost.Start(new());
        var first = Contexts.app.sessionStart.Value;
        // On the very first start there is no earlier session, which shows as DateTime.MinValue.
        Assert.Equal((true, DateTime.MinValue, false), (Contexts.app.isFirstSession, Contexts.app.lastSessionStart.Value, Contexts.app.preAttUser.Value));
        game.Seconds(5);

        // The hour passes between the two runs and must not count as play time; the totals below
        // stay under ten seconds.
        game.Restart(TimeSpan.FromHours(1));
        Assert.Equal((false, first), (Contexts.app.isFirstSession, Contexts.app.lastSessionStart.Value));
        game.Restart();

        Assert.Equal((3, false), (Contexts.app.totalSessions.Value, Contexts.app.preAttUser.Value));
        Assert.Equal(3, game.Reports("login method=icon_launch").Length);
        Assert.Equal(3, game.Reports("[social] activate_app").Length);
        // The first session lasts the 5 seconds above and about one more for the start, the second
        // just its start. The third is still running, so it has no end yet but is part of the
        // total length: 6 + 1 + 1 and some fractions.
        Assert.Equal(["session_end value=6", "session_end value=1"], game.Reports("session_end"));
        Assert.InRange(Contexts.app.totalSessionLengthFirstSession.Value, 6, 7);
        Assert.InRange(Contexts.app.totalSessionLength.Value, 8, 10);
    }

    /// <summary>
    /// Lengths are cut to whole seconds, so 59.9 gives 59. A clock set back by an hour gives 0 and
    /// not a negative length.
    /// </summary>
    [Theory]
    [InlineData(59.9, 59)]
    [InlineData(-3600, 0)]
    public void Minimising_ends_the_session_and_restoring_begins_one(double seconds, int reported)
    {
        using var game = GameHost.Start(new());
        var start = Contexts.app.sessionStart.Value;
        // Moves the date alone, without playing the time through, and then runs frames so that the
        // game notices.
        game.Host.Date.Date = start.AddSeconds(seconds);
        game.Frames();
        Trip(game);

        Assert.Equal([$"session_end value={reported}"], game.Reports("session_end"));
        Assert.Equal((2, start, false), (Contexts.app.totalSessions.Value, Contexts.app.lastSessionStart.Value, Contexts.app.isFirstSession));
        Assert.Equal(2, game.Reports("login").Length);
    }

    [Fact]
    public void A_trip_during_a_break_is_none_and_closing_while_minimised_ends_once()
    {
        using var game = GameHost.Start(new());
        // While the ad is showing, leaving the window belongs to the break, so no session ends.
        AdService.Instance.ShowRewardedVideo(new("test", "test", "test"));
        game.Seconds(1);
        Trip(game);
        Assert.Equal((0, 1), (game.Reports("session_end").Length, Contexts.app.totalSessions.Value));

        game.Until(() => !Contexts.app.isShowingAd);
        // Minimising after the ad ends the session, and the restart then closes a game whose
        // session is already over; a second end would count it twice.
        game.Host.Minimise(true);
        game.Restart();
        Assert.Single(game.Reports("session_end"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_trip_to_the_store_or_to_a_promoted_game_is_none(bool buys)
    {
        var creative = new { BackgroundColor = "#9478F0", Foreground = "Rocket", StoreURL = "" };
        using var game = GameHost.Start(new() { Config = { ["App.CrossPromoCreativesAndroid"] = new[] { creative } } });
        // The purchase isn't awaited, as the test has to go on while the store is open.
        if (buys) IapService.Instance.BuyProduct("Xmas Tokens Booster", "test").FireAndForget();
        else CrossPromoService.Open();
        game.Seconds(1.5);
        Trip(game);
        Assert.Equal((0, 1), (game.Reports("session_end").Length, Contexts.app.totalSessions.Value));
        // Escape leaves the store or the promotion. The same trip now counts, which shows that the
        // exception ends with the visit.
        game.Type("", Key.Escape);
        game.Seconds(1.5);
        Trip(game);
        Assert.Equal((1, 2), (game.Reports("session_end").Length, Contexts.app.totalSessions.Value));
    }

    [Fact]
    public void Play_time_grows_after_weeks_and_is_stored_every_two_minutes()
    {
        const string Key = "Rovudez.Session.TotalLength";
        // Near 1,000,000 neighbouring floats are 1/16 apart, so adding a frame of 1/60 second to
        // such a total would be rounded away and the play time would stand still. The stored date
        // has 22 digits, too many for a long, and is read as no earlier session.
        using var game = GameHost.Start(new() { Stored = { [Key] = 1_000_000f, ["Rovudez.Session.LastSession"] = "9999999999999999999999" } });
        game.Seconds(30);
        Assert.Equal((1_000_000f, DateTime.MinValue), (PlayerPrefs.GetFloat(Key), Contexts.app.lastSessionStart.Value));
        // 30 + 91 seconds pass the two-minute mark, so the stored total is now 120 higher, whereas
        // after 30 seconds it was untouched.
        game.Seconds(91);
        Assert.Equal(1_000_120, PlayerPrefs.GetFloat(Key), 0.5f);
    }

    [Fact]
    public void A_session_is_put_down_to_the_message_or_notification_that_brought_the_player()
    {
        using var game = GameHost.Start(new());
        game.Host.Minimise(true);
        // Delivered while the game is minimised, as when a player taps a message; it is picked up
        // on return. The second trip is a plain launch again, so a message counts for one session.
        OutsideServices.Current.Inbox.Deliver(new PushMessage(new Dictionary<string, string> { ["id"] = "m1" }));
        Trip(game);
        Trip(game);
        NotificationService.Instance.Manager.LastNotification = new() { Data = "ln_life" };
        Trip(game);

        Assert.Equal(["notification_open id=m1"], game.Reports("notification_open"));
        // Splitting at the first equals sign alone keeps the notification's own id=value part in
        // one piece.
        Assert.Equal(["icon_launch", "push_notification", "icon_launch", "local_notification notification_id=ln_life"],
            game.Reports("login").Select(line => line.Split('=', 2)[1]));
    }

    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>
    /// The short wait after restoring lets the new session and its login be reported before a test
    /// looks.
    /// </summary>
    static void Trip(GameHost game)
    {
        game.Host.Minimise(true);
        game.Host.Minimise(false);
        game.Seconds(0.3);
    }
}
