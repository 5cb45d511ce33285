/*
 * Keeps one entity per level of the set, plus the highest completed level, in step with
 * PlayerPrefs. Initialize restores both at the start; after that each win on the main track marks
 * its record and may raise the highest. Initialize must run first, as Execute reads the highest
 * value without checking for it.
 */
using Dravik.Levels.Flow;

namespace Dravik.Levels.MetaData;

/// <summary>Remembers which levels of the set are done, and the highest one; that counts on past the end of the set.</summary>
public sealed class CompletionRecordsSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    const string CompleteKey = "Dravik.LevelComplete_";
    const string HighestKey = "Dravik.HighestCompletedLevel";

    public void Initialize()
    {
        for (var index = 0; index < LevelService.LevelCount; index++)
        {
            var record = contexts.gameState.CreateEntity();
            record.AddLevelMetadata(index);
            record.isCompleted = PlayerPrefs.GetBool(CompleteKey + index);
        }
        SetHighest(PlayerPrefs.GetInt(HighestKey, LevelService.CompletedLevels));
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override void Execute(List<GameEntity> entities)
    {
        // The flag may be gone again between the trigger and this run, so it is checked once more.
        if (!contexts.game.isLevelComplete || !LevelService.IsOnMainTrack) return;
        var level = LevelService.CompletedLevels;
        // Past the end of the set there is no record: with 100 levels, winning level 120 only
        // raises the highest.
        if (contexts.gameState.GetEntityWithLevelMetadata(level) is { } record)
        {
            record.isCompleted = true;
            PlayerPrefs.SetBool(CompleteKey + level, true);
        }
        if (contexts.gameState.highestCompletedLevel.Value < level) SetHighest(level);
    }

    void SetHighest(int level)
    {
        contexts.gameState.ReplaceHighestCompletedLevel(level);
        PlayerPrefs.SetInt(HighestKey, level);
    }
}
