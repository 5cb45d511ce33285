using Dravik.Levels.Flow;
using Dravik.Ui.Modals;

namespace Dravik.Levels.Categories;

/// <summary>Moves the player back and forth on the main track.</summary>
public static class LevelCategoriesService
{
    public const string Screen = "LevelCategoriesScreen";

    static Contexts Contexts => Contexts.sharedInstance;
    static GameContext Game => Contexts.game;

    public static int HighestLevel => Game.hasLevelCategoriesHighestLevel ? Game.levelCategoriesHighestLevel.Value : LevelCategoriesFeature.HighestLevel.Value;

    /// <summary>The player has gone back to an earlier level.</summary>
    public static bool IsBehind =>
        Game is { isLevelCategoriesUnlocked: true, hasLevelCategoriesHighestLevel: true, hasCompletedLevels: true }
        && HighestLevel > LevelService.CompletedLevels;

    /// <summary>Leaves the menus for this level. The one that is being played just goes on.</summary>
    public static void Play(int level)
    {
        if (!LevelService.IsOnMainTrack || level != LevelService.CompletedLevels)
        {
            if (!LevelService.IsStarting && LevelService.CountCompletedLevel()) RaiseHighestLevel();
            LevelService.StartLevel(level);
        }
        ModalService.CloseAllScreens();
        Contexts.gameState.isPause = false;
    }

    public static void CompleteLevelsBefore(int end)
    {
        for (var level = 0; level < Math.Min(end, LevelService.LevelCount); level++) LevelService.SetLevelComplete(level);
    }

    internal static void RaiseHighestLevel() => Game.ReplaceLevelCategoriesHighestLevel(Math.Max(HighestLevel, LevelService.CompletedLevels));
}
