using Dravik.App.UserData;
using Dravik.Levels.Flow;

namespace Dravik.Levels.Counters;

/// <summary>Reads the player's counters when the game starts, and stores every change.</summary>
public sealed class LevelCountersUserDataSystem : IInitializeSystem, IReactiveSystem, ITearDownSystem
{
    sealed record Counter(string Name, Collector Changes, Func<int> Get, Action<int> Set);

    readonly Contexts contexts;
    readonly Counter[] counters;

    public LevelCountersUserDataSystem(Contexts contexts)
    {
        this.contexts = contexts;
        var (game, state) = (contexts.game, contexts.gameState);
        counters =
        [
            new("CompletedLevels", Of(GameMatcher.CompletedLevels), () => game.completedLevels.Value, game.ReplaceCompletedLevels),
            new("HighestLevel", Of(GameMatcher.HighestLevel), () => game.highestLevel.Value, game.ReplaceHighestLevel),
            new("Level.TotalLevels", Of(GameMatcher.TotalLevels), () => game.totalLevels.Value, game.ReplaceTotalLevels),
            new("TotalLevelStart", OfState(GameStateMatcher.TotalLevelStarts), () => state.totalLevelStarts.Value, state.ReplaceTotalLevelStarts),
            new("TotalLevelStartsFirstSession", OfState(GameStateMatcher.TotalLevelStartsFirstSession), () => state.totalLevelStartsFirstSession.Value, state.ReplaceTotalLevelStartsFirstSession),
            new("TotalLevelCompletes", OfState(GameStateMatcher.TotalLevelCompletes), () => state.totalLevelCompletes.Value, state.ReplaceTotalLevelCompletes),
            new("TotalLevelCompletesFirstSession", OfState(GameStateMatcher.TotalLevelCompletesFirstSession), () => state.totalLevelCompletesFirstSession.Value, state.ReplaceTotalLevelCompletesFirstSession),
            new("TotalLevelRetries", OfState(GameStateMatcher.TotalLevelRetries), () => state.totalLevelRetries.Value, state.ReplaceTotalLevelRetries),
        ];

        Collector Of(Matcher<GameEntity> matcher) => game.CreateCollector(matcher);
        Collector OfState(Matcher<GameStateEntity> matcher) => state.CreateCollector(matcher);
    }

    static IBackendUserData UserData => BackendService.Instance.GetUserData();

    public void Initialize()
    {
        foreach (var counter in counters) counter.Set(Math.Max(0, UserData.GetInt(KeyOf(counter))));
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

    /// <summary>Who leaves a completed level before the next one has started finds that one next time.</summary>
    public void TearDown()
    {
        Execute();
        if (!contexts.game.isLevelComplete || !LevelService.IsOnMainTrack) return;
        UserData.SetInt(LevelService.GetUserDataKey("CompletedLevels"), LevelService.CompletedLevels + 1);
        UserData.SetInt(LevelService.GetUserDataKey("HighestLevel"), Math.Min(LevelService.HighestLevel + 1, LevelService.LevelCount - 1));
    }

    public void Activate() => Array.ForEach(counters, counter => counter.Changes.Activate());
    public void Deactivate() => Array.ForEach(counters, counter => counter.Changes.Deactivate());
    public void Clear() => Array.ForEach(counters, counter => counter.Changes.Clear());

    static string KeyOf(Counter counter) => LevelService.GetUserDataKey(counter.Name);
}
