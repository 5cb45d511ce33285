/*
 * Builds the effects for a won level, each under the Blueprint name by which WinEffectSkins refers
 * to it. A blueprint method creates the whole with WinEffect.Build and a duration, then adds
 * emitters to it. Add makes a bare emitter between two anchors, which are shares of the parent
 * with y upwards. Rise and Fall use it to place an emitter along the lower or upper edge and scale
 * its amount to the window's width; their callers set what differs.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Levels.End;
using Dravik.Ui.Blocks;

namespace Dravik.Meta.Skins.Catalogue;

/// <summary>What fills the window when a level is won. Lengths are canvas units: the screen is 1920 high.</summary>
static class WinEffectsLayout
{
    static readonly Picture glow = new GlowPicture(), spark = new RoundedPicture { Radius = 124 };
    /// <summary>
    /// lastFade, which Add gives to each emitter at first, starts to fade at 75 % of the life. pop
    /// reaches full size after 8 % and keeps it.
    /// </summary>
    static readonly Curve lastFade = new(new(0, 1), new(0.75f, 1), new(1, 0)), pop = new(new(0, 0), new(0.08f, 1), new(1, 1));

    /// <summary>Three rockets, and the bangs are in time with the sound.</summary>
    [Blueprint("WinFireworks")]
    static SceneObject Fireworks()
    {
        var whole = WinEffect.Build(duration: 4.5f);
        // A bang comes 0.4 s after its rocket's start, so at 0.4, 0.85 and 1.2 s. The starts are
        // tied to the sound: another clip needs other values. The last stars are gone by 3.4 s,
        // within the 4.5 of the whole.
        Rocket(new(0.25f, 0.66f), 0, "#FF5E4D", "#FF8A3D", "#FFC43C");
        Rocket(new(0.76f, 0.74f), 0.45f, "#2F86F0", "#35B8E8", "#7FD8FF");
        Rocket(new(0.52f, 0.82f), 0.8f, "#8A63F0", "#E65CC0", "#FF9FD6");
        return whole;

        void Rocket(Vector2 place, float start, params string[] colors)
        {
            const float Flight = 0.4f, Height = 900;
            var rocket = Add(whole, "Rocket", place, place, glow, colors[^1]);
            rocket.Rect.AnchoredPosition = new(0, -Height);
            rocket.Delay = start;
            rocket.Burst = 14;
            // 900 units in 0.4 s make 2250 a second for the fastest spark, which gets to place as
            // the bang goes off. The slowest, at 1800, covers 720 in that time, and the difference
            // draws out the tail.
            rocket.Speed = new(Height / Flight * 0.8f, Height / Flight);
            rocket.Spread = 0;
            (rocket.Life, rocket.Size) = (Flight, new(16, 34));

            var flash = Add(whole, "Flash", place, place, glow, "#FFFFFF");
            flash.Delay = start + Flight;
            flash.Burst = 1;
            flash.Life = 0.2f;
            flash.Size = 700;
            flash.Speed = 0;

            var stars = Add(whole, "Stars", place, place, spark, colors);
            stars.Delay = start + Flight;
            stars.Burst = 150;
            stars.Life = new(1.1f, 2.2f);
            stars.Size = new(14, 32);
            stars.Speed = new(800, 1900);
            stars.Spread = 180;
            stars.Drag = 0.93f;
            stars.Gravity = 170;
            (stars.SizeOverLife, stars.AlphaOverLife) = (Curve.Line(0, 1, 1, 0.25f), new(new(0, 1), new(0.6f, 1), new(1, 0)));
        }
    }

    [Blueprint("WinBubbles")]
    static SceneObject Bubbles()
    {
        var whole = WinEffect.Build(duration: 5);
        Rise(whole, "Bubble", new(50, 190), 46, "#4F9DF5", "#7FD1F5", "#9478F0", "#58C4A0", "#FF9FC0");
        return whole;
    }

    [Blueprint("WinHearts")]
    static SceneObject Hearts()
    {
        var whole = WinEffect.Build(duration: 5);
        Rise(whole, "HeartFull", new(44, 150), 46, "#FF6F7D", "#FF9FB0", "#FF5C8A", "#FFC0CF", "#C98BF0");
        return whole;
    }

    [Blueprint("WinStars")]
    static SceneObject Stars()
    {
        var whole = WinEffect.Build(duration: 5);
        var stars = Fall(whole, "StarFull", new(26, 84), 75, "#FFC43C", "#FFD874", "#FFE9AE", "#FFB01F");
        stars.Speed = new(250, 800);
        stars.Gravity = 420;
        stars.Spin = new(40, 220);
        stars.Life = new(2.2f, 3);
        var dust = Fall(whole, "Twinkle", new(20, 60), 60, "#FFFFFF", "#FFE9AE");
        (dust.Speed, dust.Gravity, dust.Life) = (new(200, 700), 260, new(1.4f, 3));
        return whole;
    }

    [Blueprint("WinSnow")]
    static SceneObject Snow()
    {
        var whole = WinEffect.Build(duration: 6);
        var flakes = Fall(whole, "Flake", new(34, 92), 45, "#E8F5FD", "#A9D8F8", "#6DB6F0");
        flakes.Speed = new(360, 760);
        // Without gravity the flakes sink steadily instead of speeding up.
        flakes.Gravity = 0;
        flakes.Spread = 16;
        flakes.Spin = new(10, 70);
        flakes.Life = new(3, 4);
        return whole;
    }

    [Blueprint("WinGifts")]
    static SceneObject Gifts() => Shower("XmasGift", "#FFFFFF", "#FFD874");

    [Blueprint("WinLetters")]
    static SceneObject Letters() => Shower("LoveLetter", "#FF6F7D", "#FF9FB0");

    [Blueprint("WinEggs")]
    static SceneObject Eggs() => Shower("TokenEgg", "#7ED67A", "#FFB3CF");

    [Blueprint("WinFlowers")]
    static SceneObject Flowers() => Shower("TokenFlower", "#FFE9A8", "#A9B8FF");

    /// <summary>Pictures in their own colours tumble down through glitter.</summary>
    static SceneObject Shower(string picture, params string[] glitter)
    {
        var whole = WinEffect.Build(duration: 5.5f);
        var dust = Fall(whole, "Twinkle", new(20, 60), 50, glitter);
        (dust.Speed, dust.Gravity, dust.Life) = (new(200, 700), 260, new(1.4f, 3));
        // The white tint leaves the picture as it is drawn; the caller's colours go only to the
        // glitter.
        var things = Fall(whole, picture, new(70, 140), 22, "#FFFFFF");
        things.Speed = new(300, 700);
        things.Gravity = 300;
        things.Spin = new(30, 140);
        things.Life = new(2.4f, 3);
        return whole;
    }

    /// <summary>From below the lower edge.</summary>
    static ParticleEmitter Rise(Box whole, string picture, MinMax size, float perSecond, params string[] colors)
    {
        var emitter = Add(whole, picture, Vector2.Zero, Vector2.UnitX, Picture.Find(picture)!, colors);
        // Deep enough to hide a bubble at birth: the largest is 190 across, so it reaches only 95
        // above its centre.
        emitter.Rect.AnchoredPosition = new(0, -120);
        // Wide multiplies by Screen.Window.Width / Screen.Width and drops the fraction: at a ratio
        // of 1.5, 12 becomes 18, and 75 becomes 112. The width is read when the effect is built,
        // so a later resize does not change the amount.
        emitter.Burst = Wide(12);
        emitter.PerSecond = Wide(perSecond);
        emitter.Seconds = 2.4f;
        emitter.Life = new(1.6f, 2.8f);
        emitter.Size = size;
        emitter.Speed = new(450, 1100);
        emitter.Spread = 9;
        emitter.Gravity = -160;
        emitter.SizeOverLife = pop;
        return emitter;
    }

    /// <summary>From above the upper edge.</summary>
    static ParticleEmitter Fall(Box whole, string picture, MinMax size, float perSecond, params string[] colors)
    {
        // Speed, Gravity and Life are left to the callers, and each of them sets all three.
        var emitter = Add(whole, picture, Vector2.UnitY, Vector2.One, Picture.Find(picture)!, colors);
        emitter.Rect.AnchoredPosition = new(0, 80);
        // Turns the emitter upside down, so that it throws down into the window and not up and
        // away from it.
        emitter.Transform.LocalRotation = Rotations.Euler(0, 0, 180);
        emitter.Burst = Wide(10);
        emitter.PerSecond = Wide(perSecond);
        emitter.Seconds = 2.6f;
        emitter.Size = size;
        emitter.Spread = 8;
        return emitter;
    }

    /// <summary>Wide windows need more of everything.</summary>
    static int Wide(float count) => (int)(count * Screen.Window.Width / Screen.Width);

    static ParticleEmitter Add(Box whole, string name, Vector2 anchorMin, Vector2 anchorMax, Picture picture, params string[] colors)
    {
        // The size is zero, so between equal anchors the emitter is a point, and between the two
        // ends of an edge it stretches along that edge.
        var emitter = whole.Add<ParticleEmitter>(name, 0, 0);
        (emitter.Rect.AnchorMin, emitter.Rect.AnchorMax) = (anchorMin, anchorMax);
        (emitter.Picture, emitter.Colors, emitter.AlphaOverLife) = (picture, [.. colors.Select(Color.Hex)], lastFade);
        return emitter;
    }
}
