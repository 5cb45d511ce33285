using Dravik.App.UserData;
using Dravik.Levels.Flow;

namespace Dravik.Levels.Counters;

/// <summary>
/// Reads the player's counters when the game starts, and stores every change. Of a completed level the next one is
/// stored already: whoever leaves now, however suddenly, goes on there.
/// </summary>
public sealed class LevelCountersUserDataSystem : IInitializeSystem, IReactiveSystem, ITearDownSystem
{
    /// <summary>No player gets there; from here on a counter can still count.</summary>
    const int Most = 1_000_000_000;

    sealed record Counter(string Name, Collector Changes, Func<int> Get, Action<int> Set);

    readonly Contexts contexts;
    readonly Counter[] counters;

    public LevelCountersUserDataSystem(Contexts contexts)
    {
        this.contexts = contexts;
        var (game, state) = (contexts.game, contexts.gameState);
        counters =
        [
            new("CompletedLevels", OfPlace(GameMatcher.CompletedLevels), GetCompletedLevels, game.ReplaceCompletedLevels),
            new("HighestLevel", OfPlace(GameMatcher.HighestLevel), GetHighestLevel, game.ReplaceHighestLevel),
            new("Level.TotalLevels", Of(GameMatcher.TotalLevels), () => game.totalLevels.Value, game.ReplaceTotalLevels),
            new("TotalLevelStart", OfState(GameStateMatcher.TotalLevelStarts), () => state.totalLevelStarts.Value, state.ReplaceTotalLevelStarts),
            new("TotalLevelStartsFirstSession", OfState(GameStateMatcher.TotalLevelStartsFirstSession), () => state.totalLevelStartsFirstSession.Value, state.ReplaceTotalLevelStartsFirstSession),
            new("TotalLevelCompletes", OfState(GameStateMatcher.TotalLevelCompletes), () => state.totalLevelCompletes.Value, state.ReplaceTotalLevelCompletes),
            new("TotalLevelCompletesFirstSession", OfState(GameStateMatcher.TotalLevelCompletesFirstSession), () => state.totalLevelCompletesFirstSession.Value, state.ReplaceTotalLevelCompletesFirstSession),
            new("TotalLevelRetries", OfState(GameStateMatcher.TotalLevelRetries), () => state.totalLevelRetries.Value, state.ReplaceTotalLevelRetries),
        ];

        Collector OfPlace(Matcher<GameEntity> matcher) => game.CreateCollector(matcher, GameMatcher.LevelComplete.AddedOrRemoved());
        Collector Of(Matcher<GameEntity> matcher) => game.CreateCollector(matcher);
        Collector OfState(Matcher<GameStateEntity> matcher) => state.CreateCollector(matcher);
    }

    static LocalUserData UserData => BackendService.Instance.GetUserData();

    public void Initialize()
    {
        foreach (var counter in counters) counter.Set(Math.Clamp(UserData.GetInt(KeyOf(counter)), 0, Most));
        contexts.game.ReplaceCurrentLevel(contexts.game.completedLevels.Value);
    }

    public void Execute()
    {
        foreach (var counter in counters)
        {
            if (counter.Changes.Count == 0) continue;
            counter.Changes.Clear();
            UserData.SetInt(KeyOf(counter), counter.Get());
        }
    }

    public void TearDown() => Execute();

    public void Activate() => Array.ForEach(counters, counter => counter.Changes.Activate());
    public void Deactivate() => Array.ForEach(counters, counter => counter.Changes.Deactivate());
    public void Clear() => Array.ForEach(counters, counter => counter.Changes.Clear());

    /// <summary>Once the next level is asked for, it counts already.</summary>
    bool IsLevelDone => contexts.game.isLevelComplete && LevelService.IsOnMainTrack && !LevelService.IsMainLevelRequested;

    int GetCompletedLevels() => LevelService.CompletedLevels + (IsLevelDone ? 1 : 0);

    int GetHighestLevel() => LevelService.HighestLevel + (IsLevelDone && !LevelService.IsAtLevelCap ? 1 : 0);

    static string KeyOf(Counter counter) => LevelService.GetUserDataKey(counter.Name);
}
