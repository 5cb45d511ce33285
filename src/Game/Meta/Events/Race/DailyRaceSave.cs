/*
 * Keeps the race between runs of the game by copying it between entities and stored values. Read
 * fills the entities, and DailyRaceUserDataSystem calls Write when a part it watches changes;
 * DailyRaceService.Conclude also calls Write directly. The racers must exist before either runs,
 * and Read must come before the first Write, which expects milestones, names and curve indexes on
 * them. Ranks are not stored, as Racers.Rank derives them from the milestones.
 */
using System.Globalization;

namespace Dravik.Meta.Events.Race;

/// <summary>The race is stored as a whole, so that no status ever stands beside the standings of another race.</summary>
static class DailyRaceSave
{
    /// <summary>
    /// Text that doesn't match this reads as null, so that Read finds no start and sets the status
    /// to None.
    /// </summary>
    const string TimePattern = "yyyy-MM-dd,HH:mm:ss";

    /// <summary>
    /// Tells ToUtc whether the two stored starts belong together. Local 20:00 and 18:00 UTC of the
    /// same day are 2 hours apart, so the UTC moment is taken. With 18:00 UTC of the day before
    /// they are 26 hours apart, and the local time is converted instead.
    /// </summary>
    static readonly TimeSpan farthestZone = TimeSpan.FromHours(14);

    /// <summary>By the player's clock.</summary>
    static readonly Stored<DateTime?> startTime = new("DailyRace.StartTime", format: StoredFormats.Text<DateTime?>(
        text => DateTime.TryParseExact(text, TimePattern, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? time : null,
        time => time!.Value.ToString(TimePattern, CultureInfo.InvariantCulture)));

    static readonly Stored<DateTime?> startUtc = new("DailyRace.StartUtc");
    static readonly Stored<DailyRaceStatus> status = new("DailyRace.Rewarded");
    static readonly Stored<int> interval = new("DailyRace.Interval", 99, frames => frames >= 0);
    static readonly Stored<int> previousRank = new("DailyRace.PreviousRank", 0, rank => rank is >= 0 and <= Racers.Count);
    /// <summary>
    /// Null is a plain race, for which Read adds no difficulty component.
    /// </summary>
    static readonly Stored<int?> difficulty = new("DailyRace.Difficulty", null, level => level is >= 0 and <= 2);

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>A race that has lost its start could never end: it is none.</summary>
    public static void Read()
    {
        // Comes before the status, which is taken over only if there is a start time by then.
        if (startTime.Value is { } start) Game.ReplaceDailyRaceStartTime(ToUtc(start));
        if (difficulty.Value is { } chosen) Game.ReplaceDailyRaceDifficulty(chosen);
        Game.ReplaceDailyRaceStatus(Game.hasDailyRaceStartTime ? status.Value : DailyRaceStatus.None);
        Game.ReplaceDailyRaceInterval(interval.Value);
        Game.ReplaceDailyRacePreviousRank(previousRank.Value);
        foreach (var racer in Racers.All) racer.ReplaceDailyRaceMilestone(Math.Max(0, Of<int>("Milestone", racer).Value));
        foreach (var rival in Racers.Rivals)
        {
            rival.ReplaceDailyRaceNpcIndex(Of<int>("NpcIndex", rival).Value);
            rival.ReplaceDailyRacePlayerName(Of("PlayerName", rival, "").Value);
        }
    }

    /// <summary>Nothing is stored before the first offer.</summary>
    public static void Write()
    {
        if (!Game.hasDailyRaceStartTime) return;
        startTime.Value = Game.dailyRaceStartTime.Value.ToLocal();
        startUtc.Value = Game.dailyRaceStartTime.Value;
        difficulty.Value = DailyRaceService.Difficulty;
        status.Value = DailyRaceService.Status;
        interval.Value = Game.dailyRaceInterval.Value;
        previousRank.Value = Game.dailyRacePreviousRank.Value;
        foreach (var racer in Racers.All) Of<int>("Milestone", racer).Value = racer.dailyRaceMilestone.Value;
        foreach (var rival in Racers.Rivals)
        {
            Of<int>("NpcIndex", rival).Value = rival.dailyRaceNpcIndex.Value;
            Of<string>("PlayerName", rival).Value = rival.dailyRacePlayerName.Value;
        }
    }

    /// <summary>The time zone may have changed since. Older versions write the local time alone, and leave another race's moment beside it.</summary>
    static DateTime ToUtc(DateTime start) => startUtc.Value is { } utc && (start - utc).Duration() <= farthestZone ? utc : start.ToUtc();

    /// <summary>
    /// Gives each racer a key of its own, such as DailyRace.Milestone.3 for the rival with id 3.
    /// </summary>
    static Stored<T> Of<T>(string name, GameEntity racer, T fallback = default!) =>
        new(FormattableString.Invariant($"DailyRace.{name}.{racer.dailyRacePlayerId.Value}"), fallback);
}

public sealed class DailyRaceUserDataSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>
    /// Names and curve indexes are not watched. Racers.Reset changes them together with the
    /// milestones, which are, and so they get stored too.
    /// </summary>
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(
        GameMatcher.DailyRaceStatus, GameMatcher.DailyRaceStartTime, GameMatcher.DailyRaceInterval, GameMatcher.DailyRaceMilestone,
        GameMatcher.DailyRaceDifficulty, GameMatcher.DailyRacePreviousRank);

    protected override void Execute(List<GameEntity> entities) => DailyRaceSave.Write();
}
