/*
 * Keeps the player's highest level and the running totals of level starts, retries and
 * completions. Each system waits for its own component on the game context and then replaces the
 * value, the totals being held in the game state context. At startup they also register functions
 * with `PrivacyService`, which read the values when they are called rather than when they are
 * registered. The totals must exist before the first level event, since each new one is worked out
 * from the old.
 */
using Dravik.Levels.Flow;
using Dravik.Services.Analytics;
using Dravik.Services.Privacy;

namespace Dravik.Levels.Counters;

/// <summary>The player's place in the level set follows the level being played, but never falls back.</summary>
public sealed class HighestLevelSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize() =>
        PrivacyService.Instance.RegisterRetrievingFunction(LtvParam.MaxLevel, () => LevelService.CompletedLevels);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevel);

    protected override void Execute(List<GameEntity> entities)
    {
        // Levels away from the main track leave the highest level and the user properties as they
        // are.
        if (!LevelService.IsOnMainTrack) return;
        // The lower bound for the result: going back to level 5 with both values at 12 leaves 12.
        var lowest = Math.Min(LevelService.HighestLevel, LevelService.CompletedLevels);
        // Held to the last index of the set, so with 100 levels a current level of 130 counts as
        // 99.
        var reached = Math.Min(LevelService.CurrentLevel, LevelService.LevelCount - 1);
        contexts.game.ReplaceHighestLevel(Math.Max(lowest, reached));
        // Sent counted from 1, while the game counts from 0.
        Tracking.Instance.SetFirebaseUserProperty("highest_level", $"{LevelService.CompletedLevels + 1}");
        Tracking.Instance.SetFirebaseUserProperty("total_levels", $"{contexts.game.totalLevels.Value}");
    }
}

public sealed class LevelStartCountersSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    readonly GameStateContext state = contexts.gameState;

    public void Initialize()
    {
        var privacy = PrivacyService.Instance;
        privacy.RegisterRetrievingFunction(LtvParam.LevelStarts, () => state.totalLevelStarts.Value);
        privacy.RegisterRetrievingFunction(LtvParam.LevelStartsFirstSession, () => state.totalLevelStartsFirstSession.Value);
        privacy.RegisterRetrievingFunction(LtvParam.Retries, () => state.totalLevelRetries.Value);
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.StartLevel);

    protected override void Execute(List<GameEntity> entities)
    {
        // Adds one per run of the system, however many entities the collector brings.
        state.ReplaceTotalLevelStarts(state.totalLevelStarts.Value + 1);
        if (contexts.app.isFirstSession) state.ReplaceTotalLevelStartsFirstSession(state.totalLevelStartsFirstSession.Value + 1);
        // One earlier retry or one earlier fail is enough to make this start a retry. Null data
        // matches neither pattern and adds nothing.
        if (contexts.game.currentLevelMetaData.Data is { Retries: > 0 } or { Fails: > 0 })
            state.ReplaceTotalLevelRetries(state.totalLevelRetries.Value + 1);
    }
}

/// <summary>
/// Counts completions in the same way as the starts above, with a separate total for the first
/// session.
/// </summary>
public sealed class LevelCompleteCountersSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    readonly GameStateContext state = contexts.gameState;

    public void Initialize()
    {
        var privacy = PrivacyService.Instance;
        privacy.RegisterRetrievingFunction(LtvParam.LevelCompletes, () => state.totalLevelCompletes.Value);
        privacy.RegisterRetrievingFunction(LtvParam.LevelCompletesFirstSession, () => state.totalLevelCompletesFirstSession.Value);
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override void Execute(List<GameEntity> entities)
    {
        // The collector remembers that the flag was set, but it may be gone by the time this runs,
        // so it is asked again.
        if (!contexts.game.isLevelComplete) return;
        state.ReplaceTotalLevelCompletes(state.totalLevelCompletes.Value + 1);
        if (contexts.app.isFirstSession) state.ReplaceTotalLevelCompletesFirstSession(state.totalLevelCompletesFirstSession.Value + 1);
    }
}
