/*
 * Keeps the streak between runs, steps the calendar at the start and schedules a reminder of the
 * next reward. The stored streak is added first because DailyRewardSystem reads it when it
 * initializes. That system then waits for the game to be ready and offers the screen once, while
 * the notification system reacts to days being collected.
 */
using Dravik.App.Config;
using Dravik.App.Notifications;

namespace Dravik.Meta.Events.DailyRewards;

/// <summary>A reward for each day on which the game is started.</summary>
public sealed class DailyRewardsFeature : Feature
{
    /// <summary>
    /// Upper limit for a stored streak to be accepted. It lies far above the number of days, as the
    /// streak may outrun the calendar while a day is unclaimed.
    /// </summary>
    const int LongestStreak = 1_000_000;

    public DailyRewardsFeature(Contexts contexts)
    {
        Add(new Stored<int>(DailyRewardsService.StreakKey, 0, streak => streak is >= 0 and <= LongestStreak).In<DailyRewardStreakComponent>(contexts));
        Add(new DailyRewardSystem(contexts));
        Add(new DailyRewardReadyToCollectNotificationSystem(contexts));
    }
}

/// <summary>Looks at the date once, at the start. The screen waits for the menu.</summary>
public sealed class DailyRewardSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    bool isWaiting;

    public void Initialize()
    {
        var config = ConfigFile.Load<DailyRewardsConfig>("Dravik DailyRewardsConfig");
        contexts.config.ReplaceDailyRewardsConfig(config);
        for (var index = 0; index < config.Rewards.Length; index++)
        {
            var day = contexts.game.CreateEntity();
            day.AddDailyRewardId(index);
            day.isDailyRewardAwarded = PlayerPrefs.GetBool(DailyRewardsService.DailyRewardStreakBonusClaimed(index));
        }
        // Needs the config and all day entities from above: a step past the last day looks at
        // their awarded flags to decide whether the calendar begins anew.
        DailyRewardsService.CheckDailyReward();
        // Asked after the step, so that a day reached just now counts.
        isWaiting = DailyRewardsService.IsDue;
    }

    public void Execute()
    {
        if (!isWaiting || !contexts.app.isGameReady) return;
        isWaiting = false;
        DailyRewardsService.Offer();
    }
}

/// <summary>Reminds of the next reward in the ninth hour of its day, by UTC.</summary>
public sealed class DailyRewardReadyToCollectNotificationSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    public const int NotificationId = 160;
    const int Hour = 8;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.DailyRewardCollected);

    protected override void Execute(List<GameEntity> days)
    {
        var (notifications, texts, utc) = (NotificationService.Instance, contexts.app.localization.value, TimeService.Instance.UtcNow);
        // The old reminder goes first, so one is pending under this id however often days are
        // taken.
        notifications.CancelNotification(NotificationId);
        // Delivery is tomorrow's UTC date at hour 8 with the present minute and second: a claim at
        // 21:40:10 UTC gives 08:40:10 UTC on the next day, turned into local time.
        notifications.ScheduleNotification(notifications.CreateNotification("daily_reward_ready") with
        {
            Id = NotificationId,
            Title = texts.DailyRewardNotificationTitle,
            Body = texts.DailyRewardNotificationDescription,
            DeliveryTime = (utc.Date + new TimeSpan(1, Hour, utc.Minute, utc.Second)).ToLocal(),
        });
    }
}
