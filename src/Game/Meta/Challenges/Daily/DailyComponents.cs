namespace Dravik.Meta.Challenges.Daily;

/// <summary>What a day allows for each block of its level: seconds and moves.</summary>
public sealed record DailyChallengeDifficulty(float TimePerBlockMultiplier, float MovesPerBlockMultiplier);

/// <summary>The day being played.</summary>
[Game, SingleInstance]
public sealed class CurrentDailyChallengeLevelComponent : IComponent
{
    /// <summary>The name of its file.</summary>
    public string Level;
    public DailyChallengeDifficulty Difficulty;
}

/// <summary>Days are played with the counter and the clock.</summary>
[Game, SingleInstance]
public sealed class CanShowDailyChallengesMovesAndTimeComponent : IComponent;

/// <summary>Every day of the calendar can be played.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class AllDailyChallengesUnlockedComponent : IComponent;

/// <summary>A day was won, and its level is being left.</summary>
[Game, SingleInstance, AnyEvent, DestroyAfterFrame]
public sealed class DailyChallengeCompletedComponent : IComponent;

[Game, SingleInstance]
public sealed class DailyChallengeMenuMetadataComponent : IComponent { public string OpeningLocation; }

/// <summary>The calendar's tile shows its mark.</summary>
[Game, SingleInstance]
public sealed class DailyChallengeNotificationComponent : IComponent;

/// <summary>That the calendar has opened to the player is reported.</summary>
[Game, SingleInstance]
public sealed class DailyChallengesFirstTimeOpenComponent : IComponent;

/// <summary>The month that the player has chosen in the calendar, until the day ends.</summary>
[Game, SingleInstance]
public sealed class FocusedDailyChallengeMonthComponent : IComponent { public DateTime Value; }

/// <summary>The day that was started last, as reports name it.</summary>
[Game, SingleInstance]
public sealed class LastDailyChallengePlayedMetadataComponent : IComponent
{
    public DateTime Date;
    public string Location;
    public string UnlockType;
    public int LevelId;
}

[Config, SingleInstance]
public sealed class DravikDailyChallengesConfigComponent : IComponent { public DailyChallengesConfig value; }
