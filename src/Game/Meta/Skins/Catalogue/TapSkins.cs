/*
 * Lists the skins for the effect shown at a tap and builds those effects in code. An entry in All
 * pairs a skin's data with a Blueprint, whose function runs only when the effect is built and
 * returns a new SceneObject. These functions start from Burst, Rings or both, then tune speed,
 * life, size and curves. Colour arrives later through ApplyColor of TapEffect: the handlers added
 * in Burst and Rings recolour the particles and start the rings, so a ring shows nothing until a
 * colour has been applied.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Skins.Catalogue;

static class TapSkins
{
    static readonly Picture spot = new RoundedPicture { Radius = 124 };
    static readonly Picture ring = new RoundedPicture { Radius = 124, Fill = Color.White.WithAlpha(0), Outline = 22 };
    /// <summary>
    /// Points are share of life and value. pop reaches full size at a quarter of the life and then
    /// shrinks to a tenth; lastFade stays opaque for 60 % and then fades to nothing.
    /// </summary>
    static readonly Curve pop = new(new(0, 0), new(0.25f, 1), new(1, 0.1f)), lastFade = new(new(0, 1), new(0.6f, 1), new(1, 0));

    /// <summary>
    /// The icons are looked up once, when the type is initialised; the effects are no more than
    /// delegates at that point.
    /// </summary>
    public static IReadOnlyList<TapSkinData> All { get; } =
    [
        new() { Id = "Tap.Default", Effect = new("Dots", Dots), Icon = Find("TapDots"), UnlockType = SkinUnlockType.Money, UnlockedByDefault = true },
        new() { Id = "Tap.Circle1", Effect = new("Circle", Circle), Icon = Find("TapRings"), UnlockType = SkinUnlockType.Money, UnlockOrder = 1 },
        new() { Id = "Tap.Star1", Effect = new("Stars", Stars), Icon = Find("TapStars"), UnlockType = SkinUnlockType.Money, UnlockOrder = 2 },
        new() { Id = "Tap.Heart1", Effect = new("Hearts", Hearts), Icon = Find("TapHearts"), UnlockType = SkinUnlockType.Buy, UnlockOrder = 250 },
        new() { Id = "Tap.Drops2", Effect = new("Splash", Splash), Icon = Find("TapSplash"), UnlockType = SkinUnlockType.Level, UnlockOrder = 10 },
        new() { Id = "Tap.Sparkles1", Effect = new("Sparkles", Sparkles), Icon = Find("TapSparkles"), UnlockType = SkinUnlockType.Rewarded, UnlockOrder = 1 },
        new()
        {
            Id = "Christmas22.ChristmasBall", LocalizedName = SkinPages.Seasonal + "Christmas22.ChristmasBall",
            Effect = Tossed("TokenBauble"), Icon = Find("TapBaubles"), UnlockType = SkinUnlockType.Xmas2022,
        },
        new()
        {
            Id = "Valentine23.Hearts", LocalizedName = SkinPages.Seasonal + "Valentine23.Hearts",
            Effect = Tossed("TokenHeart"), Icon = Find("TapSweethearts"), UnlockType = SkinUnlockType.Valentine2023,
        },
        new()
        {
            Id = "Easter23.EasterDaisy", LocalizedName = SkinPages.Seasonal + "Easter23.EasterDaisy",
            Effect = Tossed("Daisy"), Icon = Find("TapDaisies"), UnlockType = SkinUnlockType.Easter2023,
        },
        new()
        {
            Id = "vad.ring", LocalizedName = SkinPages.Seasonal + "vad.ring",
            Effect = new("Moon ring", MoonRing), Icon = Find("TapMoonRing"), UnlockType = SkinUnlockType.Vad,
        },
    ];

    static SceneObject Dots()
    {
        var dots = Burst("Dots", spot, 12);
        dots.Speed = new(0.7f, 1.7f);
        dots.Life = new(0.25f, 0.5f);
        dots.Size = new(0.04f, 0.1f);
        dots.Drag = 0.97f;
        return dots.SceneObject;
    }

    static SceneObject Circle()
    {
        // There is no emitter here, only rings: the second is smaller and starts 0.1 s after the
        // first.
        var effect = new SceneObject("Circle").Add<TapEffect>();
        Rings(effect, (1.1f, 0), (0.65f, 0.1f));
        return effect.SceneObject;
    }

    static SceneObject Stars()
    {
        var stars = Burst("Stars", Find("StarFull"), 9, "#FFC43C", "#FFDD82", "#FFB020");
        stars.Speed = new(0.9f, 2.4f);
        stars.Life = new(0.45f, 0.8f);
        stars.Size = new(0.12f, 0.26f);
        stars.Drag = 0.95f;
        (stars.Spin, stars.SizeOverLife, stars.AlphaOverLife) = (new(60, 200), pop, lastFade);
        return stars.SceneObject;
    }

    static SceneObject Hearts()
    {
        var hearts = Burst("Hearts", Find("HeartFull"), 6, "#FF6F7D", "#FF9FB0", "#FF5C8A");
        hearts.Speed = new(0.4f, 1.3f);
        hearts.Life = new(0.6f, 1.1f);
        hearts.Size = new(0.14f, 0.3f);
        hearts.Drag = 0.8f;
        hearts.Spread = 60;
        // Negative gravity pulls up, so the hearts float away; Splash and Tossed use positive
        // values to fall.
        hearts.Gravity = -0.5f;
        hearts.SizeOverLife = pop;
        hearts.AlphaOverLife = lastFade;
        return hearts.SceneObject;
    }

    static SceneObject Splash()
    {
        var drops = Burst("Splash", Find("Drop"), 14);
        (drops.Speed, drops.Life, drops.Size) = (new(1.2f, 2.6f), new(0.5f, 0.8f), new(0.09f, 0.2f));
        drops.Spread = 42;
        drops.Gravity = 4.6f;
        drops.SizeOverLife = Curve.Line(0, 1, 1, 0.4f);
        drops.AlphaOverLife = lastFade;
        // Burst has already put a TapEffect on this object, so the ring joins that one. Its
        // handler runs after the one that recolours the drops.
        Rings(drops.SceneObject.Get<TapEffect>()!, (0.8f, 0));
        return drops.SceneObject;
    }

    static SceneObject Sparkles()
    {
        // Alpha stays at 1, which leaves the vanishing to the size curve: full at 30 % of the
        // life, zero at its end.
        var sparkles = Burst("Sparkles", Find("Twinkle"), 10);
        sparkles.Speed = new(0.1f, 1.2f);
        sparkles.Life = new(0.3f, 0.9f);
        sparkles.Size = new(0.16f, 0.42f);
        sparkles.Drag = 0.9f;
        (sparkles.Area, sparkles.SizeOverLife, sparkles.AlphaOverLife) = (new(0.22f), new(new(0, 0), new(0.3f, 1), new(1, 0)), Curve.Constant(1));
        return sparkles.SceneObject;
    }

    static SceneObject MoonRing()
    {
        var stars = Burst("Moon ring", Find("Twinkle"), 14, "#FFE9A8", "#FFFFFF", "#A9B8FF");
        // One speed and one life instead of ranges: all 14 stars travel equally far and stay
        // together as a circle.
        stars.Speed = 1.7f;
        stars.Life = 0.7f;
        stars.Size = new(0.16f, 0.26f);
        stars.Drag = 0.95f;
        stars.SizeOverLife = pop;
        Rings(stars.SceneObject.Get<TapEffect>()!, (1.3f, 0));
        return stars.SceneObject;
    }

    /// <summary>A few pictures in their own colours are thrown up, and tumble down.</summary>
    static Blueprint Tossed(string picture) => new(picture, () =>
    {
        // White counts as a listed colour, so Burst adds no recolouring and the picture is not
        // tinted.
        var things = Burst(picture, Find(picture), 7, "#FFFFFF");
        things.Speed = new(1.2f, 2.4f);
        things.Life = new(0.6f, 0.9f);
        things.Size = new(0.2f, 0.34f);
        things.Spin = new(40, 200);
        things.Spread = 65;
        things.Gravity = 4;
        things.SizeOverLife = pop;
        things.AlphaOverLife = lastFade;
        return things.SceneObject;
    });

    static Picture Find(string name) => Picture.Find(name)!;

    /// <param name="colors">None takes the colour of the blocks.</param>
    static ParticleEmitter Burst(string name, Picture picture, int count, params string[] colors)
    {
        var emitter = new SceneObject(name).Add<ParticleEmitter>();
        emitter.PlaysAtStart = emitter.InWorldSpace = false;
        emitter.Picture = picture;
        emitter.Burst = count;
        emitter.Spread = 180;
        // Empty when no colours are given; the handler below fills it in once a colour is applied.
        emitter.Colors = [.. colors.Select(Color.Hex)];
        var effect = emitter.SceneObject.Add<TapEffect>();
        (effect.ParticleSystem, effect.SetParticleColor) = (emitter, false);
        // Some are lighter: before a block of the same colour nothing else would be seen.
        if (colors.Length == 0) effect.ApplyColor += color => emitter.Colors = [color, Color.Lerp(color, Color.White, 0.6f), Color.White];
        return emitter;
    }

    /// <summary>Rings that widen and fade.</summary>
    static void Rings(TapEffect effect, params (float Size, float Delay)[] rings)
    {
        foreach (var (size, delay) in rings)
        {
            var sprite = effect.Transform.AddSprite(ring, 1, color: Color.Clear, order: 1);
            effect.ApplyColor += color =>
            {
                color = Color.Lerp(color, Color.White, 0.6f);
                // Finds the running tween through Target(sprite) below. Without this, a second
                // colour within the 0.5 s would leave two tweens writing the same scale and alpha.
                Tweens.Kill(sprite);
                // Hides the ring until its delay is over, whatever alpha the killed tween left
                // behind.
                sprite.Color = color.WithAlpha(0);
                Tweens.Run(0, 1, 0.5f, share =>
                {
                    // With size 1.1 the scale goes from 0.11 at share 0 to 1.1 at share 1. Alpha
                    // drops slowly at first, to 0.75 at one half, and then faster to 0.
                    sprite.Transform.LocalScale = new(size * (0.1f + 0.9f * share));
                    sprite.Color = color.WithAlpha(1 - share * share);
                }).Delay(delay).Ease(Ease.OutCubic).Target(sprite);
            };
        }
    }
}
