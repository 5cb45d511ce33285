/*
 * Sets up the daily challenge and follows it through the days. Initialization loads the calendar's
 * config and makes the one entity that stands for whichever day is played. From then on the
 * systems watch the local date, store won days and report the feature's opening. They share the
 * notification flag and the stored last day, which decide whether the menu's tile is marked.
 */
using Dravik.App.Config;
using Dravik.Levels.Flow;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Challenges.Daily;

/// <summary>A level for every day of the calendar.</summary>
public sealed class DailyChallengeFeature : Feature
{
    public DailyChallengeFeature(Contexts contexts)
    {
        Add(new InitializeDailyChallengeSystem(contexts));
        Add(new BeginDaySystem(contexts));
        Add(new SaveDailyChallengeCompletedSystem(contexts));
        Add(new TrackUnlockDailyChallengeSystem(contexts));
    }
}

public sealed class InitializeDailyChallengeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var config = ConfigFile.Load<DailyChallengesConfig>("DailyChallenges");
        contexts.config.ReplaceDravikDailyChallengesConfig(config);
        contexts.game.isCanShowDailyChallengesMovesAndTime = config.MonthsConfigSet == DailyChallengesConfig.TimeAndMoves;

        // It gets no costs, unlock level or reward, so the queries for list challenges pass it
        // over and a win owes no coins through ChallengeCompleteSystem.
        var challenge = contexts.game.CreateEntity();
        challenge.AddChallengeLevel(SpecialLevels.DailyChallenge, ChallengeDifficulty.TimedWithMoves);
        challenge.AddChallengeState(ChallengeState.Available);
        challenge.AddChallengeType(ChallengeType.MovesAndTime);
    }
}

/// <summary>A new day marks the menu's tile until its challenge is won, and the calendar opens on its month.</summary>
public sealed class BeginDaySystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    DateOnly begun;

    public void Initialize() => Execute();

    public void Execute()
    {
        // Runs on and on but acts only when the local date changes, also at midnight during play.
        // The field starts at the earliest date, so the first call goes through.
        if (begun == Today.Local) return;
        begun = Today.Local;
        contexts.game.isDailyChallengeNotification = DailyChallengeService.LastCurrentDayPlayed.Value != begun;
        if (contexts.game.hasFocusedDailyChallengeMonth) contexts.game.RemoveFocusedDailyChallengeMonth();
    }
}

/// <summary>A day is stored with its last block. Today's takes the mark off the menu's tile.</summary>
public sealed class SaveDailyChallengeCompletedSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelWon);

    protected override void Execute(List<GameEntity> entities)
    {
        // The date comes from the level being played, not from the clock, so a level won after
        // midnight still counts for its own day.
        if (LevelService.Kind is not DailyChallenge won || !DailyChallengeService.AreDailyChallengesUnlocked()) return;
        DailyChallengeService.CompleteDay(won.Date);
        // Winning the 4th on the 5th stores the 4th but leaves the mark, because today's challenge
        // is still to be won.
        if (!DailyChallengeService.IsCurrentDay(won.Date)) return;
        DailyChallengeService.LastCurrentDayPlayed.Value = won.Date;
        contexts.game.isDailyChallengeNotification = false;
    }
}

/// <summary>Reports once that the calendar has opened to the player.</summary>
public sealed class TrackUnlockDailyChallengeSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    static readonly Stored<int> featureUnlocked = new("DailyChallenge.FeatureUnlocked");

    /// <summary>
    /// The stored 1 comes back as a flag at the start, which keeps the report from being repeated
    /// in later sessions.
    /// </summary>
    public void Initialize() => contexts.game.isDailyChallengesFirstTimeOpen = featureUnlocked.Value == 1;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game.isDailyChallengesFirstTimeOpen || !LevelService.IsOnMainTrack || !DailyChallengeService.AreDailyChallengesUnlocked()) return;
        Tracking.Instance.TrackDailyChallengeUnlockFeature(LevelService.CompletedLevels);
        // The flag stops further reports in this session and the stored value those in the next,
        // so both must be set.
        contexts.game.isDailyChallengesFirstTimeOpen = true;
        featureUnlocked.Value = 1;
    }
}
