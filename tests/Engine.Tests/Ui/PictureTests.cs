/*
 * Checks that PathPicture reads SVG text into something that can be drawn, and refuses what it
 * can't read. The drawing tests paint a picture into a bitmap of 100 by 100 pixels and look at
 * single pixels whose colour follows from the source. The others only parse, either broken sources
 * or the picture files of the repository.
 */
using Dravik.Engine.Drawing;
using SkiaSharp;
using Xunit;

namespace Dravik.Engine.Tests.Ui;

public sealed class PictureTests
{
    [Fact]
    public void Paths_are_read_with_their_colours_places_and_gradients()
    {
        // The view box starts at x = 10 and is 10 wide, so a unit is 10 pixels and x = 15 lands on
        // pixel 50. The group puts its unit square at 16 to 18 by 1 to 3, which is pixels 60 to 80
        // by 10 to 30. The line inherits its width of 2 from the root and covers pixel rows 70 to
        // 90.
        var picture = PathPicture.Parse("test", """
            <svg viewBox="10 0 10 10" stroke-width="2">
              <defs><linearGradient id="a"><stop stop-color="#FF0000"/><stop stop-color="#0000FF"/></linearGradient></defs>
              <rect x="10" y="0" width="5" height="10" fill="url(#a)"/>
              <g transform="translate(16 1) scale(2)"><path d="M0 0 H1 V1 H0 Z" opacity="0.5"/></g>
              <path d="M15 8 H20" fill="none" stroke="#00FF00"/>
            </svg>
            """);
        using var pixels = new SKBitmap(new SKImageInfo(100, 100, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(pixels)) picture.Draw(canvas, new(100, 100));
        Assert.True(pixels.GetPixel(20, 3) is { Red: > 240, Blue: < 15 } && pixels.GetPixel(20, 97) is { Red: < 15, Blue: > 240 });
        // A path without a fill is white, and an opacity of 0.5 gives an alpha of 128.
        Assert.Equal(SKColors.White.WithAlpha(128), pixels.GetPixel(70, 20));
        Assert.Equal(SKColors.Lime, pixels.GetPixel(70, 80));
        Assert.Equal(0, pixels.GetPixel(95, 50).Alpha);
    }

    [Fact]
    public void A_gradient_may_begin_with_nothing()
    {
        var picture = PathPicture.Parse("test", """
            <svg viewBox="0 0 1 1">
              <linearGradient id="a"><stop stop-color="#FF000000"/><stop stop-color="#FF0000"/></linearGradient>
              <rect width="1" height="1" fill="url(#a)"/>
            </svg>
            """);
        using var pixels = new SKBitmap(new SKImageInfo(100, 100, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(pixels)) picture.Draw(canvas, new(100, 100));
        // The last two of eight digits are the alpha. It runs from 0 to 255 down the picture, so
        // the middle has about 128.
        Assert.InRange(pixels.GetPixel(50, 50).Alpha, 120, 136);
    }

    [Theory]
    [InlineData("<svg/>")]
    [InlineData("<svg viewBox='0 0 9 9'><path d='M0 0 zebra'/></svg>")]
    [InlineData("<svg viewBox='0 0 9 9'><rect fill='url(#none)'/></svg>")]
    [InlineData("<svg viewBox='0 0 9 9'><rect transform='skew'/></svg>")]
    public void What_is_no_picture_is_a_format_error(string source) =>
        Assert.Throws<FormatException>(() => PathPicture.Parse("test", source));

    [Fact]
    public void Every_shipped_picture_can_be_read()
    {
        // The tests run from a build folder, so the search climbs until it meets the folder with
        // the solution. It relies on such a folder being above.
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Dravik.slnx"))) folder = folder.Parent!;
        var files = Directory.GetFiles(Path.Combine(folder.FullName, "content", "pictures"), "*.svg");
        // Without this an empty folder would pass, as the loop would have nothing to parse.
        Assert.NotEmpty(files);
        foreach (var file in files) PathPicture.Parse(Path.GetFileName(file), File.ReadAllText(file));
    }
}
