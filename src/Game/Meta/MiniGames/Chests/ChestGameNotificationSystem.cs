/*
 * Keeps the phone's notifications for the chest game in step with the player's progress. When the
 * system executes, it cancels its notifications and schedules anew those still wanted: a daily
 * invitation, and a reminder for an unfinished set of keys. Both go through Reschedule, which also
 * checks the switch for the whole game.
 */
using Dravik.App.Notifications;
using Dravik.Levels.Flow;
using Dravik.Ui.Texts;

namespace Dravik.Meta.MiniGames.Chests;

/// <summary>Invites whoever finds keys to the chests on each of the next ten afternoons, and reminds of a set of keys that was begun.</summary>
public sealed class ChestGameNotificationSystem(Contexts contexts) : CollectedKeysSystem(contexts)
{
    /// <summary>
    /// The invitations take ten ids in a row, 2010 to 2019, so the reminder's id has to stay
    /// outside that range.
    /// </summary>
    public const int ChestGameParticipate = 2010, ChestGameComplete = 2025;
    const int Days = 10, Hour = 14, HoursToReminder = 2;

    static NotificationService Notifications => NotificationService.Instance;

    protected override void Execute(List<GameEntity> entities)
    {
        Invite();
        Remind();
    }

    void Invite()
    {
        var now = TimeService.Instance.Now;
        // The next 14:00 still to come: at 13:59 it is today, from 14:00 on it is tomorrow.
        var first = now.Date.AddHours(Hour).AddDays(now.Hour < Hour ? 0 : 1);
        var isWanted = Config.EnableChestGameParticipateNotification && LevelService.FurthestLevel >= Config.ChestGameStartLevel;
        for (var day = 0; day < Days; day++)
            Reschedule(ChestGameParticipate + day, isWanted, first.AddDays(day),
                Localization.KeyChestGameNotificationParticipateTitle, Localization.KeyChestGameNotificationParticipateBody);
    }

    void Remind()
    {
        // Only a set that has been begun is worth a reminder: with no keys, or with 3 or more, the
        // old one is just cancelled.
        var isWanted = Config.EnableChestGameCompleteNotification && ChestGameService.Keys is 1 or 2;
        Reschedule(ChestGameComplete, isWanted, TimeService.Instance.Now.AddHours(HoursToReminder),
            Localization.KeyChestGameNotificationCompleteTitle, Localization.KeyChestGameNotificationCompleteBody);
    }

    void Reschedule(int id, bool isWanted, DateTime time, string titleKey, string bodyKey)
    {
        // Cancelled even if none is wanted now, so that one from an earlier run does not stay
        // scheduled.
        Notifications.CancelNotification(id);
        if (!isWanted || !Config.EnableChestGame) return;
        var texts = Contexts.app.localization.value;
        Notifications.ScheduleNotification(Notifications.CreateNotification("ChestGameNotification") with
        {
            Id = id,
            Title = texts[titleKey],
            Body = texts[bodyKey],
            DeliveryTime = time,
        });
    }
}
