/*
 * Checks the offer to players without ads to stop seeing certain popups. One test asks the service
 * directly who gets the choice; the other plays through it, removing the rank popup, ranking up
 * without it and switching it back on in the settings. That second test is one long sequence in
 * which each rank depends on the choice made before it.
 */
using Dravik.Meta.Currency;
using Dravik.Monetization.Vip;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Monetization;

public class VipTests
{
    /// <summary>
    /// The group works like two bits: 1 allows the rank popup, 2 the special block, 3 both and 0
    /// neither. Level 10 is the first that qualifies. A stored 2 does not count as bought, while an
    /// empty banner id counts as having no ads even without a purchase.
    /// </summary>
    [Theory]
    [InlineData("practice", 1, 10, 3, true, true)]
    [InlineData("practice", 1, 9, 3, false, false)]
    [InlineData("practice", 1, 10, 0, false, false)]
    [InlineData("practice", 1, 10, 1, true, false)]
    [InlineData("practice", 1, 10, 2, false, true)]
    [InlineData("practice", 2, 10, 3, false, false)]
    [InlineData("", 0, 10, 3, true, true)]
    public void Who_may_choose_depends_on_ads_level_and_group(string banner, int bought, int level, int group, bool rankUp, bool specialBlock)
    {
        using var game = GameHost.Start(new()
        {
            Level = level,
            Stored = { ["Rovudez.Ads.AreAdsDisabled"] = bought },
            Config = { ["Service.AndroidBannerAdUnitId"] = banner, ["Dravik.vipSkipPopupGroup"] = group },
        });
        Assert.Equal([rankUp, specialBlock], Enum.GetValues<VIPService.PopupType>().Select(VIPService.CanPlayerChooseFor));
    }

    [Fact]
    public void A_player_without_ads_removes_the_popup_of_a_rank_and_gets_it_back_in_the_settings()
    {
        using var game = GameHost.Start(new()
        {
            Level = 12,
            With = ["Rank", "PopupChoice"],
            Config = { ["LevelUp.NumberOfBlocksToLevelUp"] = 1, ["LevelUp.BlocksNeededToLevelUpSets"] = "", ["LevelUp.RewardsPerLevel"] = """{"Rewards":[]}""" },
        }).Play();
        var world = GameHost.Contexts.game;
        RankUp();
        game.Click("ClaimRewardButton");
        game.Seconds(0.8);
        game.Click("KeepButton");
        game.Seconds(1);
        game.Click("RemoveButton");
        game.Seconds(1);
        Assert.True(world is { hasPauseNotification: true, isSettingsNotification: true });

        var coins = CurrencyService.GetGoldCurrencyBalance();
        RankUp();
        // Without the popup there is nothing to claim, so the reward must be paid out by itself.
        Assert.Equal((false, true), (ModalService.HasAnyModalUi, CurrencyService.GetGoldCurrencyBalance() > coins));

        game.Click("PauseButton");
        game.Await("SettingsButton");
        game.Click("SettingsButton");
        game.Seconds(1.5);
        // Only a popup that was removed gets a switch in the settings.
        Assert.Null(GameHost.Find("SpecialBlockButton"));
        game.Click("RankUpButton");
        // The restart shows that switching the popup back on was saved.
        game.Restart();
        game.Play();
        RankUp();
        game.Click("ClaimRewardButton");
        game.Seconds(1);
        Assert.False(ModalService.HasAnyModalUi);
        // Three ranks in all, including the one without a popup and those from before the restart.
        Assert.Equal(3, GameHost.Contexts.game.userLevelBar.Value);
        Assert.Equal(["popup_flow flow_name=remove_RankUp_popup result=accept"], game.Reports("popup_flow"));
        Assert.Contains("gui_interaction gui_element=RankUp_popup value=on", game.Reports());

        void RankUp()
        {
            game.TakeOut(1);
            // Leaves time for the rank to be counted and its popup, if any, to open.
            game.Seconds(3);
        }
    }
}
