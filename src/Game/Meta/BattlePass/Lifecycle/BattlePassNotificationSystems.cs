/*
 * Schedules and cancels the notifications that a theme plans for its pass. The first system runs
 * when a pass becomes active: it schedules them on the first activation, and cancels those whose
 * cancel hour has gone by. The second cancels the ones tied to purchases once all rewards are
 * bought or claimed. Both find a notification by the ID in the theme, so that ID has to be the one
 * it was scheduled with.
 */
using Dravik.App.Notifications;

namespace Dravik.Meta.BattlePass.Lifecycle;

/// <summary>A pass schedules its notifications as it starts. Who comes back in time isn't reminded.</summary>
public sealed class BattlePassNotificationsSystem(Contexts contexts) : ForEachReactiveSystem<BattlePassEntity>(contexts.battlePass)
{
    protected override Collector<BattlePassEntity> GetTrigger(Context<BattlePassEntity> context) => context.CreateCollector(BattlePassMatcher.BattlePassActive);

    protected override bool Filter(BattlePassEntity entity) => entity is { isBattlePass: true, Config.NotificationsEnabled: true };

    protected override void ExecuteForEach(BattlePassEntity pass)
    {
        var config = pass.Config;
        // A pass of 1,209,600 seconds with 1,123,200 left has been running for 24 hours.
        var hoursGone = (config.DurationSeconds - pass.SecondsLeft) / 3600;
        foreach (var planned in config.Theme.NotificationsList)
        {
            // Plans for the last chance are left out when the pass doesn't have one.
            if (pass.isBattlePassFirstActivation && (config.LastChanceEnabled || !planned.IsRelatedToTheLastChance)) Schedule(config, planned);
            // With a limit of 24, a pass 30 hours old cancels the notification and one 10 hours
            // old keeps it. A limit of 0 fails the first test and never cancels.
            if (planned.CancelIfPlayerOpensAppInHours is > 0 and var hours && hours < hoursGone) NotificationService.Instance.CancelNotification(planned.ID);
        }
    }

    void Schedule(BattlePassConfig config, BattlePassNotifications planned)
    {
        var (texts, now) = (contexts.app.localization.value, TimeService.Instance.UtcNow);
        // Counts from now, which is right because this runs only on the first activation. For a
        // pass of 72 hours with a last chance of 24, a plan set 2 hours before the end comes at
        // hour 94 if it belongs to the last chance, and at hour 70 if not.
        var end = now.AddSeconds(config.DurationSeconds + (planned.IsRelatedToTheLastChance ? config.LastChanceDurationSeconds : 0));
        NotificationService.Instance.ScheduleNotification(NotificationService.Instance.CreateNotification($"{config.Id}_{planned.TrackingID}") with
        {
            Id = planned.ID,
            Title = texts[planned.TitleKey],
            Body = texts[planned.BodyKey],
            DeliveryTime = planned.TimeIsCalculatedBySubtractingToTheEndDate
                ? end.AddHours(-planned.DeliveryTimeInHours)
                : now.AddHours(planned.DeliveryTimeInHours),
        });
    }
}

/// <summary>Who has all rewards, bought or claimed, isn't reminded of them.</summary>
public sealed class BattlePassNotificationsCancelOnIAPBuySystem(Contexts contexts) : ForEachReactiveSystem<BattlePassEntity>(contexts.battlePass)
{
    /// <summary>
    /// Either of the two is enough to trigger, and the filter accepts either as well.
    /// </summary>
    protected override Collector<BattlePassEntity> GetTrigger(Context<BattlePassEntity> context) =>
        context.CreateCollector(BattlePassMatcher.BattlePassGetAllRewardsIapPurchased, BattlePassMatcher.BattlePassAllRewardsClaimed);

    protected override bool Filter(BattlePassEntity entity) =>
        entity is { isBattlePass: true } and ({ isBattlePassGetAllRewardsIapPurchased: true } or { areBattlePassAllRewardsClaimed: true });

    protected override void ExecuteForEach(BattlePassEntity pass)
    {
        foreach (var planned in pass.Config.Theme.NotificationsList)
            if (planned.CancelIfPlayerPurchasesInApp) NotificationService.Instance.CancelNotification(planned.ID);
    }
}
