/*
 * Fills the row that offers the next level, both within the list of groups and as the quick play
 * row below the tiles. The two public setups choose the level and the wording, and the private
 * `Setup` does what they share: colours, the number of levels won, the icon and the clicks. A
 * click only passes the level index to the callback, so the caller decides what starting it means.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Categories;

/// <summary>A row that starts the next level of a category, and says how many of them are won.</summary>
public sealed class LevelCategoriesCurrentLevelView : Component
{
    public const string Asset = "LevelCategoriesCurrentLevel";

    public UiButtonBase Row;
    public UiImage Frame;
    public UiLabel Caption;
    public UiLabel LevelLabel;
    public UiLabel LevelsWonLabel;
    public UiButton PlayLevelButton;

    public static LevelCategoriesCurrentLevelView Create(Transform list) => Assets.Instantiate<LevelCategoriesCurrentLevelView>(Asset, list);

    public void Setup(LevelCategory category, Action<int> onClick)
    {
        // Takes the done levels as the first ones of the category: with a start of 50 and 7 done,
        // the row starts index 57, reads level 58 and shows 7 won.
        var level = category.Start + category.Done;
        Setup(level, category.Done, category.Color, isRandom: false, onClick);
        Caption.LocalizeTextKey = category.NextLevelKey;
        LevelLabel.Localize(texts => texts.GameMenuLevel($"{level + 1}"));
    }

    /// <summary>Past the last category the levels come back in mixed order.</summary>
    public void SetupRandom(Color color, Action<int> onClick)
    {
        Setup(LevelCategoriesService.HighestLevel, LevelCategoriesService.HighestLevel, color, isRandom: true, onClick);
        LevelLabel.LocalizeTextKey = "LevelCategories.LevelsWon";
    }

    void Setup(int level, int completedLevels, Color color, bool isRandom, Action<int> onClick)
    {
        (Frame.Color, PlayLevelButton.Tint, LevelsWonLabel.Text) = (color, color, $"{completedLevels}");
        PlayLevelButton.LocalizeTextKey = isRandom ? "LevelCategories.PlayRandom" : "LevelCategories.Play";
        // The icon is there because the layout builds this button with one.
        PlayLevelButton.Icon!.Sprite = Picture.Find(isRandom ? "Shuffle" : "Play");
        Caption.SceneObject.SetActive(!isRandom);
        // Row and button do the same. Old listeners go first, since the quick play row is set up
        // again for each group that is opened, and a click would otherwise also start the levels
        // of earlier setups.
        foreach (var button in (UiButtonBase[])[Row, PlayLevelButton])
        {
            button.RemoveAllClickListeners();
            button.AddClickListener(_ => onClick(level));
        }
    }
}
