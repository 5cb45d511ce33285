/*
 * Builds the game's own parameters for level reports and hands them to the general tracking
 * methods, which add the common ones and send them. Each report needs a LevelFigures, filled by
 * every registered source in Collect; a caller that already holds one can pass it for an end, and
 * the sources are then not asked again.
 */
using Dravik.Levels.Kinds;
using Dravik.Levels.MetaData;
using Dravik.Puzzle.Blocks;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Reports;

/// <summary>The reports about levels with all that the game's features add to them.</summary>
public static class DravikLevelTrackingExtension
{
    public static void TrackGameLevelStart(this Tracking tracking, LevelReport level, string location)
    {
        var contexts = Contexts.sharedInstance;
        var figures = LevelFigures.Collect(level, LevelMoment.Start);
        tracking.TrackLevelStart(level,
        [
            ("location", location),
            ("has_gift_box", figures.HasGiftBox ? 1 : 0),
            ("unlock_type", figures.UnlockType),
            .. IfAny("level_difficulty", figures.Difficulty),
            ("block_amount", BlockService.GetBlockAmount(contexts)),
            ("level_version", contexts.config.dravik.ActiveLevelSet),
            ("main_track_moves", contexts.config.dravik.MainMovesEnabled ? 1 : 0),
            .. IfAny("move_goal", figures.MoveGoal),
            .. figures.Extra,
        ]);
        // Levels of other types send no mechanics event, even when the tracking data is there.
        if (level.Type == LevelType.Normal && contexts.game is { hasLevelMechanicsTrackingData: true, levelMechanicsTrackingData.Value: var mechanics })
            tracking.Track(tracker => tracker.LogFirebaseEvent(1, "temp_event", ("event", "level_start_mechanics_vrk"), ("details", mechanics)));
    }

    /// <summary>A level that was won after a restart counts as "retry".</summary>
    /// <param name="figures">None asks the features.</param>
    public static void TrackGameLevelComplete(this Tracking tracking, LevelReport level, LevelMetaData data, LevelFigures? figures = null)
    {
        // Retries are looked at before Skipped is: a level skipped after two restarts is reported
        // as "retry", not "skip".
        var parameters = EndParameters(figures ?? LevelFigures.Collect(level, LevelMoment.Complete));
        if (data.Retries > 0) tracking.TrackLevelRetry(level, data, parameters);
        else tracking.TrackLevelComplete(level, data, parameters);
    }

    public static void TrackGameLevelFail(this Tracking tracking, LevelReport level, LevelMetaData data, LevelFigures? figures = null) =>
        tracking.TrackLevelFail(level, data, EndParameters(figures ?? LevelFigures.Collect(level, LevelMoment.Fail)));

    /// <summary>
    /// An end without a move goal sends 0, while a start leaves the parameter out. Moves left go
    /// only with a failure.
    /// </summary>
    static (string, object?)[] EndParameters(LevelFigures figures) =>
    [
        .. figures.Extra,
        ("ranks_complete", figures.RanksComplete),
        ("nr_power_used", figures.PowerUpsUsed),
        ("move_goal", figures.MoveGoal ?? 0),
        .. IfAny("moves_left", figures.Moment == LevelMoment.Fail ? figures.MovesLeft : null),
        ("moves_used", figures.MovesUsed),
        ("extra_moves_request", figures.ExtraMovesRequested),
    ];

    /// <summary>
    /// Only null drops the parameter, so a failure with 0 moves left still sends "moves_left" as 0.
    /// </summary>
    static (string, object?)[] IfAny(string name, object? value) => value == null ? [] : [(name, value)];
}
