/*
 * Builds the stage that RewardReveal animates and hands it the parts through its public fields.
 * What is added later lies in front: light, confetti, prize, cover, flash, twinkles. Nothing is
 * played here; the reveal scales the parts up from zero and starts the emitters. Nearly all
 * measures are multiples of the prize's size, so the stage keeps its proportions at any size.
 */
using Dravik.Engine.Drawing;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Rewards;

public static class RewardRevealLayout
{
    static readonly Color[] confetti = [Palette.Red, Palette.Yellow, Palette.Green, Palette.Blue, Palette.Purple, Palette.White];
    static readonly Color warm = Color.Hex("#FFE59A");
    /// <summary>
    /// Share of a twinkle's life against its size: one that lives for 1 second is largest after 0.3
    /// and gone at the end.
    /// </summary>
    static readonly Curve blink = new(new CurveKey(0, 0), new CurveKey(0.3f, 1), new CurveKey(1, 0));
    static readonly Curve fade = new(new CurveKey(0, 1), new CurveKey(0.7f, 1), new CurveKey(1, 0));

    /// <summary>A prize with its line below. The light reaches far beyond it, and looks best on a popup without card.</summary>
    /// <param name="size">Of the prize's picture.</param>
    /// <param name="cover">Fills the box that hides the prize at first.</param>
    public static RewardReveal RewardReveal(this Box box, float size = 340, Action<Box>? cover = null)
    {
        var whole = box.Area(size * 2, size * 1.8f);
        var view = whole.SceneObject.Add<RewardReveal>();
        var stage = whole.Area(size, size);
        stage.Rect.At(0.5f, 1, 0, -size * 0.15f);

        var reach = size * (box.Surface == Surface.Card ? 2 : 2.8f);
        var light = stage.Area(reach, reach);
        // The reveal scales this parent, and with it all four layers at once, while the rays turn
        // on their own objects, in opposite directions.
        view.Light = light.Rect.At(0.5f, 0.5f);
        light.Shine(new GlowPicture(), reach, Palette.Yellow.WithAlpha(0.5f));
        light.Shine(new RaysPicture(12), reach, (box.Surface == Surface.Card ? Palette.Yellow : warm).WithAlpha(0.75f)).Turning(16);
        light.Shine(new RaysPicture(7), reach * 0.8f, Palette.White.WithAlpha(0.35f)).Turning(-11);
        light.Shine(new GlowPicture(), size * 1.7f, Palette.White.WithAlpha(0.85f));

        view.Burst = stage.ConfettiBurst(size);

        view.Icon = stage.Shine(null, size, Palette.White);
        // Without a cover the field stays null, and the reveal then brings the prize out at once
        // instead of after its 0.7 seconds of rattling.
        if (cover != null)
        {
            // The reveal tilts, stretches and switches off this box as a whole, so the cover may
            // put anything into it.
            var closed = stage.Area(size * 1.25f, size * 1.25f);
            view.Cover = closed.Rect.At(0.5f, 0.5f);
            cover(closed);
        }
        view.Flash = stage.Shine(new GlowPicture(), size * 3.6f, Palette.White);

        // They have no end of their own and run until the reveal is cleared. At 9 per second and
        // 0.7 to 1.2 seconds of life, about 6 to 11 are seen at a time.
        view.Twinkles = stage.Sparks("Twinkles");
        (view.Twinkles.Picture, view.Twinkles.Colors) = (Picture.Find("Twinkle"), [Palette.White, warm]);
        (view.Twinkles.PerSecond, view.Twinkles.Seconds, view.Twinkles.Area) = (9, float.MaxValue, new(size * 0.8f, size * 0.65f, 0));
        (view.Twinkles.Speed, view.Twinkles.Size, view.Twinkles.Life) = (size * 0.08f, new(size * 0.1f, size * 0.22f), new(0.7f, 1.2f));
        (view.Twinkles.SizeOverLife, view.Twinkles.AlphaOverLife) = (blink, Curve.Constant(1));

        view.Label = whole.Heading(size: size * 0.3f).Size(Math.Min(size * 2.4f, Build.PopupWidth), size * 0.4f).At(0.5f, 0, 0, size * 0.2f);
        // The line grows from zero, and with the pivot in its middle it does so evenly to all
        // sides.
        view.Label.Rect.Pivot = new(0.5f);
        (view.Label.Label.AutoSize, view.Label.Label.Wraps) = (true, false);
        return view;
    }

    /// <summary>Confetti that bursts from the middle of this box when it is played.</summary>
    /// <param name="size">Of the prize that it is for.</param>
    public static ParticleEmitter ConfettiBurst(this Box box, float size)
    {
        var burst = box.Sparks("Burst");
        (burst.Burst, burst.Colors, burst.AlphaOverLife) = (56, confetti, fade);
        (burst.Speed, burst.Size, burst.Life) = (new(size * 2, size * 6), new(size * 0.05f, size * 0.09f), new(0.8f, 1.5f));
        (burst.Gravity, burst.Drag, burst.Spin) = (size * 3, 0.93f, new(120, 480));
        return burst;
    }

    static UiImage Shine(this Box box, Picture? picture, float size, Color color)
    {
        var image = box.Add<UiImage>("Shine", size, size).At(0.5f, 0.5f);
        image.Sprite = picture;
        image.Color = color;
        image.Image.PreserveAspect = true;
        // The light and the flash reach far beyond the stage, and would otherwise take the taps
        // meant for buttons there.
        image.Image.CatchesPointer = false;
        return image;
    }

    static void Turning(this UiImage image, float degreesPerSecond) => image.SceneObject.Add<FlareView>().DegreesPerSecond = degreesPerSecond;

    static ParticleEmitter Sparks(this Box box, string name)
    {
        // Emitters wait for the reveal's call, and run on unscaled time as its tweens do, so both
        // stay together when the game is slowed or paused.
        var sparks = box.Add<ParticleEmitter>(name, 0, 0).At(0.5f, 0.5f);
        (sparks.PlaysAtStart, sparks.IgnoresTimeScale, sparks.Spread) = (false, true, 180);
        return sparks;
    }
}
