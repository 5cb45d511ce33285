using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Categories;

/// <summary>What the menu has of the list of levels.</summary>
public static class LevelCategoriesButtons
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>It is there once the list is unlocked, and calls until the player has looked.</summary>
    public static TileButton OpensLevelCategories(this TileButton tile)
    {
        tile.SceneObject.Add<UiPulse>().PlayingWhile(IsNew);
        return tile.Named("OpenLevelCategoriesButton").MarkedWhile(IsNew)
            .Clicking(() => Game.CreateGameScreen(LevelCategoriesService.Screen))
            .ShownWhile(() => Game.isLevelCategoriesUnlocked);

        static bool IsNew() => !Game.isLevelCategoriesSeen;
    }

    /// <summary>Leads from an earlier level back to the furthest one.</summary>
    public static UiButton NextLevelButton(this Box box)
    {
        var place = box.Area(560, 128);
        place.SceneObject.SetActive(false);
        place.SceneObject.Get<LayoutElement>()!.ShownWhile(() => LevelCategoriesService.IsBehind);
        var button = place.Button(icon: "Skip").Small(560, 104).At(0.5f, 0).Named("NextLevelButton");
        button.Tint = Palette.Blue;
        button.AddClickListener(_ => LevelCategoriesService.Play(LevelCategoriesService.HighestLevel));
        var named = -1;
        return button.Watch(() =>
        {
            if (named == LevelCategoriesService.HighestLevel) return;
            named = LevelCategoriesService.HighestLevel;
            button.Label.Localize(texts => texts.LevelCategoriesNextLevel($"{named + 1}"));
        });
    }
}
