namespace Dravik.Meta.Events.DailyRewards;

/// <summary>How many days of the calendar are reached. It runs past the last one while any is unclaimed.</summary>
[GameState, SingleInstance, AnyEvent]
public sealed class DailyRewardStreakComponent : IComponent { public int Value; }

/// <summary>A day of the calendar, from 0.</summary>
[Game]
public sealed class DailyRewardIdComponent : IComponent { [Indexed(Unique = true)] public int Value; }

/// <summary>The day's reward was taken.</summary>
[Game, SelfEvent]
public sealed class DailyRewardAwardedComponent : IComponent;

/// <summary>The day's reward was taken in this frame.</summary>
[Game, SelfEvent, RemoveAfterFrame]
public sealed class DailyRewardCollectedComponent : IComponent;

/// <summary>The reward screen was closed in this run.</summary>
[Game, SingleInstance]
public sealed class DailyRewardClaimedComponent : IComponent;

[Config, SingleInstance]
public sealed class DailyRewardsConfigComponent : IComponent { public DailyRewardsConfig value; }
