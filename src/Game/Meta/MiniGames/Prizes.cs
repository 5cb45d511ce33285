using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;

namespace Dravik.Meta.MiniGames;

/// <summary>What one play of a game has won, summed up above its model.</summary>
static class Prizes
{
    public static int Coins(this MiniGameRewardData[] prizes) => prizes.Where(prize => !prize.IsSkin).Sum(prize => Math.Max(0, prize.CoinAmount));

    public static RewardReveal GamePrize(this Box stage, float y = 680)
    {
        var prize = stage.RewardReveal(230).CuedAt(0, y);
        prize.Label.Size(Build.PopupWidth, 100).At(0.5f, 0, 0, 20).Size = 80;
        return prize;
    }

    /// <summary>Of several prizes the last skin is shown, else the sum of the coins.</summary>
    public static void Play(this RewardReveal reveal, MiniGameRewardData[] prizes)
    {
        var skin = prizes.Where(prize => prize.IsSkin).Select(prize => prize.ToReward()).LastOrDefault();
        reveal.SceneObject.SetActive(true);
        reveal.Cue().Group.Alpha = 1;
        reveal.Fanfare = Contexts.sharedInstance.config.skin.SkinFull;
        reveal.Play(skin ?? new CoinReward(prizes.Coins()));
        reveal.Label.Localize(texts => skin != null
            ? $"{texts.SkinProgressUnlockedLabel} {skin.Describe(texts)}".TrimEnd()
            : texts.MiniGameCoinPrize(prizes.Coins().ToText()));
    }
}
