using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>A small pill as wide as its word or number: a time, a stock, a price.</summary>
public sealed class Tag : Component
{
    public UiImage Plate;
    public UiImage Icon;
    public UiLabel Label;

    /// <summary>Of the plate. The text is white or ink, whichever reads better on it.</summary>
    public Color Color
    {
        get => Plate.Color;
        set
        {
            Plate.Color = value;
            Label.Tint = value.A > 0.5f && 0.3f * value.R + 0.59f * value.G + 0.11f * value.B > 0.74f ? Palette.Ink : Palette.White;
            Picture = Picture;
        }
    }

    /// <summary>Stands before the text, if there is one.</summary>
    public Picture? Picture
    {
        get => Icon.Sprite;
        set
        {
            Icon.Sprite = value;
            Icon.Color = value is { TakesColor: true } ? Label.Tint ?? Palette.White : Palette.White;
            Icon.SceneObject.SetActive(value != null);
        }
    }

    /// <summary>Without a text the tag is gone.</summary>
    public void Show(string? text)
    {
        SceneObject.SetActive(text != null);
        if (text != null) Label.Text = text;
    }
}

public static class TagLayout
{
    public static Tag Tag(this Box box, Color color, string? picture = null, float height = 56)
    {
        var tag = box.Add<Tag>("Tag", height, height);
        tag.Rect.Height(height);
        tag.SceneObject.Get<LayoutElement>()!.MinWidth = height;
        tag.SceneObject.Add<FitContent>().Width = true;
        tag.Plate = tag.SceneObject.Add<UiImage>();
        (tag.Plate.Sprite, tag.Plate.Image.CatchesPointer) = (color.A < 1 ? Shapes.Pill : Shapes.FloatingPill, false);
        var row = Box.On(tag).Centered(height * 0.14f, new(height * 0.36f, 0));
        tag.Icon = row.Picture(picture == null ? null : Picture.Find(picture), height * 0.62f);
        tag.Label = row.Heading(size: height * 0.6f);
        tag.Label.Label.Wraps = false;
        tag.Color = color;
        return tag;
    }

    /// <summary>Hangs a tag over the edge of what it belongs to, with its middle at a point of it.</summary>
    public static Tag Hanging(this Tag tag, float left, float bottom, float x = 0, float y = 0)
    {
        tag.At(left, bottom).Rect.Pivot = new(0.5f);
        tag.Rect.AnchoredPosition = new(x, y);
        return tag;
    }
}
