using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Blocks;

public sealed partial class Box
{
    public const float EmblemSize = 220;

    UiLabelStyle TitleStyle => Surface switch
    {
        Surface.Card => UiLabelStyle.PopupTitle,
        Surface.Screen => UiLabelStyle.Title,
        _ => UiLabelStyle.SkinnedTitle,
    };

    UiLabelStyle TextStyle => Surface == Surface.Card ? UiLabelStyle.PopupCopy : UiLabelStyle.Copy;

    /// <summary>The one big line. Without a key code writes it, and so for all texts.</summary>
    public UiLabel Title(string? key = null, float? size = null) => Label(key, TitleStyle, size);

    /// <summary>A line that names something: a row, a group, an amount.</summary>
    public UiLabel Heading(string? key = null, float size = 52) => Label(key, TitleStyle, size);

    /// <summary>Running text, quieter than a heading.</summary>
    public UiLabel Text(string? key = null, float? size = null) => Label(key, TextStyle, size);

    public UiLabel Label(string? key, UiLabelStyle style, float? size = null)
    {
        var label = Add<UiLabel>("Label", 600, 80);
        (label.Style, label.Size) = (style, size);
        (label.Label.CatchesPointer, label.Label.LineSpacing) = (false, 1.05f);
        if (key != null) label.LocalizeTextKey = key;
        return label;
    }

    /// <summary>A picture of one colour, which is the theme's.</summary>
    public UiImage Icon(string name, float size = 72)
    {
        var icon = Picture(name, size);
        icon.SceneObject.Add<UiThemeableImage>().Style = Surface == Surface.Scene ? UiThemeableImageStyle.SkinnedUi : UiThemeableImageStyle.Ui;
        return icon;
    }

    /// <summary>A picture in its own colours.</summary>
    public UiImage Picture(string name, float size = 72)
    {
        var image = Add<UiImage>(name, size, size);
        image.Sprite = Engine.Drawing.Picture.Find(name);
        if (image.Sprite == null) Log.Error($"There is no picture \"{name}\"");
        (image.Image.PreserveAspect, image.Image.CatchesPointer) = (true, false);
        return image;
    }

    /// <summary>A picture that looks over the upper edge of a card. It comes first in the card's column.</summary>
    public UiImage Emblem(string picture, float size = EmblemSize) => EmblemArea(size).Picture(picture, size).At(0.5f, 0.5f);

    /// <summary>The place for an emblem of other parts.</summary>
    public Box EmblemArea(float size = EmblemSize)
    {
        Space(size / 2 - 72);
        var area = Area(size, size);
        area.Rect.At(0.5f, 1, 0, size / 2);
        return area;
    }
}
