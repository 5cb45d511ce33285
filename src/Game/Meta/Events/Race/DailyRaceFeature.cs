/*
 * Assembles the daily race and holds its smaller systems. At program start the config, the
 * cooldown, the racers and the stored race are set up in turn. After that the systems react to
 * changed components, such as a reset request, a milestone or the interval count, and hand the
 * work to Racers and DailyRaceService.
 */
using Dravik.App.Config;
using Dravik.Levels.Flow;
using Dravik.Levels.Hints;

namespace Dravik.Meta.Events.Race;

public sealed class DailyRaceFeature : Feature
{
    public DailyRaceFeature(Contexts contexts)
    {
        Add(new DailyRaceInitializeSystem(contexts));
        Add(new ResetDailyRacePlayersSystem(contexts));
        Add(new UpdateDailyRaceIntervalSystem(contexts));
        Add(new DailyRaceLevelStartSystem(contexts));
        Add(new DailyRaceRankUpSystem(contexts));
        // Its place matters: milestones changed by the systems above are ranked before the end
        // screen's system runs.
        Add(new UpdateDailyRaceRankSystem(contexts));
        Add(new ShowDailyRaceEndScreenSystem(contexts));
        Add(new DailyRaceNotificationSystem(contexts));
        Add(new DailyRaceUserDataSystem(contexts));
        // A level that counts for the race does so in the frame in which the win is stored.
        Insert(new DailyRaceLevelEndSystem(contexts), typeof(DravikLevelFeature), before: typeof(LevelHintFeature));
    }
}

public sealed class DailyRaceInitializeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var config = ConfigFile.Load<DravikDailyRaceConfig>("Dravik Daily Race Config");
        contexts.config.ReplaceDailyRaceConfig(config);
        // Both components hold the same object, so either one gives the same values.
        contexts.config.ReplaceDravikDailyRaceConfig(config);
        DailyRaceService.LoadCooldown();
        Racers.Create();
        DailyRaceSave.Read();
        DailyRaceService.Advance(0);
    }
}

public sealed class ResetDailyRacePlayersSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.DailyRaceResetPlayers);

    protected override void Execute(List<GameEntity> requests) => Racers.Reset();
}

public sealed class UpdateDailyRaceRankSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.DailyRaceMilestone);

    protected override void Execute(List<GameEntity> racers)
    {
        // One ranking serves the whole batch, however many racers moved on. The flag follows it,
        // so that whoever answers the flag finds the new ranks.
        Racers.Rank();
        contexts.game.isDailyRaceNeedUpdate = true;
    }
}

/// <summary>Each step calls for the next, until the count is as high as anybody asks.</summary>
public sealed class UpdateDailyRaceIntervalSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.DailyRaceInterval);

    protected override void Execute(List<GameEntity> entities)
    {
        var (config, interval) = (contexts.config.dailyRace, contexts.game.dailyRaceInterval.Value);
        // Leaving here also ends the chain, as the count isn't raised; another change of the
        // interval has to start it again.
        if (!config.EnableDailyRace || DailyRaceService.Status != DailyRaceStatus.RewardCollected) return;
        // With an interval of 3 and a goal of 10 the count climbs to 10 and then rests, for want
        // of a change. Each replacement triggers the next run of this system, and the call below
        // already finds the raised count.
        if (interval < Math.Max(config.DailyRaceIntervalLevel, DailyRaceService.GetGoalLevels())) contexts.game.ReplaceDailyRaceInterval(interval + 1);
        DailyRaceService.ReopenAfter(config.DailyRaceIntervalLevel);
    }
}
