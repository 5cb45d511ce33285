using Dravik.Levels.Categories;
using Dravik.Levels.Kinds;

namespace Dravik.Levels.Flow;

// The main track in stretches of rising difficulty: 0 is easy, 1 medium, 2 hard.
public static partial class LevelService
{
    static readonly string[] difficulties = ["easy", "medium", "hard", "random"];

    static int[] CategoryEnds => Contexts.config.dravik.LevelCategories;

    /// <summary>The furthest level that the player has been on, from 0. The list of levels doesn't take it back, so features open by it.</summary>
    public static int FurthestLevel => Math.Max(
        Game.hasCompletedLevels ? CompletedLevels : Contexts.app.activeGameEntity != null ? GetCompletedLevels() : 0,
        Contexts.config.dravik.LevelCategoriesEnabled ? LevelCategoriesService.HighestLevel : 0);

    /// <summary>The running level of the main track had been won before it began. What is placed by a level's number comes only once.</summary>
    public static bool IsReplay => Kind is MainTrackLevel { IsReplay: true };

    /// <param name="level">As the player counts.</param>
    public static bool HasReached(int level) => FurthestLevel + 1 >= level;

    /// <summary>Past the end of the set no record is kept, but there no level can be left out either.</summary>
    public static bool WasWon(int level) => level < LevelCount ? IsLevelComplete(level) : level < FurthestLevel;

    public static int GetCategoryStartLevel(int category) => category == 0 ? 0 : CategoryEnds[category - 1];

    public static int GetCategoryLevelCount(int category) => CategoryEnds[category] - GetCategoryStartLevel(category);

    public static int GetCompleteLevelsForCategory(int category) =>
        Enumerable.Range(GetCategoryStartLevel(category), GetCategoryLevelCount(category)).Count(IsLevelComplete);

    /// <summary>The level's category; 3 past the hard ones.</summary>
    public static int GetLevelDifficulty(int level) => CategoryEnds.Take(difficulties.Length - 1).Count(end => level >= end);

    /// <summary>As reports name it.</summary>
    public static string GetLevelDifficultyString(int level) => difficulties[GetLevelDifficulty(level)];
}
