/*
 * Runs the notification service inside a simulated game and watches the banner through the scene.
 * `Schedule` sets delivery relative to the game's clock, `game.Seconds` lets time pass, and
 * `Shown` reads the title on screen. Several tests check just before and just after a moment, so
 * the seconds written here bracket the delays of the service and the banner. The service is a
 * singleton reached through `Service`, so a host has to be running before it is used.
 */
using Dravik.App.Notifications;
using Dravik.Engine.Ui;
using Dravik.Ui.Modals;
using Dravik.Util.Preferences;
using Dravik.Util.Time;
using Xunit;

namespace Dravik.Tests.App;

public class NotificationTests
{
    static NotificationService Service => NotificationService.Instance;

    /// <summary>
    /// Null means that no banner is in the scene, which is how the tests recognise silence.
    /// </summary>
    static string? Shown => GameHost.Find<NotificationBannerView>()?.Title.Text;

    static void Schedule(int? id, string title, double seconds)
    {
        // An id of null is allowed. Such notifications replace nothing, so two of them can wait
        // side by side.
        var notification = Service.CreateNotification("test");
        (notification.Id, notification.Title, notification.DeliveryTime) = (id, title, TimeService.Instance.Now.AddSeconds(seconds));
        Service.ScheduleNotification(notification);
    }

    [Fact]
    public void A_banner_comes_on_time_in_any_time_zone_and_costs_no_tap()
    {
        using var game = GameHost.Start(new() { Level = 4, HoursFromUtc = -7 }).Play();
        var delivered = new List<string>();
        Service.LocalNotificationDelivered += notification => delivered.Add(notification.Data);
        new NotificationsCheats().ScheduleNotification();
        // The cheat's notification must come between 4.8 and 5.8 seconds after it was scheduled,
        // despite the offset of seven hours from UTC.
        game.Seconds(4.8);
        Assert.Null(Shown);
        game.Seconds(1);
        Assert.Equal("Title", Shown);
        Assert.Equal(["ln_test_notification"], delivered);

        var banner = GameHost.Find<NotificationBannerView>()!;
        var point = banner.Title.Transform.Position;
        // A hit test at the title's own position must not find the banner or a child of it, so a
        // tap there reaches whatever lies below.
        Assert.Null(Interface.HitTest(new(point.X, point.Y))?.SceneObject.GetInParents<NotificationBannerView>());
        Assert.False(ModalService.HasAnyModalUi);
        game.Seconds(4);
        Assert.Null(Shown);
    }

    [Fact]
    public void An_id_replaces_cancels_and_dismisses_its_own_notification_only()
    {
        using var game = GameHost.Start(new());
        // The second notification with id 1 takes the place of this one. Without that, "replaced"
        // would show at 1 second and break the check at 1.5.
        Schedule(1, "replaced", 1);
        Schedule(1, "first", 2);
        Schedule(2, "cancelled", 1);
        Schedule(null, "second", 2);
        Schedule(null, "third", 2);
        Service.CancelNotification(2);
        Service.CancelNotification(77);
        game.Seconds(1.5);
        Assert.Null(Shown);
        game.Seconds(1);
        // At 2.5 seconds the three remaining notifications are already due. Cancelling touches
        // only what still waits for its time, so "first" stays and the other two follow.
        Service.CancelAllNotifications();
        game.Seconds(0.5);
        Assert.Equal("first", Shown);
        Service.DismissNotification(1);
        game.Seconds(0.5);
        Assert.Equal("second", Shown);
        game.Seconds(4);
        Assert.Equal("third", Shown);
    }

    [Fact]
    public void What_fell_due_while_the_player_was_away_never_shows_and_what_lies_ahead_survives()
    {
        using var game = GameHost.Start(new());
        Schedule(1, "while closed", 10);
        Schedule(2, "ahead", 30);
        Schedule(3, "while asleep", 600);
        // After 20 seconds away, id 1 is 10 seconds late and id 2 has 10 seconds to go, which fits
        // the limit of 12 below.
        game.Restart(after: TimeSpan.FromSeconds(20));
        Assert.Null(Shown);
        game.Until(() => Shown == "ahead", 12);

        var expired = new List<int?>();
        Service.LocalNotificationExpired += notification => expired.Add(notification.Id);
        game.ShiftClock(TimeSpan.FromHours(1));
        game.Seconds(5);
        // A null id fails the comparison `id <= 3`, so only notifications scheduled here are
        // counted.
        Assert.Equal([3], expired.Where(id => id <= 3));
        Assert.Null(Shown);
    }

    [Fact]
    public void A_long_one_stays_until_it_is_read()
    {
        using var game = GameHost.Start(new());
        // The 84 characters keep the banner up for more than 7.8 seconds, while the short title in
        // the first test is gone within about 5.
        Schedule(1, new('m', 84), 0);
        game.Seconds(7.8);
        Assert.NotNull(Shown);
        game.Seconds(0.7);
        Assert.Null(Shown);
    }

    [Fact]
    public void A_clock_that_is_set_back_hides_none()
    {
        using var game = GameHost.Start(new());
        game.ShiftClock(TimeSpan.FromHours(-1));
        game.Frames();
        Schedule(1, "soon", 2);
        game.Seconds(3);
        Assert.Equal("soon", Shown);
    }

    [Fact]
    public void The_permission_is_stored_and_reported_only_when_it_changes()
    {
        using var game = GameHost.Start(new());
        Assert.Equal(1, PlayerPrefs.GetInt("Rovudez.Notification.Permission"));
        game.Restart();
        Service.Manager.IsAllowed = false;
        // Returning from the background makes the game read the permission again. The restart
        // before it, with the permission unchanged, must add no report.
        game.Host.Minimise(true);
        game.Host.Minimise(false);
        game.Frames(3);
        Assert.Equal(0, PlayerPrefs.GetInt("Rovudez.Notification.Permission", -1));
        Assert.Equal(["notification_permission granted=True", "notification_permission granted=False"], game.Reports("notification_permission"));
    }
}
