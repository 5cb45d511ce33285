/*
 * Builds the screen that lists the levels of the main track, and the two smaller parts that it
 * copies while it runs. `Screen` lays out the tabs, the page of groups, the page of tiles and the
 * quick play row, and hands each to the fields of `LevelCategoriesUiView`, which fills them later.
 * The methods marked `Blueprint` build the tile and the play row under the asset names that their
 * views pass to `Assets.Instantiate`. Texts and colours that depend on the player are left to the
 * `Setup` methods of the views.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Categories;

static class LevelCategoriesLayout
{
    /// <summary>
    /// Four tiles and the three gaps of 24 between them take 4 × 212 + 3 × 24 = 920, which fits
    /// within the 984 of a row.
    /// </summary>
    const float Width = 984, RowHeight = 232, TileWidth = 212, TileHeight = 176;

    public static Box Screen(Func<int, int?> bestCombo)
    {
        var screen = Build.Screen(out LevelCategoriesUiView view, "LevelCategories.Screen.Title");
        view.BestCombo = bestCombo;
        screen.SceneObject.Get<VerticalLayout>()!.Spacing = 12;
        view.Tabs = screen.Tabs();
        // Tabs go in by the order of `LevelCategory.All`, as the view uses the number of the
        // current tab as an index into that array.
        foreach (var category in LevelCategory.All) view.Tabs.Add(category.Color, category.TabKey, category.Icon).Named($"Category {category.Index + 1}");

        // `Scroll` gives back the box for the content, so the scroll view itself is looked up
        // among its parents.
        view.ScrollGroups = screen.Scroll(28, new(Build.Margin, Build.Margin, 28, 96)).SceneObject.GetInParents<ScrollView>()!;

        // The second page shares the screen with the first; `Begin` in the view shows one and
        // hides the other.
        var page = screen.Scroll(28, new(Build.Margin, Build.Margin, 28, 44));
        view.ScrollElements = page.SceneObject.GetInParents<ScrollView>()!;
        var card = page.Section(24);
        view.Header = card.GroupHeader();
        view.MaxComboView = card.MaxCombo();
        // The view divides by the same `Columns` to find the row to scroll to, so the grid and
        // that sum must stay in step.
        var grid = card.Grid(TileWidth, TileHeight, LevelCategoriesUiView.Columns, spacing: 24).Aligned(0, 0);
        view.Tiles = grid.Rect;

        // The view shows and hides the parent of this row, so the row gets a column of its own.
        view.QuickPlayButton = screen.Column(0, new(0, 0, 4, 44)).Area(Width, RowHeight).PlayRow();
        return screen;
    }

    [Blueprint(LevelCategoriesLevelView.Asset)]
    static SceneObject Tile()
    {
        var tile = Build.Part(out LevelCategoriesLevelView view, TileWidth, TileHeight);
        view.PlayButton = tile.BareButton(TileWidth, TileHeight).Named("LevelTile");
        var face = Box.On(view.PlayButton.Face);
        view.Plate = face.Layer("Plate", Shapes.Panel);
        view.IndexLabel = face.Heading(size: 62).Size(TileWidth, 80).At(0.5f, 1, 0, -14);
        var line = face.Row(6);
        line.Rect.Size(TileWidth, 56).At(0.5f, 0, 0, 24);
        view.Mark = line.Picture("Check", 52);
        view.ComboLevelText = line.Heading(size: 38);
        // Set once here, because `Setup` of the tile tints the other label, the plate and the mark
        // but not this one.
        view.ComboLevelText.Tint = Palette.Green.Shaded();
        return tile;
    }

    [Blueprint(LevelCategoriesCurrentLevelView.Asset)]
    static SceneObject PlayRow()
    {
        var whole = Build.Part(out LayoutElement _, Width, RowHeight);
        whole.PlayRow();
        return whole;
    }

    /// <summary>
    /// Serves both the fixed quick play row of the screen and the blueprint for rows within the
    /// list, so a change here shows in both.
    /// </summary>
    static LevelCategoriesCurrentLevelView PlayRow(this Box whole)
    {
        var view = whole.SceneObject.Add<LevelCategoriesCurrentLevelView>();
        view.Row = whole.BareButton(Width, RowHeight).Named("PlayRow");
        var row = new Box(whole.Sheet("Card").SceneObject, Surface.Card).Centered(28, new(48, 40, 0, 0));
        row.Layer("Plate", Shapes.Tile);
        view.Frame = row.Layer("Frame", Shapes.Frame);
        var lines = row.Column(4);
        lines.Rect.Grow();
        view.Caption = lines.Quiet(34).FromLeft();
        view.LevelLabel = lines.Heading(size: 56).Fitted().FromLeft();
        var won = lines.Row(12);
        won.Rect.Grow();
        won.Picture("Trophy", 48);
        view.LevelsWonLabel = won.Heading(size: 42).FromLeft();
        view.PlayLevelButton = Box.Glint(row.Button(icon: "Play").Small(360, 120).Named("PlayLevelButton"));
        // The whole row takes clicks, but its face is the rectangle of the small button, which
        // therefore has to be built first.
        view.Row.Face = view.PlayLevelButton.Rect;
        return view;
    }

    static LevelCategoriesMaxComboView MaxCombo(this Box card)
    {
        var panel = card.Panel(124);
        var view = panel.SceneObject.Add<LevelCategoriesMaxComboView>();
        panel.Picture("Fire", 76).Size(76, 76);
        var lines = panel.Column(0);
        lines.Rect.Grow();
        lines.Heading("LevelCategories.Combo.ComboRecordTitle", 40).Fitted().FromLeft();
        lines.Quiet(30, "LevelCategories.Combo.ComboRecordSubtitle").FromLeft();
        view.MaxComboText = panel.Heading(size: 68);
        view.MaxComboText.Tint = Palette.Red;
        return view;
    }
}
