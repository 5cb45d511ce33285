/*
 * Reports the daily challenge to analytics: start and end of a level, the opening of the feature
 * and the milestones of a month. Level starts and ends share one LevelReport, while the other two
 * are sent as events of their own.
 */
using Dravik.Levels.Reports;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Challenges.Daily;

public static class DailyChallengeLevelTrackingExtension
{
    public static void TrackDailyChallengeLevelStart(
        this Tracking tracking, string levelType, string unlockType, string location, string challengeDate, int levelId) =>
        tracking.TrackLevelStart(Report(levelId, levelType), ("unlock_type", unlockType), ("location", location), ("challenge_date", challengeDate));

    public static void TrackDailyChallengeLevelFinished(
        this Tracking tracking, string levelType, int levelId, string unlockType, string challengeDate, bool success)
    {
        var result = success ? "complete" : "fail";
        tracking.Track(tracker => tracker.Logger.Debug(
            $"{nameof(TrackDailyChallengeLevelFinished)}({levelType}, {levelId}, {unlockType}, {result}, {challengeDate})"));
        // The level data is left at its defaults, so duration and fails of a daily level aren't
        // passed on here.
        tracking.TrackLevelEnd(Report(levelId, levelType), new(), result, ("unlock_type", unlockType), ("challenge_date", challengeDate));
    }

    public static void TrackDailyChallengeUnlockFeature(this Tracking tracking, int level) => tracking.Track(
        tracker => tracker.Logger.Debug($"{nameof(TrackDailyChallengeUnlockFeature)}({level})"),
        tracker => tracker.LogFirebaseEvent(1, "feature_unlock", ("feature", "daily_challenge"), ("level", level)));

    public static void TrackDailyChallengeMilestoneCompleted(this Tracking tracking, int milestone, string calendarMonth)
    {
        // Milestones count from 0, and the number at the end of each name is one higher: milestone
        // 1 is "win_10_2". The first, 0, is taken by the default case, as is any number outside 1
        // to 3.
        var name = milestone switch { 1 => "win_10_2", 2 => "win_20_3", 3 => "win_31_4", _ => "win_3_1" };
        tracking.Track(
            tracker => tracker.Logger.Debug($"{nameof(TrackDailyChallengeMilestoneCompleted)}({calendarMonth}, {name})"),
            tracker => tracker.LogFirebaseEvent(1, "daily_challenge_milestone", ("calendar_month", calendarMonth), ("milestone_name", name)));
    }

    /// <summary>
    /// Daily ids count from 1 and LevelReport from 0, so id 12 is reported as 11.
    /// </summary>
    static LevelReport Report(int levelId, string type) => new(levelId - 1, levelId - 1, Reused: false, type);
}
