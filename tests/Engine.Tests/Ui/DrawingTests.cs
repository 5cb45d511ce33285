/*
 * Checks what the UI draws: which quads appear, in what order and place, and when textures are
 * drawn, shared or thrown away. Tests build elements on a stage whose window starts at 540 by 960
 * pixels for a canvas of 1080 by 1920 units, then inspect the quads from stage.Draw.
 * TextureCache.Drawn tells whether a texture was painted anew. The last test paints the quads into
 * a bitmap and reads pixels instead.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using SkiaSharp;
using Xunit;

namespace Dravik.Engine.Tests.Ui;

public sealed class DrawingTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Each new instance counts as a different picture and needs a texture of its own, which the
    /// cache test relies on.
    /// </summary>
    sealed class Poster : Picture
    {
        public override Vector2 Size => Vector2.One;
        public override void Draw(SKCanvas canvas, Vector2 size) => canvas.Clear(SKColors.Red);
    }

    /// <summary>
    /// Takes A and C as the lowest and highest corners, which holds only for quads that are not
    /// rotated.
    /// </summary>
    static Rect Bounds(Quad quad) => Rect.FromMinMax(quad.A, quad.C);

    [Fact]
    public void At_rest_nothing_is_drawn_anew_and_nothing_allocated()
    {
        stage.Add<TextLabel>(width: 301, height: 77).Text = "Level 12";
        stage.Add<Image>(width: 301).Picture = new RoundedPicture { Shadow = new(8, 20, Color.Black) };
        // Fills the caches first, so that only drawing at rest is measured.
        for (var i = 0; i < 3; i++) stage.Draw();
        var drawn = TextureCache.Drawn;
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++) stage.Draw();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal(drawn, TextureCache.Drawn);
    }

    [Fact]
    public void Text_stands_on_whole_pixels_in_its_own_size()
    {
        var label = stage.Add<TextLabel>(x: 3.7f, y: 1.3f, width: 301, height: 77);
        label.Text = "Sharp";
        var quad = Assert.Single(stage.Draw());
        // The label's position does not fall on whole pixels, so the corner must have been
        // rounded. With the size equal to the texture's, each texel covers exactly one pixel.
        Assert.Equal(new Vector2(MathF.Round(quad.B.X), MathF.Round(quad.B.Y)), quad.B, (a, b) => Vector2.Distance(a, b) < 0.01f);
        Assert.Equal(quad.Texture.Pixels!.Width, Bounds(quad).Width, 0.01f);
        Assert.Equal(quad.Texture.Pixels!.Height, Bounds(quad).Height, 0.01f);
    }

    [Fact]
    public void While_it_grows_a_text_keeps_its_texture_and_is_sharp_afterwards()
    {
        var label = stage.Add<TextLabel>(width: 300);
        label.Text = "Grows";
        var texture = stage.Draw()[0].Texture;
        foreach (var scale in new[] { 1.1f, 1.3f, 1.5f })
        {
            label.Transform.LocalScale = new(scale);
            Assert.Same(texture, stage.Draw()[0].Texture);
        }
        // The scale has to stay unchanged for a while before the text is drawn anew; by the second
        // such draw it must be sharp.
        stage.Draw();
        var quad = stage.Draw()[0];
        Assert.NotSame(texture, quad.Texture);
        Assert.Equal(quad.Texture.Pixels!.Width, Bounds(quad).Width, 0.01f);
    }

    [Fact]
    public void What_never_rests_is_sharp_again_once_the_window_keeps_a_new_size()
    {
        var label = stage.Add<TextLabel>(width: 300);
        label.Text = "Sways";
        stage.Add<Image>(under: label).Picture = new Poster();
        Sway();
        var drawn = TextureCache.Drawn;
        for (var height = 960; height <= 1920; height += 32)
        {
            stage.Host.Resize(height * 9 / 16, height);
            Sway();
        }
        // The window took 31 sizes without a single new texture.
        Assert.Equal(drawn, TextureCache.Drawn);

        // The label still moves every frame, so it is the steady window size that brings the sharp
        // textures.
        for (var frame = 0; frame < 15; frame++) Sway();
        Assert.All(Sway(), quad => Assert.Equal(quad.Texture.Pixels!.Width, Bounds(quad).Width, 0.01f));

        List<Quad> Sway()
        {
            label.Rect.AnchoredPosition += Vector2.UnitX;
            stage.Host.Frames(1);
            return stage.Draw();
        }
    }

    [Fact]
    public void A_text_that_moves_in_from_outside_is_there_from_the_first_picture()
    {
        var label = stage.Add<TextLabel>(x: 3000, width: 300);
        label.Text = "Slides";
        Assert.Empty(stage.Draw());
        label.Rect.AnchoredPosition = default;
        // The lower bound rules out an empty or tiny quad on the very first draw inside the
        // window.
        Assert.InRange(Bounds(Assert.Single(stage.Draw())).Width, 30, 150);
    }

    [Fact]
    public void Equal_texts_and_panels_of_all_sizes_share_their_textures()
    {
        for (var i = 0; i < 3; i++)
        {
            stage.Add<TextLabel>(width: 200 + i).Text = "OK";
            stage.Add<Image>(width: 200 + 20 * i).Picture = new RoundedPicture { Radius = 30 };
        }
        // One texture for the three texts and one for the three panels. The pictures are separate
        // objects, so sharing must go by what they look like.
        Assert.Equal(2, stage.Draw().Select(quad => quad.Texture).Distinct().Count());
    }

    [Fact]
    public void The_longest_unseen_textures_go_and_come_back_when_needed()
    {
        var (image, other) = (stage.Add<Image>(width: 1080, height: 1920), stage.Add<Image>());
        image.Picture = other.Picture = new Poster();
        var (first, kept) = (stage.Draw()[0].Texture, stage.Draw()[^1].Texture);
        // Each turn needs another window-sized texture, and the first one is never shown again.
        // The small image is drawn every time, which keeps its texture alive.
        for (var i = 1; i < 40; i++)
        {
            image.Picture = new Poster();
            stage.Draw();
        }
        Assert.True(first.IsDisposed);
        Assert.False(kept.IsDisposed);
        image.Picture = other.Picture;
        Assert.All(stage.Draw(), quad => Assert.False(quad.Texture.IsDisposed));
    }

    [Fact]
    public void Order_opacity_and_masks_follow_the_tree()
    {
        var behind = new SceneObject("behind", ui: true).Add<Canvas>();
        behind.Order = -1;
        var mask = stage.Add<RectMask>(width: 200, height: 100);
        var faded = stage.Add<CanvasGroup>(under: mask);
        faded.Alpha = 0.5f;
        stage.Add<Image>(width: 600, under: faded).Color = Color.White.WithAlpha(0.5f);
        stage.Add<Image>(x: 500, under: mask);
        stage.Add<Image>(under: behind).Color = Color.Black;

        var quads = stage.Draw();
        // The image at x 500 lies wholly outside the mask, which ends at 100, and yields no quad.
        Assert.Equal(2, quads.Count);
        Assert.Equal(Color.Black, quads[0].Color);
        // The group's opacity multiplies the image's own: 0.5 * 0.5.
        Assert.Equal(0.25f, quads[1].Color.A, 0.001f);
        // The mask of 200 by 100 units is 100 by 50 pixels around the window's centre (270, 480),
        // so its corner is at (220, 455).
        Assert.Equal(new Rect(220, 455, 100, 50), quads[1].Clip);

        faded.SceneObject.SetActive(false);
        Assert.Single(stage.Draw());
    }

    /// <summary>
    /// A wider or narrower window leaves the canvas size alone. The background must cover the whole
    /// window, but by less than 3 pixels too much.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 1080, 1920)]
    [InlineData(1200, 960, 1080, 1920)]
    [InlineData(300, 960, 1080, 1920)]
    public void The_canvas_is_the_portrait_screen_and_backgrounds_fill_the_window(int width, int height, float unitsX, float unitsY)
    {
        var back = stage.Add<Image>();
        back.SceneObject.Add<FillWindow>();
        stage.Host.Resize(width, height);
        Assert.Equal(unitsX, stage.Canvas.Rect.LocalRect.Width, 4f);
        Assert.Equal(unitsY, stage.Canvas.Rect.LocalRect.Height, 4f);
        var drawn = Bounds(stage.Draw()[0]);
        var window = Screen.Window;
        Assert.True(drawn.X <= window.X && drawn.Y <= window.Y && drawn.Max.X >= window.Max.X && drawn.Max.Y >= window.Max.Y, $"{drawn} in {window}");
        Assert.Equal(window.Size, drawn.Size, (a, b) => Vector2.Distance(a, b) < 3);
    }

    [Fact]
    public void What_is_left_of_a_picture_is_cut_not_squeezed()
    {
        var bar = stage.Add<Image>(width: 400, height: 60);
        (bar.Picture, bar.Fill, bar.FillAmount) = (new RoundedPicture { Radius = 30, Fill = Color.Black }, ImageFill.Horizontal, 0.5f);
        using var picture = Paint();
        // The left end is round, the cut straight.
        Assert.Equal([255, 0, 0, 255], new[] { (-199f, 28f), (-100f, 0f), (-2f, 28f), (4f, 0f) }.Select(at => (int)Grey(picture, at)));
        (bar.Fill, bar.FillAmount) = (ImageFill.Clockwise, 0.25f);
        using var slice = Paint();
        // A quarter clockwise from the top covers just the upper right, so of these three points
        // only (40, 10) is black.
        Assert.Equal([0, 255, 255], new[] { (40f, 10f), (40f, -10f), (-40f, 10f) }.Select(at => (int)Grey(slice, at)));

        static byte Grey(SKBitmap picture, (float X, float Y) at)
        {
            var pixel = Stage.Pixel(at.X, at.Y);
            // Stage pixels count upwards and bitmap rows downwards, hence 959 minus y. Red alone
            // will do, as the picture is black on white.
            return picture.GetPixel((int)pixel.X, 959 - (int)pixel.Y).Red;
        }
    }

    /// <summary>
    /// The bitmap must match the stage's starting window size. Untouched pixels stay white and read
    /// as 255; the caller disposes the result.
    /// </summary>
    SKBitmap Paint()
    {
        var picture = new SKBitmap(new SKImageInfo(540, 960, SKColorType.Rgba8888, SKAlphaType.Premul));
        picture.Erase(SKColors.White);
        QuadPainter.Draw(stage.Draw(), picture);
        return picture;
    }
}
