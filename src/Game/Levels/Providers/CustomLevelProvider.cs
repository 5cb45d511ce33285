using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Puzzle.Blocks;

namespace Dravik.Levels.Providers;

/// <summary>Builds the levels of the main track, and plays their end.</summary>
public sealed class CustomLevelProvider(Contexts contexts, LevelEndRules rules)
{
    readonly Group<GameEntity> ofLevel = contexts.game.GetGroup(GameMatcher.CleanUpWithLevel);
    CancellationTokenSource levelLife = new();
    BlockData[] loaded = [];

    public void Initialize()
    {
        var set = LevelService.GetCurrentLevelSet(contexts);
        Log.Info($"Loaded level Set {set.Name} [{contexts.config.dravik.ActiveLevelSet}] ({set.LevelCount} levels)");
        contexts.game.ReplaceLevelCount(set.LevelCount);
    }

    /// <summary>Reads the level that is built next, while the old one still stands. False when it can't be played.</summary>
    public bool LoadLevel(int level)
    {
        var blocks = LevelFile.Load(LevelService.GetCurrentLevelSet(contexts).GetLevelName(level));
        loaded = blocks ?? [];
        return blocks != null;
    }

    /// <summary>Builds the level that was loaded, or what the player has left of it.</summary>
    public void CreateLevel()
    {
        contexts.game.ReplaceCurrentLevelMaximumNumberOfBlocks(loaded.Length);
        if (LevelStateSaveService.LoadLevelState(LevelService.CompletedLevels) is { } save)
        {
            contexts.game.ReplaceLevelStateSave(save);
            BlockService.ResumeKeys(contexts, loaded, save.RemainingBlocks);
            LevelBuilder.CreateLevelFromLevelData(contexts, save.RemainingBlocks);
        }
        else
        {
            LevelBuilder.CreateLevelFromLevelData(contexts, loaded);
        }
    }

    public void OnLevelStart()
    {
        EndLevelLife();
        contexts.game.ReplaceLevelStartTimestamp(TimeService.Instance.UtcNow);
    }

    public void OnLevelComplete() => new LevelEndPresentation(contexts, rules, levelLife.Token).PlayComplete();

    public void OnLevelFailed() => new LevelEndPresentation(contexts, rules, levelLife.Token).PlayFail().FireAndForget();

    /// <summary>Takes away all that belongs to the running level, and what is still to come of its end.</summary>
    public void CleanUp()
    {
        EndLevelLife();
        foreach (var entity in ofLevel) entity.isDestroyed = true;
        contexts.game.skinEnvironmentOverrideEntity?.Destroy();
        if (contexts.game.hasChallengeRemainingMoves) contexts.game.RemoveChallengeRemainingMoves();
    }

    void EndLevelLife()
    {
        levelLife.Cancel();
        levelLife = new();
    }
}
