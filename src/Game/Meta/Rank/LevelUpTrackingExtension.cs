/*
 * Sends the events for a completed rank and an opened mystery box, each with a debug line beside
 * it. LevelUp gathers its parameters first, with the kind of level taken from LevelService, and
 * leaves out optional numbers that aren't known. The event names and keys stand in
 * LevelUpTrackingEvents, so that callers can use them for their extra parameters too.
 */
using Dravik.Levels.Flow;
using Dravik.Services.Analytics;
using static Dravik.Meta.Rank.LevelUpTrackingEvents;

namespace Dravik.Meta.Rank;

public static class LevelUpTrackingExtension
{
    /// <summary>Of the last three numbers, one below 0 isn't sent.</summary>
    public static void LevelUp(this Tracking tracking, int rank, int level, int levelID, int rankMoves, int rankMoveGoals, int extraMoveRequest, int extraMoves,
        params (string, object?)[] otherParams)
    {
        // Without a level kind both values go out as empty strings; the keys are still sent.
        var (progression, levelType) = LevelService.Kind?.Progression ?? ("", "");
        (string, object?)[] parameters =
        [
            (ParameterProgression, progression), (ParameterLevelType, levelType),
            (ParameterLevelUp, rank), (ParameterLevel, level), (ParameterLevelId, levelID), (ParameterLevelUpMoves, rankMoves),
            .. IfKnown(ParameterLevelUpMovesGoal, rankMoveGoals),
            .. IfKnown(ParameterExtraMoveRequest, extraMoveRequest),
            .. IfKnown(ParameterExtraMoves, extraMoves),
            .. otherParams,
        ];
        // The debug line shows the three optional numbers even when they are below 0 and missing
        // from the event. It doesn't show otherParams.
        tracking.Track(
            tracker => tracker.Logger.Debug($"LevelUp Rank: {rank} Level: {level} LevelID: {levelID} RankMoves: {rankMoves} RankMoveGoals: {rankMoveGoals}"
                + $"  ExtraMovesRequests: {extraMoveRequest}  ExtraMoves: {extraMoves}"),
            tracker => tracker.LogFirebaseEvent(1, NormalLevelUpEvent, parameters));
    }

    /// <summary>
    /// The location comes first in the event, followed by the caller's own pairs, which the debug
    /// line leaves out.
    /// </summary>
    public static void OpenMysteryBox(this Tracking tracking, string location, params (string, object?)[] otherParams) => tracking.Track(
        tracker => tracker.Logger.Debug($"OpenMysteryBox Location: {location}"),
        tracker => tracker.LogFirebaseEvent(1, MysteryBoxEvent, [(ParameterMysteryBoxLocation, location), .. otherParams]));

    /// <summary>
    /// Gives an array so that the spread in LevelUp adds one pair or nothing: 0 is a known value
    /// and is sent, -1 gives an empty array.
    /// </summary>
    static (string, object?)[] IfKnown(string name, int value) => value < 0 ? [] : [(name, value)];
}

/// <summary>
/// These strings are the names under which the data arrives in analytics. Changing a value starts a
/// new event or parameter there, apart from what was gathered before.
/// </summary>
public static class LevelUpTrackingEvents
{
    public const string NormalLevelUpEvent = "rank_complete";
    public const string MysteryBoxEvent = "mystery_box";
    public const string NormalLevelUp = "normal_level_up";
    public const string ParameterLevelUp = "rank";
    public const string ParameterLevel = "level";
    public const string ParameterLevelId = "level_id";
    public const string ParameterLevelUpMoves = "rank_moves";
    public const string ParameterLevelUpMovesGoal = "rank_moves_goal";
    public const string ParameterMysteryBoxLocation = "location";
    public const string ParameterGameMode = "game_mode";
    public const string ParameterProgression = "progression";
    public const string ParameterLevelType = "level_type";
    public const string ParameterExtraMoveRequest = "extra_moves_request";
    public const string ParameterExtraMoves = "extra_moves";
}
