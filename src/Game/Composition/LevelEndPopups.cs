using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Skins;

namespace Dravik.Composition;

/// <summary>With which popup a level ends.</summary>
public static class LevelEndPopups
{
    /// <summary>The first rule that holds decides. A daily challenge has none: it goes back to its calendar.</summary>
    public static string? ForComplete(Contexts contexts)
    {
        var game = contexts.game;
        var config = contexts.config.dravik;
        if (game.isColorModeActive) return "ColorModeCompletePopup";
        if (game.hasLevelEndOverridePopup)
            return HasProgressSkin(contexts) ? game.levelEndOverridePopup.SkinPopUpAsset : game.levelEndOverridePopup.NoSkinPopUpAsset;
        if (LevelService.IsChallenge)
            return game is { hasCurrentChallengeDifficulty: true, currentChallengeDifficulty.Value: ChallengeDifficulty.TimedWithMoves }
                ? null
                : "Dravik ChallengeCompletePopup";
        if (config.SkinsProgressionTrackEnabled) return "Dravik LevelCompleteSkinProgressionTrackPopup";
        if (config.ChallengeOfferOnLevelComplete && UnlocksChallenge(game)) return "Dravik LevelCompleteChallengeOfferPopup";
        if (config.GiftBoxesEnabled) return "Dravik LevelCompleteGiftboxPopup";
        return "Dravik LevelCompleteSkinPopup";
    }

    public static string ForFailed(Contexts contexts)
    {
        if (LevelService.IsOnMainTrack && contexts.config.dravik.MainMovesEnabled) return "Dravik LevelFailPopupWithMoves";
        if (contexts.game.isColorModeActive) return "ColorModeLevelFailPopup";
        return LevelService.IsChallenge ? "Dravik ChallengeFailPopup" : "Dravik LevelFailPopup";
    }

    static bool HasProgressSkin(Contexts contexts) =>
        contexts.game.currentLevel.Value >= contexts.config.skin.MinLevelForProgressSkin - 1
        && SkinService.GetLockedSkins(SkinUnlockType.Progress).Length > 0;

    /// <summary>The next level brings a new challenge.</summary>
    static bool UnlocksChallenge(GameContext game) =>
        game.GetGroup(GameMatcher.ChallengeUnlockLevel)
            .Any(challenge => challenge.challengeUnlockLevel.Value == game.completedLevels.Value + 2);
}
