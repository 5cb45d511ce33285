/*
 * Turns level starts, ends, hints and set changes into analytics events. The public methods choose
 * the event name, version and parameters; the four kinds of end share SendEnd and differ in their
 * result text and log name. All of them finish in Send, which writes a debug line and logs the
 * event. Start and end reports also read the game context, so the level's start timestamp must
 * have been set before they are called.
 */
using Dravik.Levels.MetaData;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Reports;

/// <summary>
/// What is reported of levels of every kind. Reports count from 1: the place in the list as "level_id", the number that
/// the player sees as "level".
/// </summary>
public static class LevelTrackingExtension
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>
    /// Whole seconds since 1970 in UTC. Start and end reports both send it, so the two can be
    /// matched as long as the component isn't replaced between them.
    /// </summary>
    static long StartTimestamp => new DateTimeOffset(Game.levelStartTimestamp.Value).ToUnixTimeSeconds();

    /// <summary>
    /// The previous result is whatever end result the game context still holds; without one, the
    /// level counts as the first since the app started. The caller's extra parameters come last.
    /// </summary>
    public static void TrackLevelStart(this Tracking tracking, LevelReport level, params (string, object?)[] extra) =>
        tracking.Send($"TrackLevelStart({Describe(level)}, {level.Type})", 3, LevelTrackingEvents.LevelStart,
        [
            .. Numbers(level),
            ("level_start_ts", StartTimestamp),
            ("previous_result", Game.hasLevelEndResult ? Game.levelEndResult.Value : "app_start"),
            ("progression", level.Type),
            .. extra,
        ]);

    /// <summary>
    /// A skipped level also comes through here and differs only in its result.
    /// </summary>
    public static void TrackLevelComplete(this Tracking tracking, LevelReport level, LevelMetaData data, params (string, object?)[] extra) =>
        tracking.SendEnd(nameof(TrackLevelComplete), level, data, data.Skipped ? "skip" : "complete", extra);

    public static void TrackLevelRetry(this Tracking tracking, LevelReport level, LevelMetaData data, params (string, object?)[] extra) =>
        tracking.SendEnd(nameof(TrackLevelRetry), level, data, "retry", extra);

    public static void TrackLevelFail(this Tracking tracking, LevelReport level, LevelMetaData data, params (string, object?)[] extra) =>
        tracking.SendEnd(nameof(TrackLevelFail), level, data, "fail", extra);

    /// <summary>For an end with a result of its own.</summary>
    public static void TrackLevelEnd(this Tracking tracking, LevelReport level, LevelMetaData data, string result, params (string, object?)[] extra) =>
        tracking.SendEnd(nameof(TrackLevelEnd), level, data, result, extra);

    /// <summary>
    /// ShownLevel counts from 0, so without the added 1 it equals the number of levels before this
    /// one: Level 4 and ShownLevel 9 send "level" 5 and "completed_levels" 9.
    /// </summary>
    public static void TrackAllLevelsCompleted(this Tracking tracking, LevelReport level, int levelCount) => tracking.Send(
        $"TrackAllLevelsCompleted(Current Level: {level.Level}, Total Completed Levels: {level.ShownLevel}, "
        + $"Total Original Levels: {levelCount}, Is Level Reused: {level.Reused})",
        1, LevelTrackingEvents.LevelAllComplete, ("level", level.Level + 1), ("completed_levels", level.ShownLevel), ("total_levels", levelCount));

    /// <summary>
    /// Here "level" is the place in the list and the player's number goes as "shown_level"; in
    /// start and end reports "level" is the player's number.
    /// </summary>
    public static void TrackLevelHint(this Tracking tracking, LevelReport level) => tracking.Send(
        $"TrackLevelHint({Describe(level)})",
        1, LevelTrackingEvents.LevelHint, ("level", level.Level + 1), ("shown_level", level.ShownLevel + 1), ("reused", $"{level.Reused}"));

    public static void TrackProgressionFunnel(this Tracking tracking) =>
        tracking.Send(nameof(TrackProgressionFunnel), 1, LevelTrackingEvents.ProgressionFunnel, ("key", "end_of_content"));

    /// <summary>
    /// The highest level goes only into the log line, not into the event.
    /// </summary>
    public static void TrackLevelSetChange(this Tracking tracking, string levelSet, int highestLevel, bool zoom) => tracking.Send(
        $"TrackLevelSetChange - {levelSet}; highest level - {highestLevel}; zoom - {zoom}",
        1, LevelTrackingEvents.LevelSetChange, ("value", levelSet), ("zoom", $"{zoom}"));

    /// <summary>
    /// The log name and the result are separate, since a completion may end as "skip" and
    /// TrackLevelEnd takes any result. Meta data that nobody has set is sent as 0.
    /// </summary>
    static void SendEnd(this Tracking tracking, string caller, LevelReport level, LevelMetaData data, string result, (string, object?)[] extra) =>
        tracking.Send($"{caller}({Describe(level)}, {data})", 4, LevelTrackingEvents.LevelEnd,
        [
            .. Numbers(level),
            ("duration", data.Duration),
            ("hint", $"{data.Hint}"),
            ("progression", level.Type),
            ("level_start_ts", StartTimestamp),
            ("result", result),
            ("meta_data1", Game.hasLevelTrackingMetaData1 ? Game.levelTrackingMetaData1.Value : 0),
            ("meta_data2", Game.hasLevelTrackingMetaData2 ? Game.levelTrackingMetaData2.Value : 0),
            ("meta_data3", Game.hasLevelTrackingMetaData3 ? Game.levelTrackingMetaData3.Value : 0),
            .. extra,
        ]);

    /// <summary>
    /// The version is that of the event's parameter list and differs between events.
    /// </summary>
    static void Send(this Tracking tracking, string line, int version, string name, params (string, object?)[] parameters) =>
        tracking.Track(tracker => tracker.Logger.Debug(line), tracker => tracker.LogFirebaseEvent(version, name, parameters));

    /// <summary>
    /// Level 0 with ShownLevel 12 gives "level_id" 1 and "level" 13. The flag goes as the text
    /// "True" or "False".
    /// </summary>
    static (string, object?)[] Numbers(LevelReport level) =>
        [("level_id", level.Level + 1), ("level", level.ShownLevel + 1), ("reused", $"{level.Reused}")];

    static string Describe(LevelReport level) => $"{level.Level + 1}, {level.ShownLevel + 1}, {level.Reused}";
}

/// <summary>
/// These names are what analytics receives; changing one splits its data from what was sent before.
/// </summary>
public static class LevelTrackingEvents
{
    public const string LevelStart = "level_start", LevelEnd = "level_end", LevelAllComplete = "level_all_complete",
        LevelHint = "level_hint", LevelSetChange = "level_size", ProgressionFunnel = "progression_funnel";

    /// <summary>Parameters that a kind of level may add to its reports.</summary>
    public const string LevelParamChallengeTime = "time_left";
    public const string LevelParamCurrencyReceived = "currency_received";
    public const string LevelParamChallengeMovesStart = "moves_start";
    public const string LevelParamChallengeTimeStart = "time_start";
}
