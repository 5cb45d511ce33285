using Dravik.Ui.Blocks;

namespace Dravik.UiKits.Buttons;

public static class AnimatedButtonLayout
{
    /// <summary>A white disc with an icon.</summary>
    /// <param name="isDecoupled">Only the disc shrinks, not the area that takes the pointer or what else hangs on the button.</param>
    public static AnimatedButton AnimatedButton(this Box box, string icon, float size = 132, bool isDecoupled = false)
    {
        var button = box.Disc<AnimatedButton>(size, out var disc);
        button.Image = disc;
        Box.On(disc).Icon(icon, size * 0.54f).At(0.5f, 0.5f);
        if (!isDecoupled) button.Face = button.Rect;
        return button;
    }
}
