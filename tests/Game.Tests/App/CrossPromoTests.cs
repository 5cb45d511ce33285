/*
 * Drives the cross promotion popup and the tile of other games inside a running test game, with
 * configured creatives and a clock that is moved by hand. Promoting supplies the limits and
 * OpensInNextSession ends one session and begins the next, so a test can write its history as a
 * list of hours. The tile test puts a local server behind the click tracking. State is read back
 * through the contexts, the popup, the reports and the addresses the host was asked to open.
 */
using Dravik.App.CrossPromo;
using Dravik.App.Platform;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Input;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.App;

public class CrossPromoTests
{
    static Contexts Contexts => GameHost.Contexts;

    /// <summary>
    /// Two creatives are the smallest ring in which a turn shows another picture. The daily limit
    /// of 2 lies below the lifetime limit of 3, so a test can run into either one separately.
    /// </summary>
    static GameSetup Promoting(int afterDays) => new()
    {
        Config =
        {
            ["App.DaysToShowCrossPromoAfterInstall"] = afterDays, ["App.MaxDailyCrossPromoImpressions"] = 2, ["App.MaxLifetimeCrossPromoImpressions"] = 3,
            ["App.CrossPromoCreativesAndroid"] = new[]
            {
                new { BackgroundColor = "#FF0000", Foreground = "Bomb", StoreURL = "https://store.example/a" },
                new { BackgroundColor = "#0000FF", Foreground = "Gift", StoreURL = "https://store.example/b" },
            },
        },
    };

    /// <summary>
    /// The popup is closed first, so that a true result means it was opened anew. The clock moves
    /// while the game is minimised, and the popup then has one second to appear after the return.
    /// </summary>
    static bool OpensInNextSession(GameHost game, double hoursLater)
    {
        ModalService.CloseModal<CrossPromoPopup>();
        game.Frames(2);
        game.Host.Minimise(true);
        game.ShiftClock(TimeSpan.FromHours(hoursLater));
        game.Host.Minimise(false);
        game.Seconds(1);
        return ModalService.HasModal<CrossPromoPopup>();
    }

    [Fact]
    public void The_screen_keeps_its_limits_for_the_first_days_each_day_and_all_time()
    {
        // Three days are 72 hours. The stored date has a month 13 and comes with 9 daily
        // impressions, far over the limit of 2, yet the first permitted showing must still happen.
        using var game = GameHost.Start(Promoting(afterDays: 3) with { Stored = new() { ["Rovudez.CrossPromo.LastShown"] = "31.13.2025", ["Rovudez.CrossPromo.DailyImpressions"] = 9 } });
        // The pauses add up to 71, 73, 74, 75, 99 and 100 hours. At 71 the wait is not over, 73
        // and 74 use up the day, 75 is refused, 99 falls on a new day and is the third showing,
        // and 100 meets the lifetime limit. That leaves one impression for the day and three in
        // total.
        double[] pauses = [71, 2, 1, 1, 24, 1];
        Assert.Equal([false, true, true, false, true, false], pauses.Select(hours => OpensInNextSession(game, hours)));
        Assert.Equal((1, 3), (CrossPromoService.DailyImpressions, CrossPromoService.TotalImpressions));
    }

    [Fact]
    public void Pages_turn_in_a_ring_and_only_a_picture_that_was_seen_is_reported()
    {
        using var game = GameHost.Start(Promoting(afterDays: 1));
        Assert.True(OpensInNextSession(game, 25));
        var screen = GameHost.Find<CrossPromoPopup>()!;
        var first = screen.CurrentCreative;
        // Going back from the first creative must wrap to the other one, and the NextButton
        // further down returns to the first.
        game.Click("PreviousButton");
        game.Seconds(0.5);
        Assert.NotEqual(first, screen.CurrentCreative);
        Assert.Equal((screen.CurrentCreative.BackgroundColor, screen.CurrentCreative.Foreground), (screen.Background.Color, screen.Foreground.Sprite));

        // The trip to the store minimises the game, and this value is compared afterwards to prove
        // that coming back does not begin a new session.
        var session = Contexts.app.sessionStart.Value;
        game.Click("DownloadButton");
        game.Host.Minimise(true);
        game.Host.Minimise(false);
        game.Frames(2);
        Assert.Equal(screen.CurrentCreative.StoreURL, Assert.Single(game.Host.OpenedAddresses).AbsoluteUri);
        Assert.Equal(session, Contexts.app.sessionStart.Value);

        game.Click("NextButton");
        Assert.Equal(first, screen.CurrentCreative);
        game.Type("", Key.Escape);
        game.Seconds(1);
        Assert.False(Contexts.app.isShowingCrossPromo);
        // Two page turns and a visit to the store still leave exactly one impression report.
        Assert.Equal(["ad_impression ad_type=xpromo_mvp"], game.Reports("ad_impression"));
    }

    [Fact]
    public void The_tile_plays_the_other_games_in_turn_and_opens_the_store_also_when_counting_the_click_fails()
    {
        // The tracking server answers 500 to every request, so the store page has to open in spite
        // of the failed count.
        using var server = new TestServer(500);
        using var game = GameHost.Start(new()
        {
            Level = 4,
            Config =
            {
                ["Service.ClickTrackingUrl"] = server.Address, ["Service.StorePageUrl"] = "https://store.example/?id=",
                ["Service.XpromoEntries"] = new[] { "a", AppInfo.Identifier, "b" }
                    .Select(id => new { Name = id, GooglePlayAppId = id, AndroidTracker = "t#1", VideoClip = new { Blueprint = "NewContentPopupSkinItem", Length = 1 } }).ToArray(),
            },
        });
        // In the first session the tile is still fully transparent, so the titles are read only
        // after a restart.
        Assert.Equal(0, ShowTile().Group.Alpha);
        game.Restart();
        var tile = ShowTile();
        var shown = new List<string>();
        // A clip lasts 1 second and the step is 1.05, so each reading lands on the next clip. The
        // game's own identifier is among the three entries but must be skipped, which leaves "aba"
        // or "bab" depending on which entry begins.
        for (var i = 0; i < 3; i++, game.Seconds(1.05)) shown.Add(tile.Title.Text);
        Assert.Contains(string.Concat(shown), (string[])["aba", "bab"]);

        var name = tile.Title.Text;
        game.Click("Tile of games");
        // The request goes to a real local server, which answers in real time and not by the
        // game's clock.
        game.UntilInRealTime(() => game.Host.OpenedAddresses.Count > 0);
        Assert.Equal($"https://store.example/?id={name}", game.Host.OpenedAddresses[0].AbsoluteUri);
        // The "#" in the tracker "t#1" has to arrive escaped as %23, otherwise the rest would be
        // cut off as a fragment.
        Assert.StartsWith($"/t%231?campaign=xpromo&adgroup={AppInfo.Identifier}_{AppInfo.Version}&creative=3&", Assert.Single(server.Requests).Target);

        Contexts.app.areAdsDisabled = true;
        Assert.False(ShowTile().SceneObject.ActiveSelf);

        // Inactive children are included in the search because the tile is expected to be inactive
        // once ads are disabled, and the caller still has to find it.
        static XpromoView ShowTile() => new Blueprint("Tiles", () =>
        {
            var view = Build.View<Canvas>(out var canvas);
            canvas.Order = 99;
            view.XpromoTile().Named("Tile of games");
            return view;
        }).Instantiate().GetInChildren<XpromoView>(includeInactive: true)!;
    }
}
