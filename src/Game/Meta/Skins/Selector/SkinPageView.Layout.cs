using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

static class SkinPageLayout
{
    const float CellSize = 296, Gap = 48, PillHeight = 68, BarHeight = 232;
    const int Columns = 3;

    static readonly Picture frame = new RoundedPicture { Radius = Shapes.PanelRadius, Fill = Color.White.WithAlpha(0), Outline = 12 };

    /// <param name="skins">All of the game; the page picks its own.</param>
    public static Blueprint Page(SkinPage page, IEnumerable<SkinData> skins) => new($"Skins {page.Type}", () =>
    {
        var root = Build.View(out SkinPageView view);
        view.Type = page.Type;
        var list = new Box(root.SceneObject, Surface.Screen).Scroll(32, new(48, 48, 24, 80));
        var cells = new List<SkinSelectionBase>();
        foreach (var way in page.Sections)
        {
            var section = skins.Where(skin => skin.Type == page.Type && WayOf(skin) == way).OrderBy(skin => skin.DisplayOrder).ToList();
            if (section.Count == 0) continue;
            list.Heading(TitleOf(way)).Grow().Label.Align = TextAlign.Left;
            var grid = list.Grid(CellSize, CellSize, Columns, Gap);
            grid.Rect.Grow();
            grid.SceneObject.Get<GridLayout>()!.ChildAlignment = default;
            cells.AddRange(section.Select(skin => Cell(grid, skin)));
            list.Space(16);
        }
        view.Cells = cells;
        if (skins.Any(skin => skin.Type == page.Type && skin.UnlockType == SkinUnlockType.Money)) AddBar(root, list, view);
        return root;
    });

    /// <summary>A feature that is switched off moves its skins elsewhere, or takes them away.</summary>
    static SkinUnlockType? WayOf(SkinData skin) => Contexts.sharedInstance.game.GetEntityWithSkinId(skin.Id)?.skinUnlockType.Value;

    /// <summary>One skin of those for coins, and more coins.</summary>
    static void AddBar(Box root, Box list, SkinPageView view)
    {
        ((RectTransform)list.Rect.Parent!.Parent!).SetBottom(BarHeight);
        var bar = root.Row(32);
        bar.Rect.Size(984, BarHeight).At(0.5f, 0);
        view.GetMoneyThroughAdsButton = bar.Button(style: UiButtonStyle.Reward, icon: "Video").Size(300, 164).Named("GetMoneyThroughAdsButton");
        view.UnlockRandomMoneyButton = bar.Button("SkinSelector.UnlockRandomButton").Size(652, 164).Named("UnlockRandomMoneyButton");
        var price = new Box(view.UnlockRandomMoneyButton.Label.Transform.Parent!.SceneObject, Surface.Card);
        price.Picture("Coin", 60);
        view.SkinCostText = price.Label(null, UiLabelStyle.ButtonText, 52);
        view.SkinCostText.Label.Wraps = false;
    }

    static SkinSelectionBase Cell(Box grid, SkinData skin)
    {
        switch (skin.UnlockType)
        {
            case SkinUnlockType.Buy:
                var price = grid.Cell(skin, out SkinSelectionBuyUnlockView buy).Row(10);
                price.Picture("Coin", 44);
                buy.CostLabel = price.Heading(size: 40);
                buy.Price = price.SceneObject.Add<CanvasGroup>();
                return buy;
            case SkinUnlockType.Rewarded:
                grid.Cell(skin, out SkinSelectionRewardedUnlockView rewarded).Icon("Video", 44);
                return rewarded;
            case SkinUnlockType.Progress:
                var state = grid.Cell(skin, out SkinSelectionProgressUnlockView progress);
                progress.LockIcon = state.Icon("Lock", 40).SceneObject;
                progress.Video = state.Icon("Video", 44).SceneObject;
                return progress;
            case SkinUnlockType.Level:
                Figure(grid.Cell(skin, out SkinSelectionLevelUnlockView level), "Flag", out level.LevelText);
                return level;
            case SkinUnlockType.Time:
                Figure(grid.Cell(skin, out SkinSelectionTimeUnlockView time), "Clock", out time.RemainingTime);
                return time;
            default:
                grid.Cell(skin, out SkinSelectionBase plain).Icon("Lock", 40);
                return plain;
        }

        static void Figure(Box pill, string icon, out UiLabel text)
        {
            pill.Icon(icon, 40);
            text = pill.Heading(size: 36);
        }
    }

    /// <summary>The skin on a tile. Comes back with the pill that tells how to get it.</summary>
    static Box Cell<T>(this Box grid, SkinData skin, out T view) where T : SkinSelectionBase, new()
    {
        var cell = new Box(grid.Add(skin.Id, CellSize, CellSize), Surface.Card);
        view = cell.SceneObject.Add<T>();
        view.SkinId = skin.Id;
        var tile = cell.Card(CellSize, CellSize);
        tile.Rect.At(0.5f, 0.5f);
        view.Icon = tile.Add<UiImage>("Icon", 204, 204).At(0.5f, 0.5f);
        (view.Icon.Sprite, view.Icon.Image.PreserveAspect, view.Icon.Image.CatchesPointer) = (skin.Icon, true, false);

        view.Selected = Frame(tile, "Selected", Palette.Green);
        var check = Pill(new(view.Selected, Surface.Card), Palette.Green);
        check.Picture("Check", 44);
        view.UnlockBorder = Frame(tile, "UnlockBorder", Palette.Yellow);
        view.UnlockBorder.SetActive(false);
        view.News = tile.Badge();
        var pill = Pill(tile, Palette.White);
        view.Lock = pill.SceneObject;
        view.Button = cell.Cover(tile.SceneObject.Get<UiImage>()!);
        return pill;
    }

    static SceneObject Frame(Box tile, string name, Color color)
    {
        var border = tile.Add<UiImage>(name);
        border.Rect.Stretch();
        (border.Sprite, border.Color, border.Image.CatchesPointer) = (frame, color, false);
        return border.SceneObject;
    }

    /// <summary>Hangs over the lower edge.</summary>
    static Box Pill(Box tile, Color color)
    {
        var plate = tile.Add<UiImage>("Pill", 0, PillHeight);
        (plate.Sprite, plate.Color, plate.Image.CatchesPointer) = (Shapes.FloatingPill, color, false);
        var pill = new Box(plate.SceneObject, Surface.Card).LineUp<HorizontalLayout>(10, new(24, 0));
        pill.SceneObject.Get<HorizontalLayout>()!.ChildAlignment = new(0.5f, 0.5f);
        pill.SceneObject.Add<FitContent>().Width = true;
        pill.Rect.Height(PillHeight);
        pill.Rect.At(0.5f, 0, 0, -PillHeight / 2);
        return pill;
    }

    static string TitleOf(SkinUnlockType way) => way switch
    {
        SkinUnlockType.Progress => "SkinsScreen.Title.LevelProgress",
        SkinUnlockType.EndlessMilestone => "SkinsScreen.Title.Endless",
        SkinUnlockType.Xmas2022 => "XmasPass.SkinsScreen.Christmas22.Title",
        SkinUnlockType.Valentine2023 => "XmasPass.SkinsScreen.valentine2023.Title",
        SkinUnlockType.Vad => "Vad.SkinsScreen.Vad.Title",
        SkinUnlockType.Easter2023 => "Dravik.BattlePass.SkinsScreen.Easter23.Title",
        _ => $"SkinsScreen.Title.{way}",
    };
}
