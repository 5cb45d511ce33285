/*
 * Turns challenge events into debug lines and analytics reports. Complete, fail, retry and restart
 * all go through Send, which logs each and passes on those that have a result; unlocking builds
 * its own event. Details gives the name under which coin spending and rewards are booked.
 */
using Dravik.Levels.Kinds;
using Dravik.Levels.MetaData;
using Dravik.Levels.Reports;
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Challenges;

/// <summary>Levels are given from 0.</summary>
public static class ChallengeTrackingExtension
{
    public static void TrackChallengeLevelComplete(this Tracking tracking, int level, LevelMetaData data) =>
        tracking.Send(nameof(TrackChallengeLevelComplete), level, data, data.Skipped ? "skip" : "complete");

    public static void TrackChallengeLevelFail(this Tracking tracking, int level, LevelMetaData data) =>
        tracking.Send(nameof(TrackChallengeLevelFail), level, data, data.Skipped ? "skip" : "fail");

    public static void TrackChallengeLevelRetry(this Tracking tracking, int level, LevelMetaData data) =>
        tracking.Send(nameof(TrackChallengeLevelRetry), level, data, "retry");

    /// <summary>
    /// The null result keeps a restart in the debug log only, so no level end is reported for it.
    /// </summary>
    public static void TrackChallengeLevelRestart(this Tracking tracking, int level, LevelMetaData data) =>
        tracking.Send(nameof(TrackChallengeLevelRestart), level, data, result: null);

    /// <summary>This one report counts levels from 0.</summary>
    public static void TrackChallengeLevelUnlock(this Tracking tracking, GameEntity challenge)
    {
        // Cost and balance are read once, before the trackers run, so each reports the same
        // figures. A challenge without costs counts as 0.
        var (level, cost, balance) =
            (challenge.challengeLevel.Value, challenge.hasChallengeCosts ? challenge.challengeCosts.Value : 0, CurrencyService.GetGoldCurrencyBalance());
        tracking.Track(
            tracker => tracker.Logger.Debug($"{nameof(TrackChallengeLevelUnlock)}({level})"),
            tracker => tracker.LogFirebaseEvent(1, ChallengeTrackingEvents.ChallengeUnlock, ("level", level), ("amount", cost), ("balance", balance)));
    }

    static void Send(this Tracking tracking, string caller, int level, LevelMetaData data, string? result)
    {
        // The log counts levels from 1 and leaves the first try out of the retries: level 4 with
        // 31.5 seconds, 2 fails and 3 tries ends in "(5, 31.50, 2, 2)". The report below keeps the
        // level from 0.
        var line = FormattableString.Invariant($"{caller}({level + 1}, {data.Duration:n2}, {data.Fails}, {data.Retries - 1})");
        tracking.Track(tracker => tracker.Logger.Debug(line));
        if (result != null) tracking.TrackLevelEnd(new(level, level, Reused: false, LevelType.Challenge), data, result);
    }
}

public static class ChallengeTrackingEvents
{
    public const string ChallengeLevelComplete = "challenge_complete", ChallengeLevelFail = "challenge_fail",
        ChallengeLevelRetry = "challenge_retry", ChallengeUnlock = "challenge_unlock";

    /// <summary>How reports about coins name a challenge.</summary>
    public static string Details(GameEntity challenge) => "challenge_" + challenge.challengeLevel.Value.ToText();
}
