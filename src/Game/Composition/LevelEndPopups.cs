using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass.Sources;
using Dravik.Meta.Chests;
using Dravik.Meta.Skins;

namespace Dravik.Composition;

/// <summary>With which popup a level of the main track ends.</summary>
public static class LevelEndPopups
{
    /// <summary>The first rule that holds decides.</summary>
    public static string ForComplete(Contexts contexts)
    {
        var game = contexts.game;
        var config = contexts.config.dravik;
        if (game.isChestReady) return ChestsFeature.Popup;
        if (game.hasLevelEndOverridePopup)
            return HasProgressSkin(contexts) ? game.levelEndOverridePopup.SkinPopUpAsset : game.levelEndOverridePopup.NoSkinPopUpAsset;
        if (config.SkinsProgressionTrackEnabled)
            return DravikLevelCompleteSkinPopupWithTokensView.IsDue ? DravikLevelCompleteSkinPopupWithTokensView.Asset : "Dravik LevelCompleteSkinProgressionTrackPopup";
        if (config.ChallengeOfferOnLevelComplete && !LevelService.IsReplay && UnlocksChallenge(game)) return "Dravik LevelCompleteChallengeOfferPopup";
        if (contexts.config.giftBox.Enabled) return "Dravik LevelCompleteGiftboxPopup";
        return "Dravik LevelCompleteSkinPopup";
    }

    public static string ForFailed(Contexts contexts) =>
        contexts.config.dravik.MainMovesEnabled ? "Dravik LevelFailPopupWithMoves" : "Dravik LevelFailPopup";

    internal static bool HasProgressSkin(Contexts contexts) =>
        contexts.game.currentLevel.Value >= contexts.config.skin.MinLevelForProgressSkin - 1
        && SkinService.GetLockedSkinEntities(SkinUnlockType.Progress).Length > 0;

    /// <summary>The next level brings a new challenge.</summary>
    static bool UnlocksChallenge(GameContext game) =>
        game.GetGroup(GameMatcher.ChallengeUnlockLevel)
            .Any(challenge => challenge.challengeUnlockLevel.Value == game.completedLevels.Value + 2);
}
