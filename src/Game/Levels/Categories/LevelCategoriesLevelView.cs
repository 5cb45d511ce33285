/*
 * Shows one level as a tile whose colours, mark and click depend on its state.
 * `LevelCategoriesUiView` creates a tile for each level of the group that is opened and calls
 * `Setup` once on it. The click passes the index, counted from 0, while the label shows it from 1.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Categories;

/// <summary>
/// Within a group, the levels before the first open one are completed, that one is current and
/// those after it are locked.
/// </summary>
public enum LevelTileState { Completed, Current, Locked }

/// <summary>The tile of one level. A locked one takes no click.</summary>
public sealed class LevelCategoriesLevelView : Component
{
    public const string Asset = "LevelCategoriesLevel";

    public UiButtonBase PlayButton;
    public UiImage Plate;
    public UiLabel IndexLabel;
    public UiImage Mark;
    public UiLabel ComboLevelText;

    public LevelTileState State { get; private set; }

    public static LevelCategoriesLevelView Create(Transform grid) => Assets.Instantiate<LevelCategoriesLevelView>(Asset, grid);

    /// <param name="color">Of the category, for the level that is next in it.</param>
    /// <param name="comboLevel">The best combo; none for a level that has no combos.</param>
    public void Setup(int index, LevelTileState state, Color color, int? comboLevel, Action<int> onClick)
    {
        State = state;
        // A completed level with a combo of 0 still shows its number, with the fire mark faded to
        // 0.35. With no combo at all it gets the check mark instead.
        var showsCombo = state == LevelTileState.Completed && comboLevel != null;
        (Plate.Color, IndexLabel.Tint, Mark.Color, var mark) = state switch
        {
            LevelTileState.Current => (color, Palette.White, Palette.White, "Play"),
            LevelTileState.Locked => (Palette.Mist, Palette.SoftInk, Color.Lerp(Palette.SoftInk, Palette.Mist, 0.5f), "Lock"),
            _ when showsCombo => (Palette.Green.Pale(), Palette.Ink, Palette.White.WithAlpha(comboLevel > 0 ? 1 : 0.35f), "Fire"),
            _ => (Palette.Green.Pale(), Palette.Ink, Palette.Green, "Check"),
        };
        (IndexLabel.Text, Mark.Sprite, ComboLevelText.Text) = ($"{index + 1}", Picture.Find(mark), $"{comboLevel}");
        ComboLevelText.SceneObject.SetActive(showsCombo);
        // The sprite is made for the height of the plate, so the plate must have its size by now.
        if (state == LevelTileState.Current) Plate.Sprite = Shapes.Key(Plate.Rect.Size.Y);
        // Listeners are added without clearing earlier ones, so a second `Setup` on the same tile
        // would make one click count twice.
        if (state != LevelTileState.Locked) PlayButton.AddClickListener(_ => onClick(index));
    }
}
