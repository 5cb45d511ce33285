/*
 * Sells the tokens booster through the purchase flow of the base class, adding just the product
 * and the name of the place. The layout shows the season's token, the booster's factor and its
 * clock, and a description filled in from the pass's config. BattlePassTokensBoosterIapProduct
 * closes the popup when it grants the booster.
 */
using System.Globalization;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.BattlePass.Views;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Offers;

public sealed class BattlePassTokensBoosterPopup : BattlePassPurchasePopup
{
    protected override string ViewName => nameof(BattlePassTokensBoosterPopup);

    protected override (string Name, string StoreId) ProductOf(BattlePassThemeConfiguration theme) => theme.TokensBoosterIapProduct;

    /// <summary>
    /// Unlike the offer popup, this leaves isDisplayBattlePassIapPopup alone, as the booster's
    /// grant doesn't read it.
    /// </summary>
    protected override string BeginPurchase(BattlePassEntity pass) => "battle_pass_iap_tokens_booster";
}

static class BattlePassTokensBoosterPopupLayout
{
    [Blueprint("BattlePassTokensBoosterPopup"), Blueprint("VadPassTokensBoosterPopup"), Blueprint("EasterPassTokensBoosterPopup")]
    static SceneObject Popup()
    {
        var popup = Build.Popup(out BattlePassTokensBoosterPopup view);
        var season = view.Season = popup.Whole.SceneObject.Add<BattlePassBinding>();
        popup.RaysBehind(popup.IconEmblem("Bolt", Palette.Orange));
        popup.Title("BattlePass.TokensBooster.Title").Fitted();

        var panel = popup.Panel(220);
        panel.TokenDisc(season, 150);
        panel.Title(size: 104).Fitted().ShowBoosterFactor(season);
        panel.Tag(Palette.Ink, "Clock", 72).CountingBooster(season);

        var description = popup.Text();
        // The duration is given in hours with at most two decimals: 7200 seconds read "2", 5400
        // read "1.5" and 1200 read "0.33". The invariant culture keeps the point as separator on
        // every device.
        season.Dress(pass => description.Localize(texts => texts.BattlePassTokensBoosterDescription(
            (pass.Config.TokensBoosterDurationSeconds / 3600.0).ToString("0.##", CultureInfo.InvariantCulture), $"{pass.Config.TokensBoosterMultiplier}")));
        view.PurchaseButton = Box.Glint(popup.Button(icon: "Bolt"));
        return popup;
    }
}
