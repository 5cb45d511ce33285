using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Monetization.Ads;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Powerups.Buttons;

/// <summary>Sells a power-up for each use: it knows no stock, and no recharge but the power-up's own.</summary>
public sealed class SinglePurchaseButton : PowerUpButtonBase
{
    protected override Cooldown Cooldown => Powerup.OwnCooldown;

    protected override Price CurrentPrice => new(Coins: Offer.CoinCost > 0 ? Offer.CoinCost : null, ForVideo: Offer.RequireRv ? 1 : 0);

    /// <summary>The coins go only when the video was seen, and the level still takes the power-up.</summary>
    protected override bool TryUse()
    {
        if (Balance < Offer.CoinCost) return false;
        if (!Offer.RequireRv) Buy();
        else Button.ShowRewardedVideo(new($"block{Powerup.Type}", $"block_{Powerup.Type.GetTrackingName()}_button_click"), LevelService.ForThisStart(Buy));
        return true;
    }

    protected override string DescribeLock(Localization texts) => texts.PowerUpReachLevel(Offer.MinLevel.ToText());

    void Buy()
    {
        if (Powerup.IsInteractable && (Offer.CoinCost < 1 || CurrencyService.TrySpend(Offer.CoinCost, $"buy_block{Powerup.Type}"))) Powerup.Request();
    }
}
