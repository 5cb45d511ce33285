using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;

namespace Dravik.Meta.MiniGames.Multiplier;

public enum CoinMultiplierLocation
{
    RankUp = 1,
    LevelEnd = 2,
    GoldenBlock = 3,
}

/// <summary>What a popup hands to its multiplier.</summary>
/// <param name="Coins">A <see cref="CoinReward"/>. The multiplier pays and reports it in its own name.</param>
public sealed record CoinMultiplierOffer(OwedReward Coins, CoinMultiplierLocation Location)
{
    public int Amount { get; } = ((CoinReward)Coins.Reward).Amount;

    /// <summary>Tokens or the like: shown beside the coins, multiplied and paid with them.</summary>
    public OwedReward? Extra { get; init; }

    /// <summary>How reports name the extra.</summary>
    public string AdditionalCurrencyName { get; init; } = "";

    /// <summary>The details of its ads and of its payment's report.</summary>
    public string TypeOfCoinMultiplierFeature { get; init; } = Location switch
    {
        CoinMultiplierLocation.LevelEnd => InteractiveCoinMultiplierTrackingParameters.LevelEnd,
        CoinMultiplierLocation.GoldenBlock => InteractiveCoinMultiplierTrackingParameters.LevelMid,
        _ => "",
    };

    public string CustomTrackingLocation { get; init; } = "";
    public string CustomRewardCurrencyType { get; init; } = "";
    public bool ShowsInterstitialOnCancel { get; init; }

    /// <summary>Seconds until it can be declined.</summary>
    public float CancelDelay { get; init; } = Contexts.sharedInstance.config.interactiveCoinMultiplier.DelayToShowCancelButtonInSeconds;

    internal AdCallParameters Ad(string suffix = "") => new(InteractiveCoinMultiplierTrackingParameters.CoinMultiplier,
        InteractiveCoinMultiplierService.GetTrackingLocationForCoinMultiplierVideo(CustomTrackingLocation) + suffix, TypeOfCoinMultiplierFeature);

    /// <summary>If its popup has gone during the video, the plain amounts were paid with it, and only the rest is due.</summary>
    /// <param name="multiplier">0 when it was declined.</param>
    internal void Pay(int multiplier, Vector2? from)
    {
        var factor = Math.Max(1, multiplier);
        var due = Amount * (Coins.Drop() ? factor : factor - 1);
        if (due > 0)
        {
            var game = Contexts.sharedInstance.game;
            _ = from is { } point ? game.CollectCurrencyAt(point, due) : game.CollectCurrency(due);
            InteractiveCoinMultiplierService.TrackCurrencyReceived(due, CurrencyService.GetGoldCurrencyBalance(), multiplier, TypeOfCoinMultiplierFeature,
                InteractiveCoinMultiplierService.RemainingRegularBlocks, CustomRewardCurrencyType);
        }
        if (Extra?.Pay(from, multiplier > 0 ? new(multiplier, InteractiveCoinMultiplierTrackingParameters.CoinMultiplier) : null) == false && factor > 1)
            RewardService.Give(Extra.Reward.Times(factor - 1), Extra.Source);
        Tracking.Instance.TrackCoinMultiplierEnd(Location, multiplier > 0 ? "accept" : "reject", AdditionalCurrencyName, multiplier);
    }
}
