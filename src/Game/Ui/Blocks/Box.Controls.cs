using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Blocks;

public sealed partial class Box
{
    /// <summary>A solid button with a text, and with an icon before it if one is named.</summary>
    public UiButton Button(string? key = null, UiButtonStyle style = UiButtonStyle.Button, string? icon = null) => Button<UiButton>(key, style, icon);

    /// <summary>The button that offers something for a video. Its listener calls <c>ShowRewardedVideo</c> on it.</summary>
    public UiButton VideoButton(string? key = null) => Button(key, UiButtonStyle.Reward, "Video");

    public T Button<T>(string? key, UiButtonStyle style, string? icon) where T : UiButton, new()
    {
        var button = Add<T>("Button", 640, 160);
        button.Style = style;
        button.SceneObject.Add<HitArea>();
        button.Side = Layer("Side", button.Rect, Shapes.ButtonSide);
        button.Side.Rect.SetTop(UiButton.Edge);
        button.Image = Layer("Face", button.Rect, Shapes.Pill);
        button.Face = button.Image.Rect;
        button.Face.SetBottom(UiButton.Edge);
        Layer("Light", button.Face, Shapes.Light).Rect.AddRectOffsets(new(18, 18, 8, 70));

        var inside = new SceneObject("Inside", button.Face);
        inside.Rect.Stretch();
        var row = new Box(inside, Surface.Card).Centered(20, new(48, 0));
        if (icon != null) button.Icon = row.Picture(icon, 64);
        button.Label = row.Label(key, UiLabelStyle.ButtonText);
        (button.Label.Label.AutoSize, button.Label.Label.Wraps) = (true, false);
        button.Label.Rect.SceneObject.GetOrAdd<LayoutElement>().MinHeight = 100;
        return button;
    }

    /// <summary>A white disc with an icon.</summary>
    public UiImageButton IconButton(string icon, float size = 132)
    {
        var button = Disc(size);
        var picture = Box.On(button.Face).Icon(icon, size * 0.54f);
        picture.At(0.5f, 0.5f);
        return button;
    }

    /// <summary>A white disc with a picture in its own colours.</summary>
    public UiImageButton PictureButton(string picture, float size = 168)
    {
        var button = Disc(size);
        Box.On(button.Face).Picture(picture, size * 0.56f).At(0.5f, 0.5f);
        return button;
    }

    /// <summary>Lets light sweep over a button while it is enabled, for the one thing on a view to press.</summary>
    public static UiButton Glint(UiButton button)
    {
        var glint = button.SceneObject.Add<UiGlint>();
        glint.Shine = Shine(button.Face);
        button.Animations = [.. button.Animations, glint];
        return button;
    }

    /// <summary>A stripe of light that code sweeps over a part. It keeps clear of the part's round ends.</summary>
    public static UiShine Shine(RectTransform part, float round = 56)
    {
        var shine = new SceneObject("Shine", part).Add<UiShine>();
        shine.Rect.Stretch();
        shine.Rect.AddRectOffsets(new(round, 0));
        shine.SceneObject.Add<RectMask>();
        shine.SceneObject.Add<LayoutElement>().IgnoresLayout = true;
        var stripe = Box.On(shine).Add<UiImage>("Stripe", 56, 420);
        (stripe.Sprite, stripe.Image.CatchesPointer) = (Shapes.Beam, false);
        stripe.Rect.LocalAngles = new(0, 0, -20);
        if (round > 0) shine.Fade = stripe.SceneObject.Add<CanvasGroup>();
        (shine.Stripe, shine.EffectFactor) = (stripe.Rect, 0);
        return shine;
    }

    public UiSwitch Switch()
    {
        const float Width = 144, Height = 78, Rim = 7;
        var toggle = Add<UiSwitch>("Switch", Width, Height);
        toggle.SceneObject.Add<HitArea>().PointerMargin = 30;
        toggle.Outer = Layer("Outer", toggle.Rect, Shapes.Pill);
        toggle.Inner = Layer("Inner", toggle.Rect, Shapes.Pill);
        toggle.Knob = Layer("Knob", toggle.Rect, Shapes.FloatingPill);
        toggle.Knob.Rect.AnchorMin = toggle.Knob.Rect.AnchorMax = new(0.5f);
        toggle.Knob.Rect.SizeDelta = new(Height - 2 * Rim);
        toggle.ToggleOnPosition = new((Width - Height) / 2, 0);
        toggle.ToggleOffPosition = -toggle.ToggleOnPosition;
        return toggle;
    }

    /// <summary>A pill with a picture and a number, as wide as these need.</summary>
    public T Amount<T>(string picture, out UiImage icon, out UiLabel amount) where T : Component, new()
    {
        var frame = Add<T>(typeof(T).Name, 0, 96);
        frame.Rect.Height(96);
        var plate = frame.SceneObject.Add<UiImage>();
        (plate.Sprite, plate.Color) = (Shapes.FloatingPill, Palette.White);
        var row = Box.On(frame).FromLeft(16, new(18, 40, 0, 0));
        frame.SceneObject.Add<FitContent>().Width = true;
        icon = row.Picture(picture, 64);
        amount = row.Heading(size: 48);
        amount.Text = "0";
        return frame;
    }

    public ProgressBar ProgressBar(float width = 600, float height = 28, Color? color = null)
    {
        var bar = Add<ProgressBar>("ProgressBar", width, height);
        bar.Track = bar.SceneObject.Add<UiImage>();
        (bar.Track.Sprite, bar.Track.Color) = (Shapes.Pill, Palette.Track);
        bar.Fill = Layer("Fill", bar.Rect, Shapes.Pill);
        bar.Fill.Color = color ?? Palette.Green;
        Layer("Light", bar.Fill.Rect, Shapes.Light).Rect.AddRectOffsets(new(height * 0.2f, height * 0.2f, height * 0.1f, height * 0.5f));
        return bar;
    }

    /// <summary>A white disc with a ring that fills clockwise, by its <c>FillAmount</c>. Its parts stand freely.</summary>
    public Box Ring(float size, Color color, out Image fill)
    {
        var disc = Plate("Ring", Shapes.FloatingPill, Palette.White);
        disc.Rect.Size(size, size);
        disc.Layer("Track", Shapes.Ring(size / 9), Palette.Track);
        fill = disc.Layer("Fill", Shapes.Ring(size / 9), color).Image;
        fill.Fill = ImageFill.Clockwise;
        return disc;
    }

    /// <summary>A mark at the upper right corner of a button or tile that says: something is new. It hops while it shows.</summary>
    public UiNotification Badge(string text = "!")
    {
        var badge = Add<UiNotification>("Badge");
        badge.Rect.Stretch();
        badge.Rect.SceneObject.GetOrAdd<LayoutElement>().IgnoresLayout = true;
        badge.Bubble = Box.On(badge).Bubble(text, out badge.Label);
        badge.Bubble.AnchorMin = badge.Bubble.AnchorMax = Vector2.One;
        badge.Bubble.AnchoredPosition = new(-14, -14);
        return badge;
    }

    /// <summary>The red dot of a mark, hidden at first.</summary>
    internal RectTransform Bubble(string text, out UiLabel label)
    {
        var bubble = Add<UiImage>("Bubble", 60, 60);
        (bubble.Sprite, bubble.Color, bubble.Image.CatchesPointer) = (Shapes.FloatingPill, Palette.Red, false);
        Layer("Rim", bubble.Rect, Shapes.Rim).Rect.AddRectOffsets(new(-2));
        bubble.SceneObject.SetActive(false);
        label = Box.On(bubble).Label(null, UiLabelStyle.ButtonText, 34);
        label.Text = text;
        label.At(0.5f, 0.5f).Rect.SizeDelta = new(60);
        return bubble.Rect;
    }

    UiImageButton Disc(float size)
    {
        var button = Disc<UiImageButton>(size, out var face);
        button.Image = face;
        return button;
    }

    internal T Disc<T>(float size, out UiImage face) where T : UiButtonBase, new()
    {
        var button = Add<T>("IconButton", size, size);
        button.SceneObject.Add<HitArea>().PointerMargin = 12;
        face = Layer("Face", button.Rect, Shapes.FloatingPill);
        button.Face = face.Rect;
        return button;
    }

    static UiImage Layer(string name, RectTransform parent, Picture shape) => Box.On(parent).Layer(name, shape);
}
