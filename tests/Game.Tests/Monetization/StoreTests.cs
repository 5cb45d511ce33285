/*
 * Follows purchases through the running game, from the button or a direct call to the grant, the
 * popups, the reports and the confirmation to the store. Some tests use the game's built-in
 * practice store and click through its dialog; others install the scripted store and report
 * outcomes through its listener. Between steps they advance frames, restart or kill the game,
 * because a purchase must be granted once and must not get lost. Buy starts a purchase without
 * waiting for it, and Results reads back how the purchases ended.
 */
using System.Text.RegularExpressions;
using Dravik.App.Network;
using Dravik.Engine.Input;
using Dravik.Monetization.Ads;
using Dravik.Monetization.Store;
using Dravik.Ui.Canvases;
using Dravik.Ui.Loading;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Util.Tasks;
using Xunit;

namespace Dravik.Tests.Monetization;

public class StoreTests
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so no calls carry over from
    /// one case to the next.
    /// </summary>
    readonly ScriptedStore store = new();

    static Dravik.Ecs.AppContext App => GameHost.Contexts.app;

    /// <summary>
    /// Builds a new setup on each access, so a test may change its Config without affecting the
    /// others.
    /// </summary>
    static GameSetup Selling => new()
    {
        Level = 9,
        Config =
        {
            ["IAP.EnableGameIAP"] = true, ["App.ScriptableProducts"] = ScriptedStore.Listed,
            ["Service.AndroidBannerAdUnitId"] = "strip", ["Service.AndroidInterstitialAdUnitId"] = "between",
        },
    };

    [Fact]
    public void What_the_store_does_not_list_has_no_button()
    {
        // Purchases are switched on here but no product is configured, and that alone must keep
        // the button away.
        using var game = GameHost.Start(new() { Config = { ["IAP.EnableGameIAP"] = true } });
        Assert.Null(GameHost.Find("NoAdsButton"));
    }

    [Fact]
    public void Removing_the_ads_takes_banner_button_and_interstitials_for_good_and_leaves_the_videos()
    {
        using var game = GameHost.Start(Selling);
        List<bool> outcomes = [];
        IapService.Instance.PurchaseCompleted += (_, outcome) => outcomes.Add(outcome.Success);
        Assert.True(UiBanner.Current!.HasBanner);
        Assert.Equal("Free", IapService.Instance.GetProductPrice(ScriptedStore.NoAds.Id));

        game.Click("NoAdsButton");
        // The click has already started a purchase. This second one must be ignored: only one
        // failure is recorded for the two.
        Buy();
        game.Await("CancelButton");
        // Escape has to count as cancelling in the store's dialog.
        game.Type("", Key.Escape);
        game.Await("OkButton");
        Assert.NotNull(GameHost.Find<IapFailedView>());
        game.Click("OkButton");
        game.Seconds(1);
        // After a cancelled purchase no popup, purchase flag or loading state may remain, or the
        // next attempt would be blocked.
        Assert.False(ModalService.HasModal<ModalUiPopup>() || App.isPurchasing || App.isAsyncLoading || App.areAdsDisabled);

        game.Click("NoAdsButton");
        game.Await("GetButton");
        game.Click("GetButton");
        game.Await("OkButton");
        Assert.Equal("There will be no more ads between levels.", GameHost.Find<IapSuccessView>()!.MessageLabel.Text);
        Assert.Equal([false, true], outcomes);
        Assert.Equal(["user_cancelled", "success"], Results(game));

        // The first round checks the running game and the second the state loaded after a restart.
        for (var run = 0; run < 2; run++)
        {
            AdService.Instance.ForceShowInterstitial(AdCallParameters.None);
            Assert.False(App.isShowingAd || UiBanner.Current!.HasBanner || GameHost.Find("NoAdsButton") != null);
            game.Restart();
        }
        // Rewarded videos are chosen by the player, so they must still play and count after the
        // ads are removed.
        AdService.Instance.ShowRewardedVideo(AdCallParameters.None);
        game.Seconds(RewardedBreakView.Duration + 1);
        Assert.Equal(1, App.totalRewardedVideos.Value);
    }

    /// <summary>
    /// The number of frames between paying and the kill moves the kill across the steps of the
    /// grant, so that it falls both before and after it.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_purchase_is_granted_once_however_soon_after_it_the_game_is_killed(int frames)
    {
        using var game = GameHost.Start(Selling);
        Buy();
        game.Await("GetButton");
        game.Click("GetButton");
        game.Frames(frames);
        var wasGranted = App.areAdsDisabled;
        // With 0 frames the kill must come before the grant, otherwise no case would cover a paid
        // purchase that was not yet granted.
        Assert.False(wasGranted && frames == 0);

        game.Kill();
        // The ads are gone after the next start in either case. The success popup appears there
        // only if the grant had not happened before the kill.
        Assert.Equal((true, !wasGranted), (App.areAdsDisabled, ModalService.HasModal<IapSuccessView>()));
        game.Kill();
        // A second kill shows that the purchase is finished: it is not delivered and announced
        // again.
        Assert.False(ModalService.HasModal<IapSuccessView>());
        // Exactly one result is reported over all three runs: "success" if granted before the
        // kill, "restore_purchase" if granted by the next start.
        Assert.Equal([wasGranted ? "success" : "restore_purchase"], Results(game));
    }

    [Fact]
    public void A_run_on_a_copy_of_the_progress_leaves_its_purchases_to_the_next_start()
    {
        using var game = GameHost.Start(Selling with { Options = options => store.Install(options) with { IsOnCopy = true } });
        store.Listener.ProcessPurchase(ScriptedStore.NoAds with { TransactionId = "1" });
        game.Frames(3);
        Assert.True(App.areAdsDisabled);
        // The grant only reaches the copy of the progress. Confirming would make the store forget
        // the purchase, and the real progress would never receive it, so no confirm may appear
        // here.
        Assert.Equal(["start with 1"], store.Calls);
    }

    [Fact]
    public void A_purchase_is_confirmed_after_its_grant_and_one_that_nobody_knows_stays_pending()
    {
        using var game = GameHost.Start(Selling with { Options = store.Install });
        // Nothing can be granted for an unknown id, so it must not be confirmed either:
        // transaction 1 never shows up in the calls.
        store.Listener.ProcessPurchase(ScriptedStore.NoAds with { Id = "unknown", TransactionId = "1" });
        store.Listener.ProcessPurchase(ScriptedStore.NoAds with { Id = "old", TransactionId = "2" });
        game.Frames();
        Assert.True(App.areAdsDisabled);
        // The grant comes one frame before the confirmation. In the opposite order, a game killed
        // in between would lose a purchase that was paid for.
        Assert.Equal(["start with 1"], store.Calls);
        game.Frames();
        Assert.Equal(["start with 1", "confirm 2"], store.Calls);
    }

    [Fact]
    public void Offline_the_start_says_nothing_and_a_purchase_says_why_it_fails()
    {
        using var server = new TestServer(500);
        var setup = Selling with { Options = store.Install };
        setup.Config["App.ReachabilityHost"] = server.Address;
        using var game = GameHost.Start(setup);
        // Waits for the check to finish, so that the game knows it is offline before the silence
        // of the start is judged.
        game.Await(ReachabilityService.Instance.IsOnline());
        game.Seconds(1);
        Assert.False(ModalService.HasModal<ModalUiPopup>() || App.isAsyncLoading);

        Buy();
        // Being offline is found out over a real connection, so this waits in real time and not in
        // game time.
        game.UntilInRealTime(() => ModalService.HasModal<IapFailedView>());
        Assert.True(ModalService.HasModal<NoInternetPopupView>());
        // An attempt that never got as far as the store is not reported as a purchase.
        Assert.Empty(game.Reports("purchase"));
    }

    [Fact]
    public void A_silent_store_is_given_up_and_started_again_by_the_next_purchase()
    {
        store.IsSilent = true;
        using var game = GameHost.Start(Selling with { Options = store.Install });
        // The test holds the overlay as well. When the purchase gives up it may release only its
        // own hold, so loading must still be active afterwards.
        LoadingOverlay.Hold(this);
        Buy();
        game.Until(() => ModalService.HasModal<IapFailedView>(), seconds: 11);
        Assert.True(App.isAsyncLoading);

        store.IsSilent = false;
        Buy();
        game.Frames(5);
        // The first start is the one at launch, on which the first purchase waited in vain. The
        // second comes from the next purchase, the only one to reach "buy".
        Assert.Equal(["start with 1", "start with 1", "buy"], store.Calls);
        // The net price is about 0.35, which is 0.5 less 30 percent. The failed first attempt has
        // left no purchase_start, so there is a single line.
        Assert.Matches(@"^purchase_start item_id=removeads price=0.5 location=test currency=EUR price=0.5 funnel_id=\w{16} price_net=0.3\d+ price_usd_net=0$", game.Reports("purchase").Single());
    }

    [Theory]
    [InlineData("No Ads", true)]
    [InlineData("No such thing", false)]
    public void What_cannot_be_bought_leaves_nothing_behind(string product, bool isTold)
    {
        store.Products = [ScriptedStore.NoAds with { AvailableToPurchase = false }];
        // A known product that is unavailable is explained to the player in a popup. An unknown
        // name is a mistake in the calling code: it logs an error and shows nothing.
        using var game = GameHost.Start(Selling with { Options = store.Install, ExpectsErrors = !isTold });
        IapService.Instance.BuyProduct(product, "test").FireAndForget();
        game.Seconds(1);
        Assert.Equal((isTold, false, false), (ModalService.HasModal<IapFailedView>(), App.isPurchasing, App.isAsyncLoading));
        Assert.Empty(game.Reports("purchase"));
    }

    [Fact]
    public void The_settings_restore_what_was_bought_where_the_store_can()
    {
        var setup = Selling with
        {
            Stored = new() { ["Rovudez.PracticeStore.Owned"] = $"[\"{ScriptedStore.NoAds.Id}\"]" },
            Options = options => options with { Outside = local => local with { Platform = new(false, false, isIos: true), IapServiceFactory = shop => new IosIapService(shop) } },
        };
        setup.Config["IAP.EnableRestorePurchases"] = true;
        using var game = GameHost.Start(setup);
        game.Click("SettingsButton");
        game.Seconds(1.5);
        game.Click("RestorePurchasesButton");
        game.Seconds(1);
        Assert.Equal((true, false), (App.areAdsDisabled, App.isAsyncLoading));
        Assert.Equal(["restore_purchase"], Results(game));
    }

    [Fact]
    public void A_simulated_purchase_needs_no_store()
    {
        // The store never answers, so a purchase that still completes cannot have waited for it.
        store.IsSilent = true;
        using var game = GameHost.Start(Selling with
        {
            Options = options => store.Install(options with { Outside = local => local with { IapServiceFactory = shop => new NonProductionIapService(shop) } }),
        });
        Buy();
        game.Seconds(1.5);
        // The amount comes from the simulation and not from the listed price of 0.5. It stays
        // pending while there is no exchange rate.
        Assert.Equal((true, false, 1234567.89), (App.areAdsDisabled, App.isPurchasing, App.pendingProcessIap.Value));
        Assert.Equal(["successful"], Results(game));
    }

    /// <summary>
    /// The task is not awaited, because it can only finish while the test advances frames and
    /// clicks through the dialogs.
    /// </summary>
    static void Buy() => IapService.Instance.BuyProduct("No Ads", "test").FireAndForget();

    /// <summary>
    /// A line without a result yields an empty string, so it shows up in the comparison instead of
    /// being skipped.
    /// </summary>
    static string[] Results(GameHost game) => [.. game.Reports("purchase_end").Select(line => Regex.Match(line, @"result=(\w+)").Groups[1].Value)];
}
