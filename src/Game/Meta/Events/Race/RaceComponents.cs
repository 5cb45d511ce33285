namespace Dravik.Meta.Events.Race;

/// <summary>The numbers are stored.</summary>
public enum DailyRaceStatus
{
    None = 0,
    Activated = 1,

    /// <summary>The race is over, and its result is yet to be shown.</summary>
    RewardReady = 2,

    /// <summary>The next race waits for another day.</summary>
    RewardCollected = 3,
}

[Config, SingleInstance]
public sealed class DailyRaceConfigComponent : IComponent { public DailyRaceConfig value; }

[Config, SingleInstance]
public sealed class DravikDailyRaceConfigComponent : IComponent { public DravikDailyRaceConfig value; }

[Game, SingleInstance]
public sealed class DailyRaceStatusComponent : IComponent { public DailyRaceStatus Value; }

/// <summary>When the race was offered, in UTC.</summary>
[Game, SingleInstance]
public sealed class DailyRaceStartTimeComponent : IComponent { public DateTime Value; }

/// <summary>Counts frames after a result, and holds the next race back.</summary>
[Game, SingleInstance]
public sealed class DailyRaceIntervalComponent : IComponent { public int Value; }

/// <summary>So many occasions for an offer are still let pass.</summary>
[Game, SingleInstance]
public sealed class DailyRaceCoolDownMilestoneComponent : IComponent { public int Value; }

/// <summary>0 is easy, 1 medium, 2 hard. A plain race has none.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class DailyRaceDifficultyComponent : IComponent { public int Value; }

/// <summary>The place in the last race, from 1; 0 before the first.</summary>
[Game, SingleInstance]
public sealed class DailyRacePreviousRankComponent : IComponent { public int Value; }

/// <summary>Asks for new rivals, and all back at the start.</summary>
[Game, SingleInstance, DestroyAfterFrame]
public sealed class DailyRaceResetPlayersComponent : IComponent;

/// <summary>The standings have changed.</summary>
[Game, SingleInstance, AnyEvent, DestroyAfterFrame]
public sealed class DailyRaceNeedUpdateComponent : IComponent;

[Game, SingleInstance]
public sealed class DailyRaceSelfComponent : IComponent;

/// <summary>0 is the player, 1 to 4 are the rivals.</summary>
[Game]
public sealed class DailyRacePlayerIdComponent : IComponent { [Indexed(Unique = true)] public int Value; }

[Game]
public sealed class DailyRaceMilestoneComponent : IComponent { public int Value; }

/// <summary>0 is the first place.</summary>
[Game]
public sealed class DailyRaceRankComponent : IComponent { public int Value; }

/// <summary>Which of the configured curves a rival follows.</summary>
[Game]
public sealed class DailyRaceNpcIndexComponent : IComponent { public int Value; }

[Game]
public sealed class DailyRacePlayerNameComponent : IComponent { public string Value; }
