using Dravik.Levels.Flow;
using Dravik.Levels.MetaData;
using Dravik.Puzzle.Blocks;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Reports;

/// <summary>Reports count levels from 1: the place in the level set as "level_id", the player's level as "level".</summary>
public static class LevelTrackingExtension
{
    public static void TrackLevelStart(this Tracking tracking, Contexts contexts, string location)
    {
        var game = contexts.game;
        var (level, shownLevel, reused, type) = (LevelService.CurrentLevel + 1, LevelService.CompletedLevels + 1, game.isLevelReused, game.levelType.Value);
        (string, object?)[] parameters =
        [
            ("level_id", level),
            ("level", shownLevel),
            ("reused", $"{reused}"),
            ("level_start_ts", StartTimestamp(game)),
            ("previous_result", game.hasLevelEndResult ? game.levelEndResult.Value : "app_start"),
            ("progression", type),
            ("location", location),
            ("unlock_type", "progression"),
            ("block_amount", BlockService.GetBlockAmount(contexts)),
            ("level_version", contexts.config.dravik.ActiveLevelSet),
            ("main_track_moves", contexts.config.dravik.MainMovesEnabled ? 1 : 0),
        ];
        var mechanics = game.levelMechanicsTrackingData.Value;
        tracking.Track(
            _ => Log.Debug($"TrackLevelStart({level}, {shownLevel}, {reused}, {type})"),
            tracker => tracker.LogFirebaseEvent(3, "level_start", parameters),
            tracker => tracker.LogFirebaseEvent(1, "temp_event", ("event", "level_start_mechanics_vrk"), ("details", mechanics)));
    }

    /// <summary>A level that was won after a restart counts as "retry".</summary>
    public static void TrackLevelComplete(this Tracking tracking, Contexts contexts, LevelMetaData data)
    {
        if (data.Retries > 0) tracking.TrackLevelEnd(contexts, data, "TrackLevelRetry", "retry");
        else tracking.TrackLevelEnd(contexts, data, "TrackLevelComplete", data.Skipped ? "skip" : "complete");
    }

    public static void TrackLevelFail(this Tracking tracking, Contexts contexts, LevelMetaData data) =>
        tracking.TrackLevelEnd(contexts, data, "TrackLevelFail", "fail");

    static void TrackLevelEnd(this Tracking tracking, Contexts contexts, LevelMetaData data, string name, string result)
    {
        var game = contexts.game;
        var (level, shownLevel, reused, figures) = (LevelService.CurrentLevel + 1, LevelService.CompletedLevels + 1, game.isLevelReused, $"{data}");
        (string, object?)[] parameters =
        [
            ("level_id", level),
            ("level", shownLevel),
            ("reused", $"{reused}"),
            ("duration", data.Duration),
            ("hint", $"{data.Hint}"),
            ("progression", game.levelType.Value),
            ("level_start_ts", StartTimestamp(game)),
            ("result", result),
        ];
        tracking.Track(
            _ => Log.Debug($"{name}({level}, {shownLevel}, {reused}, {figures})"),
            tracker => tracker.LogFirebaseEvent(4, "level_end", parameters));
    }

    public static void TrackAllLevelsCompleted(this Tracking tracking)
    {
        var (level, completed, total) = (LevelService.CurrentLevel + 1, LevelService.CompletedLevels, LevelService.LevelCount);
        tracking.Track(
            _ => Log.Debug($"TrackAllLevelsCompleted({level}, {completed}, {total})"),
            tracker => tracker.LogFirebaseEvent(1, "progression_funnel", ("key", "end_of_content")),
            tracker => tracker.LogFirebaseEvent(1, "level_all_complete", ("level", level), ("completed_levels", completed), ("total_levels", total)));
    }

    public static void TrackLevelSetChange(this Tracking tracking, string levelSet, int highestLevel, bool zoom) => tracking.Track(
        _ => Log.Debug($"TrackLevelSetChange - {levelSet}; highest level - {highestLevel}; zoom - {zoom}"),
        tracker => tracker.LogFirebaseEvent(1, "level_size", ("value", levelSet), ("zoom", $"{zoom}")));

    static long StartTimestamp(GameContext game) => new DateTimeOffset(game.levelStartTimestamp.Value).ToUnixTimeSeconds();
}
