using Dravik.App.Games;
using Dravik.Levels.Reports;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Flow;

/// <summary>The game that is switched to begins with this level, counted from 1.</summary>
public sealed record GameSwitcherStartLevelParameter(int Level) : IGameSwitcherParameter;

/// <summary>Takes the running level away and builds the one that was asked for.</summary>
public sealed class StartLevelSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize()
    {
        if (GameSwitcherService.Instance.GetParameter<GameSwitcherStartLevelParameter>() is { } first)
            LevelService.StartLevel(first.Level - 1);
        else
            LevelService.StartCurrentLevel();
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.StartLevel);

    protected override bool Filter(GameEntity entity) => entity.hasStartLevel;

    protected override void Execute(List<GameEntity> requests)
    {
        foreach (var request in requests) request.isDestroyed = true;
        var level = Math.Max(0, requests[^1].startLevel.Value);
        if (FindPlayable(level) is not { } index)
        {
            Log.Error($"No level can be played in place of {level}");
            return;
        }

        var game = contexts.game;
        LevelService.CleanUp();
        game.isLevelReused = level >= LevelService.LevelCount;
        LevelService.InitializeMetaData(level);
        game.ReplaceLevelType("Normal");
        game.ReplaceCurrentLevel(index);
        game.levelProvider.Value.CreateLevel();
        game.levelProvider.Value.OnLevelStart();
        Tracking.Instance.TrackLevelStart(contexts, requests.FindLast(request => request.hasStartLevelLocation)?.startLevelLocation.Value ?? "main_ui");
        game.ReplaceTotalLevels(game.totalLevels.Value + 1);
    }

    /// <summary>The place in the level set to play; where a level can't be used, the one after it.</summary>
    int? FindPlayable(int level)
    {
        var count = LevelService.LevelCount;
        var first = ReplayOrder.GetLevelIndex(level, count, LevelService.RemovedLowerLevels, contexts.config.level.ShuffleGroups);
        for (var step = 0; step < count; step++)
        {
            var index = (first + step) % count;
            if (contexts.game.levelProvider.Value.LoadLevel(index)) return index;
        }
        return null;
    }
}
