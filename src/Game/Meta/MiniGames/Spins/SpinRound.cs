using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using static Dravik.Meta.MiniGames.MiniGamesTrackingEvents;

namespace Dravik.Meta.MiniGames.Spins;

/// <summary>One visit to a wheel or a slot machine: counts the spins, decides and pays their prizes, and reports them.</summary>
public sealed class SpinRound(SpinGame rules, GameEntity entity)
{
    readonly bool isInLevel = entity == rules.InLevel;
    MiniGameRewardData[] prizes = [];
    OwedReward[] owed = [];

    public GameEntity Entity => entity;

    public int Spins { get; private set; }

    public bool IsNextSpinAvailable => rules.ReSpins < 0 || Spins <= rules.ReSpins;

    public bool IsNextSpinFree => Spins == 0 && rules.IsFirstSpinFree;

    public AdCallParameters AdReason => rules.GetAdReason(isInLevel, isFirstSpin: Spins == 0);

    string Location => isInLevel ? PreLevelEnd : LevelEnd;

    /// <summary>The prizes are owed from here on, whatever becomes of the model or the window.</summary>
    public void Spin()
    {
        var set = Spins++ == 0 ? rules.Mix(Settle(entity.miniGameRewards.Values)) : rules.GenerateRewards();
        prizes = [.. set.Take(rules.PrizeCount)];
        owed = [.. Owe().Select(debt => debt.DueWith(entity))];
        rules.FirstSpin.Take();
        entity.isMiniGameStarted = entity.isSpinning = true;
        entity.ReplaceMiniGameRewards(set);
    }

    /// <summary>Pays the last spin, and tells what it brought.</summary>
    /// <param name="from">The point of the screen from which the coins fly.</param>
    public MiniGameRewardData[] Claim(Vector2 from)
    {
        if (!isInLevel) entity.isMiniGameComplete = true;
        Tracking.Instance.TrackMiniGameRewardClaim(rules.Name, UnlockTypeOf(Spins), Win, Location, Spins, [.. prizes.Select(prize => prize.Item)]);
        foreach (var debt in owed) debt.Pay(debt.Reward is CoinReward ? from : null);
        return prizes;
    }

    public void TrackOffer() => Tracking.Instance.TrackMiniGameShow(rules.Name, UnlockTypeOf(Spins + 1), Location, Spins + 1);

    /// <summary>A spin that is left untaken is reported.</summary>
    public void End()
    {
        if (IsNextSpinAvailable) Tracking.Instance.TrackMiniGameRewardClaim(rules.Name, UnlockTypeOf(Spins + 1), Decline, Location, Spins + 1);
        if (!isInLevel) entity.Close();
    }

    /// <summary>The set was drawn as the level began; a box may have brought one of its skins since.</summary>
    static MiniGameRewardData[] Settle(MiniGameRewardData[] set) => [.. set.Select(prize => prize.Settle())];

    string UnlockTypeOf(int spin) => spin == 1 && rules.IsFirstSpinFree ? Free : Rewarded;

    IEnumerable<OwedReward> Owe()
    {
        foreach (var skin in prizes.Where(prize => prize.IsSkin)) yield return RewardService.Owe(skin.ToReward(), rules.GetSkinSource(isInLevel));
        if (prizes.Coins() is > 0 and var coins) yield return RewardService.Owe(new CoinReward(coins), new(rules.Feature));
    }
}
