/*
 * Pictures the pause menu and the screens that list levels, at various stages of progress. The
 * level number and the stored values set the progress, and a click by name opens the menu,
 * category or group to be shown.
 */
using Dravik.Levels.Categories;

namespace Dravik.Tools.Gallery;

static class LevelListSamples
{
    static Sample MenuWithNewList => new() { Level = 6, Then = visit => visit.Click("PauseButton") };

    static Sample MenuOnEarlierLevel => new()
    {
        Level = 8,
        With = ["Endless", "Colors", "Jigsaws"],
        Stored = { ["Dravik.LevelCategories.HighestLevel"] = 40, ["Dravik.LevelCategories.Seen"] = 1 },
        Then = visit => visit.Click("PauseButton"),
    };

    static Sample LevelGroups => new(LevelCategoriesService.Screen) { Level = 34 };

    static Sample LevelGroupsMedium => LevelGroups with { Then = visit => visit.Click("Category 2") };

    static Sample LevelGroupsAllWon => LevelGroups with { Level = 240 };

    static Sample LevelTiles => LevelGroups with { Then = visit => visit.Click("Group 2") };

    static Sample LevelTilesWithCombos => new(LevelCategoriesService.Screen)
    {
        Level = 15,
        With = ["Combo"],
        Stored = { ["Combo.Level8"] = 4, ["Combo.Level9"] = 12, ["Combo.Level11"] = 7, ["Combo.Level12"] = 3 },
        Then = visit => visit.Click("Group 1"),
    };
}
