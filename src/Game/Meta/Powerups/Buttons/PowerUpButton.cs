/*
 * Decides how the player gets a power-up and carries it out on a click. The base class draws
 * CurrentPrice and calls TryUse; both try stock, then coins, then the video, so a change to one
 * order needs the same change in the other. Stock and coins lead to Powerup.Request at once, a
 * video only through its callback.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Powerups.Buttons;

/// <summary>Uses a power-up from the stock. When that is empty it sells one for coins, or else offers some for a video.</summary>
public sealed class PowerUpButton : PowerUpButtonBase
{
    protected override Cooldown Cooldown => Powerup.Cooldown;

    /// <summary>
    /// At a cost of 100 and a balance of 80, the video is offered if allowed; with coins alone
    /// allowed, the price of 100 still shows.
    /// </summary>
    protected override Price CurrentPrice =>
        PowerupService.GetAmount(Type) is > 0 and var stock ? new(Stock: stock)
        : Allows(PowerupPurchaseType.RV) && !EnoughCoins ? new(ForVideo: Offer.RvRewardAmount)
        : new(Coins: Allows(PowerupPurchaseType.Coins) ? Offer.CoinCost : null);

    PowerupType Type => Powerup.Type;

    bool EnoughCoins => Allows(PowerupPurchaseType.Coins) && Balance >= Offer.CoinCost;

    /// <summary>As in "Normal_easy".</summary>
    static string AddLocation => $"{LevelService.Kind?.Type}_{LevelService.GetLevelDifficultyString(Contexts.sharedInstance.game.currentLevelMetaData.Level)}";

    protected override bool TryUse()
    {
        // TrySpend can refuse although the remembered balance suffices; the click then falls
        // through to the video, or to false, which the base class answers with a refusal.
        if (PowerupService.GetAmount(Type) > 0) UseStock("ammo");
        else if (EnoughCoins && CurrencyService.TrySpend(Offer.CoinCost, "buy_" + Type.GetTrackingName()))
        {
            Tracking.Instance.TrackPowerUpReceived(AddLocation, $"{Type}", 1);
            Powerup.Request("coins");
        }
        else if (Allows(PowerupPurchaseType.RV)) OfferVideo();
        else return false;
        return true;
    }

    protected override string DescribeLock(Localization texts) => texts.PowerUpBeatLevel((Offer.MinLevel - 1).ToText());

    /// <summary>
    /// The setting is a set of bits: 3 allows the ways whose values are 1 and 2.
    /// </summary>
    static bool Allows(PowerupPurchaseType way) => (Contexts.sharedInstance.config.dravik.PowerupsPurchaseBehaviour & (int)way) != 0;

    void UseStock(string unlockType)
    {
        PowerupService.AddAmount(Type, -1);
        Powerup.Request(unlockType);
    }

    /// <summary>If the level can't take one any more after the video, all of them go into the stock.</summary>
    void OfferVideo()
    {
        var (name, amount, location) = (Type.GetTrackingName(), Offer.RvRewardAmount, AddLocation);
        var useOne = LevelService.ForThisStart(() =>
        {
            if (Powerup.IsInteractable) UseStock("ads");
        });
        Button.ShowRewardedVideo(new("", "ad_buy_" + name, $"{amount.ToText()}_{name}"), () =>
        {
            // The grant comes first because useOne takes from the stock: a reward of 3 on an empty
            // stock leaves 2.
            PowerupService.Grant(Type, amount, location);
            useOne();
        });
    }
}
