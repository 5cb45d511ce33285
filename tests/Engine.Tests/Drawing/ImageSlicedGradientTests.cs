/*
 * Checks how a picture with borders is cut into nine slices, and that one gradient runs through
 * them all, first by the numbers of Cut and then by drawn pixels.
 */
using Dravik.Engine.Drawing;
using SkiaSharp;
using Xunit;

namespace Dravik.Engine.Tests.Drawing;

public sealed class ImageSlicedGradientTests
{
    [Fact]
    public void Borders_shrink_until_they_meet_and_the_gradient_spans_all_slices()
    {
        var slices = ImageSlicedGradient.Cut(new(0, 0, 200, 50), new(100), new(30)).ToArray();
        // Two borders of 30 do not fit into a height of 50, so each shrinks to 25 and the middle
        // is 0 high. Across they fit and leave 200 - 60 = 140.
        Assert.Equal(new Rect(30, 25, 140, 0), slices[4].Place);
        // The last slice begins at (170, 25): 170 / 200 = 0.85 and 25 / 50 = 0.5 of the whole.
        Assert.Equal((0.85f, 0.5f), (slices[8].Gradient.X, slices[8].Gradient.Y));
        Assert.Equal(8, ImageSlicedGradient.Cut(new(0, 0, 200, 50), new(100), new(30), fillCenter: false).Count());
    }

    [Fact]
    public void It_is_drawn_without_seams_and_with_round_corners()
    {
        using var bitmap = new SKBitmap(200, 40);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        new ImageSlicedGradient(new RoundedPicture { Radius = 12 }, new(1, 0, 0), new(0, 0, 1)).Draw(canvas, new Vector2(200, 40));
        Assert.Equal(0, bitmap.GetPixel(0, 0).Alpha);
        // Blue rises evenly from left to right, to 127 at x = 100; a seam would break the row.
        for (var x = 1; x < 199; x++) Assert.InRange(bitmap.GetPixel(x, 20).Blue - 255 * x / 200, -3, 3);
    }
}
