/*
 * Reports power-up use and receipt through Tracking, each as a debug line and a Firebase event.
 * PowerupService calls both: for a use, or a power-up that went with its level, it calls the
 * shorter overload, which looks up the level's start in the game context and hands over to the
 * longer one, which sends.
 */
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Powerups;

public static class PowerUpTrackingExtension
{
    /// <summary>For any aid that the player uses in the running level, also one of a mode.</summary>
    public static void TrackPowerUpUsed(
        this Tracking tracking, string powerUp, int level, string progression, string unlockType, int cubesLeft, float secondsSinceAvailable, bool isUsed)
    {
        var game = Contexts.sharedInstance.game;
        // Whole Unix seconds, with the fraction cut off, or -1 if no start is stored. The
        // subtraction ignores DateTimeKind, so the stored time has to be in UTC.
        var start = game.hasLevelStartTimestamp ? (int)(game.levelStartTimestamp.Value - DateTime.UnixEpoch).TotalSeconds : -1;
        tracking.TrackPowerUpUsed(powerUp, start, level, progression, unlockType, cubesLeft, secondsSinceAvailable, isUsed);
    }

    /// <summary>
    /// The log line holds all values; the event leaves out secondsSinceAvailable and carries isUsed
    /// as 1 or 0.
    /// </summary>
    public static void TrackPowerUpUsed(this Tracking tracking, string powerUp, int levelStartTs, int level, string progression, string unlockType,
        int cubesLeft, float secondsSinceAvailable, bool isUsed) => tracking.Track(
        tracker => tracker.Logger.Debug(
            $"TrackPowerUpUsed:power_up_used(power_up:{powerUp}, level_start_ts:{levelStartTs}, level:{level}, progression:{progression}, "
            + $"unlock_type:{unlockType}, cubes_left:{cubesLeft}, seconds_since_available:{secondsSinceAvailable}, is_used:{isUsed})"),
        tracker => tracker.LogFirebaseEvent(2, "power_up_used",
            ("power_up", powerUp), ("level_start_ts", levelStartTs), ("level", level), ("progression", progression),
            ("unlock_type", unlockType), ("cubes_left", cubesLeft), ("is_used", isUsed ? 1 : 0)));

    /// <summary>
    /// A power-up is reported as a currency: its name goes out as currency_type, and the location
    /// under the key "level".
    /// </summary>
    public static void TrackPowerUpReceived(this Tracking tracking, string location, string powerUpType, int quantity) => tracking.Track(
        tracker => tracker.Logger.Debug(nameof(TrackPowerUpReceived)),
        tracker => tracker.LogFirebaseEvent(1, CurrencyTrackingEvents.CurrencyReceive,
            ("currency_type", powerUpType), ("level", location), ("amount", quantity)));
}
