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

    /// <summary>A start was asked for and comes with the next run of the systems.</summary>
    public static bool IsStarting => Game.GetGroup(GameMatcher.StartLevel.NoneOf(GameMatcher.Destroyed)).Count > 0;

    /// <summary>The level is won or lost.</summary>
    public static bool IsOver => Game.isLevelComplete || Game.isLevelFailed;

    /// <summary>The level belongs to the main track, not to a challenge or a mode.</summary>
    public static bool IsOnMainTrack => Game is not { hasLevelType: true, levelType.Value: not "Normal" };

    public static bool IsChallenge => Game is { hasLevelType: true, levelType.Value: "Challenge" };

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

    /// <summary>Takes the player to a level.</summary>
    public static void StartLevel(int level)
    {
        level = Math.Max(0, level);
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
        if (!Game.isLevelComplete || IsStarting) return;
        Game.ReplaceCompletedLevels(CompletedLevels + 1);
        Request(IsAtLevelCap ? CompletedLevels : HighestLevel + 1);
    }

    /// <summary>For what comes late, as after an ad: it does nothing any more once the level is over or was begun anew.</summary>
    public static Action ForThisStart(Action action)
    {
        var start = Game.totalLevels.Value;
        return () =>
        {
            if (!IsOver && !IsStarting && Game.totalLevels.Value == start) action();
        };
    }

    /// <summary>Clears the running level away before another one starts.</summary>
    public static void CleanUp()
    {
        Game.isLevelReused = Game.isLevelComplete = Game.isLevelFailed = false;
        Game.levelProvider.Value.CleanUp();
    }

    /// <summary>The running level ends with these popups: the first while there is a skin to fill, else the second.</summary>
    public static void OverrideLevelCompletePopup(GameContext game, string skinPopUp, string noSkinPopUp)
    {
        game.ReplaceLevelEndOverridePopup(skinPopUp, noSkinPopUp);
        game.levelEndOverridePopupEntity!.isCleanUpWithLevel = true;
    }

    public static ILevelSet GetCurrentLevelSet(Contexts contexts) =>
        GetLevelSet(contexts, contexts.config.dravik.ActiveLevelSet);

    public static ILevelSet GetLevelSet(Contexts contexts, int index)
    {
        var sets = contexts.config.dravik.LevelSets;
        if (sets.TryGet(index, out var set) && set.LevelCount > 0) return set;
        Log.Warn($"no level set with index {index} assigned, reverting to default set with index 0");
        return sets[0];
    }

    static void Request(int level) => Game.CreateEntity().AddStartLevel(level);
}
