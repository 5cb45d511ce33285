/*
 * Tests the services that SetupBrindleUtilsServicesUseCase puts in place, namely the stored
 * inventory and the ticking service, and with them the coin awards and the gate before rewarded
 * ads. SetUp runs the use case and fetches the inventory from ServiceLocator; InstallCoins builds
 * on it and resolves the coins service from a container. PlayerPrefs carries the inventory from
 * one start to the next, with Game.Restart in between. Awards and ads run over time, so their
 * tests advance the game and look at the state in between.
 */
using Dravik.Meta.InventoryCoins;
using Dravik.Monetization.Ads.Library;
using Dravik.Services.Utilities;
using Dravik.UiKits.ViewStack;
using Dravik.Util.Injection;
using Dravik.Util.Inventory;
using Dravik.Util.Locator;
using Dravik.Util.Preferences;
using Dravik.Util.Ticking;
using Xunit;

namespace Dravik.Tests.UiKits;

public class UtilityServicesTests : KitTests
{
    static readonly InventoryItemId item = CoinConstants.CoinInventoryItemId;

    IInventoryService SetUp()
    {
        SetupBrindleUtilsServicesUseCase.Execute(false, 1, Place(box => box.Add<UiFrameService>("Frame")), new());
        return ServiceLocator.Get<IInventoryService>();
    }

    (CoinsInstaller Kit, ICoinsService Coins) InstallCoins()
    {
        // The ten coins go in before the kit is installed, so the display opens at 10 and an award
        // of 20 leads to 30.
        SetUp().Add(item, 10);
        var kit = Place(box => box.CoinsKit());
        return (kit, DiContainerBuilder.BuildFromInstallers(kit).Resolve<ICoinsService>());
    }

    [Fact]
    public void What_was_added_is_there_at_the_next_start()
    {
        SetUp().Add(item, 5);
        // The saved text is there straight after Add, with no frame in between. Its key, property
        // names and item id are pinned because existing saves depend on them; whitespace is
        // removed first and may vary.
        Assert.Equal("""{"SerializableInventoryItemDatas":[{"Guid":"f15796e8-9d9a-4f8a-b0b3-c71863a18ef6","Amount":5}]}""",
            string.Concat(PlayerPrefs.GetString("Brindle.Utils.Inventory").Where(letter => !char.IsWhiteSpace(letter))));
        Game.Restart();
        SetupBrindleUtilsServicesUseCase.Execute(false, 1, new UiFrameService(), new());
        Assert.Equal(5, ServiceLocator.Get<IInventoryService>().AmountOf(item));
    }

    /// <summary>
    /// The three texts break in different ways: JSON cut short, a valid null, and an object where a
    /// list belongs.
    /// </summary>
    [Theory, InlineData("{\"Serializ"), InlineData("null"), InlineData("{\"SerializableInventoryItemDatas\":{}}")]
    public void A_damaged_inventory_starts_empty_and_its_text_is_kept(string text)
    {
        Game.ExpectsErrors = true;
        PlayerPrefs.SetString(InventoryPersistanceDatas.Key, text);
        var inventory = SetUp();
        Assert.Empty(inventory.InventoryEntries);
        // Adding an item saves the inventory again, so the damaged text must survive under its own
        // key and not merely under the main one.
        inventory.Add(item, 1);
        Assert.Equal(text, PlayerPrefs.GetString(InventoryPersistanceDatas.Key + ".bad"));
        Assert.StartsWith("Error loading", Assert.Single(Game.Errors));
    }

    [Fact]
    public void A_refused_set_up_can_be_tried_again_and_its_services_reach_containers_built_before()
    {
        // The container is built before the services exist, so its bindings may look them up only
        // when they are resolved.
        var container = new DiContainerBuilder().Bind(builder => builder.InstallBrindleUtilsServices()).Build();
        // A null frame is refused, and the refusal must leave nothing behind that blocks the SetUp
        // that follows.
        Assert.Throws<ArgumentException>(() => SetupBrindleUtilsServicesUseCase.Execute(false, 1, null!, new()));
        SetUp();
        foreach (var binding in container.Bindings.Values) binding.Bind(container);
        List<TickType> ticks = [];
        // Registering in reverse order shows that the tick type decides the order of calls, not
        // the order of adding.
        foreach (var type in Enum.GetValues<TickType>().Reverse()) container.Resolve<ITickablesService>().Add(new CallbackTickable(() => ticks.Add(type)), type);
        Game.Seconds(1);
        // Physics ticks are filtered out because they run at their own rate, 49 against 59 in the
        // same second, and have no fixed place among the others.
        Assert.Equal([TickType.PreUpdate, TickType.Update, TickType.PostUpdate], ticks.Where(type => type != TickType.PhysicsUpdate).Take(3));
        Assert.Equal((59, 49), (ticks.Count(type => type == TickType.Update), ticks.Count(type => type == TickType.PhysicsUpdate)));
    }

    [Fact]
    public void Coins_are_paid_at_once_and_their_display_stays_until_the_last_award_has_ended()
    {
        var (kit, coins) = InstallCoins();
        List<int> amounts = [];
        coins.OnCoinAmountChanged.AddListener(amounts.Add);
        // An award of nothing completes immediately and raises no change, as amounts later holds
        // only 30 and 35.
        Assert.True(coins.AwardCoins(0).IsCompleted);
        var first = coins.AwardCoins(20);
        Game.Seconds(2);
        var second = coins.AwardCoins(5);
        Assert.Equal([30, 35], amounts);
        // The balance is already 35, but the display still shows the old 10 while the awards are
        // being played.
        Assert.Equal("10", kit.CoinDisplayView.Text.Text);
        Game.Until(() => first.IsCompleted);
        // When the first award ends the display jumps to the whole balance, 35, and stays visible
        // because the second is still running. Only the end of the last one fades and deactivates
        // it.
        Assert.Equal(("35", 1f, true), (kit.CoinDisplayView.Text.Text, kit.CoinDisplayView.CanvasGroup.Alpha, kit.RootSceneObject.ActiveSelf));
        Game.Until(() => second.IsCompleted);
        Assert.Equal((0f, false), (kit.CoinDisplayView.CanvasGroup.Alpha, kit.RootSceneObject.ActiveSelf));
    }

    [Fact]
    public void A_cancelled_award_keeps_its_coins_and_leaves_no_badge()
    {
        var (kit, coins) = InstallCoins();
        using var cancel = new CancellationTokenSource();
        var award = coins.AwardCoins(20, cancel.Token);
        Game.Seconds(1);
        Assert.Equal("20", GameHost.Find<CoinAwardView>()!.Text.Text);
        cancel.Cancel();
        Game.Frames(2);
        // Cancelling cuts the animation short, not the payment: the task ends as completed, and 10
        // + 20 coins remain.
        Assert.Equal((true, 30, false), (award.IsCompletedSuccessfully, coins.GetCoinAmount(), kit.RootSceneObject.ActiveSelf));
        Assert.Null(GameHost.Find<CoinAwardView>());
    }

    [Fact]
    public void The_gate_grants_without_an_ad_until_its_condition_is_met()
    {
        Game.Frames();
        var ads = new AdsService();
        ads.AddRewardedVideoCondition(new WaitTimeWhenOpeningApplicationAdCondition(TimeSpan.FromSeconds(1)));
        List<RewardedVideoResult> results = [];
        ads.ShowRewardedVideo(new("Test", null), results.Add);
        // Before the condition's one second has passed the reward is granted at once, with no ad
        // shown.
        Assert.Equal([RewardedVideoResult.Success], results);
        Game.Seconds(1.1);
        using var cancel = new CancellationTokenSource();
        var watching = ads.ShowRewardedVideoAsync(new("Test", null), cancel.Token);
        Game.Until(() => GameHost.Contexts.app.isShowingAd);
        ads.ShowRewardedVideo(new("Test", null), results.Add);
        // A request made while another ad is showing is answered with NotReady; the pattern also
        // demands that exactly two results have arrived.
        Game.Until(() => results is [_, RewardedVideoResult.NotReady]);
        cancel.Cancel();
        Assert.True(watching.IsCanceled);
    }
}
