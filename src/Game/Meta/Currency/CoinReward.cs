/*
 * Pays an amount of coins as a reward and then reports it with the balance.
 */
using Dravik.Engine.Drawing;
using Dravik.Meta.Rewards;
using Dravik.Services.Analytics;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Currency;

public sealed record CoinReward(int Amount) : Reward
{
    public override Picture Icon => Picture.Find("Coins")!;
    public override (FlyingParticleType, int)? Flight => (FlyingParticleTypeCollection.Currency, Amount);

    public override string Describe(Localization texts) => Plus(Amount);

    public override Reward Times(int factor) => new CoinReward(Amount * factor);

    protected internal override void Grant(RewardSource source, RewardBonus? bonus)
    {
        Contexts.sharedInstance.game.CollectCurrency(Amount);
        // With a bonus the report also names the amount before it: 120 coins at factor 3 give 40.
        // Requiring a factor above 0 avoids a division by zero.
        Tracking.Instance.TrackCurrencyReceivedVrk(source.Location, Amount, CurrencyService.GetGoldCurrencyBalance(), source.Details,
            bonus is { Factor: > 0 } ? (Amount / bonus.Factor, bonus.Source) : source.Initial is { } initial ? (initial.Amount, initial.Source) : default);
    }
}
