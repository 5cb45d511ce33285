using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Blocks;

/// <summary>What the parts of a box stand on; it decides the colour of texts and icons.</summary>
public enum Surface { Scene, Screen, Card }

/// <summary>
/// A rectangle that a view is authored in: each call puts one more part into it and returns that part. Rows and columns
/// line their parts up; in any other box <see cref="Placing.At"/> says where a part stands.
/// </summary>
public sealed partial class Box(SceneObject sceneObject, Surface surface)
{
    public SceneObject SceneObject { get; } = sceneObject;
    public RectTransform Rect => SceneObject.Rect;
    public Surface Surface { get; } = surface;

    /// <summary>The whole view, for the end of an authored method.</summary>
    public static implicit operator SceneObject(Box box) => Build.Finish(box.SceneObject);

    /// <summary>A new object of a size, for parts that the blocks here don't know.</summary>
    public SceneObject Add(string name, float width = 100, float height = 100)
    {
        var part = new SceneObject(name, Rect);
        part.Rect.SizeDelta = new(width, height);
        return part;
    }

    public T Add<T>(string name, float width = 100, float height = 100) where T : Component, new() => Add(name, width, height).Add<T>();

    /// <summary>Parts from the top down, each as high as it needs to be.</summary>
    public Box Column(float spacing = 28, Edges padding = default) => Inner("Column").LineUp<VerticalLayout>(spacing, padding);

    /// <summary>Parts from left to right, centred on one line.</summary>
    public Box Row(float spacing = 28, Edges padding = default)
    {
        var row = Inner("Row").LineUp<HorizontalLayout>(spacing, padding);
        row.SceneObject.Get<HorizontalLayout>()!.ChildAlignment = new(0.5f, 0.5f);
        return row;
    }

    /// <summary>Tiles of one size, as many in a row as fit.</summary>
    public Box Grid(float cellWidth, float cellHeight, int columns = 0, float spacing = 32)
    {
        var grid = Inner("Grid");
        var layout = grid.SceneObject.Add<GridLayout>();
        (layout.CellSize, layout.Columns, layout.Spacing) = (new(cellWidth, cellHeight), columns, new(spacing));
        return grid;
    }

    /// <summary>A place for parts that stand freely.</summary>
    public Box Area(float width, float height) => new(Add("Area").Rect.Size(width, height).SceneObject, Surface);

    /// <summary>A quiet panel that sets something off within a card. Its parts stand in a row.</summary>
    public Box Panel(float height = 160)
    {
        var panel = Plate("Panel", Shapes.Panel, Palette.Mist).LineUp<HorizontalLayout>(28, new(48, 0));
        panel.SceneObject.Get<HorizontalLayout>()!.ChildAlignment = new(0.5f, 0.5f);
        panel.Rect.Height(height).Grow();
        return panel;
    }

    /// <summary>A white row on a screen, as of a list or of settings. Its parts stand in a row from the left.</summary>
    public Box Tile(float height = 160)
    {
        var tile = Plate("Tile", Shapes.Tile, Palette.White).LineUp<HorizontalLayout>(28, new(64, 0));
        tile.SceneObject.Get<HorizontalLayout>()!.ChildAlignment = new(0, 0.5f);
        tile.Rect.Height(height).Grow();
        return tile;
    }

    /// <summary>A white card of a size whose parts stand freely.</summary>
    public Box Card(float width, float height)
    {
        var card = Plate("Card", Shapes.Tile, Palette.White);
        card.Rect.Size(width, height);
        return card;
    }

    /// <summary>A list that scrolls in all the room that is left. Its parts stand in a column.</summary>
    public Box Scroll(float spacing = 36, Edges padding = default)
    {
        var view = Add("Scroll");
        view.Rect.Stretch();
        view.Rect.Grow().GrowHeight();
        view.Add<HitArea>();
        var scroll = view.Add<ScrollView>();

        var viewport = new SceneObject("Viewport", view.Rect);
        viewport.Rect.Stretch();
        viewport.Add<RectMask>();

        var content = new SceneObject("Content", viewport.Rect);
        (content.Rect.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        content.Rect.SizeDelta = default;
        content.Add<FitContent>();
        (scroll.Viewport, scroll.Content) = (viewport.Rect, content.Rect);

        var bar = view.Add<UiScrollView>();
        bar.Scrollbar = new SceneObject("Scrollbar", view.Rect).Add<Image>();
        bar.Scrollbar.CatchesPointer = false;
        return new Box(content, Surface).LineUp<VerticalLayout>(spacing, padding == default ? new(72, 72, 24, 120) : padding);
    }

    public void Space(float length) => Add("Space", length, length);

    /// <summary>Takes all the room that is left, and so pushes what follows to the end.</summary>
    public void Spring() => Add("Spring", 0, 0).Rect.Grow().GrowHeight();

    Box Inner(string name) => new(Add(name, 0, 0), Surface);

    Box Plate(string name, Picture shape, Color color)
    {
        var plate = Add(name).Add<UiImage>();
        (plate.Sprite, plate.Color) = (shape, color);
        return new(plate.SceneObject, Surface.Card);
    }

    internal Box LineUp<T>(float spacing, Edges padding) where T : LineLayout, new()
    {
        var layout = SceneObject.Add<T>();
        (layout.Spacing, layout.Padding) = (spacing, padding);
        return this;
    }
}
