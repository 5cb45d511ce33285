/*
 * Runs the game with its built-in rewarded break or with ScriptedAds as the mediation, and checks
 * when ads appear, what the player gets and what is reported. The Ask methods send a request
 * through AdService and write each callback into answers, so a test can see which answer came, in
 * what order and how often. With ScriptedAds the test plays the network: it reports events itself,
 * reads the recorded calls, and can make a call throw or a load fail. FinishLevel and
 * StartWithInterstitials serve the tests on interstitials between levels.
 */
using System.Text.RegularExpressions;
using Dravik.App.MainMenu;
using Dravik.App.Network;
using Dravik.Engine.Input;
using Dravik.Engine.Timing;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Monetization;
using Dravik.Monetization.Ads;
using Dravik.Monetization.Providers;
using Dravik.Monetization.Reports;
using Dravik.Ui.Canvases;
using Dravik.Ui.Loading;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;
using Xunit;

namespace Dravik.Tests.Monetization;

public class AdTests
{
    /// <summary>
    /// The three values come back in the reports as feature=test, ad_location=here and
    /// details=more.
    /// </summary>
    static readonly AdCallParameters reason = new("test", "here", "more");

    /// <summary>
    /// Holds "True" or "False" for a finished request and "none" where no video could be shown.
    /// xUnit makes a new instance for each test case, so it starts empty.
    /// </summary>
    readonly List<string> answers = [];

    static Dravik.Ecs.AppContext App => GameHost.Contexts.app;

    [Fact]
    public void As_shipped_thirty_levels_pass_without_an_ad_or_a_word_about_the_network()
    {
        using var game = GameHost.Start(new());
        // Taken away before the restart, so that the game also starts offline.
        game.Host.HasNetwork = false;
        game.Restart(after: TimeSpan.FromHours(1));
        for (var level = 0; level < 30; level++)
        {
            // Ten minutes a level rules out that the ads were only held back by a minimum time
            // between them.
            game.ShiftClock(TimeSpan.FromMinutes(10));
            FinishLevel(game);
            Assert.False(App.isAsyncLoading || App.isShowingAd || UiBanner.Current!.HasBanner || ModalService.HasModal<NoInternetPopupView>());
        }
        Assert.Equal((30, 0), (LevelService.CompletedLevels, App.skippedInterstitial.Value));
        Assert.Empty(game.Reports("ad_"));
    }

    [Theory]
    [InlineData("", "True", 1)]
    [InlineData("button", "False", 0)]
    [InlineData("key", "False", 0)]
    public void Who_sits_through_the_break_is_rewarded_once_and_loses_no_game_time(string givesUp, string answer, int total)
    {
        using var game = GameHost.Start(new()).Play();
        // Game time has to stand still during the break, so that a video costs the player nothing
        // in a timed level.
        var time = Clock.Time;
        AskForVideo();
        // The second request comes while the first is under way and is answered with "none",
        // without the popup about missing ads. Neither is answered inside the call itself.
        AskForVideo();
        Assert.Empty(answers);
        game.Seconds(2);
        Assert.Equal(["none"], answers);
        Assert.Null(GameHost.Find<NoAdsAvailablePopupView>());

        if (givesUp == "button") game.Click("GiveUpButton");
        if (givesUp == "key") game.Type("", Key.Escape);
        game.Until(() => answers.Count > 1);
        // Giving up with the key is allowed a whole second of game time, the other ways only 0.05.
        Assert.Equal(time, Clock.Time, tolerance: givesUp == "key" ? 1 : 0.05);
        // Waits for another whole break, so that a second reward from the same video would show
        // up.
        game.Seconds(RewardedBreakView.Duration);
        Assert.Equal(["none", answer], answers);
        Assert.False(App.isShowingAd || App.isAsyncLoading || ModalService.HasAnyModalUi || Clock.DeltaTime == 0);

        // The totals are read after a restart and must therefore have been stored. A break that
        // was given up counts nowhere.
        game.Restart();
        Assert.Equal((total, total, total), (App.totalRewardedVideos.Value, App.totalRewardedVideosFirstSession.Value, game.Reports("ad_complete").Length));
    }

    [Fact]
    public void A_video_can_be_asked_for_in_the_answer_to_another()
    {
        using var game = GameHost.Start(new());
        // The callback asks for the next video at once, so the first must have cleared its state
        // before it answers; otherwise the new request would be refused or wiped out. Only the
        // second video writes to answers.
        AdService.Instance.ShowRewardedVideo(reason, _ => AskForVideo());
        game.Seconds(RewardedBreakView.Duration + 2);
        Assert.True(App.isShowingAd && App.isAsyncLoading);
        game.Click("GiveUpButton");
        game.Seconds(1);
        Assert.Equal(["False"], answers);
        Assert.Null(GameHost.Find<AsyncLoadingView>());
    }

    [Fact]
    public void Without_videos_the_reward_comes_a_frame_later()
    {
        using var game = GameHost.Start(new());
        new AdsCheats().DisableAds();
        game.Restart();
        AskForVideo();
        AskForInterstitial();
        Assert.Empty(answers);
        game.Frames();
        // The video is rewarded though none was shown, the interstitial reports that it wasn't,
        // and neither counts in the totals. The answers come a frame later, so callers can rely on
        // never being called back inside their own call.
        Assert.Equal(["True", "False"], answers);
        Assert.Equal((true, 0), (App.areAdsDisabled, App.totalRewardedVideos.Value));
    }

    [Fact]
    public void Interstitials_spare_new_players_and_then_come_at_every_third_quick_level_end()
    {
        using var game = StartWithInterstitials(level: 4);
        // An hour is far more than the 300 seconds configured, so the first two level ends aren't
        // spared for lack of time.
        game.ShiftClock(TimeSpan.FromHours(1));
        // Select is lazy: the six levels, 4 to 9, are played when ToArray runs below. Enumerating
        // it a second time would play six more.
        var shown = Enumerable.Range(4, 6).Select(_ =>
        {
            FinishLevel(game);
            var isShown = GameHost.Find<RewardedBreakView>() != null;
            // While an interstitial is up the next level has to wait; without one it has already
            // begun.
            Assert.Equal(isShown, LevelService.IsOver);
            game.Until(() => !LevelService.IsOver);
            return isShown;
        });

        Assert.Equal([false, false, true, false, false, true], shown.ToArray());
        Assert.Equal((2, 2), (App.totalInterstitials.Value, App.totalInterstitialsFirstSession.Value));
    }

    [Fact]
    public void The_time_without_interstitials_is_longer_at_first_and_a_video_begins_it_anew()
    {
        using var game = StartWithInterstitials(level: 9);
        // The first session is free of interstitials for 300 seconds: 200 are too few, and another
        // 110 make 310.
        Assert.Equal([false, true], [ShowsAfter(200), ShowsAfter(110)]);

        game.ShiftClock(TimeSpan.FromHours(1));
        AskForVideo();
        game.Seconds(RewardedBreakView.Duration + 1);
        // An hour had passed, so without the video this request would have shown an ad. The video
        // began the wait anew, and ten seconds are too few.
        Assert.False(ShowsAfter(10));

        AdService.Instance.ForceShowInterstitial(reason);
        game.Seconds(RewardedBreakView.InterstitialDuration + 1);
        // Two were shown, one by waiting and one by force, and one was skipped, the request after
        // ten seconds.
        Assert.Equal((2, 1), (App.totalInterstitials.Value, App.skippedInterstitial.Value));

        game.Restart(after: TimeSpan.FromDays(1));
        // Later sessions use the 120 seconds: 100 are too few, 120 suffice. The last ad is a day
        // old by then, so the wait also begins anew with the session.
        Assert.Equal([false, true], [ShowsAfter(100), ShowsAfter(20)]);

        // Moves the clock, asks for an interstitial and waits for its answer. The seconds add up
        // over calls as long as none is shown, and a shown one starts the count again.
        bool ShowsAfter(int seconds)
        {
            answers.Clear();
            game.ShiftClock(TimeSpan.FromSeconds(seconds));
            game.Frames();
            AskForInterstitial();
            game.Until(() => answers.Count > 0);
            return answers is ["True"];
        }
    }

    [Fact]
    public void A_network_without_ads_is_asked_again_after_growing_pauses()
    {
        var ads = new ScriptedAds { FailsToLoad = true };
        using var game = GameHost.Start(new() { Options = ads.Install });
        AskForVideo();
        game.Await(nameof(NoticeView.OkButton));
        Assert.NotNull(GameHost.Find<NoAdsAvailablePopupView>());
        game.Click(nameof(NoticeView.OkButton));

        // A further failure reported while a retry is pending may not add a retry or lengthen the
        // pause; the list of pauses below would show either.
        ads.Report(ScriptedAds.Video, AdEventKind.LoadFailed);
        game.Until(() => ads.VideoLoads.Count == 5, seconds: 60);
        game.Frames(2);
        ads.FailsToLoad = false;
        game.Until(() => App.isRewardedVideoAvailable, seconds: 31);
        // Six loads give five pauses. They double from 4 seconds and stop at 30, where the next
        // doubling would make 32.
        Assert.Equal([4, 8, 16, 30, 30], ads.VideoLoads.Zip(ads.VideoLoads.Skip(1), (before, after) => (int)Math.Round(after - before)));
        Assert.EndsWith("ad_network_error_code=204 ad_network_error_message=none ad_start_ts=0 ad_seconds=0 details=", game.Reports("ad_fail")[0]);

        AskForVideo();
        game.Seconds(1);
        // The failed load belongs to the next video, so it may not end the one on screen, even 20
        // seconds later.
        ads.Report(ScriptedAds.Video, AdEventKind.Displayed, AdEventKind.LoadFailed);
        game.Seconds(20);
        // Events may come from another thread, and Hidden may come twice; the player still gets
        // one answer.
        game.Await(Task.Run(() =>
        {
            ads.Report(ScriptedAds.Video, AdEventKind.ReceivedReward, AdEventKind.Hidden, AdEventKind.Hidden);
            return true;
        }));
        game.Seconds(1);
        Assert.Equal(["none", "True"], answers);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_video_that_fails_or_never_appears_lets_the_player_go_on(bool isSilent)
    {
        var ads = new ScriptedAds();
        using var game = GameHost.Start(new() { Options = ads.Install });
        game.Await(nameof(MainMenuView.PlayButton));
        // A popup that already stands must survive the failure: the OK button closes the one about
        // missing ads on top of it and leaves this one.
        GameHost.Contexts.game.CreateModalPopup(NoInternetPopupView.Asset);
        AskForVideo();
        // In the silent case no event ever comes, and the game has to give up waiting by itself
        // within these seconds.
        game.Seconds(isSilent ? 11 : 1);
        if (!isSilent) ads.Report(ScriptedAds.Video, AdEventKind.DisplayFailed);
        game.Seconds(1);

        Assert.Equal(["none"], answers);
        Assert.False(App.isAsyncLoading || App.isShowingAd || Clock.DeltaTime == 0);
        game.Click(nameof(NoticeView.OkButton));
        Assert.Equal((false, true), (ModalService.HasModal<NoAdsAvailablePopupView>(), ModalService.HasModal<NoInternetPopupView>()));
    }

    [Theory]
    [InlineData(nameof(ScriptedAds.IsReady))]
    [InlineData(nameof(ScriptedAds.Show))]
    [InlineData(nameof(ScriptedAds.Load))]
    [InlineData(nameof(ScriptedAds.CountryCode))]
    public void A_mediation_that_throws_costs_no_more_than_one_video(string call)
    {
        var ads = new ScriptedAds();
        using var game = GameHost.Start(new() { Options = ads.Install, ExpectsErrors = true });
        // Set only after the start, so that the failure hits the first video and not the setup.
        ads.BreaksAt = call;
        AskForVideo();
        game.Seconds(1);
        ads.Report(ScriptedAds.Video, AdEventKind.ReceivedReward, AdEventKind.Hidden);
        game.Seconds(1);
        // Which answer comes depends on the call that throws; there must be exactly one, and no
        // loading view may stay behind.
        Assert.Single(answers);
        Assert.False(App.isAsyncLoading || App.isShowingAd);

        ads.BreaksAt = null;
        // Longer than the first pause of 4 seconds before a load is tried again, so a video can be
        // ready.
        game.Seconds(5);
        AskForVideo();
        game.Seconds(1);
        ads.Report(ScriptedAds.Video, AdEventKind.ReceivedReward, AdEventKind.Hidden);
        game.Seconds(1);
        Assert.Equal("True", answers[1]);
    }

    [Fact]
    public void A_banner_that_cant_be_made_takes_no_videos_along_and_is_tried_again()
    {
        var ads = new ScriptedAds { BreaksAt = nameof(ScriptedAds.CreateBanner) };
        using var game = GameHost.Start(new() { Options = ads.Install, Config = { ["Service.AndroidBannerAdUnitId"] = "strip" }, ExpectsErrors = true });
        // The banner failed during the start, yet the videos were still set up. ShowBanner then
        // tries again and succeeds.
        Assert.True(App.isRewardedVideoAvailable);
        ads.BreaksAt = null;
        AdService.Instance.ShowBanner();
        Assert.Single(ads.Calls, "create BottomCenter");
    }

    [Fact]
    public void The_game_starts_without_a_slow_mediation_and_gets_its_ads_later()
    {
        // The mediation's start hangs on this task, which is still open when GameHost.Start
        // returns.
        var start = new TaskCompletionSource();
        var ads = new ScriptedAds { Start = start.Task };
        using var game = GameHost.Start(new() { Options = ads.Install, Config = { ["Service.AndroidInterstitialAdUnitId"] = "between" }, Stored = { ["Rovudez.Ads.AreAdsDisabled"] = 1 } });
        App.isUserAffectedByCcpa = true;
        start.SetResult();
        game.Frames(3);

        // The interstitial unit is configured but isn't loaded, because the store says that ads
        // are disabled; videos are loaded all the same.
        Assert.Equal(["start", $"user {AdService.Instance.AdvertisingId}", "load practice"], ads.Calls);
        // Being affected by the CCPA doesn't by itself set DoNotSell.
        Assert.Equal(new(IsAgeRestrictedUser: false, HasUserConsent: true, DoNotSell: false), ads.Consent);
    }

    [Fact]
    public void Bids_are_attached_before_the_mediation_loads_again()
    {
        var ads = new ScriptedAds();
        using var game = GameHost.Start(new() { Options = ads.Install, Config = { ["Bidding.IsAmazonAdsEnabled"] = true, ["Service.AndroidBannerAdUnitId"] = "strip" } });
        Assert.Equal(["bidding", "start", "create BottomCenter"], ads.Calls.Take(3));
        // One bid for the banner and one for the video, told apart by their sizes.
        Assert.Equal([(320, 50), (320, 480)], ads.Bids.Select(bid => (bid.Request.Width, bid.Request.Height)));

        ads.Calls.Clear();
        ads.Bids[0].Answer(new(true, "high"));
        ads.Bids[1].Answer(new(false, "none"));
        ads.Report(ScriptedAds.Video, AdEventKind.Hidden);
        ads.Bids[2].Answer(new(true, "low"));
        ads.Report(ScriptedAds.Video, AdEventKind.Hidden);
        // A bid's response or error must stand before the create or load that follows it, since
        // the mediation can use a bid only if it has it by then. A failed bid still leads to a
        // load.
        Assert.Equal(
            "amazon_ad_response strip high, create BottomCenter, amazon_ad_error practice none, load practice, load practice, "
            + "amazon_ad_response practice low, load practice, load practice, load practice", string.Join(", ", ads.Calls));

        AdService.Instance.DestroyBanner();
        AdService.Instance.ShowBanner();
        // Destroying the banner cancels its own bid, the first one, and no other.
        Assert.Equal([true, false, false, false], ads.Bids.Select(bid => bid.Cancellation.IsCancellationRequested));
    }

    [Fact]
    public void An_interstitial_is_reported_from_its_show_to_its_end_under_one_funnel()
    {
        var ads = new ScriptedAds();
        using var game = GameHost.Start(new()
        {
            Options = ads.Install,
            Config = { ["Service.AndroidInterstitialAdUnitId"] = "between" },
            Stored = { ["Rovudez.Ads.TotalInterstitials"] = 9 },
        });
        game.ShiftClock(TimeSpan.FromHours(1));
        AdService.Instance.ForceShowInterstitial(reason);
        game.Seconds(1);
        ads.Report(ScriptedAds.Interstitial, AdEventKind.Displayed, AdEventKind.Clicked, AdEventKind.RevenuePaid, AdEventKind.Hidden);

        const string Free = "ad_free_seconds=0 ad_free_skips=5 trigger=seconds", Place = "feature=test ad_location=here", Source = "country=NO network=net adUnitId=between";
        var reports = game.Reports("ad_");
        // The funnel id is made anew for each ad, so it is taken from the first report and then
        // expected in the show, click, revenue and complete reports. Start and seconds are read
        // from the click in the same way.
        var funnel = Regex.Match(reports[0], @"ad_funnel=\w{16}").Value;
        var (start, seconds) = (Regex.Match(reports[1], @"ad_start_ts=\d{10}").Value, Regex.Match(reports[1], @"ad_seconds=0\.\d\d?").Value);
        Assert.Equal(
        [
            $"ad_show ad_type=interstitial {Place} {funnel} {Source} {Free}",
            $"ad_clicked ad_type=interstitial {funnel} {Place} {start} {seconds} network=net {Free}",
            $"ad_revenue_paid ad_type=interstitial {Place} {funnel} revenue=0.25 {Source} creative_id=art {start} {seconds} {Free}",
            "ad_impression ad_format=interstitial ad_platform=scripted currency=USD ad_source=net ad_unit_name=between value=0.25",
            $"ad_complete ad_type=interstitial {funnel} {Place} {start} details=more {Source} {Free}",
        ], reports);
        // The store began with 9 interstitials, so this one is the tenth and sets off the
        // milestone.
        Assert.Equal(["[social] fb_mobile_level_achieved fb_level=10_inters"], game.Reports("[social] fb_"));
        Assert.Equal((10, 0.25), (App.totalInterstitials.Value, App.ltv.Value));
    }

    [Fact]
    public void A_video_and_a_banner_are_reported_each_in_its_own_form()
    {
        var ads = new ScriptedAds();
        using var game = GameHost.Start(new() { Options = ads.Install, Config = { ["Service.AndroidBannerAdUnitId"] = "strip" } });
        AskForVideo();
        game.Seconds(1);
        ads.Report(ScriptedAds.Video, AdEventKind.Displayed, AdEventKind.Clicked, AdEventKind.RevenuePaid, AdEventKind.ReceivedReward, AdEventKind.Hidden);
        ads.Report(ScriptedAds.Banner, AdEventKind.Clicked, AdEventKind.RevenuePaid);

        const string Place = "feature=test ad_location=here details=more", Times = "ad_start_ts ad_seconds", Free = "ad_free_seconds ad_free_skips=5 trigger=";
        const string Source = "country=NO network=net adUnitId=", Impression = "ad_platform=scripted currency=USD ad_source=net ad_unit_name=";
        // Values that change from run to run are cut down to their key, so ad_funnel=x becomes
        // ad_funnel. What is left fixes which fields each report has and in which order. The
        // banner has neither a show nor a complete report.
        Assert.Equal(
        [
            $"ad_show ad_type=rewarded ad_funnel {Place} {Free}",
            $"ad_clicked ad_type=rewarded ad_funnel {Place} {Times} network=net {Free}",
            $"ad_revenue_paid ad_type=rewarded ad_funnel {Place} revenue=0.25 {Source}practice creative_id=art {Times} {Free}",
            $"ad_impression ad_format=rewarded {Impression}practice value=0.25",
            $"ad_complete ad_type=rewarded ad_funnel {Place} {Source}practice {Times} {Free}",
            $"ad_clicked ad_type=banner ad_funnel feature= ad_location=BottomCenter {Times} network=net {Free}",
            $"ad_revenue_paid ad_type=banner revenue=0.25 {Source}strip creative_id=art ad_start_ts ad_funnel ad_seconds {Free}",
            $"ad_impression ad_format=banner {Impression}strip value=0.25",
        ], game.Reports("ad_").Select(report => Regex.Replace(report, @"(ad_funnel|_ts|_seconds)=[\w.]+", "$1")));
        Assert.Equal(["[social] AdClick sum=0.1 ad_type=rewarded_video fb_content_type=here fb_description=test ad_funnel details=more"],
            game.Reports("[social] AdClick").Select(report => Regex.Replace(report, @"(ad_funnel)=\w{16}", "$1")));
        // The video and the banner each paid 0.25.
        Assert.Equal(0.5, App.ltv.Value);
    }

    [Theory]
    [InlineData(AdFormat.Interstitial, "ad_show ad_clicked ad_complete ad_fail ad_revenue_paid ad_impression")]
    [InlineData(AdFormat.Rewarded, "ad_show ad_clicked ad_complete ad_fail ad_revenue_paid ad_impression")]
    [InlineData(AdFormat.Banner, "ad_clicked ad_revenue_paid ad_impression")]
    public void Each_event_names_only_what_an_ad_has(AdFormat format, string events)
    {
        using var game = GameHost.Start(new());
        var ad = new AdFacts(new(new(format, "unit"), AdEventKind.Displayed), reason, Funnel: "", Country: "", Platform: "", StartTime: null);
        // The facts have empty texts and no start time, so this also checks that parameters can be
        // read from an ad that never started.
        foreach (var name in events.Split(' ')) Assert.NotEmpty(ad.Read(AdsTrackingEvents.ParametersOf(name, format)));
    }

    [Fact]
    public void In_the_editor_every_ad_is_a_second_s_wait_that_pays_a_little()
    {
        using var game = GameHost.Start(new() { Options = options => options with { Outside = local => local with { Platform = new(true, true, false) } } });
        AskForVideo();
        game.Seconds(1.5);
        AdService.Instance.ForceShowInterstitial(reason);
        game.Seconds(1.5);

        // Only the video has a callback here; the forced interstitial shows in the reports and in
        // the revenue, where both together make 0.11.
        Assert.Equal(["True"], answers);
        Assert.Equal(0.11, App.aggregatedAdRevenue.TikTok, precision: 5);
        Assert.Equal(2, game.Reports("ad_show").Length);
    }

    [Theory]
    [InlineData("Bottom", 75)]
    [InlineData("Top", 1920 - 75)]
    public void The_banner_stands_at_its_edge_and_the_views_leave_it_room(string position, float middle)
    {
        using var game = GameHost.Start(new() { Config = { ["Service.AndroidBannerAdUnitId"] = "strip", ["Service.BannerPosition"] = position } }).Play();
        var content = GameHost.Contexts.game.gameCanvasEntity!.view.Value.sceneObject.Rect;
        var toScreen = 1920f / Dravik.Engine.Scene.Screen.Height;

        Assert.Equal(middle, UiBanner.Current!.Strip.Transform.Position.Y * toScreen, tolerance: 1);
        // On a height of 1920 the strip takes 150, so the content is 1770 high and its middle lies
        // 885 from its edges. With the 75 from the strip's middle to its inner edge that makes
        // 960, whether the strip is above or below.
        Assert.Equal((1920 - 150) / 2f + 75, MathF.Abs(content.Position.Y * toScreen - middle), tolerance: 1);
    }

    [Theory]
    [InlineData("AllowButton", 1)]
    [InlineData("LaterButton", 2)]
    public void Where_tracking_is_undecided_the_question_comes_before_the_video(string button, int questions)
    {
        using var game = GameHost.Start(new()
        {
            Config = { ["App.ConsentAlertShowBeforeAd"] = true, ["App.ConsentAlertShowPreConsent"] = true, ["Service.AndroidRewardedAdUnitId"] = "" },
            Options = options => options with
            {
                Outside = local => local with { Platform = new(false, false, isIos: true), TrackingAuthorization = new Services.LifetimeValueTests.Refusing() },
            },
        });
        for (var video = 0; video < 2; video++)
        {
            AskForVideo();
            game.Seconds(1);
            // Allowing settles the matter, so the second video comes without a question. Putting
            // it off brings the question back before the second video. In both cases the video
            // follows the click and is rewarded.
            Assert.Equal(video >= questions, App.isShowingAd);
            if (video < questions) game.Click(button);
            game.Seconds(RewardedBreakView.Duration + 2);
        }

        Assert.Equal(["True", "True"], answers);
        Assert.Equal(questions, game.Reports("ca_pre_show trigger=ad").Length);
    }

    static GameHost StartWithInterstitials(int level) => GameHost.Start(new()
    {
        Level = level,
        Config = { ["Service.AndroidInterstitialAdUnitId"] = "between", ["App.FirstAdFreeSeconds"] = 300, ["App.AdFreeSeconds"] = 120, ["App.AdFreeSkips"] = 2 },
    });

    /// <summary>
    /// Ends with either an interstitial on screen or the next level begun, so the caller has to
    /// look which.
    /// </summary>
    static void FinishLevel(GameHost game)
    {
        game.Play();
        game.TakeOut();
        game.Await("ContinueButton");
        // The condition does the work itself: each pass presses a button and lets a second go by.
        // If the popup offers a skin, that is turned down first, since the level can't be left
        // before. The alpha is checked because the button can be found while it is still
        // invisible.
        game.Until(() =>
        {
            game.Click(GameHost.Find("LoseSkinButton") is { } skin && skin.GetInParents<CanvasGroup>()!.Alpha > 0 ? skin.Name : "ContinueButton");
            game.Seconds(1);
            return App.isShowingAd || !LevelService.IsOver;
        }, seconds: 0.2);
    }

    /// <summary>
    /// A video has two ways to answer, the reward callback and the one for no video; an
    /// interstitial reports both outcomes through one.
    /// </summary>
    void AskForVideo() => AdService.Instance.ShowRewardedVideo(reason, isRewarded => answers.Add($"{isRewarded}"), () => answers.Add("none"));

    void AskForInterstitial() => AdService.Instance.ShowInterstitial(reason, result => answers.Add($"{result.Success}"));
}
