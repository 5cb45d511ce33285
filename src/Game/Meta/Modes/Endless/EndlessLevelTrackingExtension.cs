/*
 * Turns events of the endless mode into analytics calls and keeps two stored counters for them.
 * EndlessLevelProgressSystem raises RankMoves and EndlessLevelSystem clears it after each rank,
 * while the count of layer clears is raised here and sent along with the next rank.
 */
using Dravik.Levels.Flow;
using Dravik.Levels.Reports;
using Dravik.Meta.Powerups;
using Dravik.Meta.Rank;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Modes.Endless;

public static class EndlessLevelTrackingExtension
{
    /// <summary>All layer clears there ever were.</summary>
    static readonly Stored<int> powerUpsUsed = new("ENDLESS_POWER_UPS_USED");

    /// <summary>The steps since the last rank.</summary>
    public static Stored<int> RankMoves { get; } = new("RANK_UP_MOVES");

    static Contexts Contexts => Contexts.sharedInstance;

    public static void TrackEndlessLevelStart(this Tracking tracking, int level, string location) =>
        tracking.TrackGameLevelStart(new(level, level, Reused: false, "Endless"), location);

    /// <summary>
    /// Expects the new rank counted from 0 and reports one more, so rank 4 is sent as 5.
    /// </summary>
    public static void TrackEndlessLevelComplete(this Tracking tracking, int level) =>
        tracking.LevelUp(
            level + 1, LevelService.CompletedLevels, LevelService.CurrentLevel, RankMoves.Value, -1, -1, -1, ("nr_power_used", powerUpsUsed.Value));

    public static void TrackEndlessPowerUpUsed(this Tracking tracking, int blocksLeft)
    {
        var game = Contexts.game;
        // The waiting time was noted in local time, so it is compared with Now; UtcNow would add
        // the time zone's offset. Without a noted time -1 is sent.
        var waited = game.hasPowerUpAvailableTime ? (float)(TimeService.Instance.Now - game.powerUpAvailableTime.Value).TotalSeconds : -1;
        var unlockType = EndlessService.GetLayerClearType(Contexts.config.dravikEndless) switch
        {
            EndlessLayerClearType.Disabled => "disabled",
            EndlessLayerClearType.Rewarded => "ad",
            EndlessLayerClearType.Currency => "coins",
            _ => "progression",
        };
        powerUpsUsed.Value++;
        tracking.TrackPowerUpUsed("endless", game.endlessLevel.Value + 1, "endless", unlockType, blocksLeft, waited, isUsed: true);
    }
}
