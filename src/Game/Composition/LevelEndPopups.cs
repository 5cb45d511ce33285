/*
 * Decides by name which popup ends a level of the main track, and which prize meter a win fills.
 * DravikGame hands ForComplete and ForFailed to its level provider. FillMeter goes the other way:
 * it reads the popup already chosen for the level and advances the skin or the gift that belongs
 * to it, so meter and popup agree.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass.Sources;
using Dravik.Meta.Challenges;
using Dravik.Meta.Chests;
using Dravik.Meta.GiftBoxes.Progress;
using Dravik.Meta.MiniGames.Slots;
using Dravik.Meta.MiniGames.Wheel;
using Dravik.Meta.Skins;

namespace Dravik.Composition;

/// <summary>With which popup a level of the main track ends.</summary>
public static class LevelEndPopups
{
    /// <summary>
    /// Constants, because the Blueprint attributes and the patterns in FillMeter accept nothing
    /// else.
    /// </summary>
    public const string Skin = "Dravik LevelCompleteSkinPopup", Gift = "Dravik LevelCompleteGiftboxPopup", PlainGift = "LevelCompleteGiftPopup";

    /// <summary>The first rule that holds decides.</summary>
    public static string ForComplete(Contexts contexts)
    {
        var game = contexts.game;
        var config = contexts.config.dravik;
        // A ready chest comes before all else, even before an override such as a mini game's
        // popup.
        if (game.isChestReady) return ChestsFeature.Popup;
        if (game.hasLevelEndOverridePopup)
            return HasProgressSkin(contexts) ? game.levelEndOverridePopup.SkinPopUpAsset : game.levelEndOverridePopup.NoSkinPopUpAsset;
        if (config.SkinsProgressionTrackEnabled)
            return DravikLevelCompleteSkinPopupWithTokensView.IsDue
                ? DravikLevelCompleteSkinPopupWithTokensView.Asset
                : "Dravik LevelCompleteSkinProgressionTrackPopup";
        // A replay gets no offer, and neither does a player with no new challenge left. Both go on
        // to the gift or the skin.
        if (config.ChallengeOfferOnLevelComplete && !LevelService.IsReplay && ChallengesService.FindNew() != null)
            return "Dravik LevelCompleteChallengeOfferPopup";
        if (contexts.config.giftBox.Enabled) return Gift;
        // The last resort, returned without asking HasProgressSkin. FillMeter therefore checks for
        // a skin itself and fills nothing if there is none.
        return Skin;
    }

    /// <summary>Fills the skin or the gift that the won level's popup is going to show.</summary>
    public static (int From, int To)? FillMeter(Contexts contexts) => LevelService.Kind?.CompletePopup switch
    {
        Skin or WheelSpinGame.LevelEndSkinPopup or SlotMachineGame.LevelEndSkinPopup when ProgressSkin.Choose(contexts.game) != null =>
            ProgressSkin.Advance(contexts),
        Gift or PlainGift => ProgressGift.Advance(),
        _ => null,
    };

    public static string ForFailed(Contexts contexts) =>
        contexts.config.dravik.MainMovesEnabled ? "Dravik LevelFailPopupWithMoves" : "Dravik LevelFailPopup";

    /// <summary>
    /// Holds from one level before the configured minimum, by the value of currentLevel: with a
    /// minimum of 10, from 9 on. At least one progress skin must still be locked.
    /// </summary>
    internal static bool HasProgressSkin(Contexts contexts) =>
        contexts.game.currentLevel.Value >= contexts.config.skin.MinLevelForProgressSkin - 1
        && SkinService.GetLockedSkinEntities(SkinUnlockType.Progress).Length > 0;
}
