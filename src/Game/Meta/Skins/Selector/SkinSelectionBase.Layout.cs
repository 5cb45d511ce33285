/*
 * Builds the cell of one skin: a tile with its icon, frames, glow and badge, and a pill on the
 * lower edge that tells how to get the skin. SkinCell looks up the template for the skin's unlock
 * type, and the template decides which view component the cell gets and what stands in the pill.
 * The generic Cell makes the part common to all of them, fills the view's shared fields and
 * returns the pill for the caller to furnish.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

static class SkinCellLayout
{
    /// <summary>
    /// The page's grid uses the same number for its columns and rows, so cell and grid slot stay
    /// equal.
    /// </summary>
    public const float Size = 296;

    const float PillHeight = 68, GlowSize = 400;

    /// <summary>
    /// One picture serves all frames: its fill is transparent and its outline white, so each frame
    /// gets its look from its own colour.
    /// </summary>
    static readonly Picture frame = new RoundedPicture { Radius = Shapes.PanelRadius, Fill = Color.White.WithAlpha(0), Outline = 12 };

    public static SkinSelectionBase SkinCell(this Box grid, GameEntity skin)
    {
        var templates = Contexts.sharedInstance.config.skin.SelectionTemplates;
        // An unlock type without an entry gives null, which ends in the default case below: a
        // plain cell with a lock.
        return grid.Cell(skin.skinData.Value, templates.FirstOrDefault(entry => entry.Type == skin.skinUnlockType.Value)?.Template);
    }

    static SkinSelectionBase Cell(this Box grid, SkinData skin, SkinCellTemplate? template)
    {
        switch (template)
        {
            case SkinCellTemplate.Buy:
                var price = grid.Cell(skin, out SkinSelectionBuyUnlockView buy).Row(10);
                price.Picture("Coin", 44);
                buy.CostLabel = price.Heading(size: 40);
                // The group sits on the row inside the pill, so the price can fade without the
                // pill itself.
                buy.Price = price.SceneObject.Add<CanvasGroup>();
                return buy;
            case SkinCellTemplate.Rewarded:
                grid.Cell(skin, out SkinSelectionRewardedUnlockView rewarded).Icon("Video", 44);
                return rewarded;
            case SkinCellTemplate.Progress:
                return Progress<SkinSelectionProgressUnlockView>();
            case SkinCellTemplate.CustomProgress:
                return Progress<CustomSkinSelectionProgressUnlockView>();
            case SkinCellTemplate.Level:
                // Arguments are evaluated from left to right: the first one makes the view, and
                // only then can its LevelText be passed on to be filled.
                Figure(grid.Cell(skin, out SkinSelectionLevelUnlockView level), "Flag", out level.LevelText);
                return level;
            case SkinCellTemplate.CustomLevel:
                Figure(grid.Cell(skin, out CustomSkinSelectionLevelUnlockView reached), "Flag", out reached.LevelText);
                return reached;
            case SkinCellTemplate.Instagram:
                grid.Cell(skin, out SkinSelectionInstagramUnlockView social).Heading("SkinSelector.SkinButton.InstagramLock", 36).Label.Wraps = false;
                return social;
            case SkinCellTemplate.Time:
                Figure(grid.Cell(skin, out SkinSelectionTimeUnlockView time), "Clock", out time.RemainingTime);
                return time;
            default:
                grid.Cell(skin, out SkinSelectionBase plain).Icon("Lock", 40);
                return plain;
        }

        // Both kinds of progress cell get a lock and a video icon in the same pill, and the view
        // holds each of them to switch.
        T Progress<T>() where T : SkinSelectionProgressUnlockView, new()
        {
            var state = grid.Cell(skin, out T view);
            (view.LockIcon, view.Video) = (state.Icon("Lock", 40).SceneObject, state.Icon("Video", 44).SceneObject);
            return view;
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
        // The outer cell carries the view and, at the end, the button; everything that is seen
        // hangs on the tile inside it.
        var cell = new Box(grid.Add(skin.Id, Size, Size), Surface.Card);
        view = cell.SceneObject.Add<T>();
        var tile = cell.Card(Size, Size);
        tile.Rect.At(0.5f, 0.5f);
        tile.SceneObject.Add<BackgroundView>().Image = tile.SceneObject.Get<UiImage>()!.Image;

        // At 400 on a tile of 296 the rays reach 52 beyond it on each side. They start switched
        // off.
        var glow = tile.Picture(Shapes.Rays, GlowSize).At(0.5f, 0.5f);
        glow.Color = Palette.Yellow;
        view.RotatorImage = glow.SceneObject.Add<CanvasGroup>();
        glow.SceneObject.SetActive(false);

        view.Icon = tile.Add<UiImage>("Icon", 204, 204).At(0.5f, 0.5f);
        (view.Icon.Sprite, view.Icon.Image.PreserveAspect, view.Icon.Image.CatchesPointer) = (skin.Icon, true, false);

        view.Selected = Frame(tile, "Selected", Palette.Green);
        // The check sits in a pill inside the Selected frame, so it comes and goes with the frame.
        // It takes the same place on the edge as the lock pill made below.
        var check = Pill(new(view.Selected, Surface.Card), Palette.Green);
        check.Picture("Check", 44);
        view.UnlockBorder = Frame(tile, "UnlockBorder", Palette.Yellow);
        view.UnlockBorder.SetActive(false);
        var mark = tile.Badge();
        // It hops, and stays clear of a long title above the tiles.
        mark.Bubble.AnchoredPosition -= new Vector2(0, 22);
        view.News = mark;
        var pill = Pill(tile, Palette.White);
        view.Lock = pill.SceneObject;
        // The tile's own image is the face, so the tile answers a press while the button covers
        // the whole cell.
        view.Button = cell.Cover(tile.SceneObject.Get<UiImage>()!);
        return pill;
    }

    static SceneObject Frame(Box tile, string name, Color color)
    {
        // The frame is stretched over the whole tile, so it must not catch the pointer, or it
        // would take the presses meant for the cell.
        var border = tile.Add<UiImage>(name);
        border.Rect.Stretch();
        (border.Sprite, border.Color, border.Image.CatchesPointer) = (frame, color, false);
        return border.SceneObject;
    }

    /// <summary>Hangs over the lower edge. A click on it is one on the cell.</summary>
    static Box Pill(Box tile, Color color)
    {
        // The width of 0 is only a start: FitContent takes it from the content, with 24 of padding
        // at the sides, while the height stays 68.
        var plate = tile.Add<UiImage>("Pill", 0, PillHeight);
        (plate.Sprite, plate.Color) = (Shapes.FloatingPill, color);
        var pill = Box.On(plate).Centered(10, new(24, 0));
        pill.SceneObject.Add<FitContent>().Width = true;
        pill.Rect.Height(PillHeight);
        // Lowered by 34, half its height, so that the lower edge of the tile runs through its
        // middle.
        pill.Rect.At(0.5f, 0, 0, -PillHeight / 2);
        return pill;
    }
}
