/*
 * Reports what happens to skins, as debug lines and, for unlocking and selecting, as analytics
 * events. TrackSkinUnlocked works out price and purchase type from the skin's record and the
 * player's state; it has to be called after the skin was unlocked, since GetSkinCost counts it
 * among the unlocked ones. The level goes into the debug lines only.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Skins;

public static class SkinTrackingExtension
{
    public static void TrackSkinUnlocked(this Tracking tracking, GameEntity skin)
    {
        var type = skin.skinType.Value;
        var id = skin.skinId.Value;
        var level = LevelService.CompletedLevels + 1;
        var data = skin.skinData.Value;
        // Without an override the name of the enum member is sent, such as "Money".
        var purchaseType = string.IsNullOrEmpty(data.PurchaseTypeTrackingOverride) ? $"{data.UnlockType}" : data.PurchaseTypeTrackingOverride;
        // Both are read here and not in the lambda, so the event holds the values of this moment.
        // A Money skin's cost is looked up at the number of unlocked ones of its type less one:
        // for the third, at 2. A Buy skin has its price in UnlockOrder, and the others cost 0.
        var (balance, cost) = (CurrencyService.GetGoldCurrencyBalance(), GetSkinCost(data));
        tracking.Track(
            tracker => tracker.Logger.Debug($"TrackSkinUnlocked({type}, {id}, {level})"),
            tracker => tracker.LogFirebaseEvent(2, "skin_unlocked",
                ("id", $"{type}_{id}"), ("skin_type", type), ("skinId", id), ("purchase_type", purchaseType),
                ("unlock_value", data.UnlockOrder), ("method", GetSkinUnlockMethod(data)),
                ("balance", balance), ("cost", cost)));
    }

    public static void TrackSkinSelected(this Tracking tracking, string type, string id, string method)
    {
        var level = LevelService.CompletedLevels + 1;
        tracking.Track(
            tracker => tracker.Logger.Debug($"TrackSkinSelected({type}, {id}, {level}, {method})"),
            tracker => tracker.LogFirebaseEvent(1, "skin_selected", ("id", $"{type}_{id}"), ("skin_type", type), ("skinId", id), ("method", method)));
    }

    /// <summary>
    /// The two button reports write a debug line and send no event.
    /// </summary>
    public static void TrackSkinSelectorButton(this Tracking tracking) => tracking.Track(tracker => tracker.Logger.Debug("TrackSkinSelectorButton"));

    public static void TrackInstagramSkinButton(this Tracking tracking) => tracking.Track(tracker => tracker.Logger.Debug("TrackInstagramSkinButton"));

    public static string GetSkinUnlockMethod(SkinData skin) => IsRandom(skin.UnlockType) ? "random" : "specific";

    /// <summary>What a skin that has just been won cost while it was locked.</summary>
    public static int GetSkinCost(SkinData skin) => skin.UnlockType switch
    {
        SkinUnlockType.Money => Contexts.sharedInstance.config.skin.GetThemeCost(SkinService.GetUnlockedSkins(skin.Type, SkinUnlockType.Money).Length - 1),
        SkinUnlockType.Buy => skin.UnlockOrder,
        _ => 0,
    };

    /// <summary>The player didn't choose which skin it would be.</summary>
    static bool IsRandom(SkinUnlockType type) => type is SkinUnlockType.Money or SkinUnlockType.Progress or SkinUnlockType.Chest
        or SkinUnlockType.Xmas2022 or SkinUnlockType.Valentine2023 or SkinUnlockType.Vad or SkinUnlockType.Easter2023 or SkinUnlockType.ChestGame;
}
