/*
 * Decides whether ranks bring moves to the current level, and keeps that level's count in the
 * player preferences. The working count is the ChallengeRemainingMoves component; a reactive
 * system stores its changes through SaveMovesCount, which is why the award for a rank only
 * replaces the component. The current level's metadata must be set before a count is loaded or
 * stored, as the key is made from it.
 */
using Dravik.Levels.Moves;

namespace Dravik.Meta.Rank.Moves;

/// <summary>The moves of a level where ranks bring them. Each level keeps its own count.</summary>
public static class MovesOnRankUpService
{
    public const string MoveCountKeySuffix = "_MOVES_ON_RANK_UP_MOVE_COUNT", TutorialSeenKey = "MOVES_ON_RANK_UP_TUTORIAL_SEEN";

    static GameContext Game => Contexts.sharedInstance.game;

    public static MovesOnRankUpConfig Config => Contexts.sharedInstance.config.movesOnRankUp;

    public static string MoveCountKey => Game.currentLevelMetaData.Level.ToText() + MoveCountKeySuffix;

    public static bool TutorialSeen => PlayerPrefs.GetBool(TutorialSeenKey);

    /// <summary>For the level being played.</summary>
    public static bool Enabled =>
        Config.MovesOnRankUpEnabled
        && Game.hasLevelType
        && MovesOnTheMainTrackService.AreMovesCounted
        && Game.currentLevelMetaData.Level >= Config.MovesOnRankStartLevel;

    /// <summary>A level whose moves have run out begins with new ones.</summary>
    public static int LoadMovesCount() => PlayerPrefs.GetInt(MoveCountKey) is > 0 and var left ? left : Config.NumberOfStartMoves;

    public static void SaveMovesCount(int value) => PlayerPrefs.SetInt(MoveCountKey, value);

    public static void ResetMoves()
    {
        if (!Enabled) return;
        Game.ReplaceChallengeRemainingMoves(Config.NumberOfStartMoves);
        // Stored here as well, so the preferences hold the new count as soon as this returns.
        SaveMovesCount(Config.NumberOfStartMoves);
    }

    public static void AddExtraMovesOnRankUp()
    {
        // Adds to what is left: 3 moves and an award of 10 make 13.
        if (Enabled) Game.ReplaceChallengeRemainingMoves(MovesOnTheMainTrackService.RemainingMoves + Config.NumberOfMovesAwardedOnRankUp);
    }

    public static void MarkTutorialAsSeen() => PlayerPrefs.SetBool(TutorialSeenKey, true);
}
