/*
 * Checks that drawing helpers copy or reset what they should: a sprite must not depend on the
 * texture it came from, and a material must not keep keys of an earlier gradient. Both tests
 * change or dispose the source after the first use and then look at the result.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Maths;
using Dravik.Util.Objects;
using SkiaSharp;
using Xunit;

namespace Dravik.Tests.Util.Objects;

public sealed class LookHelperTests
{
    [Fact]
    public void A_sprite_outlives_its_texture()
    {
        Picture sprite;
        using (var texture = new Texture(new SKBitmap(64, 32)))
        {
            texture.Pixels!.Erase(SKColors.Red);
            sprite = texture.ToSprite();
            // Repainting and then disposing the texture shows that the sprite holds its own
            // pixels, since it still draws red.
            texture.Pixels.Erase(SKColors.Blue);
        }
        using var drawn = new SKBitmap(8, 4);
        using var canvas = new SKCanvas(drawn);
        sprite.Draw(canvas, new(8, 4));
        // The far corner shows that the picture fills the whole target. A height of 32 pixels
        // gives 0.32 world units, so 100 pixels make one unit.
        Assert.Equal((SKColors.Red, 0.32f), (drawn.GetPixel(7, 3), sprite.WorldHeight));
    }

    [Fact]
    public void A_shorter_gradient_leaves_nothing_of_a_longer_one_in_a_material()
    {
        var material = new Material();
        new Gradient([.. Enumerable.Range(0, 10).Select(key => new GradientKey(key / 9f, Color.White))]).SetGradient(material);
        // Ten keys go in, but the material takes eight at most.
        Assert.Equal(8, material.GetFloat("_Colors"));
        Gradient.Between(Color.White, Color.Black.WithAlpha(0.5f)).SetGradient(material);
        Assert.Equal((2, 1, 0.5f), (material.GetFloat("_Colors"), material.GetFloat("_ColorTime1"), material.GetFloat("_Alpha1")));
        // Slots past the new count are overwritten with magenta and -1, as the longer gradient had
        // filled slot 2 before.
        Assert.Equal((Color.Magenta, -1, -1), (material.GetColor("_Color2"), material.GetFloat("_ColorTime2"), material.GetFloat("_Alpha2")));
    }
}
