/*
 * Keeps eight level counters in step with the local user data. A table gives each counter its key,
 * a collector of its changes, a getter for the value to store and a loader. Initialize runs the
 * loaders, Execute writes the counters whose collectors caught something, and TearDown does that
 * once more. The two place counters are stored one ahead while a completed main-track level waits
 * for the next to be requested.
 */
using Dravik.App.UserData;
using Dravik.Levels.Flow;

namespace Dravik.Levels.Counters;

/// <summary>
/// Reads the player's counters when the game starts, and stores every change. Of a completed level the next one is
/// stored already: whoever leaves now, however suddenly, goes on there.
/// </summary>
public sealed class LevelCountersUserDataSystem : IInitializeSystem, IReactiveSystem, ITearDownSystem
{
    /// <summary>
    /// Get returns the value to store, which for the two place counters can be one more than the
    /// component holds.
    /// </summary>
    sealed record Counter(string Key, Collector Changes, Func<int> Get, Action Load);

    readonly Contexts contexts;
    readonly Counter[] counters;

    public LevelCountersUserDataSystem(Contexts contexts)
    {
        this.contexts = contexts;
        var (game, state) = (contexts.game, contexts.gameState);
        counters =
        [
            new(LevelService.CompletedLevelsKey, OfPlace(GameMatcher.CompletedLevels), GetCompletedLevels, LevelService.LoadCompletedLevels),
            new(LevelService.HighestLevelKey, OfPlace(GameMatcher.HighestLevel), GetHighestLevel, LevelService.LoadHighestLevel),
            new(LevelService.TotalLevelsKey, Of(GameMatcher.TotalLevels), () => game.totalLevels.Value, LevelService.LoadTotalLevels),
            new(LevelService.TotalLevelStartKey, OfState(GameStateMatcher.TotalLevelStarts),
                () => state.totalLevelStarts.Value, LevelService.LoadTotalLevelStart),
            new(LevelService.TotalLevelStartsFirstSessionKey, OfState(GameStateMatcher.TotalLevelStartsFirstSession),
                () => state.totalLevelStartsFirstSession.Value, LevelService.LoadTotalLevelStartsFirstSession),
            new(LevelService.TotalLevelCompletesKey, OfState(GameStateMatcher.TotalLevelCompletes),
                () => state.totalLevelCompletes.Value, LevelService.LoadTotalLevelCompletes),
            new(LevelService.TotalLevelCompletesFirstSessionKey, OfState(GameStateMatcher.TotalLevelCompletesFirstSession),
                () => state.totalLevelCompletesFirstSession.Value, LevelService.LoadTotalLevelCompletesFirstSession),
            new(LevelService.TotalLevelRetriesKey, OfState(GameStateMatcher.TotalLevelRetries),
                () => state.totalLevelRetries.Value, LevelService.LoadTotalLevelRetries),
        ];

        // The stored place also depends on the LevelComplete flag, so setting or removing the flag
        // has to trigger a write even when the counter itself stays the same.
        Collector OfPlace(Matcher<GameEntity> matcher) => game.CreateCollector(matcher, GameMatcher.LevelComplete.AddedOrRemoved());
        Collector Of(Matcher<GameEntity> matcher) => game.CreateCollector(matcher);
        Collector OfState(Matcher<GameStateEntity> matcher) => state.CreateCollector(matcher);
    }

    static LocalUserData UserData => BackendService.Instance.GetUserData();

    public void Initialize()
    {
        UserData.MarkImportant(LevelService.CompletedLevelsKey);
        UserData.MarkImportant(LevelService.HighestLevelKey);
        // The loaders have to come before the next line, which reads the completed levels they
        // bring in.
        foreach (var counter in counters) counter.Load();
        contexts.game.ReplaceCurrentLevel(contexts.game.completedLevels.Value);
    }

    public void Execute()
    {
        foreach (var counter in counters)
        {
            if (counter.Changes.Count == 0) continue;
            // However many changes were collected since the last run, they end in one write of the
            // present value.
            counter.Changes.Clear();
            UserData.SetInt(counter.Key, counter.Get());
        }
    }

    /// <summary>
    /// Stores what changed after the last Execute, which would otherwise be lost.
    /// </summary>
    public void TearDown() => Execute();

    public void Activate() => Array.ForEach(counters, counter => counter.Changes.Activate());
    public void Deactivate() => Array.ForEach(counters, counter => counter.Changes.Deactivate());
    public void Clear() => Array.ForEach(counters, counter => counter.Changes.Clear());

    /// <summary>Once the next level is asked for, it counts already.</summary>
    bool IsLevelDone => contexts.game.isLevelComplete && LevelService.IsOnMainTrack && !LevelService.IsMainLevelRequested;

    /// <summary>
    /// With 7 completed levels, 8 is stored while the won level is still on show; the component
    /// stays at 7.
    /// </summary>
    int GetCompletedLevels() => LevelService.CompletedLevels + (IsLevelDone ? 1 : 0);

    /// <summary>
    /// At the level cap the extra one is left out, so a win there stores the highest level
    /// unchanged.
    /// </summary>
    int GetHighestLevel() => LevelService.HighestLevel + (IsLevelDone && !LevelService.IsAtLevelCap ? 1 : 0);
}
