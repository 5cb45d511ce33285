using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Puzzle.Blocks;
using Dravik.Services.DravikConfiguration;

namespace Dravik.Levels.Moves;

/// <summary>The moves that a level of the main track allows, and what is counted of them for the reports.</summary>
public static class MovesOnTheMainTrackService
{
    public const string ExtraMovesRequestedOnRankKeyPrefix = "EXTRA_MOVES_REQUESTED_ON_RANK_",
        ExtraMovesRequestedOnLevelKeyPrefix = "EXTRA_MOVES_REQUESTED_ON_LEVEL_", MovesUsedOnLevelKeyPrefix = "MOVES_USED_ON_LEVEL_";

    static Contexts Contexts => Contexts.sharedInstance;
    static GameContext Game => Contexts.game;
    static DravikConfig Config => Contexts.config.dravik;

    /// <summary>The running level has a number of moves.</summary>
    public static bool AreMovesCounted => Config.MainMovesEnabled && LevelService.IsOnMainTrack;

    /// <summary>The player sees them, and loses the level when they run out.</summary>
    public static bool AreMovesLimited => AreMovesCounted && Game.hasCompletedLevels && LevelService.CompletedLevels >= Config.MainMovesStartLevel;

    public static int RemainingMoves => Game.hasChallengeRemainingMoves ? Game.challengeRemainingMoves.Value : 0;

    public static int CalculateMoves(int level, int blockCount)
    {
        var percent = LevelService.GetLevelDifficulty(level) switch
        {
            0 => Config.MainMovesPercentEasy,
            1 => Config.MainMovesPercentMedium,
            _ => Config.MainMovesPercentHard,
        };
        return (int)Math.Round(percent / 100 * blockCount);
    }

    /// <summary>The lost level goes on with the moves of a video.</summary>
    public static void Revive()
    {
        Game.isLevelComplete = Game.isLevelFailed = false;
        if (!Game.hasChallengeRemainingMoves) return;
        Game.ReplaceChallengeRemainingMoves(RemainingMoves + Config.MainMovesRvMoveAmount);
        UpdateCountOfExtraMovesRequestedForRank(Game.userLevelBar.Value);
        UpdateCountOfExtraMovesRequestedForLevel(Game.currentLevelMetaData.Level);

        // Losing has deleted what was left of the level.
        if (LevelStateSaveService.GetRemainingBlocks(Contexts) is { Length: > 0 } blocks)
            Game.ReplaceLevelStateSave(LevelStateSaveService.Record(Contexts, blocks, RemainingMoves));
    }

    public static void UpdateCountOfExtraMovesRequestedForRank(int rank) => Counter(ExtraMovesRequestedOnRankKeyPrefix, rank).Value++;

    /// <summary>How often the player got more moves for a video while at this rank.</summary>
    public static int GetCountOfExtraMovesRequestedForRank(int rank) => Counter(ExtraMovesRequestedOnRankKeyPrefix, rank).Value;

    public static void UpdateCountOfExtraMovesRequestedForLevel(int level) => Counter(ExtraMovesRequestedOnLevelKeyPrefix, level).Value++;

    public static int GetCountOfExtraMovesRequestedForLevel(int level) => Counter(ExtraMovesRequestedOnLevelKeyPrefix, level).Value;

    public static void UpdateCountOfMovesUsedForLevel(int level, int count) => Counter(MovesUsedOnLevelKeyPrefix, level).Value += count;

    public static int GetCountOfMovesUsedForLevel(int level) => Counter(MovesUsedOnLevelKeyPrefix, level).Value;

    static Stored<int> Counter(string prefix, int number) => new(prefix + number.ToText());
}
