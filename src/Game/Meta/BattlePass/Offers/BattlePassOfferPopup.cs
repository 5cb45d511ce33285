/*
 * Sells all remaining rewards of a pass and shows what they add up to. The base class binds the
 * season, prices the button and runs the purchase; this one names the product, says where the
 * purchase was made and fills the reward cells. Show does the filling, once the base has shown the
 * popup, and notes that a last chance offer has been seen. The layout switches between a last
 * chance tag and a running clock.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.BattlePass.Views;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Offers;

/// <summary>Offers all rewards that the player doesn't have yet, and sums them up by kind.</summary>
public sealed class BattlePassOfferPopup : BattlePassPurchasePopup
{
    public RewardCell[] Items;

    protected override string ViewName => "BattlePassOfferView";

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        if (Season.Pass is not { } pass) return;
        PopulateItemList(pass);
        // Only a popup shown with a bound pass in its last chance counts as seen; an earlier
        // showing leaves the mark alone.
        if (pass.isBattlePassLastChance) pass.isBattlePassLastChanceSeen = true;
    }

    protected override (string Name, string StoreId) ProductOf(BattlePassThemeConfiguration theme) => theme.GetAllRewardsIapProduct;

    protected override string BeginPurchase(BattlePassEntity pass)
    {
        // The grant reads this flag to decide whether to open the success popup. It is set before
        // BuyProduct is called, as this method runs while that call's arguments are evaluated, and
        // the base class clears it when the purchase completes.
        pass.isDisplayBattlePassIapPopup = true;
        return pass.isBattlePassLastChance ? "battle_pass_offer_last_offer" : "battle_pass_offer_iap_getall";
    }

    void PopulateItemList(BattlePassEntity pass)
    {
        // Unclaimed rewards are settled, turned into display data and merged by type; the first of
        // each type lends its sprite and text format. Coins of 100 and 250 and one gift give two
        // stacks, 350 and 1, largest first.
        var stacks = Contexts.battlePass.GetBattlePassNonEmptyRewards(pass.Config.Id)
            .Where(reward => reward.battlePassRewardState.Value != RewardState.Claimed)
            .Select(reward => BattlePassService.Instance.Settle(reward.battlePassRewardData.Value))
            .Select(BattlePassService.Instance.GetInitializeRewardData)
            .GroupBy(data => data.Type, (_, alike) => alike.First() with { Quantity = alike.Sum(data => data.Quantity) })
            .OrderByDescending(stack => stack.Quantity).ToList();
        // Cells beyond the stacks are hidden, so two stacks light the first two cells. If there
        // are more stacks than cells, those with the smallest quantities aren't shown.
        foreach (var (index, item) in Items.Index())
        {
            item.SceneObject.SetActive(index < stacks.Count);
            if (index < stacks.Count) item.Show(stacks[index].Sprite, stacks[index].CountText.ToStaticString(stacks[index].Quantity));
        }
    }
}

static class BattlePassOfferPopupLayout
{
    [Blueprint("BattlePassOfferPopup"), Blueprint("VadPassOfferPopup"), Blueprint("EasterPassOfferPopup")]
    [Blueprint("ValentinePassOfferPopup"), Blueprint("XmasPassOfferPopup")]
    static SceneObject Popup()
    {
        var stage = Build.Stage(out BattlePassOfferPopup view, Palette.Blue, canClose: true);
        var season = view.Season = stage.SeasonStage();
        stage.Token(season, 240);
        var heading = stage.Column(8);
        heading.Title("BattlePass.OfferPopup.Title", 96).Fitted();
        heading.Text("BattlePass.OfferPopup.Description", 46);

        var time = stage.Row(16);
        var lastChance = time.Tag(Palette.Red, height: 68).Named("LastChancePanel");
        lastChance.Label.LocalizeTextKey = "BattlePass.OfferPopup.LastChance";
        // The two conditions are opposites, so exactly one of the tags fits a pass: the red one in
        // the last chance, the clock before it.
        season.ShowWhile(lastChance, pass => pass.isBattlePassLastChance);
        season.ShowWhile(time.Tag(SeasonParts.Shade, "Clock", 68).CountingPass(season), pass => !pass.isBattlePassLastChance);

        view.Items = stage.RewardRow(8, 204, 220);
        stage.Text("BattlePass.OfferPopup.Summary", 40);
        view.PurchaseButton = Box.Glint(stage.Button(style: UiButtonStyle.Reward, icon: "Gift"));
        return stage;
    }
}
