using Dravik.Levels.Flow;
using Dravik.Ui.Themes;

namespace Dravik.Levels.Categories;

/// <summary>One tab of the list: how it looks, and where the player stands in it.</summary>
public sealed record LevelCategory(int Index, Color Color, string Icon)
{
    public static LevelCategory[] All { get; } = [new(0, Palette.Blue, "Block"), new(1, Palette.Purple, "Layers"), new(2, Palette.Red, "Bolt")];

    public static LevelCategory Of(int level) => All[Math.Min(LevelService.GetLevelDifficulty(level), All.Length - 1)];

    public string TabKey => $"LevelCategories.Category.{Index}.TabHeader";
    public string NextLevelKey => $"LevelCategories.Category.{Index}.CurrentLevel";

    public int Start => LevelService.GetCategoryStartLevel(Index);
    public int Count => LevelService.GetCategoryLevelCount(Index);
    public int Done => LevelService.GetCompleteLevelsForCategory(Index);

    /// <summary>The levels of each of its groups.</summary>
    public int[][] Groups => [.. Enumerable.Range(Start, Count).Chunk(Contexts.sharedInstance.config.dravik.LevelCategoriesDivisionSize)];

    /// <summary>What is left to play after it are the levels that come back.</summary>
    public bool EndsTrack => this == All[^1] && LevelService.IsLevelComplete(Start + Count - 1);
}
