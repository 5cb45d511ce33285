using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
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
        Surface.Stage => UiLabelStyle.StageTitle,
        _ => UiLabelStyle.SkinnedTitle,
    };

    UiLabelStyle TextStyle => Surface switch
    {
        Surface.Card => UiLabelStyle.PopupCopy,
        Surface.Stage => UiLabelStyle.StageCopy,
        _ => UiLabelStyle.Copy,
    };

    /// <summary>The one big line. Without a key code writes it, and so for all texts.</summary>
    public UiLabel Title(string? key = null, float? size = null) => Label(key, TitleStyle, size);

    /// <summary>A line that names something: a row, a group, an amount.</summary>
    public UiLabel Heading(string? key = null, float size = 52) => Label(key, TitleStyle, size);

    /// <summary>One line of second rank, beside a heading.</summary>
    public UiLabel Quiet(float size, string? key = null)
    {
        var label = Heading(key, size).Fitted();
        label.Tint = Palette.SoftInk;
        return label;
    }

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
        if (Surface == Surface.Stage) return icon;
        icon.SceneObject.Add<UiThemeableImage>().Style = Surface == Surface.Card ? UiThemeableImageStyle.Ui : UiThemeableImageStyle.SkinnedUi;
        return icon;
    }

    /// <summary>A picture in its own colours.</summary>
    public UiImage Picture(string name, float size = 72)
    {
        var image = Picture(Engine.Drawing.Picture.Find(name), size).Named(name);
        if (image.Sprite == null) Log.Error($"There is no picture \"{name}\"");
        return image;
    }

    /// <summary>Without a picture code gives it one.</summary>
    public UiImage Picture(Picture? picture, float size)
    {
        var image = Add<UiImage>("Picture", size, size);
        image.Sprite = picture;
        (image.Image.PreserveAspect, image.Image.CatchesPointer) = (true, false);
        return image;
    }

    /// <summary>A white icon on a solid square of a colour.</summary>
    public UiImage IconTile(string name, Color color, float size, out UiImage icon)
    {
        var plate = Add<UiImage>("IconTile", size, size);
        (plate.Sprite, plate.Color, plate.Image.CatchesPointer) = (Shapes.Key(size), color, false);
        icon = new Box(plate.SceneObject, Surface.Stage).Picture(name, size * 0.58f).At(0.5f, 0.5f, 0, size * 0.03f);
        return plate;
    }

    /// <summary>A lit model that can move, seen from the front unless the camera is turned.</summary>
    /// <param name="viewHeight">So many of its units fill the height.</param>
    public ModelImage Model(Blueprint? model, float width, float height, float viewHeight, Vector3 cameraAngles = default)
    {
        var image = Add<ModelImage>(model?.Name ?? "Model", width, height);
        (image.Blueprint, image.ViewHeight, image.CameraAngles) = (model, viewHeight, cameraAngles);
        return image;
    }

    /// <summary>Soft light in the middle of this box, behind the parts that follow.</summary>
    public void Glow(float size, Color color) => Picture(Shapes.Glow, size).At(0.5f, 0.5f).Color = color;

    /// <summary>Light that turns slowly in the middle of this box, behind the parts that follow.</summary>
    public UiImage Rays(float size, Color color)
    {
        var rays = Picture(Shapes.Rays, size).Named("Rays").At(0.5f, 0.5f);
        rays.Color = color;
        rays.SceneObject.Add<FlareView>().DegreesPerSecond = -8;
        return rays;
    }

    /// <summary>Light that turns behind this card or column, around one of its parts.</summary>
    public UiImage RaysBehind(Component emblem, float size = 900)
    {
        var rays = Whole.Rays(size, Palette.White.WithAlpha(0.3f));
        rays.Transform.PlaceBefore(Rect);
        return rays.Watch(() => rays.Transform.Position = emblem.Transform.ToWorld(new(emblem.Rect.LocalRect.Center, 0)));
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
