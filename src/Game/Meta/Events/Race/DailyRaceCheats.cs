/*
 * Debug commands that bring the daily race into states that take long to reach by play. Some
 * change the race's components, to which its systems react, and the others schedule a notification
 * for a moment ahead.
 */
namespace Dravik.Meta.Events.Race;

[Category("Daily race")]
public sealed class DailyRaceCheats : IRovudezDebugOption
{
    const string Rival = "TestNPCName";
    const int Count = 5;

    public int DailyRaceNotificationDelayMinutes { get; set; } = 5;

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>
    /// Worked out at each read, so the delay runs from the call that uses it.
    /// </summary>
    DateTime Soon => TimeService.Instance.UtcNow.AddMinutes(DailyRaceNotificationDelayMinutes);

    public void FastForward1Hour()
    {
        // An earlier start makes one more hour seem to have passed, and repeated calls add up.
        if (Game.hasDailyRaceStartTime) Game.ReplaceDailyRaceStartTime(Game.dailyRaceStartTime.Value.AddHours(-1));
    }

    public void AlmostWinDailyRace()
    {
        // A goal of 10 gives 8, and a goal of 1 gives 0 rather than -1.
        if (DailyRaceService.IsRunning) Racers.Self.ReplaceDailyRaceMilestone(Math.Max(0, DailyRaceService.GetGoalLevels() - 2));
    }

    public void ResetDailyRaceStatus()
    {
        if (!Game.hasDailyRaceStatus) return;
        // ResetDailyRacePlayersSystem reacts to this flag, so the racers are reset when it runs,
        // not here.
        Game.isDailyRaceResetPlayers = true;
        Game.ReplaceDailyRaceStatus(DailyRaceStatus.None);
    }

    public void ScheduleDailyRaceReengWinNotification() => DailyRaceService.ScheduleDailyRaceReengWinNotification(Soon, Rival, Count);

    public void ScheduleDailyRaceReengLoseNotification() => DailyRaceService.ScheduleDailyRaceReengLoseNotification(Soon, Count);

    public void ScheduleDailyRaceTimerWinNotification() => DailyRaceService.ScheduleDailyRaceTimerWinNotification(Soon, Rival, Count);

    public void ScheduleDailyRaceTimerLoseNotification() => DailyRaceService.ScheduleDailyRaceTimerLoseNotification(Soon, Rival);
}
