/*
 * Replans the notices about returning lives whenever the life component changes, under two fixed
 * ids, so that each new plan replaces the one before.
 */
using Dravik.App.Notifications;

namespace Dravik.Meta.Challenges.Lives;

/// <summary>Tells of the next life, and of the last, once there are challenges to spend them on.</summary>
public sealed class LifeReadyNotificationSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    public const int LifeReadyId = 140, AllLivesReadyId = 145;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Life);

    protected override void Execute(List<GameEntity> entities)
    {
        // Cancelling comes before the early return, so that notices planned for an older count
        // don't outlive a refill.
        NotificationService.Instance.CancelNotification(LifeReadyId);
        NotificationService.Instance.CancelNotification(AllLivesReadyId);
        if (LifeService.AreFull || !LifeService.AreEnabled || !ChallengesService.AreChallengesOpen()) return;

        var (texts, missing) = (contexts.app.localization.value, LifeService.Max - LifeService.Lives);
        Schedule(AllLivesReadyId, "all_lives_ready", texts.LifeFullNotificationTitle, texts.LifeFullNotificationDescription, LifeService.Interval * missing);
        // With one life missing the next life is also the last, and the notice that all are ready
        // stands alone. With two or more, the next one gets its own, after what is left of the
        // running interval.
        if (missing > 1)
            Schedule(LifeReadyId, "life_ready", texts.LifeRestoredNotificationTitle, texts.LifeRestoredNotificationDescription, LifeService.UntilNext);
    }

    static void Schedule(int id, string trackingId, string title, string body, TimeSpan wait) =>
        NotificationService.Instance.ScheduleNotification(NotificationService.Instance.CreateNotification(trackingId) with
        {
            Id = id,
            Title = title,
            Body = body,
            DeliveryTime = TimeService.Instance.Now + wait,
        });
}
