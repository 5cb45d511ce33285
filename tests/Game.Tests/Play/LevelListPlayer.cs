using Dravik.Levels.Categories;
using Dravik.Levels.Flow;

namespace Dravik.Tests.Play;

/// <summary>Whoever has picked another level from the list plays it for a while, and then finds the way back.</summary>
sealed class LevelListPlayer(GameHost game, Random random)
{
    /// <summary>The first level that isn't won.</summary>
    public static int Front => Enumerable.Range(0, LevelService.LevelCount).Where(level => !LevelService.IsLevelComplete(level))
        .DefaultIfEmpty(Math.Max(LevelCategoriesService.HighestLevel, LevelService.CompletedLevels)).First();

    public bool WantsBack() =>
        GameHost.Contexts.game.isLevelCategoriesUnlocked && LevelService.IsOnMainTrack && LevelService.CompletedLevels != Front && random.Next(20) == 0;

    public void GoBack()
    {
        string[] way = Front == LevelCategoriesService.HighestLevel
            ? ["PauseButton", "NextLevelButton"]
            : ["PauseButton", "OpenLevelCategoriesButton", $"Category {LevelCategory.Of(Front).Index + 1}", "PlayLevelButton"];
        game.Follow(way);
    }
}
