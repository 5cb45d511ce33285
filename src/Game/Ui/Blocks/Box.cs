using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Blocks;

/// <summary>What the parts of a box stand on; it decides the colour of texts and icons.</summary>
public enum Surface
{
    Scene,
    Screen,
    Card,

    /// <summary>A backdrop in a deep colour of its own, whatever the theme.</summary>
    Stage,
}

/// <summary>
/// A rectangle that a view is authored in: each call puts one more part into it and returns that part. Rows and columns
/// line their parts up; in any other box <see cref="Placing.At"/> says where a part stands.
/// </summary>
public sealed partial class Box(SceneObject sceneObject, Surface surface)
{
    public SceneObject SceneObject { get; } = sceneObject;
    public RectTransform Rect => SceneObject.Rect;
    public Surface Surface { get; } = surface;

    /// <summary>The box of the whole view, for parts that stand freely over a card or a column.</summary>
    public Box Whole
    {
        get
        {
            var root = SceneObject.Transform;
            while (root.Parent != null && root.SceneObject.Get<EngineView>() == null) root = root.Parent;
            return new(root.SceneObject, Surface == Surface.Card ? Surface.Stage : Surface);
        }
    }

    /// <summary>The whole view, for the end of an authored method.</summary>
    public static implicit operator SceneObject(Box box) => Build.Finish(box.SceneObject);

    /// <summary>The box of a part that is there already, such as the face of a button, to put more parts on it.</summary>
    public static Box On(Component part) => new(part.SceneObject, Surface.Card);

    public static Box On(Transform part) => new(part.SceneObject, Surface.Card);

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
    public Box Row(float spacing = 28, Edges padding = default) => Inner("Row").Centered(spacing, padding);

    /// <summary>Lies over all of this box; its parts stand freely.</summary>
    public Box Sheet(string name)
    {
        var sheet = Add(name);
        sheet.Rect.Stretch();
        if (SceneObject.Get<LayoutGroup>() != null) sheet.Add<LayoutElement>().IgnoresLayout = true;
        return new(sheet, Surface);
    }

    /// <summary>A shape over all of this box.</summary>
    public UiImage Layer(string name, Picture? shape, Color? color = null)
    {
        var layer = Sheet(name).SceneObject.Add<UiImage>();
        (layer.Sprite, layer.Color, layer.Image.CatchesPointer) = (shape, color ?? Palette.White, false);
        return layer;
    }

    /// <summary>A white pill that floats. Its parts stand in a row.</summary>
    public Box Pill(float height, float spacing, Edges padding)
    {
        var pill = Plate("Pill", Shapes.FloatingPill, Palette.White).Centered(spacing, padding);
        pill.Rect.Height(height);
        return pill;
    }

    /// <summary>A panel as high as its column of parts: white on a screen or stage, quiet within a card.</summary>
    public Box Section(float spacing = 24, float padding = 32)
    {
        var section = Surface == Surface.Card ? Plate("Section", Shapes.Panel, Palette.Mist) : Plate("Section", Shapes.Tile, Palette.White);
        section.Rect.Grow();
        return section.LineUp<VerticalLayout>(spacing, new(padding));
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
        var panel = Plate("Panel", Shapes.Panel, Palette.Mist).Centered(28, new(48, 0));
        panel.Rect.Height(height).Grow();
        return panel;
    }

    /// <summary>A white row on a screen, as of a list or of settings. Its parts stand in a row from the left.</summary>
    public Box Tile(float height = 160)
    {
        var tile = Plate("Tile", Shapes.Tile, Palette.White).FromLeft(28, new(64, 0));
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
        bar.IsOnCard = Surface == Surface.Card;
        bar.VerticalScrollbar = new SceneObject("Scrollbar", view.Rect).Add<Image>();
        bar.VerticalScrollbar.CatchesPointer = false;
        return new Box(content, Surface).LineUp<VerticalLayout>(spacing, padding == default ? new(72, 72, 24, 120) : padding);
    }

    /// <summary>Where the parts of a row, column or grid gather: 0 to 1 from the left and from the top.</summary>
    public Box Aligned(float left, float top)
    {
        SceneObject.Get<LayoutGroup>()!.ChildAlignment = new(left, top);
        return this;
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

    /// <summary>Makes this box a row.</summary>
    internal Box Centered(float spacing, Edges padding) => LineUp<HorizontalLayout>(spacing, padding).Aligned(0.5f, 0.5f);

    /// <summary>Makes this box a row that begins at its left edge.</summary>
    internal Box FromLeft(float spacing, Edges padding) => LineUp<HorizontalLayout>(spacing, padding).Aligned(0, 0.5f);

    internal Box LineUp<T>(float spacing, Edges padding) where T : LineLayout, new()
    {
        var layout = SceneObject.Add<T>();
        (layout.Spacing, layout.Padding) = (spacing, padding);
        return this;
    }
}
