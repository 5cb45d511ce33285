/*
 * Reports the answer to a race's offer, and a race's end, to analytics. Each method reads the goal
 * once and then hands Track a debug line and an event, so that both carry the same number. The
 * goal follows the difficulty held at that moment, so it matters when they are called.
 */
using Dravik.Services.Analytics;

namespace Dravik.Meta.Events.Race;

public static class DailyRaceTrackingExtension
{
    public static void TrackDailyRacePopup(this Tracking tracking, bool accepted)
    {
        // The difficulty that is still known after a refusal is the last race's.
        var (config, result) = (DailyRaceService.Config, accepted ? "accept" : "reject");
        // For an accepted offer StartDailyRace must have run already, as it sets the difficulty
        // that GetGoalLevels reads.
        var goal = accepted ? DailyRaceService.GetGoalLevels() : config.DailyRaceMilestoneGoal;
        tracking.Track(
            tracker => tracker.Logger.Debug($"TrackDailyRacePopup: {result}, goalLevels: {goal}"),
            tracker => tracker.LogFirebaseEvent(1, "daily_race_popup",
                ("result", result),
                ("start_method", config.EnableDailyRaceEntryRv ? "rewarded" : "free"),
                (config.MilestoneGoalParameterName, goal),
                ("timer_goals", FormattableString.Invariant($"{config.DailyRaceDurationMinutes / 60} hours")),
                ("nr_npc", Racers.Count - 1)));
    }

    /// <param name="rank">The place, from 1.</param>
    public static void TrackDailyRaceEnd(this Tracking tracking, int rank, bool expired, int previousRank)
    {
        // Conclude calls this before it replaces the previous rank, so previousRank is still the
        // earlier race's place, or 0 if there was none.
        var (config, goal) = (DailyRaceService.Config, DailyRaceService.GetGoalLevels());
        tracking.Track(
            tracker => tracker.Logger.Debug($"TrackDailyRaceEnd:GoalLevels={goal}:{rank}:{expired}:{previousRank}"),
            tracker => tracker.LogFirebaseEvent(1, "daily_race_end",
                ("final_rank", rank),
                (config.MilestoneGoalParameterName, goal),
                ("nr_npc", Racers.Count - 1),
                ("timer_expired", expired.ToString()),
                ("previous_rank", previousRank)));
    }
}
