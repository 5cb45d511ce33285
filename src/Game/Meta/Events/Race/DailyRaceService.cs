namespace Dravik.Meta.Events.Race;

/// <summary>A race a day: who gains so many ranks first, the player or one of four simulated rivals.</summary>
public static partial class DailyRaceService
{
    static readonly PerRun<SteadyClock> clock = new(() => new(new("DailyRace.CountsFrom")));

    public static DailyRaceStatus Status => Game.hasDailyRaceStatus ? Game.dailyRaceStatus.Value : DailyRaceStatus.None;

    public static bool IsRunning => Status == DailyRaceStatus.Activated && Game.hasDailyRaceStartTime;

    public static TimeSpan Duration => TimeSpan.FromMinutes(Config.DailyRaceDurationMinutes);

    /// <summary>By the clock as it stands now. One that was set back before the offer counts from an earlier date.</summary>
    public static DateTime StartUtc => TimeService.Instance.UtcNow - clock.Value.Since(Game.dailyRaceStartTime.Value);

    public static TimeSpan TimeLeft => Duration - (TimeService.Instance.UtcNow - StartUtc);

    public static bool IsTimeUp => Game.hasDailyRaceStartTime && TimeLeft <= TimeSpan.Zero;

    internal static DailyRaceConfig Config => Contexts.sharedInstance.config.dailyRace;

    static GameContext Game => Contexts.sharedInstance.game;

    static bool IsAnotherDay => Config.EnableDailyRace && Game.hasDailyRaceStartTime && DateOnly.FromDateTime(StartUtc.ToLocal()) != Today.Local;

    /// <summary>Its clock has run since the offer, unless that stood open until the time was up.</summary>
    public static void StartDailyRace(int? difficulty = null)
    {
        if (!Game.hasDailyRaceStartTime || IsTimeUp) StartClock();
        if (difficulty is { } chosen) Game.ReplaceDailyRaceDifficulty(chosen);
        else Game.dailyRaceDifficultyEntity?.Destroy();
        Racers.Reset();
        Game.ReplaceDailyRaceStatus(DailyRaceStatus.Activated);
        Game.ReplaceDailyRaceInterval(0);
    }

    /// <summary>The rivals catch up with the clock. What the player gains after the end doesn't count.</summary>
    public static void Advance(int milestones)
    {
        if (!IsRunning) return;
        if (milestones > 0 && !IsTimeUp) Racers.Self.ReplaceDailyRaceMilestone(Racers.Self.dailyRaceMilestone.Value + milestones);
        Racers.MoveRivals();
        UpdateDailyRaceStatus();
    }

    /// <summary>Ends a race that is over, and lets the next one be offered once the day has changed.</summary>
    public static void UpdateDailyRaceStatus()
    {
        if (Status == DailyRaceStatus.RewardCollected) ReopenAfter(GetGoalLevels());
        if (!IsRunning || (!IsTimeUp && Racers.Self.dailyRaceMilestone.Value < GetGoalLevels())) return;
        Racers.MoveRivals();
        Game.ReplaceDailyRaceStatus(DailyRaceStatus.RewardReady);
    }

    internal static void ReopenAfter(int interval)
    {
        if (IsAnotherDay && Game.dailyRaceInterval.Value >= interval) Game.ReplaceDailyRaceStatus(DailyRaceStatus.None);
    }

    static void StartClock() => Game.ReplaceDailyRaceStartTime(TimeService.Instance.UtcNow);
}
