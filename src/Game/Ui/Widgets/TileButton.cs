using Dravik.Engine.Sound;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>A square to press that leads to a feature or uses a tool. Its mark and its caption are gone until they are asked for.</summary>
public sealed class TileButton : UiButtonBase
{
    const float DisabledAlpha = 0.5f;

    /// <summary>What the icon stands on.</summary>
    public UiImage Plate;

    public UiImage Icon;
    public UiNotification Mark;
    public Tag Caption;
    public CanvasGroup Fade;

    /// <summary>Only a tile of the menu has a name.</summary>
    public UiLabel? Label;

    protected override (AudioClip, float) Sound => (Theme.UiImageButton.Sound, Theme.UiImageButton.Pitch);

    public override void UpdateButtonUp() => Fade.Alpha = 1;

    public override void UpdateButtonDisabled() => Fade.Alpha = DisabledAlpha;

    public TileButton MarkedWhile(Func<bool> holds)
    {
        Mark.PlayingWhile(holds);
        return this;
    }

    /// <summary>The caption counts down as long as there is a time.</summary>
    public TileButton Counting(Func<TimeSpan?> left, CountdownFormat? format = null)
    {
        Caption.ShownWhile(() => left() != null).Label.Counting(() => left() ?? default, format);
        return this;
    }

    public TileButton Clicking(Action onClick)
    {
        AddClickListener(_ => onClick());
        return this;
    }
}

public static class TileButtonLayout
{
    public const float MenuWidth = 228, MenuHeight = 248;

    /// <summary>A white card of the menu with an icon on the feature's colour, and its name.</summary>
    public static TileButton MenuTile(this Box box, string icon, Color color, string key)
    {
        var face = Tile(box, MenuWidth, MenuHeight, out var tile);
        var body = Box.On(tile.Fade);
        body.Layer("Card", Shapes.Tile);
        tile.Plate = body.IconTile(icon, color, 128, out tile.Icon).At(0.5f, 1, 0, -30);
        tile.Label = body.Heading(key, 33).Size(MenuWidth - 20, 56).At(0.5f, 0, 0, 20).Fitted();
        return Finish(face, tile, face.Tag(Palette.Ink, height: 46).Hanging(0.5f, 1, 0, -4));
    }

    /// <summary>An icon on the feature's colour, for the edge of a level.</summary>
    public static TileButton SideButton(this Box box, string icon, Color color)
    {
        var face = Tile(box, 120, 120, out var tile);
        tile.Plate = Box.On(tile.Fade).IconTile(icon, color, 120, out tile.Icon);
        return Finish(face, tile, face.Tag(Palette.White, height: 46).Hanging(0.5f, 0, 0, -8));
    }

    /// <summary>A picture on white, with its stock or price as the caption.</summary>
    public static TileButton ToolButton(this Box box, string picture)
    {
        var face = Tile(box, 168, 168, out var tile);
        var body = Box.On(tile.Fade);
        tile.Plate = body.Layer("Card", Shapes.Tile);
        tile.Icon = body.Picture(picture, 96).At(0.5f, 0.5f, 0, 6);
        if (tile.Icon.Sprite is { TakesColor: true }) tile.Icon.Color = Palette.Ink;
        return Finish(face, tile, face.Tag(Palette.Ink).Hanging(0.5f, 0));
    }

    static Box Tile(Box box, float width, float height, out TileButton tile)
    {
        tile = box.Add<TileButton>("Tile").Size(width, height);
        tile.SceneObject.Add<HitArea>().PointerMargin = 10;
        var face = Box.On(tile).Sheet("Face");
        tile.Face = face.Rect;
        tile.Fade = face.Sheet("Body").SceneObject.Add<CanvasGroup>();
        return face;
    }

    static TileButton Finish(Box face, TileButton tile, Tag caption)
    {
        tile.Caption = caption;
        caption.Show(null);
        tile.Mark = face.Badge();
        return tile;
    }
}
