/*
 * Draws and lays out the round help buttons below the blocks. BottomButton assembles the parts and
 * hands them to the view, whose three state methods all go through Wear. Colours come from the
 * theme at each state change, and the state itself shows only in the alpha of the whole group.
 */
using Dravik.Engine.Sound;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Hud;

public enum UiBottomUiButtonStyle
{
    BottomUiButton = 0,
}

/// <summary>A help offered below the blocks: an icon on a disc, the mark of the video that it costs, and its name under it.</summary>
public sealed class UiBottomUiButton : UiButtonBase
{
    public UiImage Frame;
    public UiImage Icon;
    public UiLabel Label;
    public CanvasGroup CanvasGroup;

    public UiBottomUiButtonStyle Style { get; set; }

    protected override (AudioClip, float) Sound => (Theme.BottomUiButton.Sound, 0);

    public override void UpdateButtonUp() => Wear(1);
    public override void UpdateButtonDown() => Wear(Theme.BottomUiButton.AlphaOnPress);
    public override void UpdateButtonDisabled() => Wear(Theme.BottomUiButton.AlphaOnDisable);

    void Wear(float alpha)
    {
        var style = Theme.BottomUiButton;
        (Frame.Color, Icon.Color, Label.Color) = (style.BorderColor, style.IconColor, style.LabelColor);
        // The group's alpha also dims the video mark, which has no field of its own here.
        CanvasGroup.Alpha = alpha;
    }
}

public static class UiBottomUiButtonLayout
{
    const float Disc = 120, Width = 200;

    public static UiBottomUiButton BottomButton(this Box box, string icon, string key)
    {
        var button = box.Add<UiBottomUiButton>("BottomButton");
        // The button is 168 high: 120 for the disc and 48 below it, into which the label of 44
        // fits.
        button.Size(Disc, Disc + 48);
        // Takes the pointer for the whole button, name included, as the frame is set not to catch
        // it.
        button.SceneObject.Add<HitArea>();
        button.CanvasGroup = button.SceneObject.Add<CanvasGroup>();
        var inside = new Box(button.SceneObject, Surface.Scene);
        button.Frame = inside.Add<UiImage>("Frame", Disc, Disc).At(0.5f, 1);
        (button.Frame.Sprite, button.Frame.Image.CatchesPointer) = (Shapes.FloatingPill, false);
        (button.Frame.Rect.Pivot, button.Frame.Rect.AnchoredPosition) = (new(0.5f), new(0, -Disc / 2));
        // The pivot now lies in the disc's middle, and the shift of -60 keeps its upper edge at
        // the button's top.
        button.Face = button.Frame.Rect;
        button.Icon = Box.On(button.Frame).Picture(icon, Disc * 0.5f).At(0.5f, 0.5f);
        var video = Box.On(button.Frame).Area(56, 56);
        video.Rect.At(1, 1, 12, 12);
        video.Layer("Plate", Shapes.FloatingPill, Palette.Purple);
        video.Picture("Video", 36).At(0.5f, 0.5f).Color = Palette.White;
        button.Label = inside.Heading(key, 30).Size(Width, 44).At(0.5f, 0);
        (button.Label.Label.AutoSize, button.Label.Label.Wraps) = (true, false);
        return button;
    }
}
