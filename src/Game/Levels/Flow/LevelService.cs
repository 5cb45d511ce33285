using Dravik.Levels.Sets;

namespace Dravik.Levels.Flow;

/// <summary>Where the player stands on the main track, and how levels are started.</summary>
public static partial class LevelService
{
    static Contexts Contexts => Contexts.sharedInstance;
    static GameContext Game => Contexts.game;

    public static int LevelCount => Game.levelCount.Value;
    public static int CurrentLevel => Game.currentLevel.Value;
    public static int HighestLevel => Game.highestLevel.Value;
    public static int CompletedLevels => Game.completedLevels.Value;

    /// <summary>The player has reached the last level of the set.</summary>
    public static bool IsAtLevelCap => HighestLevel >= LevelCount - 1;

    /// <summary>So many of the first levels are left out when the set is played again. At least one comes back.</summary>
    public static int RemovedLowerLevels
    {
        get
        {
            var ofSet = GetCurrentLevelSet(Contexts).ShuffleFrom;
            var removed = ofSet >= 1 ? ofSet : (int)(Contexts.config.level.RemovedLowerLevels * LevelCount);
            return Math.Clamp(removed, 0, LevelCount - 1);
        }
    }

    /// <summary>How many levels come back in each pass after the end of the set.</summary>
    public static int RepeatingLevelCount => LevelCount - RemovedLowerLevels;

    /// <summary>Takes the player to a level.</summary>
    public static void StartLevel(int level)
    {
        level = Math.Clamp(level, 0, Most);
        Game.ReplaceHighestLevel(Math.Min(level, LevelCount));
        Game.ReplaceCompletedLevels(level);
        Request(level);
    }

    /// <summary>Starts the level that the player is on, from its beginning or where it was left.</summary>
    public static void StartCurrentLevel() => Request(IsAtLevelCap ? CompletedLevels : HighestLevel);

    /// <summary>
    /// Counts the completed level as done and starts the next one. Whoever asks a second time is too late: no level is
    /// skipped.
    /// </summary>
    public static void StartNextLevel()
    {
        if (IsStarting || !CountCompletedLevel()) return;
        StartCurrentLevel();
    }

    public static void StartPreviousLevel() => StartLevel(CompletedLevels - 1);

    /// <summary>Moves the player past the running level, if it is a won one of the main track.</summary>
    internal static bool CountCompletedLevel()
    {
        if (!Game.isLevelComplete || !IsOnMainTrack) return false;
        Game.ReplaceCompletedLevels(CompletedLevels + 1);
        if (!IsAtLevelCap) Game.ReplaceHighestLevel(HighestLevel + 1);
        return true;
    }

    /// <summary>Clears the running level away before another one starts.</summary>
    public static void CleanUp()
    {
        Game.isLevelReused = Game.isLevelWon = Game.isLevelComplete = Game.isLevelFailed = Game.isLevelCompleteRequested = false;
        Game.levelProvider.Value.CleanUp();
    }

    public static void OverrideLevelCompletePopup(GameContext game, string popUpAsset) => OverrideLevelCompletePopup(game, popUpAsset, popUpAsset);

    /// <summary>The running level ends with these popups: the first while there is a skin to fill, else the second.</summary>
    public static void OverrideLevelCompletePopup(GameContext game, string skinPopUp, string noSkinPopUp)
    {
        game.ReplaceLevelEndOverridePopup(skinPopUp, noSkinPopUp);
        game.levelEndOverridePopupEntity!.isCleanUpWithLevel = true;
    }

    public static ILevelSet GetCurrentLevelSet(Contexts contexts) => GetCurrentLevelSet(contexts, out _);

    public static ILevelSet GetCurrentLevelSet(Contexts contexts, out int index) =>
        GetLevelSet(contexts, index = contexts.config.dravik.ActiveLevelSet);

    public static ILevelSet GetLevelSet(Contexts contexts, int index)
    {
        var sets = contexts.config.dravik.LevelSets;
        if (sets.TryGet(index, out var set) && set.LevelCount > 0) return set;
        Log.Warn($"no level set with index {index} assigned, reverting to default set with index 0");
        return sets[0];
    }

    static void Request(int level) => Game.CreateEntity().AddStartLevel(level);
}
