using Dravik.Engine.Drawing;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;

namespace Dravik.Meta.MiniGames;

/// <summary>A prize as a game shows it: a skin if it names one, else coins.</summary>
public readonly record struct MiniGameRewardData(string? SkinId, int CoinAmount, Picture? IconOverride = null)
{
    public bool IsSkin => !string.IsNullOrWhiteSpace(SkinId);

    public bool IsEmpty => !IsSkin && CoinAmount <= 0;

    public Picture? SkinIcon => IsSkin ? new SkinReward(SkinId!, CoinAmount).Data?.Icon : null;

    /// <summary>As the reports name it.</summary>
    public (string Type, int Amount) Item => IsSkin ? (MiniGamesTrackingEvents.Skin, 1) : (MiniGamesTrackingEvents.Coin, CoinAmount);

    public Reward ToReward() => IsSkin ? new SkinReward(SkinId!, CoinAmount) : new CoinReward(CoinAmount);

    /// <summary>A skin that the player has by now becomes its coins.</summary>
    public MiniGameRewardData Settle() => ToReward().Settle() is SkinReward ? this : this with { SkinId = null };

    /// <summary>Halves round to the even number.</summary>
    public MiniGameRewardData Times(float multiplier) => this with { CoinAmount = (int)MathF.Round(CoinAmount * multiplier) };
}
