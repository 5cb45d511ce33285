/*
 * Plans the notifications that call a player back to a running race. When the player's milestones
 * or the race's status change, the system cancels what was planned, projects the rivals' positions
 * to two later moments and picks a text by who leads then. The service methods turn that choice
 * into an id, a tracking id and texts, and hand them to Schedule. They don't check that a race is
 * running; Execute does so before it calls them.
 */
using Dravik.App.Notifications;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Race;

public enum DailyRaceNotificationIds
{
    /// <summary>
    /// Schedule and the cancelling loop in Execute both use these numbers, so changing one would
    /// put a notification already planned under the old number out of the loop's reach.
    /// </summary>
    DailyRaceReengWin = 1551,
    DailyRaceReengLose = 1552,
    DailyRaceTimerWin = 1553,
    DailyRaceTimerLose = 1554,
}

// What calls the player back to a race.
public static partial class DailyRaceService
{
    static Localization Texts => Contexts.sharedInstance.app.localization.value;

    public static void ScheduleDailyRaceReengWinNotification(DateTime time, string rival, int goal) =>
        ScheduleLead(DailyRaceNotificationIds.DailyRaceReengWin, "daily_race_reeng_win", time, rival, goal);

    public static void ScheduleDailyRaceReengLoseNotification(DateTime time, int gap) => Schedule(
        DailyRaceNotificationIds.DailyRaceReengLose, "daily_race_reeng_lose", time,
        Texts.DailyRaceNotificationAheadTitle, Texts.DailyRaceNotificationAheadDesc(gap.ToText(), MilestoneName(Texts)));

    public static void ScheduleDailyRaceTimerWinNotification(DateTime time, string rival, int goal) =>
        ScheduleLead(DailyRaceNotificationIds.DailyRaceTimerWin, "daily_race_timer_win", time, rival, goal);

    public static void ScheduleDailyRaceTimerLoseNotification(DateTime time, string rival) => Schedule(
        DailyRaceNotificationIds.DailyRaceTimerLose, "daily_race_timer_lose", time,
        Texts.DailyRaceNotificationLeftTitle(rival), Texts.DailyRaceNotificationLeftDesc);

    static void ScheduleLead(DailyRaceNotificationIds id, string trackingId, DateTime time, string rival, int goal) => Schedule(
        id, trackingId, time, Texts.DailyRaceNotificationNumberOneTitle, Texts.DailyRaceNotificationNumberOneDesc(rival, goal.ToText(), MilestoneName(Texts)));

    static void Schedule(DailyRaceNotificationIds id, string trackingId, DateTime time, string title, string body) =>
        NotificationService.Instance.ScheduleNotification(
            NotificationService.Instance.CreateNotification(trackingId) with { Id = (int)id, Title = title, Body = body, DeliveryTime = time });
}

/// <summary>One notification in two hours and one two hours before the end. Each tells how things will stand by then.</summary>
public sealed class DailyRaceNotificationSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    static readonly TimeSpan lead = TimeSpan.FromHours(2), gap = TimeSpan.FromMinutes(30);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.DailyRaceMilestone, GameMatcher.DailyRaceStatus);

    /// <summary>A look at the standings moves only the rivals, and what was due stays so.</summary>
    protected override bool Filter(GameEntity entity) => entity.isDailyRaceSelf || entity.hasDailyRaceStatus;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!contexts.game.hasDailyRaceStartTime) return;
        // Goes before the check below, so that a race that has just ended loses what was planned
        // for it.
        foreach (var id in Enum.GetValues<DailyRaceNotificationIds>()) NotificationService.Instance.CancelNotification((int)id);
        if (!DailyRaceService.IsRunning) return;

        var (now, goal) = (TimeService.Instance.UtcNow, DailyRaceService.GetGoalLevels());
        var (soon, late) = (now + lead, DailyRaceService.StartUtc + DailyRaceService.Duration - lead);
        // Needs more than 4.5 hours left, and the later one more than 2.5. In an 8-hour race from
        // 10:00, late is 16:00. At 10:00 both are planned; at 13:40 soon is 15:40, too close to
        // late, and only the later one is.
        if (soon + gap < late)
        {
            var (name, ahead) = LeaderAt(soon);
            if (ahead > 0) DailyRaceService.ScheduleDailyRaceReengLoseNotification(soon, ahead);
            else DailyRaceService.ScheduleDailyRaceReengWinNotification(soon, name, goal);
        }
        if (now + gap < late)
        {
            var (name, ahead) = LeaderAt(late);
            if (ahead > 0) DailyRaceService.ScheduleDailyRaceTimerLoseNotification(late, name);
            else DailyRaceService.ScheduleDailyRaceTimerWinNotification(late, name, goal);
        }
    }

    /// <summary>
    /// Sets each rival's position at that moment against the player's present count. With 4 for the
    /// player and 3, 6, 5 and 2 for the rivals, Ahead is 2 and the player is told of falling
    /// behind. At 0 the player still leads, as in Racers.Rank.
    /// </summary>
    static (string Name, int Ahead) LeaderAt(DateTime utc) => Racers.Rivals
        .Select(rival => (rival.dailyRacePlayerName.Value, Ahead: Racers.GetPosition(rival, utc) - Racers.Self.dailyRaceMilestone.Value))
        .MaxBy(rival => rival.Ahead);
}
