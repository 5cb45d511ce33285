/*
 * Turns the state of a match game into analytics events. The tally is filled during play, for
 * instance by the systems that spend moves and seconds, and is read here together with the rank
 * and the configuration when a rank rises or the game ends. Goal and Used pick their names by
 * variant, so the events of one game speak of the same unit. The rank must still be in place when
 * the end is reported, which is why MatchKind.Leave does that before Cleanup.
 */
using Dravik.Levels.Flow;
using Dravik.Levels.Reports;
using Dravik.Meta.Powerups;
using Dravik.Meta.Rank;
using Dravik.Puzzle.Blocks;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Modes.Match;

/// <summary>What one game counts for its reports.</summary>
public sealed class MatchModeLevelTrackedData
{
    public int EmojiMatchCount { get; set; }
    public int EmojiBoosterUseCount { get; set; }
    /// <summary>
    /// A float because the clock adds parts of a second; in the move variant it grows by whole
    /// ones.
    /// </summary>
    public float MovesOrSecondsUsedCount { get; set; }
    /// <summary>
    /// Grows by Variant.ExtraFromVideo with each video that prolongs the game, which lets the rank
    /// event work out the number of videos.
    /// </summary>
    public int ExtraMovesOrSeconds { get; set; }
}

public static class MatchModeTrackingExtensions
{
    const string Name = MatchModeService.NameForTracking, BoostersUsed = "nr_power_used";

    static MatchModeConfig Config => MatchModeService.Config;
    /// <summary>
    /// The amount the game began with; what rows or videos added isn't in it.
    /// </summary>
    static (string, object?) Goal => (Config.IsTimerVariant ? "time_goal_second" : "move_goal", Config.Variant.InitialQuantity);

    public static void TrackMatchModeLevelStart(this Tracking tracking, LevelReport level) => tracking.TrackLevelStart(level, Goal);

    /// <summary>A game that something else has ended counts as left.</summary>
    public static void TrackMatchModeLevelEnd(this Tracking tracking, MatchKind game) => tracking.TrackLevelEnd(game.Report, new(), game.Result ?? "exit",
        ("ranks_complete", MatchModeService.Rank), (BoostersUsed, game.Tally.EmojiBoosterUseCount), ("matches_cleared", game.Tally.EmojiMatchCount),
        Goal, Used(game.Tally), ("is_new_record", MatchModeService.IsNewRecord ? 1 : 0));

    public static void TrackMatchModeRankIncrease(this Tracking tracking, MatchModeLevelTrackedData tally)
    {
        var (extra, perVideo) = (tally.ExtraMovesOrSeconds, Config.Variant.ExtraFromVideo);
        // The number of videos is derived: 15 extra moves at 5 per video make 3 requests. A video
        // worth 0 moves reports 0 requests, which avoids dividing by zero. In the timer variant
        // both values are -1, and the extra goes out as extra_seconds instead.
        var (requests, moves) = Config.IsTimerVariant ? (-1, -1) : (perVideo == 0 ? 0 : extra / perVideo, extra);
        (string, object?)[] seconds = Config.IsTimerVariant ? [("extra_seconds", extra)] : [];
        tracking.LevelUp(MatchModeService.Rank, LevelService.CompletedLevels, LevelService.CurrentLevel, Config.RankUpRequirement, -1, requests, moves,
            [(BoostersUsed, tally.EmojiBoosterUseCount), Goal, Used(tally), .. seconds]);
    }

    /// <summary>
    /// Levels count from 0 in LevelService, hence the 1 added for the event.
    /// </summary>
    public static void TrackMatchModeEmojiBoosterUsed(this Tracking tracking) =>
        tracking.TrackPowerUpUsed(
            "match_booster", LevelService.CurrentLevel + 1, Name, "ad", BlockService.GetBlockAmount(Contexts.sharedInstance), 0, isUsed: true);

    /// <summary>
    /// The variant becomes part of the name, giving "Match_time" or "Match_moves".
    /// </summary>
    public static void TrackMatchModeBoosterReceived(this Tracking tracking) =>
        tracking.TrackPowerUpReceived(Name + (Config.IsTimerVariant ? "_time" : "_moves"), "Booster", 1);

    /// <summary>
    /// Sent for both answers, with the level counted from 1: after 9 completed levels trigger_level
    /// is 10.
    /// </summary>
    public static void TrackMatchModeOfferPopup(this Tracking tracking, bool isAccepted) =>
        tracking.LogFirebaseEvent(1, "match_popup", ("trigger_level", LevelService.CompletedLevels + 1), ("result", isAccepted ? "accept" : "reject"));

    /// <summary>
    /// The cast drops the fraction, so 74.9 seconds are sent as 74.
    /// </summary>
    static (string, object?) Used(MatchModeLevelTrackedData tally) =>
        (Config.IsTimerVariant ? "seconds_used" : "moves_used", (int)tally.MovesOrSecondsUsedCount);
}
