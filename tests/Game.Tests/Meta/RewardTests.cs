/*
 * Checks that a reward, once owed, is paid exactly once, whatever happens in between.
 * RewardService.Owe records a debt that can be paid directly, dropped, or tied to a popup that
 * pays as it closes; what is still open is paid at the next start. Give does both in one step. The
 * tests compare coins, unlocked skins, the save and the reports afterwards.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Meta.Currency;
using Dravik.Meta.Rank;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Ui.Views;
using Dravik.Util.Preferences;
using Xunit;

namespace Dravik.Tests.Meta;

public sealed class RewardTests
{
    static readonly RewardSource source = new("test");

    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void A_reward_is_paid_once_by_whoever_comes_first()
    {
        using var game = GameHost.Start(new()).Play();
        var (multiplied, left, lost) = (Owe(10), Owe(7), Owe(1000));
        // Each popup holds one debt. The first is paid early with a factor of 3 and the third is
        // dropped, so closing all of them adds just the 7 of the second: 30 + 7 = 37.
        var popups = new[] { multiplied, left, lost }.Select(owed => Game.CreateGamePopup("GenericPopup").Paying(owed)).ToArray();
        Assert.True(multiplied.Pay(bonus: new(3, "video")));
        Assert.False(multiplied.Pay());
        lost.Drop();
        Assert.Equal(30, Coins);

        foreach (var popup in popups) popup.Close();
        game.Frames(2);
        Assert.Equal(37, Coins);
        // A restart must find no debt left over.
        game.Restart();
        game.Frames(5);
        Assert.Equal(37, Coins);
    }

    [Fact]
    public void A_stored_reward_that_cannot_be_read_costs_no_other()
    {
        const string Key = "Dravik.Rewards.Owed";
        using var game = GameHost.Start(new() { ExpectsErrors = true }).Play();
        Owe(40);
        // Index 1 is just inside the opening bracket of the stored list. The entries put before
        // the good one fail in different ways: an unknown kind, half of a surrogate pair, and a
        // number where an object belongs.
        PlayerPrefs.SetString(Key, PlayerPrefs.GetString(Key).Insert(1, """{"Reward":{"Kind":"Unicorn"},"Source":{}},"\ud800",7,"""));
        game.Restart();
        game.Frames(5);
        Assert.Equal(40, Coins);
    }

    [Fact]
    public void What_a_quit_leaves_unpaid_comes_with_the_next_start()
    {
        using var game = GameHost.Start(new()).Play();
        // Neither skin is unlocked yet when the second is chosen. They differ because a skin that
        // is owed already is passed over.
        var skins = Enumerable.Range(0, 2).Select(_ => (SkinReward)RewardService.Owe(SkinReward.NextOr(5, SkinUnlockType.Money), source).Reward).ToArray();
        // This popup is never closed, so its 40 coins are still owed at the restart.
        Game.CreateGamePopup("GenericPopup").Paying(Owe(40));
        game.Seconds(1);
        Assert.NotEqual(skins[0], skins[1]);

        // The first start pays, and the second shows that the debts were cleared by it.
        for (var start = 0; start < 2; start++)
        {
            game.Restart();
            game.Frames(5);
            Assert.Equal(40, Coins);
            Assert.All(skins, skin => Assert.True(Game.GetEntityWithSkinId(skin.SkinId)!.isSkinUnlocked));
        }
    }

    [Fact]
    public void Coins_stand_in_for_a_skin_that_cannot_be_had()
    {
        using var game = GameHost.Start(new()).Play();
        var skin = SkinReward.NextOr(25, SkinUnlockType.Money);
        // The first Give hands over the skin; the second finds it taken and pays its 25 coins
        // instead. NextOr only chooses a reward, so its 9 coins don't appear in the balance.
        Assert.Equal(skin, RewardService.Give(skin, source));
        Assert.Equal(new CoinReward(25), RewardService.Give(skin, source));
        Assert.Equal(new CoinReward(9), SkinReward.NextOr(9, SkinUnlockType.Disabled));
        Assert.Equal(25, Coins);
    }

    [Fact]
    public void A_skin_is_stored_in_the_step_that_ends_its_debt()
    {
        using var game = GameHost.Start(new()).Play();
        var skin = (SkinReward)RewardService.Give(SkinReward.NextOr(25, SkinUnlockType.Money), source);
        // No frame passes between paying and reading the save. If the skin were stored later, a
        // kill could lose it with the debt already gone.
        Assert.Contains(skin.SkinId, SkinService.GetUnlockedSkinsSave());
    }

    [Fact]
    public void A_multiplied_reward_reports_what_it_was_before()
    {
        using var game = GameHost.Start(new()).Play();
        // The plain 10 come first for comparison. The second payment is 40 * 3 = 120, which brings
        // the balance to 130, and its report still names the 40.
        Owe(10).Pay();
        Owe(40).Pay(bonus: new(3, "video"));
        var reports = game.Reports("currency_receive").ToArray();
        Assert.DoesNotContain("initial_amount", reports[0]);
        Assert.Matches("amount\\W+120.*balance\\W+130.*extra_reward_source\\W+video.*initial_amount\\W+40", reports[1]);
    }

    [Fact]
    public void A_skin_flies_to_its_button_once_the_popup_is_out_of_the_way()
    {
        using var game = GameHost.Start(new() { Level = 5 }).Play();
        MysteryBoxService.Instance.TryRewardSkin(playPopup: true);
        var flying = GameHost.Find<FlyingCurrencyView>()!.Transform;
        game.Seconds(3);
        // The popup is still open after three seconds, so nothing may fly behind it.
        Assert.Empty(flying.Children);
        game.Click("ContinueButton");
        // The skin has arrived once it is within 40 units of the button.
        game.Until(() => flying.Children.Any(skin => Vector3.Distance(skin.Position, GameHost.Find("SkinButton")!.Transform.Position) < 40), seconds: 3);
    }

    static OwedReward Owe(int coins) => RewardService.Owe(new CoinReward(coins), source);
}
