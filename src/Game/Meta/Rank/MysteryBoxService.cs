using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Monetization.Vip;
using Dravik.Services.Analytics;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Meta.Rank;

/// <summary>A mystery box holds a skin, a puzzle piece or coins; coins also where no skin or piece is left.</summary>
public sealed class MysteryBoxService : Singleton<MysteryBoxService>
{
    public const string Popup = "MysteryBoxRewardPopup";

    static GameContext Game => Contexts.sharedInstance.game;
    static DravikLevelUpConfig Config => Contexts.sharedInstance.config.dravikLevelUp;

    /// <summary>Decides what is in a box; whoever opens it pays that. None for a kind that no box holds.</summary>
    public OwedReward? Owe(LevelUpRewardType rewardType, string location)
    {
        if (rewardType is not (LevelUpRewardType.Coin or LevelUpRewardType.Puzzle or LevelUpRewardType.Skin))
        {
            Log.Warn($"Normal level up incorrect reward type: {rewardType}");
            return null;
        }
        var prize = rewardType == LevelUpRewardType.Skin ? DrawSkin() : rewardType == LevelUpRewardType.Puzzle ? DrawPiece() : null;
        return RewardService.Owe(prize ?? new CoinReward(GetCoinReward()), new(location));
    }

    /// <param name="position">Without a popup, the point of the screen from which the prize flies.</param>
    public void OpenMysteryBox(LevelUpRewardType rewardType, string location, Vector2? position, bool openMysteryBoxPopup)
    {
        Tracking.Instance.OpenMysteryBox(location);
        if (Owe(rewardType, location) is { } owed) Hand(owed, position, openMysteryBoxPopup);
    }

    /// <summary>Tells how many they are.</summary>
    public int RewardCoins(Vector2? position, string trigger, bool openMysteryBoxPopup)
    {
        var amount = GetCoinReward();
        Hand(RewardService.Owe(new CoinReward(amount), new(trigger)), position, openMysteryBoxPopup);
        return amount;
    }

    public bool TryRewardPuzzlePiece(string location, bool playPopup)
    {
        if (DrawPiece() is not { } piece) return false;
        Hand(RewardService.Owe(piece, new(location)), null, playPopup);
        return true;
    }

    public SkinData? TryRewardSkin(bool playPopup)
    {
        if (DrawSkin() is not { } skin) return null;
        Hand(RewardService.Owe(skin, new(LevelUpTrackingEvents.MysteryBoxEvent)), null, playPopup);
        return skin.Data;
    }

    /// <summary>A rank's skin or piece may have waited for the end of a level in which the game was closed: the menu shows it.</summary>
    internal static void ShowLate(OwedReward paid)
    {
        var isPrizeOfRank = paid.Source.Location == LevelUpTrackingEvents.NormalLevelUp && paid.Reward is not CoinReward;
        if (!isPrizeOfRank || !VIPService.IsRemoved(VIPService.PopupType.RankUp)) return;
        PopupQueue.Add($"{Popup} {paid.Reward}", () =>
        {
            var popup = Game.CreateGamePopup(Popup, isPooled: true);
            popup.AddMysteryBoxPopup(paid.Reward);
            return popup;
        }, overScreens: true);
    }

    public int GetCoinReward() => RandomService.Game.Int(Config.FallBackRewardMinCoins, Config.FallBackRewardMaxCoins);

    public SkinData? TryGetNextSkinReward() =>
        SkinReward.FindLeft(SkinUnlockType.Money).Select(skin => skin.skinData.Value).MinBy(skin => skin.UnlockOrder);

    SkinReward? DrawSkin() => TryGetNextSkinReward() is { } skin ? new(skin.Id, GetCoinReward()) : null;

    static Reward? DrawPiece() => Game.hasMysteryBoxPieces ? Game.mysteryBoxPieces.Draw() : null;

    static void Hand(OwedReward owed, Vector2? position, bool inPopup)
    {
        if (inPopup) Game.CreateGamePopup(Popup, isPooled: true).Paying(owed);
        else owed.Pay(position);
    }
}
