/*
 * Rank-up popup that pays season tokens beside the coins of the mystery box. OweTokens writes the
 * debt when the rank is reached, and Link picks it up from the entity's extra reward.
 * RevealMysteryBox pays it after a delay, while RewardCoins may instead turn box and tokens into
 * one multiplier offer. The field tokens carries the debt through all these steps and is null when
 * the rank brings none.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Meta.BattlePass.Views;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Rank;
using Dravik.Meta.Rewards;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Sources;

/// <summary>A new rank that brings tokens too. Every few ranks, if the box holds coins, both can be multiplied.</summary>
public sealed class NormalLevelUpPopupWithTokensView : NormalLevelUpPopupView
{
    public const string Asset = "NormalLevelUpPopupWithTokens";

    const float TokensAt = 1.5f, OfferAt = 1.2f, ClosePopupDelay = 0.7f;

    /// <summary>
    /// Set by Link from the entity, so it is the debt written at the rank-up and not a newly drawn
    /// one.
    /// </summary>
    OwedReward? tokens;

    public Tag TokenTag;
    public InteractiveCoinMultiplierView CoinMultiplier;

    static BattlePassEntity? PaidPass => Contexts.sharedInstance.battlePass.GetBattlePassPaidBy(TokenSource.RankUp);

    public static bool IsDue => PaidPass != null;

    /// <summary>Called as the rank is reached, long before the popup may open.</summary>
    public static OwedReward? OweTokens() =>
        PaidPass is { } pass ? TokenReward.Owe(pass, pass.Config.TokenFromNormalLevelRankUp, $"{TokenSource.RankUp}") : null;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        tokens = entity.hasExtraReward ? entity.extraReward.Value : null;
        // Stays hidden unless Offer switches it on.
        CoinMultiplier.Transform.Parent!.SceneObject.SetActive(false);
        TokenTag.SceneObject.SetActive(tokens != null);
        if (tokens == null) return;
        TokenTag.Picture = tokens.Reward.Icon;
        TokenTag.Label.Localize(tokens.Reward.Describe);
    }

    protected override void RevealMysteryBox()
    {
        base.RevealMysteryBox();
        // The field is read when the timer fires, not when it is set; without tokens nothing
        // happens. Unscaled, so a paused game time does not hold it back.
        Tweens.After(TokensAt, () => tokens?.Pay()).Unscaled().Target(this);
    }

    protected override void RewardCoins(OwedReward coins)
    {
        // The multiplier needs tokens whose pass still exists, as well as enough ranks since the
        // last offer. If either is missing, the coins take the ordinary way.
        if (tokens?.Reward is TokenReward { Pass: { } pass } plain && IsCoinMultiplierReady(pass.Config)) Offer(coins, plain);
        else base.RewardCoins(coins);
    }

    /// <summary>
    /// Last shown at 10 with an interval of 5, the offer is ready from 15 on.
    /// </summary>
    bool IsCoinMultiplierReady(BattlePassConfig config) =>
        Contexts.game.userLevelBar.Value >= Contexts.battlePass.lastRankWhereTokenMultiplierWasShown.Value + config.RankUpTokenMultiplierInterval;

    /// <summary>Both debts are written anew: a prize that fell back to coins as coins, the tokens under the multiplier's name.</summary>
    void Offer(OwedReward box, TokenReward plain)
    {
        // The old debts go before the new ones are written, or the same coins and tokens would be
        // owed twice. Settle first turns the box into what it is worth now, and DueWith ties both
        // new debts to this popup.
        box.Drop();
        tokens!.Drop();
        var coins = RewardService.Owe(box.Reward.Settle(), box.Source).DueWith(LinkedEntity);
        var extra = RewardService.Owe(plain, new(TokenReward.WithMultiplier(TokenSource.RankUp))).DueWith(LinkedEntity);

        MysteryReward.Play(coins.Reward, RevealDelay).InsertCallback(OfferAt, CoinMultiplier.ShowCancelButton);
        // The parents are switched off, not just the widgets, which clears the row for the
        // multiplier.
        foreach (var part in (Component[])[ClaimRewardButton, MysteryBoxText, TokenTag]) part.Transform.Parent!.SceneObject.SetActive(false);
        CoinMultiplier.Transform.Parent!.SceneObject.SetActive(true);
        CoinMultiplier.Setup(TokenReward.AddTo(new(coins, CoinMultiplierLocation.RankUp), extra), multiplier =>
        {
            // A multiplier of 0 still shows the plain coins: 50 times Max(1, 0) stays 50, while a
            // factor of 3 writes 150.
            MysteryReward.Write(coins.Reward.Times(Math.Max(1, multiplier)));
            Tweens.After(ClosePopupDelay, ClearBarAndCloseThis).Unscaled().Target(this);
        });
        // Saved when the offer is shown, whatever the player then chooses, so the interval counts
        // from here.
        BattlePassService.SaveLastRankWhereMultiplierWasShown();
    }
}

static class NormalLevelUpPopupWithTokensLayout
{
    [Blueprint(NormalLevelUpPopupWithTokensView.Asset)]
    static SceneObject Popup()
    {
        var stage = RankPopupsLayout.RankUp(out NormalLevelUpPopupWithTokensView view, (row, view) => view.TokenTag = row.Tag(SeasonParts.Shade, height: 108));
        // The same 1.2 as OfferAt but a separate number: changing one does not move the other.
        view.CoinMultiplier = stage.Rising(at: 1.2f).CoinMultiplier();
        return stage;
    }
}
