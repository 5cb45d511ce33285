/*
 * Defines four kinds of battle pass reward: coins, bombs, a puzzle piece and a mystery box. Each
 * kind is a configuration record that holds the data, and a plugin typed to that record which does
 * the work: Describe turns the record into what is displayed, and Grant pays it out for a request.
 * The request carries a position and tells whether a popup may open, which decides the way bombs
 * and pieces are paid. Pieces can run out, so their plugin also overrides Settle and puts a coin
 * record in the place of the piece.
 */
using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Drawing;
using Dravik.Meta.Currency;
using Dravik.Meta.Jigsaws;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Powerups;
using Dravik.Meta.Rank;
using Dravik.Meta.Rewards;
using Dravik.Services.Analytics;

namespace Dravik.Meta.BattlePass.Track;

public sealed record CoinsBattlePassRewardConfiguration([property: Range(1, 100_000)] int CoinAmount) : BattlePassRewardConfiguration
{
    /// <summary>
    /// The amount is part of the name, so 500 coins give "Coins_500" and two coin rewards of
    /// different size stay apart.
    /// </summary>
    public override string RewardName => $"Coins_{CoinAmount}";
}

public sealed class CoinsPlugin : BattlePassPlugin<CoinsBattlePassRewardConfiguration>
{
    protected override void Grant(CoinsBattlePassRewardConfiguration reward, GrantBattlePassRewardRequest request)
    {
        Game.CollectCurrencyAt(request.Position, reward.CoinAmount);
        // The balance reported is the one read after the collect call above, so the order of the
        // two matters.
        Tracking.Instance.TrackBattlePassCurrencyReceived(request.Config, reward.CoinAmount, CurrencyService.GetGoldCurrencyBalance(), request.IsPremium);
    }

    protected override InitializeBattlePassRewardData Describe(CoinsBattlePassRewardConfiguration reward) =>
        InitializeBattlePassRewardData.Counted(reward.CoinAmount, "Coins", "Coin");
}

/// <summary>Bombs.</summary>
public sealed record ConsumableBattlePassRewardConfiguration([property: Range(1, 1000)] int Amount) : BattlePassRewardConfiguration
{
    public override string RewardName => $"Consumable_Bomb_{Amount}";
}

public sealed class ConsumablePlugin : BattlePassPlugin<ConsumableBattlePassRewardConfiguration>
{
    protected override void Grant(ConsumableBattlePassRewardConfiguration reward, GrantBattlePassRewardRequest request)
    {
        // With a popup, the bombs go through RewardService under the pass's tracking id and the
        // result is handed to the popup. Without one they are added straight to the player's
        // powerups, and no tracking id goes along.
        if (request.CanOpenPopup)
            OpenPopup().AddMysteryBoxPopup(RewardService.Give(new PowerupReward(PowerupType.Bomb, reward.Amount), new(request.Config.TrackingId)));
        else PowerupService.AddAmount(PowerupType.Bomb, reward.Amount);
    }

    protected override InitializeBattlePassRewardData Describe(ConsumableBattlePassRewardConfiguration reward) =>
        InitializeBattlePassRewardData.Counted(reward.Amount, "Bombs", "Bomb");
}

public sealed record PuzzleBattlePassRewardConfiguration : BattlePassRewardConfiguration
{
    public override string RewardName => "PuzzlePiece";
}

/// <param name="fallbackCoins">Paid when no piece is left.</param>
public sealed class PuzzlePlugin(int fallbackCoins) : BattlePassPlugin<PuzzleBattlePassRewardConfiguration>
{
    const string Name = "Dravik.BattlePass.Puzzle.Name";

    /// <summary>
    /// One record serves both as the amount that Grant falls back to and as the reward that Settle
    /// returns, so the coins announced and the coins paid can't drift apart.
    /// </summary>
    readonly CoinsBattlePassRewardConfiguration fallback = new(fallbackCoins);

    protected override void Grant(PuzzleBattlePassRewardConfiguration reward, GrantBattlePassRewardRequest request)
    {
        var coins = fallback.CoinAmount;
        // When the draw yields no piece, the pattern fails and control drops to the coin payment
        // below the block.
        if (PuzzleReward.Draw(coins, request.Config.TrackName(request.IsPremium)) is PuzzleReward piece)
        {
            var owed = RewardService.Owe(piece, new(request.Config.TrackingId));
            if (request.CanOpenPopup) OpenPopup().Paying(owed);
            else owed.Pay();
            // Leaves here so that a piece and the fallback coins are not both paid.
            return;
        }
        // This way opens no popup, even if the request would allow one.
        Game.CollectCurrencyAt(request.Position, coins);
        InteractiveCoinMultiplierService.TrackCurrencyReceived(
            coins, CurrencyService.GetGoldCurrencyBalance(), 0, InteractiveCoinMultiplierTrackingParameters.BattlePassReward, 0);
    }

    protected override InitializeBattlePassRewardData Describe(PuzzleBattlePassRewardConfiguration reward) =>
        InitializeBattlePassRewardData.Named(Name, Name, Picture.Find("Puzzle"));

    /// <summary>
    /// Looks at the collection at the time of the call, so the same reward can settle to a piece
    /// now and to coins once the last piece is found.
    /// </summary>
    protected override BattlePassRewardConfiguration Settle(PuzzleBattlePassRewardConfiguration reward) =>
        PuzzleService.IsCollectionComplete() ? fallback : reward;
}

public sealed record MysteryBoxBattlePassRewardConfiguration(LevelUpRewardType RewardType) : BattlePassRewardConfiguration
{
    /// <summary>
    /// The reward type is not part of the name, so boxes of different types share it.
    /// </summary>
    public override string RewardName => "MysteryBox";
}

public sealed class MysteryBoxPlugin : BattlePassPlugin<MysteryBoxBattlePassRewardConfiguration>
{
    const string Name = "Dravik.BattlePass.MysteryBox.Name";

    /// <summary>
    /// The popup decision is passed on to the service instead of being taken here.
    /// </summary>
    protected override void Grant(MysteryBoxBattlePassRewardConfiguration reward, GrantBattlePassRewardRequest request) =>
        MysteryBoxService.Instance.OpenMysteryBox(reward.RewardType, request.Config.TrackingId, request.Position, request.CanOpenPopup);

    protected override InitializeBattlePassRewardData Describe(MysteryBoxBattlePassRewardConfiguration reward) =>
        InitializeBattlePassRewardData.Named(Name, Name, Picture.Find("Gift"));
}
