using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;

namespace Dravik.Meta.MiniGames.Chests;

public enum BestRewardStatus
{
    /// <summary>No video was watched, and the best chest is closed.</summary>
    NotReady,

    /// <summary>The next chest is the best one.</summary>
    Ready,
    Claimed,
}

/// <summary>What the chests of one popup hold: shares of a pot, and one best prize.</summary>
public sealed class ChestGameRound
{
    /// <summary>Percentages of the pot.</summary>
    static readonly int[] coinRewardPartition3 = [48, 52], coinRewardPartition9 = [14, 16, 13, 9, 17, 10, 10, 11];

    readonly Queue<int> shares;
    readonly int bestChest;

    /// <param name="skinId">The best prize; without one it is coins.</param>
    public ChestGameRound(DravikChestGameConfig config, string? skinId, RandomService random)
    {
        ClosedChests = config.ChestGameMode;
        var pot = random.Int(config.ChestGameCoinRewardMin, config.ChestGameCoinRewardMax);
        var amounts = (ClosedChests == 9 ? coinRewardPartition9 : coinRewardPartition3).Select(percent => (int)MathF.Round(percent / 100f * pot)).ToList();
        amounts.Shuffle(random);
        shares = new(amounts);
        var bestCoins = amounts.Max() * config.BestCoinRewardMultiplier;
        BestPrize = skinId == null ? new CoinReward(bestCoins) : new SkinReward(skinId, bestCoins);
        bestChest = config.HideBestRewardUntilFirstRw ? -1 : random.Int(ClosedChests);
    }

    public Reward BestPrize { get; }
    public BestRewardStatus Status { get; private set; }
    public int ClosedChests { get; private set; }

    public (Reward Prize, bool IsBest) Open(int chest)
    {
        ClosedChests--;
        var isBest = Status == BestRewardStatus.Ready || Status == BestRewardStatus.NotReady && (chest == bestChest || shares.Count == 0);
        if (!isBest) return (new CoinReward(shares.Dequeue()), false);
        Status = BestRewardStatus.Claimed;
        return (BestPrize, true);
    }

    public void OnVideoWatched()
    {
        if (Status == BestRewardStatus.NotReady) Status = BestRewardStatus.Ready;
    }
}
