/*
 * Popup for token blocks that offers to multiply the tokens together with the coins.
 * PrepareTokensForTokenBlockPressedSystem opens it and hangs the owed tokens on its entity as the
 * extra reward; Link ties the season's look to that entity, and CreateOffer joins the tokens to
 * the coins. The layout serves three seasonal blueprints with one build.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Meta.BattlePass.Views;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Rewards;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;

namespace Dravik.Meta.BattlePass.Sources;

/// <summary>The tokens and coins of token blocks, with the offer to multiply both.</summary>
public sealed class InteractiveCoinMultiplayerPopupWithTokens : InteractiveCoinMultiplierPopupView
{
    public BattlePassBinding Season;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Season.Bind(entity, nameof(InteractiveCoinMultiplayerPopupWithTokens));
    }

    public override void OnDestroyed(GameEntity entity)
    {
        // Ends the token sum that was put on the game context when the popup was opened.
        Contexts.game.tokensForSpecialBlockEntity.Close();
        base.OnDestroyed(entity);
    }

    protected override string DescribeFind(Localization texts, int blocks) =>
        blocks < 2 ? texts.BattlePassTokenBlockFoundOne : texts.BattlePassTokenBlockFoundMany($"{blocks}");

    /// <summary>
    /// Without an extra reward, or once its pass is gone, AddTo hands back the plain coin offer.
    /// </summary>
    protected override CoinMultiplierOffer CreateOffer(OwedReward coins) =>
        TokenReward.AddTo(new(coins, CoinMultiplierLocation.RankUp), LinkedEntity.hasExtraReward ? LinkedEntity.extraReward.Value : null);
}

static class TokenBlockPopupLayout
{
    [Blueprint("XmasInteractiveCoinMultiplierPopup"), Blueprint("EasterInteractiveCoinMultiplierPopup"), Blueprint("ValentineInteractiveCoinMultiplierPopup")]
    static SceneObject Popup()
    {
        var stage = CoinMultiplierPopupLayout.Build(
            out InteractiveCoinMultiplayerPopupWithTokens view, Palette.Blue, new("GoldenBlock", GoldenBlockLayout.Model));
        view.Season = stage.SeasonStage();
        // The turntable model comes from the config of the bound pass, so the three seasonal names
        // need no layouts of their own.
        view.Season.Dress(pass => view.Block.Blueprint = CoinMultiplierPopupLayout.OnTurntable(pass.Config.TokenBlockAsset));
        return stage;
    }
}
