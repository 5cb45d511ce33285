/*
 * Shows a chequered texture, made in memory by Chequers, as a picture and on a button. Screen
 * takes a common scrolling list and changes it to scroll sideways with a scrollbar of its own.
 */
using Dravik.Engine.Drawing;
using SkiaSharp;

namespace Dravik.Tools.Gallery;

/// <summary>Pixels that code has drawn, as a picture and as a button, in a list that scrolls sideways.</summary>
static class PixelsPage
{
    [Blueprint("BuildingBlocksPixels")]
    static SceneObject Screen()
    {
        var screen = Build.Screen(out ModalUiScreen _, "Pixels");
        var list = screen.Scroll();
        // The scroll view sits two levels above the list; if the layout of Scroll changes, this
        // path must change with it.
        var scroll = list.Rect.Parent!.Parent!.SceneObject.Get<ScrollView>()!;
        scroll.Horizontal = true;
        scroll.Content.SizeDelta = new(400, 0);
        scroll.SceneObject.Get<UiScrollView>()!.HorizontalScrollbar = new SceneObject("Scrollbar", scroll.Transform).Add<Image>();

        list.Add<UiRawImage>("Picture", 600, 600).Texture = Chequers(Palette.Blue);
        var button = list.Add<UiRawImageButton>("Button", 300, 300);
        button.Image = button.SceneObject.Add<UiRawImage>();
        button.Image.Texture = Chequers(Palette.Green);
        return screen;
    }

    static Texture Chequers(Color color)
    {
        const int Side = 256, Square = 32;
        var pixels = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul);
        var dark = (SKColor)new SKColorF(color.R, color.G, color.B);
        // Division by 32 turns the column and the row into square numbers, and an even sum is
        // dark. Pixel 0 gives 0 + 0, dark; pixel 32 gives 1 + 0, white; pixel 8224, at column 32
        // of row 32, gives 1 + 1, dark again. This makes 8 by 8 squares.
        pixels.Pixels = [.. Enumerable.Range(0, Side * Side).Select(i => (i % Side / Square + i / Side / Square) % 2 == 0 ? dark : SKColors.White)];
        return new(pixels);
    }
}
