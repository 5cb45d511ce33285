namespace Dravik.Levels.Flow;

// The main track in stretches of rising difficulty: 0 is easy, 1 medium, 2 hard.
public static partial class LevelService
{
    static readonly string[] difficulties = ["easy", "medium", "hard", "random"];

    static int[] CategoryEnds => Contexts.config.dravik.LevelCategories;

    public static int GetCategoryStartLevel(int category) => category == 0 ? 0 : CategoryEnds[category - 1];

    public static int GetCategoryLevelCount(int category) => CategoryEnds[category] - GetCategoryStartLevel(category);

    public static int GetCompleteLevelsForCategory(int category) =>
        Enumerable.Range(GetCategoryStartLevel(category), GetCategoryLevelCount(category)).Count(IsLevelComplete);

    /// <summary>The level's category; 3 past the hard ones.</summary>
    public static int GetLevelDifficulty(int level) => CategoryEnds.Take(difficulties.Length - 1).Count(end => level >= end);

    /// <summary>As reports name it.</summary>
    public static string GetLevelDifficultyString(int level) => difficulties[GetLevelDifficulty(level)];
}
